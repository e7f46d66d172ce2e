/*
 * Confirms that a report is completed and offers a link back to it; its texts and the link are
 * worked out once from the inspection that the modal is opened with.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import type { InspectionItem } from '../api/inspection';
import { inspectionTypeI18n } from '../api/inspection-labels';
import { InspectionRoute } from '../api/inspection-route';

/** After the signature. */
@Component({
  selector: 'inspection-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RouterLinkDirective, WellDoneModule],
  template: `
    <well-done-modal>
      <well-done-description data-test="description" i18n
        >You have completed the {{ kind }} report for {{ property }}, and it is just shared with all the parties and can no longer be
        edited.</well-done-description
      >
      <well-done-actions><a data-test="go-to-list" i18n wellDoneLink [routerLink]="link">Back to view</a></well-done-actions>
    </well-done-modal>
  `,
})
export class InspectionWellDoneModalComponent extends ModalBase<InspectionItem> {
  /**
   * Has to stay the first field, because those below read from it while the component is being
   * created. The modalRef is there by then, as the base class is set up before the fields of this
   * one.
   */
  private readonly item = this.modalRef.data;
  protected readonly kind = inspectionTypeI18n[this.item.type];
  protected readonly property = this.item.inspection.property.name;
  /**
   * Leads to the inspection that was just completed, by its id and type.
   */
  protected readonly link = InspectionRoute.View(this.item.id, this.item.type);
}

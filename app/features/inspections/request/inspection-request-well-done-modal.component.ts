/*
 * Confirms that an inspection was requested, naming its kind, tenant, lease and property, and
 * leads back to the list of inspections. Everything comes from the item in the modal data, read
 * once when the dialog is created, so nothing is loaded. A move-in inspection adds a paragraph
 * about the tenant's signature.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import type { InspectionItem } from '../api/inspection';
import { InspectionHelper } from '../api/inspection.helper';
import { inspectionTypeI18n } from '../api/inspection-labels';
import { InspectionRoute } from '../api/inspection-route';

@Component({
  selector: 'inspection-request-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RouterLinkDirective, WellDoneModule],
  template: `
    <well-done-modal>
      <well-done-description data-test="description">
        <ng-container i18n
          >You have requested the {{ kind }} from <b>{{ tenant }}</b> for <b>Lease #{{ lease }}</b> at <b>{{ property }}.</b></ng-container
        >
        @if (isMoveIn) {
          <br />
          <ng-container i18n
            >For the Move-In Inspection to be finalized, the tenant must sign it. When they add their signature, the report will be shared
            with all parties and can no longer be edited.</ng-container
          >
        }
      </well-done-description>
      <well-done-actions><a data-test="go-to-list" i18n wellDoneLink [routerLink]="list">Back to inspections</a></well-done-actions>
    </well-done-modal>
  `,
})
export class InspectionRequestWellDoneModalComponent extends ModalBase<InspectionItem> {
  /**
   * Has to stay above tenant, lease and property, which read it while the fields are initialized.
   */
  private readonly inspection = this.modalRef.data.inspection;
  protected readonly list = InspectionRoute.List;
  /**
   * The label stands in the middle of a sentence, so new wording in inspectionTypeI18n changes
   * this text too.
   */
  protected readonly kind = inspectionTypeI18n[this.modalRef.data.type];
  protected readonly isMoveIn = InspectionHelper.isMoveIn(this.modalRef.data.type);
  /**
   * Falls back to a general word, so the sentence still reads well without a client.
   */
  protected readonly tenant = this.inspection.client?.name ?? $localize`the tenant`;
  protected readonly lease = this.inspection.lease?.name;
  protected readonly property = this.inspection.property.name;
}

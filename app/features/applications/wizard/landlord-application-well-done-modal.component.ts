/*
 * Shows the closing dialog after an application was submitted, with a link back to the list and,
 * where a screening is possible, one that requests it. The application comes in as the dialog's
 * data. What the template needs is worked out from it once, when the component is created, so a
 * later change of the application does not show.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ApplicationScreeningHelper } from '@app/features/screening/api/application-screening.helper';
import { LandlordScreeningRoute } from '@app/features/screening/api/screening-route';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import type { Application } from '../api/application';
import { ApplicationRoute } from '../api/application-route';

/** Proposes what landlords do next. */
@Component({
  selector: 'landlord-application-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, ModalModule, RouterLinkDirective, WellDoneModule],
  template: `
    <well-done-modal data-test="application-well-done">
      <well-done-description data-test="description" i18n>The application has been submitted successfully.</well-done-description>
      <well-done-actions>
        @if (canBeScreened) {
          <a btn data-test="request-screening" i18n modalClose [routerLink]="screening">Request screening</a>
        }
        <a data-test="go-to-list" i18n modalClose wellDoneLink [routerLink]="list">Back to list</a>
      </well-done-actions>
    </well-done-modal>
  `,
})
export class LandlordApplicationWellDoneModalComponent extends ModalBase<Application> {
  /**
   * Field initializers run after the constructor of `ModalBase`, which is why `modalRef` can be
   * read here.
   */
  protected readonly canBeScreened = ApplicationScreeningHelper.canBeScreened(this.modalRef.data);
  /**
   * Built in either case, but the template links to it only if `canBeScreened` is true.
   */
  protected readonly screening = LandlordScreeningRoute.Wizard(this.modalRef.data.id);
  protected readonly list = ApplicationRoute.List;
}

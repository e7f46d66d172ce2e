/*
 * Tells the user that online payments are set up and offers one way on, depending on the type in
 * the modal's data. General leads back to the dashboard and reports the finished setup to
 * StripeConnectEventService; Complete leads to the account's entities. The template shows exactly
 * one link in each case.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { HomeRoute } from '@app/core/links/home-route';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { StripeConnectAccountRoute } from '../api/stripe-connect-account-route';
import { StripeConnectEventService } from '../api/stripe-connect-event.service';
import { StripeConnectWellDoneType } from './stripe-connect-well-done-type';

@Component({
  selector: 'stripe-connect-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, RouterLinkDirective, WellDoneModule],
  template: `
    <well-done-modal>
      <well-done-description data-test="description" i18n>
        You have set up online payments for your account. The verification process may take some time.
      </well-done-description>
      @if (isFirst) {
        <well-done-actions><a wellDoneLink data-test="back-dashboard" i18n [routerLink]="home">Back to dashboard</a></well-done-actions>
      } @else if (!isMobile()) {
        <well-done-actions><a btn data-test="complete" i18n [routerLink]="entities">Complete</a></well-done-actions>
      }
      @if (!isFirst && isMobile()) {
        <well-done-modal-footer><a btn data-test="complete" i18n [routerLink]="entities">Complete</a></well-done-modal-footer>
      }
    </well-done-modal>
  `,
})
export class StripeConnectWellDoneModalComponent extends ModalBase<{ type: StripeConnectWellDoneType }> {
  /**
   * Template expressions reach only members of the class, so the route constants are repeated as
   * fields.
   */
  protected readonly entities = StripeConnectAccountRoute.Entities;
  protected readonly home = HomeRoute.Main;
  /**
   * Read from modalRef of the base class, which exists here because field initializers run after
   * super().
   */
  protected readonly isFirst = this.modalRef.data.type === StripeConnectWellDoneType.General;
  /**
   * Handed on uncalled: the template calls it, so the Complete link moves between the actions and
   * the footer.
   */
  protected readonly isMobile = inject(MediaService).isMobile;

  constructor() {
    super();
    // Only General reports the end of the setup; a further account opens the same modal without
    // it.
    if (this.isFirst) inject(StripeConnectEventService).setupFinish();
  }
}

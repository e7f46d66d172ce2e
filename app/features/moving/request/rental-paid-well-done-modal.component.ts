/*
 * Confirms that the request for quotes was submitted, says that an email to verify will follow,
 * and links back to the dashboard. The link also closes the modal through modalClose.
 * RentalWellDoneActionService imports this component on demand and has it opened after the
 * navigation to the rental, so it must not rely on the page that sent the request.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { HomeRoute } from '@app/core/links/home-route';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';

@Component({
  selector: 'rental-paid-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, RouterLinkDirective, WellDoneModule],
  template: `
    <well-done-modal>
      <well-done-description data-test="description" i18n>
        You have submitted the quotes request. You will soon receive an email containing your moving details. Please verify them to finalize
        your free moving quotes request. Compare prices and do research on each company to make the best choice.
      </well-done-description>
      <well-done-actions
        ><a data-test="back-dashboard" i18n modalClose wellDoneLink [routerLink]="homeLink">Back to dashboard</a></well-done-actions
      >
    </well-done-modal>
  `,
})
export class RentalPaidWellDoneModalComponent extends ModalBase {
  protected readonly homeLink = HomeRoute.View;
}

/*
 * Explains reconciliation in a small dialog and offers the way to set up online payments. Cancel
 * closes it through modalClose, while the main button runs setUp, which closes the dialog and
 * moves on to the payment settings. Both type parameters of the base class are undefined, so the
 * dialog takes no data and hands back no result.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { SettingsPaymentRoute } from '@app/features/payments/api/settings-payment-route';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ReconciliationFaqUrlConfig } from '../api/reconciliation-faq-url-config';

/** For whoever has no merchant account yet: only its banks hand out their statements. */
@Component({
  selector: 'setup-online-payments-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkTextDirective, ModalModule, SupportSiteUrlDirective],
  template: `
    <modal size="sm">
      <modal-title i18n>Reconciliation</modal-title>
      <modal-body>
        <p>
          <ng-container i18n
            >Connect all your bank accounts securely to reconcile the transactions and keep track of money coming in and out of your
            business.</ng-container
          >&ngsp;<a data-test="learn-more" i18n link-text [supportSiteUrl]="article">Learn more</a>
        </p>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="setup-online-payments" i18n type="button" (click)="setUp()">Setup Online Payments</button>
      </modal-footer>
    </modal>
  `,
})
export class SetupOnlinePaymentsModalComponent extends ModalBase<undefined, undefined> {
  private readonly router = inject(HybridRouter);

  /**
   * A template reads only members of its component, so the imported constant has to be held in a
   * field for the link.
   */
  protected readonly article = ReconciliationFaqUrlConfig.GENERAL;

  /**
   * Closes before it navigates, so that the dialog does not stay above the settings list. The
   * promise of the navigation is dropped on purpose: nothing here waits for it or depends on its
   * outcome.
   */
  protected setUp(): void {
    this.modalRef.close();
    void this.router.navigateByUrl(SettingsPaymentRoute.List);
  }
}

/*
 * Shows the affiliate's own sign-up link and balance, and lets the balance be withdrawn through
 * Stripe. Account data come from the user signal, the limits for a withdrawal from the app
 * configuration. A withdrawal first picks a gateway and checks its state; only then does it either
 * ask for confirmation and send the request, or offer to set the gateway up. The markup is kept in
 * its own HTML file, which reads the protected members.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { TicketRoute } from '@app/features/support/api/ticket-route';
import { AppConfigService } from '@app/core/config/app-config.service';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { UserService } from '@app/core/user/user.service';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { paymentGatewayI18n } from '@app/features/payments/api/payment-gateway-labels';
import { PaymentGatewayStatus } from '@app/features/payments/api/payment-gateway-status';
import { SettingsPaymentRoute } from '@app/features/payments/api/settings-payment-route';
import { StripeMerchantRoute } from '@app/features/payments/api/stripe-merchant-route';
import { UserPaymentsService } from '@app/features/payments/api/user-payments.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { CopyToClipboardBtnComponent } from '@app/ui/display/small/copy-to-clipboard-btn.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { PicklineInputStubComponent } from '@app/ui/forms/controls/pickline-input-stub.component';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { AffiliateAccountStatus, affiliateEStatus } from '../api/affiliate';
import { affiliateHelp } from '../api/affiliate-help';
import { AffiliateApi } from '../api/affiliate.api';
import { AffiliateLayoutComponent } from './affiliate-layout.component';

/** The link by which others sign up, and the money that it has brought. */
@Component({
  selector: 'affiliate-promotions-and-balance',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AffiliateLayoutComponent,
    BtnDefaultDirective,
    CopyToClipboardBtnComponent,
    CurrencyFormatPipe,
    EStatusComponent,
    ExplanationBannerModule,
    LinkDirective,
    PicklineInputStubComponent,
    RouterLinkDirective,
    SettingsModule,
    SupportSiteUrlDirective,
  ],
  templateUrl: './affiliate-promotions.component.html',
  styles: `
    explanation-banner {
      margin-bottom: var(--space-4);
    }

    .link {
      display: flex;
      gap: 15px;
      align-items: center;
    }

    pickline-input-stub {
      flex: 0 1 340px;
    }

    p {
      margin-bottom: var(--space-4);
    }

    .balance {
      font-size: var(--text-xl);
    }
  `,
})
export class AffiliatePromotionsComponent {
  private readonly affiliateApi = inject(AffiliateApi);
  private readonly appConfigService = inject(AppConfigService);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly router = inject(HybridRouter);
  private readonly userPaymentsService = inject(UserPaymentsService);
  /**
   * Has to be set before help below, whose initialiser already reads the user's role.
   */
  private readonly userService = inject(UserService);

  protected readonly title = window.company.title;
  protected readonly statuses = affiliateEStatus;
  protected readonly support = TicketRoute.List;
  protected readonly help = affiliateHelp(this.userService.user().role);
  /**
   * The smallest balance, in the same unit as the balance itself, from which mayWithdraw allows a
   * withdrawal.
   */
  protected readonly least = this.appConfigService.affiliate?.min_withdraw_amount ?? 0;
  /**
   * Caps a single withdrawal, not the balance: send takes the smaller of the two, and what lies
   * above stays for another time.
   */
  protected readonly most = this.appConfigService.affiliate?.max_withdraw_amount ?? 0;
  /**
   * Empty for a user who doesn't take part, which is why the values derived from it use optional
   * access.
   */
  protected readonly affiliate = computed(() => this.userService.user().affiliate);
  /**
   * False without an affiliate account too, since undefined never equals the status.
   */
  protected readonly isTerminated = computed(() => this.affiliate()?.status === AffiliateAccountStatus.Terminate);
  /**
   * With a token of abc the link ends in /signup?affiliate=abc. It is recomputed when the user
   * changes, so a token that arrives later gets into the link.
   */
  protected readonly inviteUrl = computed(() => `${this.appConfigService.homeUrl}/signup?affiliate=${this.affiliate()?.token}`);
  /**
   * The limit itself is enough: with a least of 50, a balance of 49.99 gives false and 50 gives
   * true. A terminated account gives false whatever its balance.
   */
  protected readonly mayWithdraw = computed(() => !this.isTerminated() && (this.affiliate()?.balance ?? 0) >= this.least);

  /**
   * The order of the checks matters. A gateway that isn't allowed is reported first, then one that
   * is deactivated; an active one goes on to send, and whatever state is left leads to setUp. Were
   * the check for Deactivated moved to the end, such an account would be offered a set-up instead
   * of the hint to activate it.
   */
  protected async withdraw(): Promise<void> {
    const isConnected = this.userPaymentsService.isPaymentsAllowed(PaymentGateway.StripeConnect);
    // Stripe Connect comes first wherever it is allowed, and plain Stripe is the fallback.
    const gateway = isConnected ? PaymentGateway.StripeConnect : PaymentGateway.Stripe;
    const name = paymentGatewayI18n[gateway];
    const status = this.userPaymentsService.getPaymentsStatus(gateway);
    // Can only fail for plain Stripe, because Connect was chosen on the strength of this very
    // check.
    if (!this.userPaymentsService.isPaymentsAllowed(gateway)) {
      this.notifyService.error($localize`Online payments are switched off at the moment`);
    } else if (status === PaymentGatewayStatus.Deactivated) {
      this.notifyService.error($localize`Please activate your ${name}:gateway: account first`);
    } else if (this.userPaymentsService.isPaymentsActive(gateway)) await this.send();
    else await this.setUp(gateway, name);
  }

  /**
   * Reached when the gateway is allowed but neither deactivated nor active. It only leads to the
   * right page: the withdrawal isn't resumed afterwards and has to be started again.
   */
  private async setUp(gateway: PaymentGateway, name: string): Promise<void> {
    const isWanted = await this.modalService.confirm({
      title: $localize`Set up ${name}:gateway:`,
      description: $localize`You have to set up ${name}:gateway: payment method to withdraw funds from your Affiliate Program balance`,
      btnConfirmTitle: $localize`Set up ${name}:gateway:`,
    });
    // Declining leaves the user on this page, with nothing changed.
    if (!isWanted) return;
    // Plain Stripe has a page of its own; Connect is set up from the list of payment methods.
    await this.router.navigateByUrl(gateway === PaymentGateway.Stripe ? StripeMerchantRoute.View : SettingsPaymentRoute.List);
  }

  /**
   * Expects an affiliate account to be there, since its balance is read without a check. Called by
   * withdraw once the gateway has proved active.
   */
  private async send(): Promise<void> {
    // A balance of 1200 with a most of 1000 gives 1000, while a balance of 300 is withdrawn whole.
    const amount = Math.min(this.affiliate()!.balance, this.most);
    await this.confirmAction.run({
      title: $localize`Withdraw funds`,
      description: $localize`Are you sure you want to withdraw $${amount.toFixed(2)}:amount: to your Stripe account? Please note! The receiver is responsible for the convenience fee!`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Withdraw`,
      btnConfirmColor: 'primary',
      // Sends the amount worked out before the question was asked, so a balance that changes while
      // the dialog is open doesn't alter what the user has agreed to.
      send: () => this.affiliateApi.withdrawFunds(amount),
      success: $localize`Your withdrawal has been requested. The payout history shows what becomes of it.`,
    });
  }
}

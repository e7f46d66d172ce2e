/*
 * Gathers, as computed signals, what the payment settings page needs to decide which links and
 * notices to show for the current user. The values come from the user and from the state of the
 * two gateways, Stripe and StripeConnect. Besides that, the constructor sets the breadcrumbs and
 * watches the StripeConnect feature flag. When the flag flips, the user's data is fetched again
 * and the route is reloaded, in that order.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { FeatureFlagService } from '@app/core/flags/feature-flag.service';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UserStateService } from '@app/core/user/user-state.service';
import { UserService } from '@app/core/user/user.service';
import { SettingsRoute } from '@app/features/settings/api/settings-route';
import { canOpenVerification } from '@app/features/verification/api/can-open-verification';
import { VerificationRoute } from '@app/features/verification/api/verification-config';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { HeaderPageComponent, HeaderPageLeftDirective, HeaderPageTitleComponent } from '@app/ui/lists/header/header-page';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { UIRouter } from '@uirouter/core';
import { distinctUntilChanged, map, skip } from 'rxjs';
import { identityNeeded } from '../api/identity-needed';
import { PaymentGateway } from '../api/payment-gateway';
import { StripeConnectAccountRoute } from '../api/stripe-connect-account-route';
import { StripeConnectAccountStatus } from '../api/stripe-connect-account-status';
import { StripeMerchantRoute } from '../api/stripe-merchant-route';
import { UserPaymentsService } from '../api/user-payments.service';

const { Stripe, StripeConnect } = PaymentGateway;

/** Leads to each way in which the user is paid, or pays. */
@Component({
  selector: 'settings-payment-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BackBtnComponent,
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageTitleComponent,
    LinkDirective,
    RouterLinkDirective,
    SettingsModule,
  ],
  templateUrl: './settings-payment-list.component.html',
})
export class SettingsPaymentListComponent {
  private readonly userPaymentsService = inject(UserPaymentsService);
  private readonly userService = inject(UserService);
  private readonly userStateService = inject(UserStateService);
  private readonly router = inject(UIRouter);

  protected readonly SettingsRoute = SettingsRoute;
  protected readonly StripeConnectAccountRoute = StripeConnectAccountRoute;
  protected readonly StripeMerchantRoute = StripeMerchantRoute;
  /**
   * Judged by master(), whereas canVerify judges user(), so neither can be derived from the other.
   */
  protected readonly identityNeeded = computed(() => identityNeeded(this.userService.master()));
  protected readonly isMobile = inject(MediaService).isMobile;

  protected readonly isTenant = computed(() => this.userService.isTenant());
  protected readonly canVerify = computed(() => canOpenVerification(this.userService.user()));
  protected readonly verificationLink = VerificationRoute.Wizard;
  protected readonly isVerified = computed(() => this.userService.isVerified());
  /**
   * Enabled is asked here and allowed in hasStripeConnect: an account may be allowed the gateway
   * and not have set it up yet.
   */
  protected readonly isSetUp = computed(() => this.userPaymentsService.isPaymentsEnabled(StripeConnect));
  protected readonly isRejected = computed(
    () => this.userPaymentsService.getPaymentsStatus(StripeConnect) === StripeConnectAccountStatus.Rejected,
  );
  /**
   * Also decides hasStripe, which is false whenever this is true: if both gateways are allowed,
   * only StripeConnect is offered.
   */
  protected readonly hasStripeConnect = computed(() => this.userPaymentsService.isPaymentsAllowed(StripeConnect));
  protected readonly isLandlord = computed(() => this.userService.isLandlordStack());
  /** Instead of the other. */
  protected readonly hasStripe = computed(() => !this.hasStripeConnect() && this.userPaymentsService.isPaymentsAllowed(Stripe));
  /**
   * Doesn't look at hasStripeConnect, so a merchant account that is already enabled still counts
   * where StripeConnect is allowed.
   */
  protected readonly hasMerchant = computed(() => this.userPaymentsService.isPaymentsEnabled(Stripe));

  constructor() {
    const breadcrumbs = inject(BreadcrumbService);
    breadcrumbs.addLinkCrumb($localize`Settings`, SettingsRoute.List);
    breadcrumbs.addCrumb($localize`Online payments`);
    // The first value is the state the page opened with, so it is skipped and only a later flip
    // counts: false, false, true leads to one refresh. Without distinctUntilChanged, a change to
    // some other flag would cause one too. takeUntilDestroyed has no argument and therefore needs
    // the constructor's injection context.
    inject(FeatureFlagService)
      .featureFlags$.pipe(
        map((flags) => !!flags[FeatureFlagKey.StripeConnect]),
        distinctUntilChanged(),
        skip(1),
        takeUntilDestroyed(),
      )
      .subscribe(() => void this.verify());
  }

  /** With the feature, what the account may do has changed. */
  private async verify(): Promise<void> {
    // Has to finish before the reload, or the route's guards would judge the old account.
    try {
      await this.userStateService.refreshUserData();
    } catch {
      // A failed refresh leaves the page as it is, for a reload would bring nothing new.
      return;
    }
    // Enters the route again, which runs its onEnter guards against the fresh data and may lead
    // the user away from here.
    void this.router.stateService.reload();
  }
}

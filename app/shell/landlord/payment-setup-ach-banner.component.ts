/*
 * Shows a link to the payment settings while a chain of conditions holds, and takes care of what
 * else a click must do. The conditions draw on the user's country, the state of the Stripe Connect
 * gateway and the navigation, which knows whether the settings are open to this user. They are
 * computed, so the banner disappears once the landlord has decided, without being dismissed.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserService } from '@app/core/user/user.service';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentGatewayHelper } from '@app/features/payments/api/payment-gateway.helper';
import { StripeConnectEventService } from '@app/features/payments/api/stripe-connect-event.service';
import { UserPaymentsService } from '@app/features/payments/api/user-payments.service';
import { NavigationService } from '../sidebar/navigation.service';
import { SidebarBannerComponent } from '../sidebar/sidebar-banner.component';
import { SidebarService } from '../sidebar/sidebar.service';

const { StripeConnect } = PaymentGateway;

/** Invites landlords in the USA to take rent by bank transfer, as long as they have not decided about it. */
@Component({
  selector: 'payment-setup-ach-banner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RouterLinkDirective, SidebarBannerComponent],
  template: `
    @if (isShown()) {
      <a sidebarBanner data-test="sidebar-banner-content" [routerLink]="ROUTE" (click)="leave()">
        <i class="ri-bank-line icon-size-20 sidebar-banner-icon" aria-hidden="true"></i>
        <span class="sidebar-banner-title" data-test="sidebar-banner-title" i18n>Setup Payments</span>
        <span class="sidebar-banner-description" data-test="sidebar-banner-description" i18n>
          ACH <span class="description-visible">payments online are available now</span>
        </span>
      </a>
    }
  `,
})
export class PaymentSetupAchBannerComponent {
  /**
   * Serves both the link and the check in isShown, so the banner can't ask about one page and lead
   * to another.
   */
  protected readonly ROUTE = '/settings/payments';

  private readonly sidebarService = inject(SidebarService);
  private readonly stripeConnectEventService = inject(StripeConnectEventService);
  private readonly navigation = inject(NavigationService);
  private readonly userPaymentsService = inject(UserPaymentsService);
  private readonly userService = inject(UserService);
  /**
   * Each condition rules out one case, and the first that fails ends the chain. The status is
   * needed besides the two switches: someone who turned payments off again has enabled and active
   * false, like a newcomer, and only the status "deactivated" tells them apart. The last condition
   * asks for the right to edit, as the page is of no use for setting up payments without it.
   */
  protected readonly isShown = computed(
    () =>
      this.userService.isFromUsa() &&
      this.userPaymentsService.isPaymentsAllowed(StripeConnect) &&
      !this.userPaymentsService.isPaymentsEnabled(StripeConnect) &&
      !this.userPaymentsService.isPaymentsActive(StripeConnect) &&
      !PaymentGatewayHelper.isGatewaySetUp(this.userPaymentsService.getPaymentsStatus(StripeConnect)) &&
      this.navigation.isOpen({ route: this.ROUTE, section: PermissionSection.Payments, action: PermissionAction.Edit }),
  );

  /**
   * Runs beside the router link, which does the navigating itself. It reports the click and then
   * closes the sidebar, which on a phone would lie over the settings.
   */
  protected leave(): void {
    this.stripeConnectEventService.setUpFromBanner();
    this.sidebarService.closeChosen();
  }
}

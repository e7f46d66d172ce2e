/*
 * Shows the tabs of the account pages, each a link to a route of its own. Properties and Payment
 * settings show for a landlord alone, the other three for everybody.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { StripeConnectAccountRoute } from '../api/stripe-connect-account-route';

@Component({
  selector: 'stripe-connect-account-tabs',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TabLinkDirective, TabsComponent],
  template: `
    <tabs>
      <a data-test="Bank account" i18n [tabLink]="StripeConnectAccountRoute.Bank">Bank account</a>
      @if (isLandlord()) {
        <a data-test="Properties" i18n [tabLink]="StripeConnectAccountRoute.Link">Properties</a>
      }
      <a data-test="Entities" i18n [tabLink]="StripeConnectAccountRoute.Entities">Entities</a>
      @if (isLandlord()) {
        <a data-test="Payment Settings" i18n [tabLink]="StripeConnectAccountRoute.Settings">Payment settings</a>
      }
      <a data-test="Tax" i18n [tabLink]="StripeConnectAccountRoute.Tax">Tax forms</a>
    </tabs>
  `,
})
export class StripeConnectAccountTabsComponent {
  private readonly userService = inject(UserService);

  /**
   * The template cannot reach an import, so the routes are held as a member under the same name.
   */
  protected readonly StripeConnectAccountRoute = StripeConnectAccountRoute;
  protected readonly isLandlord = computed(() => this.userService.isLandlord(this.userService.master()));
}

/*
 * Puts together the integrations page: Google Calendar sync always stands there, while two listing
 * services depend on the account and the brand. Both conditions are read once as the component is
 * created, and the template nests them, so Tenant Turner needs both.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { CalendarGoogleSyncComponent } from '@app/features/calendar/google/shared/calendar-google-sync.component';
import { AccountSettingsPageComponent } from '@app/features/settings/shared/account-settings-page.component';
import { AccountTenantTurnerIntegrationComponent } from './account-tenant-turner-integration.component';
import { AccountZillowIntegrationComponent } from './account-zillow-integration.component';

/** Other services that the account works with. */
@Component({
  selector: 'account-integration',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountSettingsPageComponent,
    AccountTenantTurnerIntegrationComponent,
    AccountZillowIntegrationComponent,
    CalendarGoogleSyncComponent,
  ],
  template: `
    <account-settings-page i18n-name name="Integrations">
      <calendar-google-sync />
      @if (hasListings) {
        <account-zillow-integration />
        @if (isMainBrand) {
          <account-tenant-turner-integration />
        }
      }
    </account-settings-page>
  `,
})
export class AccountIntegrationComponent {
  protected readonly hasListings = inject(UserService).isLandlordStack();
  /**
   * window.company has to be set before this component is created, as a missing object throws
   * here. If this is true but hasListings is false, Tenant Turner still stays hidden.
   */
  protected readonly isMainBrand = window.company.isKS;
}

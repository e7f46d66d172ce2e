/*
 * Shows one line below the calendar, provided that the feature flag is on. With a connection this
 * line is the switch for the synchronization; without one it is a sentence with a link. The two
 * exclude each other, as the second is the else template of the first.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { FeatureFlagIfDirective } from '@app/ui/permissions/feature-flag-if.directive';
import { AccountRoute } from '@app/features/account-settings/api/account-route';
import { CalendarGoogleSyncSwitcherComponent } from './calendar-google-sync-switcher.component';
import { CalendarProviderIfDirective } from './calendar-provider-if.directive';

/** Below the calendar: the synchronization with Google, or the way to connect it. */
@Component({
  selector: 'calendar-integration-main',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CalendarGoogleSyncSwitcherComponent, CalendarProviderIfDirective, FeatureFlagIfDirective, LinkDirective, RouterLinkDirective],
  template: `
    <ng-container *featureFlagIf="flag">
      <calendar-google-sync-switcher *calendarProviderIf="'google'; else connect">
        <ng-container i18n sync-label>Google calendar synchronization</ng-container>
      </calendar-google-sync-switcher>
      <ng-template #connect>
        <span data-test="connect-google-calendar-title" i18n><a link [routerLink]="route">Connect</a> your Google calendar.</span>
      </ng-template>
    </ng-container>
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      justify-content: flex-end;
    }
  `,
})
export class CalendarIntegrationMainComponent {
  /**
   * Without this flag the host stays empty, since no else template is given.
   */
  protected readonly flag = FeatureFlagKey.GoogleCalendar;
  /**
   * The link only leads to the integrations route; no sign-in starts from here.
   */
  protected readonly route = AccountRoute.Integrations;
}

/*
 * Lays out the panel about the Google synchronization: an explanation with a link to the article,
 * the switch, the buttons of the surrounding component and a badge. The feature flag decides
 * first, and without it a maintenance notice takes the place of the whole panel. Within the panel,
 * the switch and the badge need a connection, while the slot for the buttons does not, as it also
 * has to offer the way to connect. The badge speaks of the connection and not of the
 * synchronization, so it stays when the switch is off.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { PlaceholderDescriptionDirective, PlaceholderTitleDirective } from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { FeatureFlagIfDirective } from '@app/ui/permissions/feature-flag-if.directive';
import { CalendarGoogleSyncSwitcherComponent } from './calendar-google-sync-switcher.component';
import { CalendarProviderIfDirective } from './calendar-provider-if.directive';

/** Says what the connection with Google is for, and whether there is one. Buttons are its content, as "calendar-sync-actions". */
@Component({
  selector: 'calendar-google-sync-main',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    CalendarGoogleSyncSwitcherComponent,
    CalendarProviderIfDirective,
    FeatureFlagIfDirective,
    LinkDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    SupportSiteUrlDirective,
  ],
  template: `
    <section *featureFlagIf="flag; else noInformation">
      <div>
        <h2 data-test="google-calendar-sync-title" i18n>Google Calendar Sync</h2>
        <p data-test="google-calendar-sync-title-desc" i18n>
          Connect your {{ brand }} calendar to your Google calendar so you can stay on top of work and never miss anything.
          <a link data-test="google-calendar-learn-more" [supportSiteUrl]="faqUrl()">Learn more</a>
        </p>
        <calendar-google-sync-switcher *calendarProviderIf="'google'">
          <ng-container i18n sync-label>Enable synchronization</ng-container>
        </calendar-google-sync-switcher>
        <ng-content select="calendar-sync-actions, [calendar-sync-actions]" />
      </div>
      <badge *calendarProviderIf="'google'" color="primary" data-test="active-status" i18n>Active</badge>
    </section>
    <ng-template #noInformation>
      <placeholder background="white" data-test="calendar-no-information" icon="ri-spam-2-line">
        <placeholder-title i18n>No information</placeholder-title>
        <placeholder-description i18n>
          We have maintenance updates on integrations with other service. Please wait for little bit.
        </placeholder-description>
      </placeholder>
    </ng-template>
  `,
  styles: `
    section {
      display: grid;
      grid-template-columns: minmax(0, 1fr) auto;
      gap: var(--space-4);
      align-items: start;
    }

    div {
      display: grid;
      gap: var(--space-4);
      justify-items: start;
    }

    p {
      max-width: 60ch;
      margin: 0;
      color: var(--muted);
    }
  `,
})
export class CalendarGoogleSyncMainComponent {
  /** The path of the article about it. */
  readonly faqUrl = input.required<string>();

  /**
   * Read from the global company once, when the component is created, so a later change of the
   * title does not show. The template sets it into the sentence about connecting "your …
   * calendar".
   */
  protected readonly brand = window.company.title;
  /**
   * Held as a field because the template cannot reach an imported enum. The same key guards the
   * line below the calendar, so both disappear together.
   */
  protected readonly flag = FeatureFlagKey.GoogleCalendar;
}

/*
 * Offers the Google panel without a page around it: no header and no breadcrumb, only the panel
 * with small buttons in its slot. As on the integrations page, the user's record decides between
 * disconnecting and connecting, and the component holds no state about it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { CalendarActionService } from '../../events/calendar-action.service';
import { CalendarFaqUrlConfig } from '../api/calendar-faq-url-config';
import { CalendarService } from '../api/calendar.service';
import { CalendarSocialActionService } from '../calendar-social-action.service';
import { CalendarGoogleSyncMainComponent } from './calendar-google-sync-main.component';

/** The connection with Google's calendar, and the way to it. */
@Component({
  selector: 'calendar-google-sync',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, CalendarGoogleSyncMainComponent],
  template: `
    <calendar-google-sync-main [faqUrl]="faqUrl">
      <ng-container calendar-sync-actions>
        @if (calendarService.getSyncDataByProvider(); as sync) {
          <button
            btn-default
            color="danger"
            data-test="disconnect"
            i18n
            size="sm"
            type="button"
            (click)="calendarActionService.deleteSync(sync.id)"
          >
            Disconnect
          </button>
        } @else {
          <button
            btn-default
            data-test="connect-google-calendar"
            i18n
            size="sm"
            type="button"
            (click)="calendarSocialActionService.connect()"
          >
            Connect
          </button>
        }
      </ng-container>
    </calendar-google-sync-main>
  `,
})
export class CalendarGoogleSyncComponent {
  /**
   * Gets the id of the connection that the template has just found, so there is no call without
   * one.
   */
  protected readonly calendarActionService = inject(CalendarActionService);
  /**
   * Looked up without an argument, which means 'google'. The button follows the record, not the
   * click.
   */
  protected readonly calendarService = inject(CalendarService);
  /**
   * Starts the sign-in; its promise is not awaited by the click.
   */
  protected readonly calendarSocialActionService = inject(CalendarSocialActionService);
  protected readonly faqUrl = CalendarFaqUrlConfig.SYNCHRONIZATION;
}

/*
 * Shows the page with the Google calendar panel and fills the panel's slot for buttons. The user's
 * record decides which button that is: with a connection it disconnects by the connection's id,
 * without one it starts the sign-in. Neither click sets anything on this page; the button changes
 * when the record does.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { HeaderPageComponent, HeaderPageLeftDirective, HeaderPageTitleComponent } from '@app/ui/lists/header/header-page';
import { CalendarActionService } from '../events/calendar-action.service';
import { CalendarFaqUrlConfig } from './api/calendar-faq-url-config';
import { CalendarService } from './api/calendar.service';
import { CalendarSocialActionService } from './calendar-social-action.service';
import { CalendarGoogleSyncMainComponent } from './shared/calendar-google-sync-main.component';

/** Other services that the account works with. */
@Component({
  selector: 'integrations-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    CalendarGoogleSyncMainComponent,
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageTitleComponent,
  ],
  template: `
    <header-page>
      <header-page-left><header-page-title i18n>Integrations</header-page-title></header-page-left>
    </header-page>
    <div class="m-panel-main-shadow">
      <calendar-google-sync-main [faqUrl]="faqUrl">
        <ng-container calendar-sync-actions>
          @if (calendarService.getSyncDataByProvider(); as sync) {
            <button btn-default data-test="disconnect" i18n type="button" (click)="calendarActionService.deleteSync(sync.id)">
              Disconnect
            </button>
          } @else {
            <button btn data-test="connect" i18n type="button" (click)="calendarSocialActionService.connect()">Connect</button>
          }
        </ng-container>
      </calendar-google-sync-main>
    </div>
  `,
  styles: `
    div {
      padding: var(--space-5);
      border-radius: var(--radius-lg);
      background: var(--surface);
    }
  `,
})
export class IntegrationsPageComponent {
  protected readonly calendarActionService = inject(CalendarActionService);
  /**
   * The template calls getSyncDataByProvider() once for both the choice and the id: a connection
   * is kept as sync, and undefined leads to the Connect button.
   */
  protected readonly calendarService = inject(CalendarService);
  /**
   * The click does not wait for the promise of connect(). A cancelled sign-in therefore simply
   * leaves the Connect button in place.
   */
  protected readonly calendarSocialActionService = inject(CalendarSocialActionService);
  /**
   * Handed to the panel, where faqUrl is a required input.
   */
  protected readonly faqUrl = CalendarFaqUrlConfig.SYNCHRONIZATION;

  constructor() {
    // The constructor is an injection context, so the service can be fetched on the spot without a
    // field.
    inject(BreadcrumbService).addCrumb($localize`Integrations`);
  }
}

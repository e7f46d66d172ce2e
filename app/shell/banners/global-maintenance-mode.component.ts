/*
 * Shows the date of a coming maintenance in the user's format and takes it away by itself. The
 * text depends on three signals: the date handed in, the current time and whether the application
 * is down. Once any of them rules the announcement out, the formatted time becomes an empty string
 * and the template renders nothing.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { UserService } from '@app/core/user/user.service';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { injectCurrentDate } from '@app/ui/services/dates/current-date.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { MaintenanceModeSocketService } from './maintenance-mode-socket.service';

/** Announces a maintenance until it begins. */
@Component({
  selector: 'global-maintenance-mode',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationBannerModule],
  template: `
    @if (time(); as time) {
      <explanation-banner type="warning">
        <explanation-banner-description i18n>
          Hi {{ user().firstName }} {{ user().lastName }}! Upcoming scheduled maintenance: {{ time }}. {{ company }} will be unavailable for
          few minutes.
        </explanation-banner-description>
      </explanation-banner>
    }
  `,
})
export class GlobalMaintenanceModeComponent {
  private readonly dateFormatService = inject(DateFormatService);
  private readonly now = injectCurrentDate();

  readonly date = input.required<string>();

  protected readonly company = window.company.title;
  protected readonly user = inject(UserService).user;
  /**
   * Undefined until the first event, which counts as not down. Events from before this component
   * was created are not made up for.
   */
  private readonly isDown = toSignal(inject(MaintenanceModeSocketService).isDown$);
  protected readonly time = computed(() => {
    // The comparison is strict. With a start at 10:00:00 the banner shows at 09:59:59 and is gone
    // at 10:00:00, even if no socket event arrives.
    const isAhead = !this.isDown() && toDateTime(this.date()).toDate() > this.now();
    return isAhead ? this.dateFormatService.format(this.date(), 'datetime') : '';
  });
}

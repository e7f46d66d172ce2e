import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { UserService } from '@app/core/user/user.service';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { injectCurrentDate } from '@app/ui/services/dates/current-date.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { map } from 'rxjs';
import { MaintenanceModeSocketService } from './maintenance-mode-socket.service';

/** Announces a maintenance until it begins. The phone apps do that in their own way. */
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
  private readonly maintenance = inject(MaintenanceModeSocketService);
  private readonly now = injectCurrentDate();
  private readonly userService = inject(UserService);

  protected readonly company = window.company.title;
  protected readonly user = this.userService.user;
  private readonly known = this.userService.meta().maintenance_schedule;
  private readonly announced = toSignal(this.maintenance.maintenanceModeWasEnabled$.pipe(map(({ data }) => data.mode_enables_at.datetime)));
  private readonly isDown = toSignal(this.maintenance.isDown$);
  protected readonly time = computed(() => {
    const date = this.announced() ?? this.known;
    const isAhead = date && !this.isDown() && toDateTime(date).toDate() > this.now();
    return isAhead && !window.isApp ? this.dateFormatService.formatInTimeZone(date, 'datetime') : '';
  });
}

import { ChangeDetectionStrategy, Component, computed, inject, linkedSignal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { PicklineSwitchComponent } from '@app/ui/forms/controls/pickline-switch.component';
import { CalendarApi } from '../api/calendar.api';
import { CalendarService } from '../api/calendar.service';

/** Turns the synchronization on and off: `<calendar-google-sync-switcher><sync-label>…</sync-label>`. */
@Component({
  selector: 'calendar-google-sync-switcher',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormsModule, PicklineSwitchComponent],
  template: `
    <pickline-switch data-test="google-sync" [ngModel]="isOn()" (ngModelChange)="turn($event)">
      <ng-content select="sync-label, [sync-label]" />
    </pickline-switch>
  `,
})
export class CalendarGoogleSyncSwitcherComponent {
  private readonly calendarApi = inject(CalendarApi);
  private readonly calendarService = inject(CalendarService);

  private readonly sync = computed(() => this.calendarService.getSyncDataByProvider());
  /** Follows the record, which another tab may change. */
  protected readonly isOn = linkedSignal(() => !!this.sync()?.calendar_id);

  protected async turn(isOn: boolean): Promise<void> {
    this.isOn.set(isOn);
    const request = isOn ? this.calendarApi.activateSync() : this.calendarApi.deactivateSync();
    await request.catch((error: unknown) => {
      this.isOn.set(!isOn);
      return ignoreFailedRequest(error);
    });
  }
}

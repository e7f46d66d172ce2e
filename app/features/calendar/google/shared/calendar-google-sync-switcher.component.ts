/*
 * Shows the state of the synchronization and sends the user's choice. It keeps no state of its
 * own: the position comes from the user's record.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PicklineSwitchComponent } from '@app/ui/forms/controls/pickline-switch.component';
import { SaveAtOnceDirective } from '@app/ui/forms/controls/save-at-once.directive';
import { CalendarApi } from '../api/calendar.api';
import { CalendarService } from '../api/calendar.service';

/** Turns the synchronization on and off: `<calendar-google-sync-switcher><sync-label>…</sync-label>`. */
@Component({
  selector: 'calendar-google-sync-switcher',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineSwitchComponent, SaveAtOnceDirective],
  template: `
    <pickline-switch data-test="google-sync" [isOn]="isOn()" [saveAtOnce]="turn">
      <ng-content select="sync-label, [sync-label]" />
    </pickline-switch>
  `,
})
export class CalendarGoogleSyncSwitcherComponent {
  private readonly calendarApi = inject(CalendarApi);
  private readonly calendarService = inject(CalendarService);

  /**
   * Off both without a connection and with one whose calendar_id is null.
   */
  protected readonly isOn = computed(() => !!this.calendarService.getSyncDataByProvider()?.calendar_id);
  /**
   * An arrow function, because the template passes it on as a value and it must keep its this. The
   * argument is the wanted state: true posts, false deletes.
   */
  protected readonly turn = (isOn: boolean) => (isOn ? this.calendarApi.activateSync() : this.calendarApi.deactivateSync());
}

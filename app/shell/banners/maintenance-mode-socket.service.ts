/*
 * Turns the socket's maintenance events into streams for the banners and, after `listen`, into
 * notifications and a page reload. Both read the same events, so a counter of bars on screen
 * decides who speaks: while it is above zero, most notifications are left out. The reload does not
 * depend on it. In the phone apps, announcements are notified even with a bar, because the bar
 * shows none there.
 */
import { type DestroyRef, Injectable, Injector, NgZone, inject } from '@angular/core';
import { PageLocationService } from '@app/core/http/page-location.service';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { SocketService } from '@app/core/realtime/socket.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { filter, map, merge } from 'rxjs';

/**
 * The first value is 0 and thus falsy, so compare a state with `===` and don't test it for truth.
 */
export enum AppMaintenanceState {
  AppDown,
  AppUp,
  MaintenanceMode,
}

export interface MaintenanceSchedule {
  mode_enables_at: { datetime: string };
}

/**
 * Milliseconds between the launch message and the reload, for bars and notifications alike.
 */
const TIME_TO_READ = 5000;
const ANNOUNCEMENT_TIME = 600_000;

/** Tells everybody, signed in or not, when the application goes down and when it is back. */
@Injectable({ providedIn: 'root' })
export class MaintenanceModeSocketService {
  private readonly injector = inject(Injector);
  private readonly notifyService = inject(NotifyService);
  private readonly pageLocationService = inject(PageLocationService);
  private readonly socketService = inject(SocketService);
  private readonly zone = inject(NgZone);

  readonly applicationDown$ = this.socketService
    .general(SocketEvent.ApplicationDown)
    .pipe(map(() => ({ status: AppMaintenanceState.AppDown as const })));
  readonly applicationUp$ = this.socketService
    .general(SocketEvent.ApplicationUp)
    .pipe(map(() => ({ status: AppMaintenanceState.AppUp as const })));
  readonly maintenanceModeWasEnabled$ = this.socketService
    .general<MaintenanceSchedule>(SocketEvent.MaintenanceModeWasEnabled)
    .pipe(map((data) => ({ data, status: AppMaintenanceState.MaintenanceMode as const })));
  /**
   * The `status` tells the three kinds apart; only an announcement carries `data`.
   */
  readonly maintenance$ = merge(this.applicationDown$, this.applicationUp$, this.maintenanceModeWasEnabled$);
  /** An announcement changes nothing yet. */
  readonly isDown$ = merge(
    this.maintenance$.pipe(
      filter(({ status }) => status !== AppMaintenanceState.MaintenanceMode),
      map(({ status }) => status === AppMaintenanceState.AppDown),
    ),
    this.socketService.general(SocketEvent.MaintenanceModeWasLaunched).pipe(map(() => true)),
  );

  /** Bars on screen, which say it by themselves, and for longer. Pages outside the frame, as the first steps, have none. */
  private bars = 0;

  /** To be called by a bar; it ends with it. */
  leaveToBar(bar: DestroyRef): void {
    // A count and not a flag, so that when one bar replaces another, the end of the old one does
    // not silence the new one's claim: 1, 2, then 1 again.
    this.bars++;
    // Runs once for each registration, which brings the counter back to where it was.
    bar.onDestroy(() => this.bars--);
  }

  /**
   * Meant to be called once: nothing here unsubscribes, and a second call would show every message
   * twice and set two reload timers.
   */
  listen(): void {
    const isDown = $localize`Attention! Maintenance mode is on. Positive vibes are coming your way. We'll be back soon.`;
    this.socketService.general(SocketEvent.MaintenanceModeWasLaunched).subscribe(() => {
      if (!this.bars) this.notifyService.error(isDown);
      // Outside the zone the waiting timer neither keeps Angular from becoming stable nor starts
      // change detection when it fires.
      this.zone.runOutsideAngular(() => setTimeout(() => this.pageLocationService.reload(), TIME_TO_READ));
    });
    this.applicationUp$.subscribe(() => this.notifyService.success($localize`Update is complete. You can get back to work.`));
    // With a bar, the nonzero count ends the expression before the notification.
    this.applicationDown$.subscribe(() => this.bars || this.notifyService.success(isDown));
    this.maintenanceModeWasEnabled$.subscribe(async ({ data }) => {
      // Checked before the import, so nothing is loaded for an announcement that the bar shows.
      if (this.bars && !window.isApp) return;
      // It brings the library for dates, which a first screen does without.
      const { DateFormatService } = await import('@app/ui/services/dates/date-format.service');
      // `inject()` no longer works after an `await`, so the service comes from the injector kept
      // at construction.
      const time = this.injector.get(DateFormatService).format(data.mode_enables_at.datetime, 'datetime');
      const message = $localize`Attention! Maintenance mode is coming soon. ${window.company.title} software will be temporary unavailable at ${time}`;
      // The long delay leaves ten minutes to notice an announcement that no bar repeats.
      this.notifyService.success(message, { delay: ANNOUNCEMENT_TIME });
    });
  }
}

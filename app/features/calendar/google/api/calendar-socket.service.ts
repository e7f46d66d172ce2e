/*
 * Waits for the event that reports a calendar connection and writes that connection into the
 * user's record in the store.
 */
import { Injectable, inject } from '@angular/core';
import type { RealtimeListener } from '@app/core/realtime/realtime-listener';
import { SocketService } from '@app/core/realtime/socket.service';
import { UserService } from '@app/core/user/user.service';
import { PatchUser } from '@app/core/user/user.state';
import { Store } from '@ngxs/store';
import { type CalendarSync, CalendarSyncEvent, withSync } from './calendar-sync';

/** Keeps the user's record in step with the connection. */
@Injectable({ providedIn: 'root' })
export class CalendarSocketService implements RealtimeListener {
  private readonly socketService = inject(SocketService);
  private readonly store = inject(Store);
  private readonly userService = inject(UserService);

  listen(): void {
    this.socketService.personal<{ userCalendar: CalendarSync }>(CalendarSyncEvent.Connected).subscribe(({ userCalendar }) => {
      // The list is read when the event arrives, not when listening starts, so each event builds
      // on the ones before. As withSync matches by id, the same connection reported twice leaves
      // one record.
      const calendar_syncs = withSync(this.userService.user().calendar_syncs, userCalendar);
      this.store.dispatch(new PatchUser({ calendar_syncs }));
    });
  }
}

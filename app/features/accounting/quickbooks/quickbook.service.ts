/*
 * Turns the personal socket messages about a synchronisation into a percentage while it runs and
 * two signals of its end, first the full bar and then, after a pause, the one on which the page
 * reloads.
 */
import { Injectable, inject } from '@angular/core';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { SocketService } from '@app/core/realtime/socket.service';
import { delay, filter, map } from 'rxjs';
import { QuickbookEvent, type QuickbookProgress, SYNCHRONIZED } from './api/quickbook';

/** So long the full bar is seen. */
const PAUSE = 1000;

/** What the API host tells of a synchronisation. */
@Injectable({ providedIn: 'root' })
export class QuickbookService {
  private readonly socketService = inject(SocketService);

  private readonly ended$ = this.socketService
    .personal<{ type: string }>(SocketEvent.BroadcastNotificationCreated)
    .pipe(filter(({ type }) => type === SYNCHRONIZED));

  /** In percent. */
  readonly syncProgress$ = this.socketService
    .personal<QuickbookProgress>(QuickbookEvent.Progress)
    .pipe(map((progress) => progress.quickbook_progress_bar_percent));
  /**
   * Reports 100 at once, whatever percentage came last.
   */
  readonly syncComplete$ = this.ended$.pipe(map(() => 100));
  /**
   * Comes 1000 ms after `syncComplete$` for the same message, so a reload doesn't take the bar
   * away before it is full.
   */
  readonly syncCreated$ = this.ended$.pipe(delay(PAUSE));
}

/*
 * Splits the notifications of the socket into a stream of new tickets and one of new comments.
 * Both filter a single shared source by `type`, and comments get the form that a read of the
 * ticket has.
 */
import { Injectable, inject } from '@angular/core';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { SocketService } from '@app/core/realtime/socket.service';
import { UserService } from '@app/core/user/user.service';
import { type Observable, filter, map, share } from 'rxjs';
import type { TicketComment } from './ticket';
import { TicketNotificationType, type ToldComment } from './ticket-event';

interface TicketNotification {
  type: string;
  comment?: ToldComment;
  feedback?: { id: number };
}

/** News of tickets: for staff those of all users, for everybody else their own. */
@Injectable({ providedIn: 'root' })
export class TicketSocketService {
  private readonly socketService = inject(SocketService);
  /**
   * `share` keeps one subscription to the source for both streams, ends it with the last
   * subscriber and starts anew with the next. Fields are set in order, so this must stand after
   * `socketService`, which `listen` reads, and before the streams, which `of` builds from it.
   */
  private readonly notifications$ = this.listen().pipe(share());

  /**
   * Each `!` relies on the type: a notification of a new ticket must bring `feedback`, one of a
   * new comment `comment`.
   */
  readonly newTicket$ = this.of(TicketNotificationType.NewTicketAdded).pipe(map(({ feedback }) => feedback!));
  readonly newComment$ = this.of(TicketNotificationType.TicketNewComment).pipe(map(({ comment }) => toComment(comment!)));

  private listen(): Observable<TicketNotification> {
    const event = SocketEvent.BroadcastNotificationCreated;
    // `inject` works here because `listen` is called from a field initialiser. The role is read
    // just once, so the choice of channel holds as long as the service lives.
    const isStaff = inject(UserService).isAdmin();
    return (isStaff ? this.socketService.moderator(event) : this.socketService.personal(event)) as Observable<TicketNotification>;
  }

  private of(type: TicketNotificationType): Observable<TicketNotification> {
    return this.notifications$.pipe(filter((notification) => notification.type === type));
  }
}

/** As a read of the whole ticket would bring it. */
export const toComment = (told: ToldComment): TicketComment => ({ ...told, id: String(told.id) }) as unknown as TicketComment;

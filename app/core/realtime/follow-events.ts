import { type Signal, inject } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { type Observable, auditTime, filter, merge, switchMap, take } from 'rxjs';
import { RefusedChanges } from '../http/refused-changes';
import type { EventName } from './socket-event';
import { SocketService } from './socket.service';

/** One change may come with several events: how long to wait for the others, in milliseconds. */
const BURST = 300;

/** One, or several. Features declare theirs in their `api` folder. */
export type FollowedEvents = EventName | readonly EventName[];

/** What shows something that others change too: a list, a record. */
interface Follower {
  readonly isLoading: Signal<boolean>;
  reload(): void;
}

/**
 * Has it read again when one of the events reaches the user, and after a lost connection, during which nothing was told. For a
 * constructor. Whatever happens while it reads leads to another reading after that.
 */
export function followEvents(events: FollowedEvents, follower: Follower): void {
  readAgain(merge(inject(SocketService).news([events].flat()), inject(RefusedChanges)), follower);
}

/** For what follows no events: has it read again once the host has refused a change. */
export function followRefusals(follower: Follower): void {
  readAgain(inject(RefusedChanges), follower);
}

function readAgain(reasons$: Observable<unknown>, follower: Follower): void {
  const isLoading$ = toObservable(follower.isLoading);
  reasons$
    .pipe(
      auditTime(BURST),
      switchMap(() =>
        isLoading$.pipe(
          filter((isLoading) => !isLoading),
          take(1),
        ),
      ),
      takeUntilDestroyed(),
    )
    .subscribe(() => follower.reload());
}

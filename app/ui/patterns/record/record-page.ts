import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { type Signal, type WritableSignal, computed, inject, linkedSignal, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { closeNotice } from '@app/core/http/error-body';
import { type FollowedEvents, followEvents } from '@app/core/realtime/follow-events';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { type Observable, catchError, defer, filter, map, of, switchMap, tap } from 'rxjs';
import { routeParamSignal } from '../../forms/model/route-param-signal';

type Id = number | string;

/** A list, as the trail of pages names it. */
export interface Place {
  name: string;
  link: string;
}

export interface RecordOptions<Item> {
  load: (id: string) => Observable<Item | void> | Promise<Item | void>;
  /** In a store that `load` fills: sections that change parts of a record share it. */
  held?: Signal<Item | undefined>;
  /** Of a record that stands beside its list. Without it, the address names one. */
  id?: () => Id | null | undefined;
  /** The parameter of the address that names it, on a page within that of another record. Null where there is only one. */
  param?: string | null;
  /** Events after which it is read again. */
  follows?: FollowedEvents;
}

export interface Outcome {
  id: string;
  item?: unknown;
  error?: unknown;
}

/**
 * The record that the address names by its `id`. For a component's field:
 *
 *     protected readonly page = new RecordPage({ load: (id) => this.noteApi.getItem(id) });
 *
 * `ViewPage` and `FormPage` are those of whole pages. A section that loads its own share has the record of the page around it.
 */
export class RecordPage<Item> {
  private readonly loaded = signal<Item | undefined>(undefined);
  private readonly turn = signal(0);
  private readonly shownId = signal<string | undefined>(undefined);
  /** Nothing on a page that adds one. */
  readonly id: Signal<string | undefined>;
  /** Nothing until it is loaded. */
  readonly record: Signal<Item | undefined>;
  /** It stands beside its list, and the address is not its own. */
  readonly isBeside: Signal<boolean>;
  readonly isLoading: WritableSignal<boolean>;
  /** Another one is chosen by now: nobody works on this one by mistake. */
  readonly isFormer = computed(() => this.shownId() !== undefined && this.shownId() !== this.id());
  /** The user is deleting it here: the news of that must not have it read once more. */
  protected readonly isEnding = signal(false);
  readonly hasFailed = signal(false);
  /** With which the host has refused it: 404 when it has been deleted, belongs to somebody else, or has never been there. */
  readonly status = signal<number | undefined>(undefined);
  /** Deleted, or taken out of the user's sight: nobody goes on with what is still on the screen. */
  readonly isGone = computed(() => this.status() === HttpStatusCode.NotFound || this.status() === HttpStatusCode.Forbidden);

  constructor({ load, held, id, param, follows }: RecordOptions<Item>) {
    const around = param === undefined ? inject<RecordPage<unknown>>(RecordPage, { optional: true }) : null;
    const named = param === null ? () => '' : routeParamSignal(param ?? 'id');
    this.isBeside = computed(() => id?.() != null || !!around?.isBeside());
    this.id = computed(() => id?.()?.toString() ?? around?.id() ?? named());
    this.record = held ?? this.loaded.asReadonly();
    // An `id` that is an input can't be read yet.
    this.isLoading = linkedSignal(() => this.id() !== undefined);
    toObservable(computed(() => ({ id: this.id(), turn: this.turn() })))
      .pipe(
        filter(({ id }) => id != null),
        tap(() => this.isLoading.set(true)),
        switchMap(({ id = '' }) =>
          defer(() => load(id)).pipe(
            map((item): Outcome => ({ id, item })),
            catchError((error: unknown) => of<Outcome>({ id, error })),
          ),
        ),
        takeUntilDestroyed(),
      )
      .subscribe((outcome) => this.show(outcome));
    // Whoever loses a right, or a property with all that belongs to it, must not go on with it.
    followEvents([SocketEvent.UpdateSingleAuthData, ...[follows ?? []].flat()], {
      isLoading: computed(() => this.isLoading() || this.isEnding()),
      reload: () => this.reload(),
    });
  }

  reload(): void {
    this.turn.update((turn) => turn + 1);
  }

  protected show({ id, item, error }: Outcome): void {
    const status = error instanceof HttpErrorResponse ? error.status : undefined;
    // What stands there is another record.
    if (error && id !== this.shownId()) this.loaded.set(undefined);
    this.isLoading.set(false);
    this.hasFailed.set(!!error);
    this.status.set(status);
    // The page itself says so, unless it goes on showing what it had.
    if (!this.record() || this.isGone()) closeNotice(error);
    if (error) return;
    this.loaded.set(item as Item);
    this.shownId.set(id);
  }
}

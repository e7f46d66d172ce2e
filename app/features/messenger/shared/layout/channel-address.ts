/*
 * Ties the search form, the ConversationStore and the page address together in both directions.
 * Typing and thread selection go out through write; changes made elsewhere, such as by the
 * browser's Back button, come in through follow, which skips the last transition started here.
 * Creating the service clears the conversation, and open has to come before any search, as it sets
 * the channel that fetch sends.
 */
import { Injectable, NgZone, computed, effect, inject, untracked } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { TransitionHookUtil } from '@app/core/router/transition-hook.util';
import { isSameValue } from '@app/ui/services/is-same-value';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { UIRouter } from '@uirouter/core';
import { debounceTime, distinctUntilChanged, filter, skip, startWith } from 'rxjs';
import type { MessengerChannelName } from '../../api/messenger-channel';
import { ClearConversation, FetchThreads, SelectThread, UnselectThread } from '../store/conversation.actions';
import { ConversationStore } from '../store/conversation.store';

const TYPING_PAUSE = 500;

/** Keeps the search and the open thread of a channel in the address, which opens the same again, and lets "Back" lead back. */
@Injectable()
export class ChannelAddress {
  private readonly conversation = inject(ConversationStore);
  private readonly isMobile = inject(MediaService).isMobile;
  private readonly router = inject(UIRouter);
  private readonly zone = inject(NgZone);
  private channel!: MessengerChannelName;
  /** The list lies one step back. */
  private isAboveList = false;
  /** The last change of the address that was made here. */
  private own?: unknown;

  /**
   * Reads the address while the fields are being set, so router has to be declared above it.
   */
  readonly form = new FormGroup({ q: new FormControl(this.read('q')) });
  private readonly value = toSignal(this.form.valueChanges, { initialValue: this.form.value });
  readonly isEmptyFilter = computed(() => Object.values(this.value()).every((value) => value == null));

  constructor() {
    this.conversation.dispatch(new ClearConversation());
    this.form.valueChanges
      .pipe(
        debounceTime(TYPING_PAUSE),
        startWith(this.form.value),
        distinctUntilChanged((one, other) => isSameValue(one, other)),
        skip(1),
        takeUntilDestroyed(),
      )
      .subscribe(({ q }) => {
        this.write({ q: q || null });
        this.fetch();
      });
    TransitionHookUtil.getHookObservable(this.router.transitionService.onSuccess)
      .pipe(
        filter((transition) => transition.dynamic() && transition !== this.own),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.follow());
    // Waits for the list: a selection still empty during loading would otherwise wipe the
    // thread_id the page was opened with. Signals read inside writeThread, such as isMobile, don't
    // rerun the effect.
    effect(() => {
      const thread = this.conversation.selectedThread();
      if (this.conversation.threads() && !this.conversation.threadsLoading()) untracked(() => this.writeThread(thread?.id));
    });
  }

  open(channel: MessengerChannelName): void {
    this.channel = channel;
    this.fetch();
  }

  private fetch(): void {
    this.conversation.dispatch(new FetchThreads({ channel: this.channel, ...this.form.getRawValue() }, this.read('thread_id')));
  }

  private read(name: string): string | null {
    return this.router.globals.params[name] || null;
  }

  /** The user has gone back, or has followed a link to this very page. */
  private follow(): void {
    const id = Number(this.read('thread_id'));
    // A changed q also passes through valueChanges, so the list is fetched after the typing pause
    // even if the method returns early below.
    this.form.patchValue({ q: this.read('q') });
    if (id === (this.conversation.selectedThread()?.id ?? 0)) return;
    const thread = this.conversation.threads()?.find((each) => each.id === id);
    this.isAboveList &&= !!id;
    if (thread) this.conversation.dispatch(new SelectThread(thread));
    else if (!id && this.isMobile()) this.conversation.dispatch(new UnselectThread());
    else this.fetch();
  }

  /**
   * On a phone, opening thread 7 from the list adds a history step, and closing it goes back that
   * step. A thread opened by its link has no list behind it, so closing it only replaces the
   * address.
   */
  private writeThread(id: number | undefined): void {
    const shown = Number(this.read('thread_id'));
    if (shown === (id ?? 0)) return;
    if (!id && this.isAboveList) {
      this.isAboveList = false;
      history.back();
      return;
    }
    this.isAboveList ||= this.isMobile() && !shown;
    this.write({ thread_id: id ?? null }, this.isMobile() && !shown);
  }

  private write(params: Record<string, unknown>, isStep = false): void {
    const { globals, stateService } = this.router;
    // Whoever is on the way to another page gets there.
    if (globals.transition && !globals.transition.dynamic()) return;
    this.zone.run(() => {
      const going = stateService.go('.', params, { location: isStep || 'replace' });
      this.own = going.transition;
      // Overtaken by the next change.
      going.catch(() => undefined);
    });
  }
}

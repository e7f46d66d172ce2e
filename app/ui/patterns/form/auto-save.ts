import { type HttpContext, HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { DestroyRef, NgZone, inject } from '@angular/core';
import { errorBody, isRefused, toldFailures } from '@app/core/http/error-body';
import { withoutNotice } from '@app/core/http/request-context';
import { Sending } from '@app/core/http/sending';
import { type Subscription, fromEvent, interval, merge } from 'rxjs';
import type { NotifyRef } from '../../notify/notify-ref';
import { NotifyService } from '../../notify/notify.service';

const INTERVAL = 30_000;
/** What comes every half minute is soon out of the way. */
const MOMENT = 2_000;
/** For a notice that waits for somebody who looks elsewhere. */
const DAY = 86_400_000;

/** Somebody else has changed the record, or deleted it: saving again can't help. */
const FINAL: readonly number[] = [HttpStatusCode.Conflict, HttpStatusCode.NotFound];

type Send<Answer> = (context: HttpContext) => Promise<Answer>;

export interface AutoSaveOptions<Answer> {
  /** Whether the screen holds anything that is not saved. */
  isChanged: () => boolean;
  /** Takes what the screen shows by then, and gives what sends it: once more, too, when no answer came. */
  take: () => Send<Answer>;
}

/**
 * Saves a long text while it is written: every 30 seconds, and when the user looks elsewhere, where they may sign out. A record has one of
 * these, and its buttons save through it too, so that never two requests are under way. It ends with the page, or when somebody else has
 * changed or deleted the record.
 *
 *     protected readonly autoSave = new AutoSave({ isChanged: () => this.frame().isChanged, take: () => this.take() });
 */
export class AutoSave<Answer> {
  private readonly notifyService = inject(NotifyService);
  private readonly zone = inject(NgZone);

  private last: Promise<unknown> = Promise.resolve();
  private waiting = 0;
  private isRefused = false;
  private turns?: Subscription;
  private readonly sending = new Sending();
  private unanswered?: Send<Answer>;
  private failure?: NotifyRef;

  constructor(private readonly options: AutoSaveOptions<Answer>) {
    inject(DestroyRef).onDestroy(() => {
      this.stop();
      if (this.isRefused) this.notifyService.clear();
    });
  }

  start(): void {
    if (this.isRefused) return;
    this.zone.runOutsideAngular(() => {
      // Phones tell of the second one alone.
      const turns$ = merge(interval(INTERVAL), fromEvent(window, 'blur'), fromEvent(document, 'visibilitychange'));
      this.turns ??= turns$.subscribe(() => this.saveChanges());
    });
  }

  stop(): void {
    this.turns?.unsubscribe();
    this.turns = undefined;
  }

  /** After the request that is under way. What goes wrong is told by the form that is sent. */
  async save(): Promise<Answer> {
    this.waiting++;
    const saving = this.last.then(() => this.sendAll());
    this.last = saving.catch(() => undefined);
    try {
      return await saving;
    } catch (error) {
      if (error instanceof HttpErrorResponse && FINAL.includes(error.status)) this.giveUp(error);
      throw error;
    } finally {
      this.waiting--;
    }
  }

  /** The host may have saved what it hasn't answered, and would take the next text for somebody else's. So that one is sent again first. */
  private async sendAll(): Promise<Answer> {
    const answer = this.unanswered && (await this.send(this.unanswered));
    return answer && !this.options.isChanged() ? answer : this.send(this.options.take());
  }

  private async send(send: Send<Answer>): Promise<Answer> {
    try {
      const answer = await this.sending.run(() => send(withoutNotice()));
      this.unanswered = undefined;
      this.failure?.close();
      return answer;
    } catch (error) {
      this.unanswered = isRefused(error) ? undefined : send;
      throw error;
    }
  }

  private saveChanges(): void {
    if (this.waiting || !this.options.isChanged()) return;
    this.zone.run(() =>
      this.save().then(
        () => this.notifyService.success($localize`Changes have been saved`, { delay: MOMENT }),
        (error: object) => {
          const message = errorBody(error).message || $localize`Your changes could not be saved yet. They are tried again soon.`;
          if (!toldFailures.has(error)) this.failure = this.notifyService.error(message) ?? this.failure;
        },
      ),
    );
  }

  private giveUp(error: HttpErrorResponse): void {
    this.isRefused = true;
    this.stop();
    toldFailures.set(error, this.notifyService.error(errorBody(error).message ?? '', { delay: DAY }));
  }
}

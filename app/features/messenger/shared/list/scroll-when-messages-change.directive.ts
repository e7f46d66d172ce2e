/*
 * Ties a scrolling element to a KeptPlace, which is made after the first render and stopped with
 * the directive. Two things send it to the end: a successful AddMessage or UpdateMessage, and the
 * opening of another thread.
 */
import { DestroyRef, Directive, ElementRef, NgZone, afterNextRender, computed, effect, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, ofActionSuccessful } from '@ngxs/store';
import { KeptPlace } from '../../api/kept-place';
import { AddMessage, UpdateMessage } from '../store/conversation.actions';
import { ConversationStore } from '../store/conversation.store';

/** Keeps what is read in place while messages come and go. What the user has written is always shown. */
@Directive({ selector: '[scrollWhenMessagesChange]' })
export class ScrollWhenMessagesChangeDirective {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private place?: KeptPlace;

  constructor() {
    const zone = inject(NgZone);
    // Until this has run `place` is undefined, hence the optional calls below.
    afterNextRender(() => zone.runOutsideAngular(() => (this.place = new KeptPlace(this.host))));
    inject(DestroyRef).onDestroy(() => this.place?.stop());
    inject(Actions)
      .pipe(ofActionSuccessful(AddMessage, UpdateMessage), takeUntilDestroyed())
      .subscribe(() => this.place?.goToEnd());
    const { selectedThread } = inject(ConversationStore);
    // Narrowed to the id, so a new object for the same thread doesn't scroll.
    const threadId = computed(() => selectedThread()?.id);
    effect(() => threadId() && this.place?.goToEnd());
  }
}

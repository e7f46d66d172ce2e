/*
 * Gives a row its classes, its button role and its reaction to click, Enter and Space, all derived
 * from one thread and the shared ConversationStore. Selecting a row dispatches SelectThread; the
 * row is marked active once the store reports that thread as selected. The default of Space is
 * prevented because it would scroll the page.
 */
import { Directive, Injector, afterNextRender, computed, inject, input } from '@angular/core';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { Thread } from '../../api/message';
import { MessengerAccessStateService } from '../messenger-access-state.service';
import { SelectThread } from '../store/conversation.actions';
import { ConversationStore } from '../store/conversation.store';
import './thread-row.css';

/** What the thread rows of all channels have in common: a host directive of the component that draws one. */
@Directive({
  host: {
    class: 'messenger-thread-item',
    role: 'button',
    tabindex: '0',
    'data-test': 'users-list',
    '[class.is-active]': 'isActive()',
    '[class.is-new]': 'thread().meta.is_never_read',
    '[class.is-unread]': 'isUnread()',
    '[class.not-connected]': '!isConnected()',
    '[attr.aria-current]': 'isActive() || null',
    '(click)': 'select()',
    '(keydown.enter)': 'select()',
    '(keydown.space)': '$event.preventDefault(); select()',
  },
})
export class ThreadRowDirective {
  readonly thread = input.required<Thread>();

  private readonly access = inject(MessengerAccessStateService);
  private readonly conversation = inject(ConversationStore);
  private readonly injector = inject(Injector);
  private readonly isMobile = inject(MediaService).isMobile;

  /**
   * Number lets "7" and 7 count as the same id. With nothing selected the left side is NaN, which
   * equals nothing, so no row is active.
   */
  readonly isActive = computed(() => Number(this.conversation.selectedThread()?.id) === Number(this.thread().id));
  readonly isConnected = computed(() => this.access.isConnected(this.thread()));
  readonly isUnread = computed(() => this.thread().meta.is_never_read || this.thread().meta.unread_messages_count > 0);

  protected select(): void {
    // Choosing the open conversation again only moves the focus.
    if (!this.isActive()) this.conversation.dispatch(new SelectThread(this.thread()));
    // One writes at once, except on phones, whose keyboard would cover the conversation.
    const focusField = () => document.querySelector<HTMLElement>('.messenger-details textarea')?.focus({ preventScroll: true });
    // The text field may not be drawn until the selection has been rendered. An event handler has
    // no injection context, so the injector is handed over.
    if (!this.isMobile()) afterNextRender(focusField, { injector: this.injector });
  }
}

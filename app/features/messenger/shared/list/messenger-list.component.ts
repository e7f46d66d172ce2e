/*
 * Prepares the messages of the selected thread as rows for its template and reacts to what happens
 * in `ConversationStore`. Three effects do the reacting: one marks the thread as read, one lets
 * scrolling ask again after a failed load, and one announces news to screen readers. Changes go
 * back to the store as dispatched actions, and the rows follow from its signals.
 */
import { LiveAnnouncer } from '@angular/cdk/a11y';
import { NgComponentOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  NgZone,
  computed,
  effect,
  inject,
  input,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { InfiniteScrollComponent } from '@app/ui/lists/scroll/infinite-scroll.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { fromEvent, map, startWith } from 'rxjs';
import type { Message } from '../../api/message';
import { toTypedText } from '../../api/message-text';
import { MessengerAccessStateService } from '../messenger-access-state.service';
import { MessengerComponentConfig } from '../messenger-component-config';
import { senderName } from '../messenger-thread.helper';
import { FetchPreviousMessages, MarkThreadAsRead, ReadAgain } from '../store/conversation.actions';
import { ConversationStore } from '../store/conversation.store';
import { WalkRowsDirective } from '../walk-rows.directive';
import { MessengerDateLabelComponent } from './messenger-date-label.component';
import { MessengerMessageRowComponent } from './messenger-message-row.component';
import { MessengerSystemMessagesHolderComponent } from './messenger-system-messages-holder.component';
import { ScrollWhenMessagesChangeDirective } from './scroll-when-messages-change.directive';

/** In pixels: more than rows move by themselves. */
const STEP = 40;

/** The messages of the open conversation. */
@Component({
  selector: 'messenger-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    InfiniteScrollComponent,
    LinkDirective,
    MessengerDateLabelComponent,
    MessengerMessageRowComponent,
    MessengerSystemMessagesHolderComponent,
    NgComponentOutlet,
    ScrollWhenMessagesChangeDirective,
    WalkRowsDirective,
  ],
  templateUrl: './messenger-list.component.html',
  styleUrl: './messenger-list.component.css',
})
export class MessengerListComponent {
  readonly disableEditActions = input(false);

  protected readonly config = inject(MessengerComponentConfig);
  private readonly access = inject(MessengerAccessStateService);
  private readonly announcer = inject(LiveAnnouncer);
  private readonly conversation = inject(ConversationStore);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly scroller = viewChild.required<ElementRef<HTMLElement>>('scroller');
  private readonly zone = inject(NgZone);
  /**
   * Keyed by the message object, not its id: a message that the store replaces is worked out anew,
   * and entries of dropped messages can be collected.
   */
  private readonly days = new WeakMap<Message, string>();
  /**
   * `requireSync` demands a value at once, and the event alone would give none before the first
   * change. `startWith` provides it; its 0 is ignored, since `map` reads the document.
   */
  private readonly isPageVisible = toSignal(
    fromEvent(document, 'visibilitychange').pipe(
      startWith(0),
      map(() => document.visibilityState === 'visible'),
    ),
    { requireSync: true },
  );

  protected readonly focusedId = signal<number | undefined>(undefined);
  protected readonly isLoading = this.conversation.messageIsLoading;
  protected readonly hasFailed = this.conversation.messagesFailed;
  protected readonly isOutdated = this.conversation.messagesOutdated;
  /**
   * Page 3 of 3 gives true, page 2 of 3 false. Before there is any pagination it is false too.
   */
  protected readonly lastPageLoaded = computed(() => {
    const pagination = this.conversation.messagePagination();
    return !!pagination && pagination.current_page >= pagination.last_page;
  });
  /**
   * The first row starts a day in any case; the others do so when their day differs from that of
   * the row before. Messages of 3 May, 3 May and 4 May give true, false, true.
   */
  protected readonly rows = computed(() =>
    (this.conversation.messages() ?? []).map((message, index, all) => ({
      message,
      isNewDay: !index || this.dayOf(message) !== this.dayOf(all[index - 1]!),
    })),
  );

  constructor() {
    // Waits until the messages are there and the page is visible, so a thread in a hidden tab
    // stays unread until the user comes back. `untracked` keeps signals that are read during the
    // dispatch from starting this effect again.
    effect(() => {
      const thread = this.conversation.selectedThread();
      const isUnread = thread && (thread.meta.is_never_read || thread.meta.unread_messages_count > 0);
      if (!isUnread || !this.conversation.messages() || !this.isPageVisible()) return;
      untracked(() => this.conversation.dispatch(new MarkThreadAsRead(thread)));
    });
    // The listener lives as long as the failure: the cleanup takes it away when `hasFailed`
    // changes or the list is destroyed.
    effect((onCleanup) => this.hasFailed() && onCleanup(untracked(() => this.askWhenScrolledUp())));
    let newest: Message | undefined;
    // `newest` outlives the runs. Going from id 41 to 42 in the same thread is news. Older
    // messages put in front leave the last one as it is, a first load has nothing to compare with,
    // and another thread has another `thread_id`: all of these stay silent.
    effect(() => {
      const last = this.conversation.messages()?.at(-1);
      const isNews = newest && last && last.id > newest.id && last.thread_id === newest.thread_id;
      // Set before the return, so that the user's own messages move the mark as well.
      newest = last;
      if (!isNews || this.access.isMyMessage(last)) return;
      const content = toTypedText(last.body) || last.notice?.name || last.files.map(({ name }) => name).join(', ');
      void this.announcer.announce(`${senderName(last)}: ${content}`);
    });
  }

  /** "Try again" asks too. By itself the list would ask without end. */
  private askWhenScrolledUp(): () => void {
    const { nativeElement: scroller } = this.scroller();
    // The lowest point reached so far. With `from` at 500 and a `clientHeight` of 600, scrolling
    // up to 470 does nothing, while 450 is more than `STEP` away and near enough to the top to
    // ask. Several small moves add up, since `from` does not follow upwards.
    let from = scroller.scrollTop;
    const listen = () => {
      const { clientHeight, scrollTop } = scroller;
      if (scrollTop > from) from = scrollTop;
      if (from - scrollTop > STEP && scrollTop < clientHeight) this.zone.run(() => this.fetchPrevious());
    };
    // Outside the zone, scrolling does not set off change detection; `listen` goes back into it
    // just for the request.
    this.zone.runOutsideAngular(() => scroller.addEventListener('scroll', listen, { passive: true }));
    return () => scroller.removeEventListener('scroll', listen);
  }

  protected fetchPrevious(): void {
    this.conversation.dispatch(new FetchPreviousMessages());
  }

  protected readAgain(): void {
    this.conversation.dispatch(new ReadAgain());
  }

  /** Worked out once: there may be thousands. */
  private dayOf(message: Message): string {
    // The time zone decides the day: 23:30 UTC already belongs to the next day at UTC+2.
    const day = this.days.get(message) ?? toDateTime(message.created_at).formatInTimeZone(this.dateFormatService.timeZone);
    this.days.set(message, day);
    return day;
  }
}

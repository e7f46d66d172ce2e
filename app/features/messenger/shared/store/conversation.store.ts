/*
 * Turns the conversation state into signals for the screen and puts what the realtime service
 * tells into that same state. Both ways in, a component's call of dispatch and an event from the
 * socket, end as actions, so the state class alone decides how they combine. Nothing is kept here
 * besides the signals and the two services.
 */
import { Injectable, inject } from '@angular/core';
import { MessengerSocketService } from '../../api/messenger-socket.service';
import { storeWith } from '@app/core/store-with';
import { createPropertySelectors } from '@ngxs/store';
import type { Observable } from 'rxjs';
import type { MessageEvent, MessageReadEvent } from '../../api/message';
import { HearMessage, HearRead, ReadAgain } from './conversation.actions';
import { type ConversationModel, MessengerConversationState } from './messenger-conversation.state';

/**
 * One selector for each property of the model, so a signal changes only when its own property
 * does.
 */
const parts = createPropertySelectors<ConversationModel>(MessengerConversationState);

/** The store with the conversation that is on screen, and all that the realtime service tells of it. */
@Injectable({ providedIn: 'root' })
export class ConversationStore {
  private readonly store = storeWith(MessengerConversationState);
  private readonly messengerSocketService = inject(MessengerSocketService);

  readonly threads = this.store.selectSignal(parts.threads);
  readonly threadsLoading = this.store.selectSignal(parts.threadsLoading);
  readonly threadsFailed = this.store.selectSignal(parts.threadsFailed);
  readonly threadsPagination = this.store.selectSignal(parts.threadsPagination);
  readonly selectedThread = this.store.selectSignal(parts.selectedThread);
  readonly messages = this.store.selectSignal(parts.messages);
  readonly messageIsLoading = this.store.selectSignal(parts.messageIsLoading);
  readonly messagesFailed = this.store.selectSignal(parts.messagesFailed);
  readonly messagesOutdated = this.store.selectSignal(parts.messagesOutdated);
  readonly messagePagination = this.store.selectSignal(parts.messagePagination);
  readonly senderQuote = this.store.selectSignal(parts.senderQuote);

  /**
   * Realtime news reach the state only once something has injected this class, for the
   * subscriptions begin here. They last as long as the root injector.
   */
  constructor() {
    const { messageCreated$, messageUpdated$, messageRead$, rejoined$ } = this.messengerSocketService;
    // Created and updated messages share one action; the flag tells the state whether to add the
    // message or to change one.
    messageCreated$.subscribe((event) => this.dispatch(new HearMessage(event as MessageEvent, true)));
    messageUpdated$.subscribe((event) => this.dispatch(new HearMessage(event as MessageEvent, false)));
    messageRead$.subscribe((event) => this.dispatch(new HearRead(event as MessageReadEvent)));
    // The event itself isn't used: the action makes the state ask the server again.
    rejoined$.subscribe(() => this.dispatch(new ReadAgain()));
  }

  dispatch(action: object): Observable<void> {
    return this.store.dispatch(action);
  }
}

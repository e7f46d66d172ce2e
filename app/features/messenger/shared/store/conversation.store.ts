import { Injectable, inject } from '@angular/core';
import { MessengerSocketService } from '@app/core/realtime/messenger-socket.service';
import { storeWith } from '@app/core/store-with';
import type { Observable } from 'rxjs';
import type { MessageEvent, MessageReadEvent } from '../../api/message';
import { HearMessage, HearRead, ReadAgain } from './conversation.actions';
import { MessengerConversationState as State } from './messenger-conversation.state';

/** The store with the conversation that is on screen, and all that the realtime service tells of it. */
@Injectable({ providedIn: 'root' })
export class ConversationStore {
  private readonly store = storeWith(State);
  private readonly messengerSocketService = inject(MessengerSocketService);

  readonly threads = this.store.selectSignal(State.threads);
  readonly threadsLoading = this.store.selectSignal(State.threadsLoading);
  readonly threadsFailed = this.store.selectSignal(State.threadsFailed);
  readonly threadsPagination = this.store.selectSignal(State.threadsPagination);
  readonly selectedThread = this.store.selectSignal(State.selectedThread);
  readonly messages = this.store.selectSignal(State.messages);
  readonly messageIsLoading = this.store.selectSignal(State.messageIsLoading);
  readonly messagesFailed = this.store.selectSignal(State.messagesFailed);
  readonly messagePagination = this.store.selectSignal(State.messagePagination);
  readonly senderQuote = this.store.selectSignal(State.senderQuote);

  constructor() {
    const { messageCreated$, messageUpdated$, messageRead$, rejoined$ } = this.messengerSocketService;
    messageCreated$.subscribe((event) => this.dispatch(new HearMessage(event as MessageEvent, true)));
    messageUpdated$.subscribe((event) => this.dispatch(new HearMessage(event as MessageEvent, false)));
    messageRead$.subscribe((event) => this.dispatch(new HearRead(event as MessageReadEvent)));
    rejoined$.subscribe(() => this.dispatch(new ReadAgain()));
  }

  dispatch(action: object): Observable<void> {
    return this.store.dispatch(action);
  }
}

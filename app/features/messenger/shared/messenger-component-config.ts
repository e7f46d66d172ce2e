import { Injectable, type Type } from '@angular/core';
import { MessageSystemType } from '../api/messenger-channel';
import { MessengerListConnectedInfoComponent } from './list/messenger-list-connected-info.component';
import { MessengerSystemJoinConversationComponent, MessengerSystemLeftConversationComponent } from './list/messenger-system-lines';
import { MessengerSystemTaxformComponent } from './list/messenger-system-taxform.component';
import { MessengerThreadItemComponent } from './threads/messenger-thread-item.component';

/** What draws the pieces in which channels differ. A screen provides a class that extends this one. */
@Injectable({ providedIn: 'root' })
export class MessengerComponentConfig {
  /** A row of the thread list. Has the input `thread`. */
  readonly threadItemComponent: Type<unknown> = MessengerThreadItemComponent;
  /** Stands above the first message. */
  readonly connectedInfoComponent: Type<unknown> = MessengerListConnectedInfoComponent;
  /** They have the input `message`. Kinds that are missing here are not shown. */
  readonly systemMessagesComponentMap: Partial<Record<MessageSystemType, Type<unknown>>> = {
    [MessageSystemType.JoinConversation]: MessengerSystemJoinConversationComponent,
    [MessageSystemType.LeftConversation]: MessengerSystemLeftConversationComponent,
    [MessageSystemType.TaxForm]: MessengerSystemTaxformComponent,
  };
}

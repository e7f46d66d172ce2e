/*
 * Draws two notices of a conversation, joined and left, as fixed translatable phrases inside the
 * common list row. MessengerComponentConfig maps system message kinds to these classes, and the
 * holder creates them dynamically with one input.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { Message } from '../../api/message';
import { MessengerListItemBaseComponent } from './messenger-list-item-base.component';

@Component({
  selector: 'messenger-system-join-conversation',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MessengerListItemBaseComponent],
  template: `
    <messenger-list-item-base [message]="message()">
      <p data-test="join-conversation-message" i18n>has joined the conversation</p>
    </messenger-list-item-base>
  `,
})
export class MessengerSystemJoinConversationComponent {
  /**
   * The holder passes its input by the name `message`, so renaming this breaks the row at runtime,
   * not at compile time.
   */
  readonly message = input.required<Message>();
}

@Component({
  selector: 'messenger-system-left-conversation',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MessengerListItemBaseComponent],
  template: ` <messenger-list-item-base [message]="message()"><p i18n>has left the conversation</p></messenger-list-item-base> `,
})
export class MessengerSystemLeftConversationComponent {
  readonly message = input.required<Message>();
}

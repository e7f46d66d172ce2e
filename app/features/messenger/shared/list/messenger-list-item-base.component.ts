/*
 * Draws the avatar, the name of the sender and the time around content that the parent projects. A
 * deleted message gets a notice in place of that content and loses its "(Edited)" mark. Whether
 * the message is the user's own is asked of `MessengerAccessStateService` and decides the class
 * `friend-message` on the host.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation, computed, inject, input } from '@angular/core';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { Message } from '../../api/message';
import { MessengerAccessStateService } from '../messenger-access-state.service';
import { senderName } from '../messenger-thread.helper';

/** The frame of a message: who has written it, and when. Its content is shown until it is deleted. */
@Component({
  selector: 'messenger-list-item-base',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Message texts come as markup.
  encapsulation: ViewEncapsulation.None,
  imports: [AvatarComponent, DateFormatPipe],
  host: { class: 'messenger-message', '[class.friend-message]': '!access.isMyMessage(message())' },
  template: `
    <avatar size="lg" [item]="message().sender?.contact ?? { name: name() }" />
    <div class="message-content">
      <p class="message-head">
        <b data-test="sender-name">{{ name() }}</b>
        <time data-test="time">{{ message().created_at | dateFormat: 'time' }}</time>
        @if (message().is_updated && !message().is_deleted) {
          <span data-test="message-edited" i18n>(Edited)</span>
        }
      </p>
      @if (message().is_deleted) {
        <p class="message-removed" data-test="message-deleted">
          <i aria-hidden="true" class="ri-delete-bin-line"></i> <ng-container i18n>Message has been removed</ng-container>
        </p>
      } @else {
        <ng-content />
      }
    </div>
  `,
  styleUrl: './messenger-list-item-base.component.css',
})
export class MessengerListItemBaseComponent {
  /**
   * The parent creates the projected content even for a deleted message; the frame merely leaves
   * it out. So content must cope with a message that is deleted.
   */
  readonly message = input.required<Message>();

  protected readonly access = inject(MessengerAccessStateService);
  /**
   * Serves twice: as the name in the head, and as the item of the avatar when the message has no
   * sender or the sender has no contact.
   */
  protected readonly name = computed(() => senderName(this.message()));
}

/*
 * Draws one row of a conversation list: the participant's picture and name, the time of the last
 * message and a line about it. The thread is not an input of this class but of ThreadRowDirective,
 * which sits on the same element and also brings the unread state, the clicks and the keys. The
 * line is picked in a fixed order: removed, notice, body, first file. A removed message is
 * therefore announced as such even if its body is still there, and a thread without a last message
 * gets no line.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation, computed, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { RichTextPipe } from '@app/ui/services/rich-text/rich-text.pipe';
import { CharactersPipe } from '@app/ui/services/text/characters.pipe';
import { MessageSystemType } from '../../api/messenger-channel';
import { toOneLine } from '../../api/message-text';
import { MessengerThreadHelper } from '../messenger-thread.helper';
import { PublicationTimezoneFormatPipe } from '../publication-timezone-format.pipe';
import { ThreadRowDirective } from './thread-row.directive';

/** A conversation with somebody. */
@Component({
  selector: 'messenger-thread-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  imports: [AvatarComponent, CharactersPipe, PublicationTimezoneFormatPipe, RichTextPipe],
  hostDirectives: [{ directive: ThreadRowDirective, inputs: ['thread'] }],
  template: `
    <span class="thread-picture">
      <avatar size="lg" [item]="user()" />
      @if (row.isUnread()) {
        <span class="thread-mark" data-test="unread"><span class="visually-hidden" i18n>Unread</span></span>
      }
    </span>
    <span class="thread-name" [attr.data-test]="name()" [title]="name()">{{ name() | characters: 28 : true }}</span>
    <span class="thread-time" data-test="time">{{ row.thread().last_message?.created_at | publicationTimezoneFormat }}</span>
    @if (row.thread().last_message; as last) {
      @if (last.is_deleted) {
        <span class="thread-text" i18n>Message has been removed</span>
      } @else if (last.system_type === SystemType.Notice) {
        <span class="thread-text" i18n>There is a new notice {{ last.notice?.name }}</span>
      } @else if (last.body) {
        <span class="thread-text" [innerHTML]="toOneLine(last.body) | richText"></span>
      } @else if (last.files.length) {
        <span class="thread-text">{{ last.files[0]?.name }}</span>
      }
    }
  `,
})
export class MessengerThreadItemComponent {
  /**
   * Templates reach only members of the class, hence this field and the next.
   */
  protected readonly SystemType = MessageSystemType;
  protected readonly toOneLine = toOneLine;
  /**
   * The host directive exists before this component, so it can be injected here. Its required
   * thread is not set yet at that point: read it in the template or in a computed, not in the
   * constructor.
   */
  protected readonly row = inject(ThreadRowDirective);
  private readonly userService = inject(UserService);

  protected readonly user = computed(() => MessengerThreadHelper.getParticipant(this.userService.user(), this.row.thread()));
  /**
   * Stands in when there is no participant or the name is null; an empty name would stay empty.
   */
  protected readonly name = computed(() => this.user()?.name ?? $localize`Deleted user`);
}

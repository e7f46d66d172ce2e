/*
 * Draws one post as a row with its author, title, last activity and the start of its text. The
 * body is freed of its tags before it is shortened to 100, so markup does not use up the length.
 * The row takes its open state from outside and marks itself as active or unread through classes
 * on the host.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { RemoveHtmlTagsPipe } from '@app/ui/services/text/remove-html-tags.pipe';
import { CharactersPipe } from '@app/ui/services/text/characters.pipe';
import type { Publication } from '../api/publication';
import { PublicationTimezoneFormatPipe } from '../shared/publication-timezone-format.pipe';
import '../shared/threads/thread-row.css';
import { isUnread } from './is-unread';

/** A row of the board. It looks as a conversation does. */
@Component({
  selector: 'publication-list-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, CharactersPipe, PublicationTimezoneFormatPipe, RemoveHtmlTagsPipe],
  template: `
    @let post = publication();
    <span class="thread-picture">
      <avatar size="lg" [item]="post.author" />
      @if (isUnread()) {
        <span class="thread-mark" data-test="unread"><span class="visually-hidden" i18n>Unread</span></span>
      }
    </span>
    <span class="thread-name" [title]="post.title">{{ post.title | characters: 28 : true }}</span>
    <span class="thread-time">{{ post.last_activity_at | publicationTimezoneFormat }}</span>
    <span class="thread-text">{{ post.body | removeHTMLTags | characters: 100 : true }}</span>
  `,
  host: { class: 'messenger-thread-item', '[class.is-active]': 'isOpen()', '[class.is-unread]': 'isUnread()' },
})
export class PublicationListItemComponent {
  readonly publication = input.required<Publication>();
  /** Beside the list. */
  readonly isOpen = input.required<boolean>();

  /**
   * An open post is never marked, even if its activity is newer than the last view. The inner call
   * goes to the imported function, not to this field, which would need this.
   */
  protected readonly isUnread = computed(() => !this.isOpen() && isUnread(this.publication()));
}

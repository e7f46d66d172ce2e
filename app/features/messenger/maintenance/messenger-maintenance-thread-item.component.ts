/*
 * Draws one row in the list of threads: the picture of the request with a mark for unread
 * messages, the property, the time of the last message and the title. The thread itself belongs to
 * the row directive on the same host, which takes it as input and knows whether it is unread.
 * Everything else is computed from that thread, so a changed thread updates the whole row.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation, computed, inject } from '@angular/core';
import { CharactersPipe } from '@app/ui/services/text/characters.pipe';
import { PublicationTimezoneFormatPipe } from '../shared/publication-timezone-format.pipe';
import { ThreadRowDirective } from '../shared/threads/thread-row.directive';
import { RequestPictureComponent } from './request-picture.component';

/** A conversation about a maintenance request. */
@Component({
  selector: 'messenger-maintenance-thread-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  imports: [CharactersPipe, PublicationTimezoneFormatPipe, RequestPictureComponent],
  hostDirectives: [{ directive: ThreadRowDirective, inputs: ['thread'] }],
  template: `
    <span class="thread-picture">
      <request-picture [categories]="request()?.categories" />
      @if (row.isUnread()) {
        <span class="thread-mark" data-test="unread"><span class="visually-hidden" i18n>Unread</span></span>
      }
    </span>
    <span class="thread-name" [attr.data-test]="property()" [title]="property()">{{ property() | characters: 28 : true }}</span>
    <span class="thread-time" data-test="time">{{ row.thread().last_message?.created_at | publicationTimezoneFormat }}</span>
    <b class="thread-text" data-test="maintenance-request-title">{{ request()?.title }}</b>
  `,
})
export class MessengerMaintenanceThreadItemComponent {
  /**
   * Finds the directive that hostDirectives puts on this very element, so each row reads its own
   * thread.
   */
  protected readonly row = inject(ThreadRowDirective);
  protected readonly request = computed(() => this.row.thread().maintenance_request);
  /**
   * Falls back to an empty string because the title property would turn undefined into the visible
   * word "undefined".
   */
  protected readonly property = computed(() => this.request()?.property.name ?? '');
}

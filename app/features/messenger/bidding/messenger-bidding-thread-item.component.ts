import { ChangeDetectionStrategy, Component, ViewEncapsulation, computed, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { CharactersPipe } from '@app/ui/services/text/characters.pipe';
import { RequestPictureComponent } from '../maintenance/request-picture.component';
import { MessengerThreadHelper } from '../shared/messenger-thread.helper';
import { PublicationTimezoneFormatPipe } from '../shared/publication-timezone-format.pipe';
import { ThreadRowDirective } from '../shared/threads/thread-row.directive';

/** A conversation about a job that is open for bids. */
@Component({
  selector: 'messenger-bidding-thread-item',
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
    <span class="thread-name" [attr.data-test]="name()" [title]="name()">
      @if (name(); as name) {
        {{ name | characters: 28 : true }}
      } @else {
        <b i18n>User is deleted</b>
      }
    </span>
    <span class="thread-time" data-test="time">{{ row.thread().last_message?.created_at | publicationTimezoneFormat }}</span>
    <b class="thread-text" data-test="maintenance-request-title">{{ request()?.title }}</b>
  `,
})
export class MessengerBiddingThreadItemComponent {
  protected readonly row = inject(ThreadRowDirective);
  private readonly userService = inject(UserService);

  protected readonly request = computed(() => this.row.thread().maintenance_request_bid_match?.bid.maintenance_request);
  protected readonly name = computed(() => MessengerThreadHelper.getParticipant(this.userService.user(), this.row.thread())?.name ?? '');
}

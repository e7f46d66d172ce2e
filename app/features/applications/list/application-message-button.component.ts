/*
 * Opens the messenger at an application's conversation and marks the button while messages are
 * unread. A renter's thread is used directly if it came with the application, and is otherwise
 * asked for by the application's id. A landlord's is asked for every time, since the type in the
 * answer decides the channel. Both ways end in open, which sets the address.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { UrlService } from '@app/core/router/url.service';
import { UserService } from '@app/core/user/user.service';
import { MessengerChannelName, MessengerThreadType } from '@app/features/messenger/api/messenger-channel';
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import type { Application } from '../api/application';
import { ApplicationApi } from '../api/application.api';

/** Leads to the conversation of applicant and landlord, and begins it where there is none yet. */
@Component({
  selector: 'application-message-button',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, TooltipDirective],
  template: `
    <button
      btn-icon
      transparent
      color="neutral"
      data-test="card-messages"
      i18n-tooltip
      icon="ri-chat-3-line"
      tooltip="Messages"
      type="button"
      [class.active]="hasUnread()"
      (click)="viewMessageClick()"
    ></button>
  `,
  styles: `
    .active {
      position: relative;

      &::after {
        position: absolute;
        top: 6px;
        right: 6px;
        width: 8px;
        height: 8px;
        border: 2px solid var(--surface);
        border-radius: 50%;
        background: var(--danger);
        content: '';
        box-sizing: content-box;
      }
    }
  `,
})
export class ApplicationMessageButtonComponent {
  readonly application = input.required<Pick<Application, 'id' | 'thread'>>();

  private readonly applicationApi = inject(ApplicationApi);
  /**
   * Read once, when the button is created, so a later change of stack does not reach a button that
   * already exists.
   */
  private readonly isLandlord = inject(UserService).isLandlordStack();
  private readonly urlService = inject(UrlService);
  /**
   * No thread, no meta and a count of 0 all mean no mark, while a count of 3 shows it.
   */
  protected readonly hasUnread = computed(() => !!this.application().thread?.meta?.unread_messages_count);

  protected async viewMessageClick(): Promise<void> {
    const { id, thread } = this.application();
    // With a thread of id 7 no request is made and 7 is opened. Without a thread, the request
    // supplies the id.
    if (!this.isLandlord) return this.open(thread?.id ?? (await this.applicationApi.thread(id)).id, MessengerChannelName.TenantChat);
    // Whoever is a tenant already stands among those.
    const { id: threadId, type } = await this.applicationApi.thread(id);
    // Only the type Leads opens the leads channel, and every other type falls to the tenant
    // channel.
    this.open(threadId, type === MessengerThreadType.Leads ? MessengerChannelName.Leads : MessengerChannelName.Tenant);
  }

  /**
   * Takes ids as numbers or text, since both end up as text in the address: 7 becomes threadId=7.
   */
  private open(threadId: number | string, channel: MessengerChannelName): void {
    this.urlService.url(`${MessengerRoute.List}?threadId=${threadId}&channel=${channel}`);
  }
}

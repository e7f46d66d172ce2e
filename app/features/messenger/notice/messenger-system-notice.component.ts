/*
 * Offers a tenant the one action that fits a notice, inside the shared card. A file comes first
 * and gives a download button, whatever the status; without a file, a pending notice gives a link
 * to sign, provided its page is open to the user. In all other cases the card has no action.
 * NoticeComponentConfig ties the component to the system message type, so a conversation that uses
 * this config shows it for notices.
 */
import { ChangeDetectionStrategy, Component, Injectable, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { TenantNoticeRoute } from '@app/features/leases/api/notice-route';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { FileDownloadService } from '@app/ui/files/file-download.service';
import type { Message } from '../api/message';
import { MessageSystemType } from '../api/messenger-channel';
import { MessengerComponentConfig } from '../shared/messenger-component-config';
import { MessengerSystemNoticeCardComponent } from './messenger-system-notice-card.component';

/** Tenants read a notice, or sign it. */
@Component({
  selector: 'messenger-system-notice',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, MessengerSystemNoticeCardComponent, RouterLinkDirective],
  template: `
    <messenger-system-notice-card [message]="message()">
      @if (message().notice?.file; as file) {
        <button data-test="view" i18n link type="button" (click)="files.download(file)">view</button>
      } @else if (signing(); as page) {
        <a data-test="sign-notice" i18n link [routerLink]="page">sign</a>
      }
    </messenger-system-notice-card>
  `,
})
export class MessengerSystemNoticeComponent {
  readonly message = input.required<Message>();

  protected readonly files = inject(FileDownloadService);
  private readonly navigation = inject(NavigationService);

  protected readonly signing = computed(() => {
    const notice = this.message().notice;
    // The status is compared first, so a route is built only from a pending notice; a signed one,
    // or a message without a notice, gives false here and undefined below.
    const route = notice?.status === 'pending' && TenantNoticeRoute.Sign(notice.id);
    return route && this.navigation.isOpen({ route }) ? route : undefined;
  });
}

/** For conversations in which notices arrive. */
@Injectable()
export class NoticeComponentConfig extends MessengerComponentConfig {
  constructor() {
    super();
    // This has to follow super(), since the inherited map cannot be reached through this before
    // the base constructor has run.
    this.systemMessagesComponentMap[MessageSystemType.Notice] = MessengerSystemNoticeComponent;
  }
}

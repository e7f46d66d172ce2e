/*
 * Shows the client of a request as a card with avatar, name, email, phone, profile links and the
 * state of the connection. Everything on it follows from the one item input; unlike the assignee
 * card, it does not look at who is viewing. Email and phone are left out when missing, and the
 * message button appears once the contact's status is Accepted.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ContactRoute } from '@app/features/contacts/contact/api/contact-route';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { MessengerChannelName } from '@app/features/messenger/api/messenger-channel';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { CardConnectionComponent } from '@app/ui/display/cards/card-connection.component';
import { CardMessageComponent } from '@app/ui/display/cards/card-message.component';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { EmailComponent } from '@app/ui/forms/choices/email.component';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import type { MaintenanceRequest } from '../../api/maintenance';

/** For whom a service pro does the work. */
@Component({
  selector: 'maintenance-view-client-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CardConnectionComponent,
    CardMessageComponent,
    EmailComponent,
    LinkDirective,
    PhoneComponent,
    RouterLinkDirective,
    ShortInfoAvatarComponent,
  ],
  template: `
    @let client = item();
    <short-info-avatar size="lg" [item]="client" />
    <div>
      <a class="name" data-test="full-name" [routerLink]="viewLink()">{{ client.name }}</a>
      @if (client.email) {
        <small><email data-test="card-email" [value]="client.email" /></small>
      }
      @if (client.phone) {
        <small><phone data-test="card-phone" [value]="client.phone" /></small>
      }
      <a data-test="view-profile" i18n link size="sm" [routerLink]="viewLink()">View profile</a>
    </div>
    <card-connection [status]="client.status" />
    @if (client.status === ContactStatus.Accepted) {
      <card-message [channelName]="channel" [clientId]="client.id" [threadId]="client.thread?.id" />
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-3);
      align-items: start;
      padding-bottom: var(--space-4);
      border-bottom: 1px solid var(--line);
    }

    div {
      flex: 1;
      min-width: 0;
      overflow-wrap: anywhere;
    }

    .name {
      display: inline-block;
      color: var(--ink);
      font-weight: 600;
      line-height: 24px;
    }

    small {
      display: block;
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
  host: { 'data-test': 'main-card' },
})
export class MaintenanceViewClientCardComponent {
  /**
   * Required and non-null, so the parent must render the card only for a request that has a
   * client.
   */
  readonly item = input.required<NonNullable<MaintenanceRequest['client']>>();

  /**
   * Exposed for the template, which compares the client's status with Accepted before offering
   * messages.
   */
  protected readonly ContactStatus = ContactStatus;
  /**
   * The channel for the message button. The client may have no thread yet, in which case the
   * button receives an undefined threadId beside the client's id.
   */
  protected readonly channel = MessengerChannelName.Chat;
  /**
   * Serves both the name and the View profile link, so the two lead to the same page. It is built
   * from the client's id and follows the input when another client is passed in.
   */
  protected readonly viewLink = computed(() => ContactRoute.View(this.item().id));
}

/*
 * Shows an archived badge, or else the connection status with the message button beside it. The
 * table built by contactTable draws it in a cell, passing the row's contact and the book's
 * channel.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { CardConnectionComponent } from '@app/ui/display/cards/card-connection.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import type { ContactStatus } from '../../api/contact-status';
import { ContactMessageComponent } from '../contact-message.component';
import type { Addressee } from '../message-action';

/** Whether a contact has an account, and the way to the messages with them. */
@Component({
  selector: 'contact-connection',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BadgeComponent, CardConnectionComponent, ContactMessageComponent],
  template: `
    @if (contact().archived_at) {
      <badge color="default" data-test="archived" i18n>Archived</badge>
    } @else {
      <card-connection [status]="contact().status" />
      <contact-message [channel]="channel()" [contact]="contact()" />
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-2);
      align-items: center;
    }
  `,
})
export class ContactConnectionComponent {
  /**
   * Addressee leaves status and archived_at optional. Both are demanded here because the template
   * chooses its branch by archived_at and hands status to the connection mark.
   */
  readonly contact = input.required<Addressee & { status: ContactStatus; archived_at: string | null }>();
  /**
   * Wider than the channel of a ContactListBook, which has no 'client'.
   */
  readonly channel = input.required<'tenant' | 'owner' | 'professional' | 'client'>();
}

/*
 * Draws the card of one person with the ways to reach them. The name and picture go to the short
 * info, and its subtitle gets the connection, e-mail address and phone number, each only where
 * there is one. It holds no state beyond its two inputs.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import type { AvatarItem } from '@app/ui/display/avatar/avatar.component';
import { CardConnectionComponent } from '@app/ui/display/cards/card-connection.component';
import { ShortInfoComponent } from '@app/ui/display/info/short-info.component';
import { EmailComponent } from '@app/ui/forms/choices/email.component';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';

/**
 * What the avatar needs, plus contact details that may all be absent. The template shows `email_2`
 * only when `email` is empty, and compares `status` with null and undefined, so that a status of 0
 * would still be shown.
 */
export type ReportPerson = AvatarItem & {
  email?: string | null;
  email_2?: string | null;
  phone?: string | null;
  /** Nothing for colleagues. */
  status?: ContactStatus | null;
};

/** By whom, or for whom, work was done, and how to reach them. */
@Component({
  selector: 'maintenance-resolve-user-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CardConnectionComponent, EmailComponent, PhoneComponent, ShortInfoComponent],
  template: `
    @let person = user();
    <short-info avatarSize="lg" [item]="person" [linkUrl]="contactLink()">
      <ng-template #subtitle>
        @if (person.status !== null && person.status !== undefined) {
          <card-connection [status]="person.status" />
        }
        @if (person.email || person.email_2; as email) {
          <email data-test="card-email" [value]="email" />
        }
        @if (person.phone; as phone) {
          <phone [value]="phone" />
        }
      </ng-template>
    </short-info>
  `,
  styles: `
    card-connection,
    email {
      margin-right: var(--space-2);
    }
  `,
})
export class MaintenanceResolveUserInfoComponent {
  readonly user = input.required<ReportPerson>();
  /**
   * Left out, it is undefined and is handed on to the short info as it is.
   */
  readonly contactLink = input<string | null>();
}

/*
 * Loads the user behind a ticket by id and shows a small card with name, contact, status badges
 * and a link to the profile. The ticket's own receiver supplies only the id; the rest comes from a
 * request of this card. While there is no current record to show, whether it is still loading or
 * has failed, the shared record component takes the place of the card. Of the two deletion badges
 * the finished one wins, so a user with both dates is shown as deleted.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { inBackground } from '@app/core/http/request-context';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { FraudStatusComponent } from '@app/back-office/users/api/fraud-status.component';
import type { StaffUser } from '@app/back-office/users/api/staff-user';
import { UserProfileRoute } from '@app/back-office/users/api/user-profile-route';
import { VerificationStatusComponent } from '@app/features/verification/shared/verification-status.component';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import { DeskUserApi } from '../api/desk-user.api';

/** Who has asked. */
@Component({
  selector: 'ticket-view-user-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarComponent,
    BadgeComponent,
    FraudStatusComponent,
    LinkDirective,
    RecordShareComponent,
    RouterLinkDirective,
    VerificationStatusComponent,
  ],
  host: { class: 'm-panel-main-shadow' },
  template: `
    @if (!page.isFormer() && page.record(); as client) {
      <avatar size="md" [item]="client" />
      <div>
        <b>
          <a data-test="full-name" [routerLink]="link()">{{ client.name }}</a>
          <verification-status [provetta]="client.provetta" [verification]="client.verification" />
          <fraud-status size="sm" [status]="client.fraud_status" />
        </b>
        <p data-test="card-email">{{ client.email || '—' }}</p>
        @if (client.deleted_at) {
          <badge color="danger" data-test="delete-user-banner" i18n>Deleted</badge>
        } @else if (client.delete_started_at) {
          <badge color="danger" data-test="delete-user-banner" i18n>Delete in progress</badge>
        }
        <a data-test="view-profile" i18n link [routerLink]="link()">View profile</a>
      </div>
    } @else {
      <record-share failure="The user could not be loaded" i18n-failure isSmall [page]="page" />
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-3);
      padding: var(--space-4) var(--space-5);
    }

    div {
      display: grid;
      gap: var(--space-1);
      justify-items: start;
      min-width: 0;
    }

    record-share {
      flex: 1;
    }

    b {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
      font-weight: 650;
    }

    p {
      max-width: 100%;
      color: var(--muted);
      overflow-wrap: anywhere;
    }
  `,
})
export class TicketViewUserCardComponent {
  readonly clientId = input.required<string>();

  private readonly deskUserApi = inject(DeskUserApi);
  /**
   * The type leaves out master, which the request below does not ask for either, so the template
   * cannot come to rely on it.
   */
  protected readonly page = new RecordPage<Omit<StaffUser, 'master'>>({
    param: null,
    // Wrapped in a function because a required input throws when it is read before it is set, and
    // it is not set yet while the fields are being initialized.
    id: () => this.clientId(),
    // Only what the card uses is requested: role is there for the link, the others for the
    // template. A field that is newly shown has to be added to this list too.
    load: (id) =>
      this.deskUserApi.getItem(
        id,
        {
          fields: { user: ['name', 'email', 'role', 'fraud_status', 'delete_started_at', 'deleted_at', 'verification', 'provetta'] },
          include: ['avatar'],
        },
        inBackground(),
      ),
  });
  /**
   * A computed value runs when it is first read, and the template reads it only in the branch
   * where a record exists. That is what the assertion on the record rests on; reading link
   * anywhere else needs the same check first.
   */
  protected readonly link = computed(() => {
    const { id, role } = this.page.record()!;
    return UserProfileRoute.Stats(role!, id);
  });
}

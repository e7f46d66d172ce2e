/*
 * Renders the assignee of a request as a card with avatar, name, verification, a line on their
 * role, phone and email. The item signal unwraps the assignee input and the other computed values
 * build on it, so a new input updates name, link and description together. The viewer matters too:
 * the profile link, the connection status, the message button and the shared mark are for
 * landlords, and the link and the button also depend on a permission.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { USER_ROLE_I18N, userClientRoleI18n } from '@app/core/user/user-role-i18n';
import { UserClientRole, type UserRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { ProfessionalRoute } from '@app/features/contacts/contact/api/contact-route';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { MessengerChannelName } from '@app/features/messenger/api/messenger-channel';
import { ProfessionalCategoriesService } from '@app/features/professional-categories/api/professional-categories.service';
import { VerificationStatusComponent } from '@app/features/verification/shared/verification-status.component';
import { CardConnectionComponent } from '@app/ui/display/cards/card-connection.component';
import { CardMessageComponent } from '@app/ui/display/cards/card-message.component';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { EmailComponent } from '@app/ui/forms/choices/email.component';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import type { MaintenanceRequest } from '../../api/maintenance';

/** Who does the work. Landlords also see whether a service pro is connected, and what is shared. */
@Component({
  selector: 'maintenance-assignee-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CardConnectionComponent,
    CardMessageComponent,
    EmailComponent,
    PhoneComponent,
    RouterLinkDirective,
    ShortInfoAvatarComponent,
    VerificationStatusComponent,
  ],
  template: `
    @let person = item();
    <short-info-avatar size="lg" [item]="person" />
    <div class="who">
      @if (link(); as link) {
        <a class="name" data-test="full-name" [routerLink]="link">{{ person.name }}</a>
      } @else {
        <span class="name" data-test="full-name">{{ person.name }}</span>
      }
      <verification-status [provetta]="person.provetta" [verification]="person.verification" />
      <small>{{ about() }}</small>
      @if (person.phone) {
        <small><phone data-test="card-phone" [value]="person.phone" /></small>
      }
      @if (person.email) {
        <small><email data-test="card-email" [value]="person.email" /></small>
      }
    </div>
    @if (isLandlord && person.status !== null) {
      <card-connection [status]="person.status" />
      @if (person.status === ContactStatus.Accepted && mayChat()) {
        <card-message [channelName]="channel" [clientId]="person.id" [threadId]="person.thread?.id" />
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      padding-bottom: var(--space-4);
      border-bottom: 1px solid var(--line);
    }

    .who {
      flex: 1;
      min-width: 0;
      overflow-wrap: anywhere;
    }

    .name {
      display: inline-block;
      color: var(--ink);
      font-weight: 600;
      line-height: 24px;

      &:any-link:hover {
        text-decoration: underline;
      }
    }

    small {
      display: block;
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class MaintenanceAssigneeCardComponent {
  /**
   * Required and non-null, so the parent has to leave the card out while the request has no
   * assignee.
   */
  readonly assignee = input.required<NonNullable<MaintenanceRequest['assignee']>>();

  private readonly labels = inject(USER_ROLE_I18N);
  private readonly maySeeContacts = permissionSignal({ section: PermissionSection.Contacts, action: PermissionAction.View });
  private readonly professionalCategoriesService = inject(ProfessionalCategoriesService);
  protected readonly ContactStatus = ContactStatus;
  /**
   * Messages to the assignee go through the Professional channel, while the client card uses Chat.
   */
  protected readonly channel = MessengerChannelName.Professional;
  /**
   * Read once when the card is created, unlike the permission signals beside it, so the computed
   * values below do not react to a later change of it.
   */
  protected readonly isLandlord = inject(UserService).isLandlordStack();
  /**
   * Covers only the right to view messages. The template also wants a landlord and an accepted
   * contact before it shows the message button.
   */
  protected readonly mayChat = permissionSignal({ section: PermissionSection.Messages, action: PermissionAction.View });

  /**
   * The assertion is a precondition: an assignee whose item is missing must not get here, since
   * the template reads the person's name and phone without a guard.
   */
  protected readonly item = computed(() => this.assignee().item!);
  /**
   * Undefined makes the template show the name as plain text. A link needs a landlord as viewer,
   * an assignee of type Professional and the right to view contacts; an assignee of another type
   * has no link even for a landlord.
   */
  protected readonly link = computed(() =>
    this.isLandlord && this.assignee().type === AssigneeType.Professional && this.maySeeContacts()
      ? ProfessionalRoute.View(this.item().id)
      : undefined,
  );
  /** "Service Pro · Plumbing · Shared" */
  protected readonly about = computed(() => {
    // The client role Professional has its label in a table of its own, and other roles are looked
    // up in the injected labels. The cast hides any further client role from the compiler, so a
    // new one needs a label here.
    const { category, role } = this.item();
    const isShared = this.isLandlord && this.assignee().type === AssigneeType.Professional && this.assignee().shared;
    // Parts that do not apply are falsy and get filtered out before the join, which avoids stray
    // separators. For a shared professional in plumbing a landlord reads all three parts, a tenant
    // reads "Service Pro · Plumbing", and without a category the landlord reads "Service Pro ·
    // Shared".
    return [
      role === UserClientRole.Professional ? userClientRoleI18n[role] : this.labels[role as UserRole],
      category && this.professionalCategoriesService.getSubcategoryName(category),
      isShared && $localize`Shared`,
    ]
      .filter(Boolean)
      .join(' · ');
  });
}

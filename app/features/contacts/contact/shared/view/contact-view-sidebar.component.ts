/*
 * Prepares what the sidebar of a contact's page shows: the contact itself, the channel for
 * messages and the creation date as text. The page passes the first two in, and the date follows
 * from the contact. The remaining fields lend two enums to the template.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { EntityKind } from '@app/core/model/entity-kind';
import type { StoredFile } from '@app/core/model/stored-file';
import { TimelineBtnDirective } from '@app/features/calendar/timeline/shared/timeline-btn.directive';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { CardConnectionComponent } from '@app/ui/display/cards/card-connection.component';
import { CreatedAtDirective } from '@app/ui/display/cards/text-styles';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { EmailComponent } from '@app/ui/forms/choices/email.component';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { ContactStatus } from '../../api/contact-status';
import { ContactMessageComponent } from '../contact-message.component';
import type { UserClient } from '../../api/user-client';

/**
 * Narrowed to a few fields so that contacts of different roles fit, whatever else they carry. The
 * avatar has to be present but may be null.
 */
type ViewedContact = Pick<UserClient, 'id' | 'name' | 'status' | 'email' | 'phone' | 'created_at' | 'archived_at'> & {
  avatar: StoredFile | null;
};

/** Who it is, how to reach them, and what happened. What only some roles have is its content. The page provides `timelineProviders`. */
@Component({
  selector: 'contact-view-sidebar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    BtnIconDirective,
    CardConnectionComponent,
    ContactMessageComponent,
    CreatedAtDirective,
    EmailComponent,
    PhoneComponent,
    ShortInfoAvatarComponent,
    TimelineBtnDirective,
  ],
  templateUrl: './contact-view-sidebar.component.html',
  styleUrl: './contact-view-sidebar.component.css',
})
export class ContactViewSidebarComponent {
  readonly contact = input.required<ViewedContact>();
  readonly channel = input.required<'tenant' | 'owner' | 'professional' | 'client'>();

  private readonly dateFormatService = inject(DateFormatService);
  /**
   * Runs when first read, by which time the contact is bound, and again when another contact
   * arrives. Formatting it directly in the field would read the required input too early and
   * throw.
   */
  protected readonly createdOn = computed(() => this.dateFormatService.format(this.contact().created_at, 'date'));
  /**
   * A template sees the members of its class, not the imports of the module, so an enum it
   * compares with has to be a field. This holds for EntityKind as well.
   */
  protected readonly ContactStatus = ContactStatus;
  protected readonly EntityKind = EntityKind;
}

/*
 * Supplies the sidebar of the tenant page with the tenant, the day it was created and links to
 * tenant pages. The markup lives in its own file, so the protected members here are what that
 * template can use besides the input.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { CardConnectionComponent } from '@app/ui/display/cards/card-connection.component';
import { CreatedAtDirective } from '@app/ui/display/cards/text-styles';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { EmailComponent } from '@app/ui/forms/choices/email.component';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { TenantRoute } from '../../contact/api/contact-route';
import { ContactStatus } from '../../contact/api/contact-status';
import { ContactMessageComponent } from '../../contact/shared/contact-message.component';
import type { Tenant } from '../api/tenant';

/** Who it is, and how to reach them. */
@Component({
  selector: 'tenant-view-sidebar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    CardConnectionComponent,
    ContactMessageComponent,
    CreatedAtDirective,
    EmailComponent,
    PhoneComponent,
    RouterLinkDirective,
    ShortInfoAvatarComponent,
  ],
  templateUrl: './tenant-view-sidebar.component.html',
  styleUrl: './tenant-view-sidebar.component.css',
})
export class TenantViewSidebarComponent {
  readonly tenant = input.required<Tenant>();

  private readonly dateFormatService = inject(DateFormatService);
  /**
   * Created_at goes through the formatter that takes the time zone into account, unlike birthdays
   * and lease dates elsewhere in the view. A moment close to midnight can fall on different days
   * depending on the zone, so swapping the two formatters could shift the date by one.
   */
  protected readonly createdOn = computed(() => this.dateFormatService.formatInTimeZone(this.tenant().created_at, 'date'));
  /**
   * The imported value under its own name, because a template cannot see what the module imports.
   */
  protected readonly ContactStatus = ContactStatus;
  protected readonly viewLink = (id: number) => TenantRoute.View(id);
}

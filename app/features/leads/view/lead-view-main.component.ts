/*
 * Shows who a lead is: name, status and kind on top, then the ways to reach them, their homes and
 * where they came from. It only reads the `lead` input. Email, phone and profile leave out their
 * row when they are empty, while the source has a row in any case.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { ListingRoute } from '@app/features/listings/api/listing-route';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { EmailComponent } from '@app/ui/forms/choices/email.component';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import type { Lead } from '../api/lead';
import { leadCategoryI18n, leadEStatus, leadName, leadSourceI18n, leadTypeI18n } from '../api/lead-labels';

/** Who it is, and how to reach them. */
@Component({
  selector: 'lead-view-main',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EmailComponent, EStatusComponent, LinkDirective, PhoneComponent, RouterLinkDirective, ShortInfoAvatarComponent],
  template: `
    <div class="person" [attr.data-test]="name()">
      <short-info-avatar size="xl" [item]="{ name: name() }" />
      <div>
        <h1 [title]="name()">{{ name() }}</h1>
        <p>
          <e-status data-test="status" [options]="statuses" [status]="lead().status" />
          <span data-test="kind">{{ kind() }}</span>
        </p>
      </div>
    </div>
    <ul>
      @if (lead().email; as email) {
        <li><i aria-hidden="true" class="ri-mail-line"></i><email data-test="email" [value]="email" /></li>
      }
      @if (lead().phone; as phone) {
        <li><i aria-hidden="true" class="ri-phone-line"></i><phone data-test="phone" [value]="phone" /></li>
      }
      @for (home of lead().homes; track home.id) {
        <li data-test="home">
          <i aria-hidden="true" class="ri-home-4-line"></i>
          @if (maySeeListings()) {
            <a link [routerLink]="listingLink(home.id)">{{ home.name }}</a>
          } @else {
            {{ home.name }}
          }
        </li>
      }
      <li data-test="source"><i aria-hidden="true" class="ri-login-circle-line"></i>{{ sources[lead().source] }}</li>
      @if (lead().profile_url; as url) {
        <li>
          <i aria-hidden="true" class="ri-user-search-line"></i>
          <a data-test="view-profile" i18n link rel="noopener" target="_blank" [href]="url">View profile</a>
        </li>
      }
    </ul>
  `,
  styleUrl: './lead-view-main.component.css',
})
export class LeadViewMainComponent {
  /**
   * Name and kind are computed from this, so a reloaded lead passed in as a new object updates
   * them without further steps.
   */
  readonly lead = input.required<Lead>();

  /**
   * Decides between a link and plain text for each home. The name is shown either way, so losing
   * the right hides the way to the listing but not which home it is.
   */
  protected readonly maySeeListings = permissionSignal({ section: PermissionSection.Listings });
  protected readonly listingLink = ListingRoute.View;
  /**
   * The whole table of statuses goes to the badge, which gets the lead's own status next to it.
   */
  protected readonly statuses = leadEStatus;
  /**
   * Looked up by the lead's `source` in the template. A source without a label would leave its
   * icon with no text.
   */
  protected readonly sources = leadSourceI18n;
  /**
   * Computed once for each lead, though the template uses it for the avatar, the heading, its
   * title and the test attribute.
   */
  protected readonly name = computed(() => leadName(this.lead()));
  /**
   * Only the category is put in lower case, as it follows the comma: labels such as "Person" and
   * "Tenant" would read "Person, tenant".
   */
  protected readonly kind = computed(() => `${leadTypeI18n[this.lead().type]}, ${leadCategoryI18n[this.lead().category].toLowerCase()}`);
}

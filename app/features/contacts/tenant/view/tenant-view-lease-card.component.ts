/*
 * Draws one lease of a tenant as a card: name, period, home, roommates, status and a link to the
 * lease. The lease and the tenant's id come in as inputs, and the period and the link are computed
 * from them. Parts that depend on optional data have their own fallback: without a property the
 * badge reads "Hidden property", without roommates the avatars are left out, and without an open
 * page there is no link.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { type Lease, LeaseType } from '@app/features/leases/api/lease';
import { leaseEStatus, leaseTypeI18n } from '@app/features/leases/api/lease-labels';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { AvatarListDirective } from '@app/ui/display/avatar/avatar-parts';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { TenantRoute } from '../../contact/api/contact-route';

/** Where somebody lives or has lived, since when, and with whom. */
@Component({
  selector: 'tenant-view-lease-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarComponent,
    AvatarListDirective,
    BadgeComponent,
    BtnDefaultDirective,
    EStatusComponent,
    PropertyNamePipe,
    RouterLinkDirective,
  ],
  template: `
    <header>
      <h3 data-test="lease-name" i18n>Lease #{{ lease().name }}</h3>
      <p data-test="lease-date">{{ dates() }}</p>
    </header>
    @if (lease().property; as property) {
      <badge color="info" data-test="property-name">{{ property | propertyName: lease().unit?.name }}</badge>
    } @else {
      <badge data-test="property-name" i18n>Hidden property</badge>
    }
    @if (lease().roommates.length) {
      <avatar-list>
        @for (roommate of lease().roommates; track roommate.id) {
          <avatar size="sm" [item]="roommate.contact" [title]="roommate.contact.name" />
        }
      </avatar-list>
    }
    <e-status isIcon [options]="statuses" [status]="lease().lease_status" />
    @if (link(); as link) {
      <a btn-default data-test="view" i18n size="sm" [routerLink]="link">View</a>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2) var(--space-4);
      align-items: center;
      padding: var(--space-4);
      border: 1px solid var(--line);
      border-radius: var(--radius);
    }

    header {
      flex: 1 0 200px;
    }

    h3 {
      font-size: var(--text-md);
    }

    p {
      margin: 0;
      color: var(--muted);
    }
  `,
})
export class TenantViewLeaseCardComponent {
  readonly lease = input.required<Lease>();
  /**
   * Needed beside the lease because the address of the lease page is made of both ids.
   */
  readonly tenantId = input.required<number>();

  private readonly dateFormatService = inject(DateFormatService);
  private readonly navigationService = inject(NavigationService);

  /**
   * Held as a field because a template can reach members of its class but not imports of the
   * module.
   */
  protected readonly statuses = leaseEStatus;
  /**
   * Null takes the button out of the template. The very route that was checked is the one linked
   * to, so the button cannot lead to a page other than the one found open.
   */
  protected readonly link = computed(() => {
    const route = TenantRoute.LeaseView(this.tenantId(), this.lease().id);
    return this.navigationService.isOpen({ route }) ? route : null;
  });
  /**
   * Builds the line under the name as start, dash, end. A fixed lease from 2024-01-01 to
   * 2024-12-31 gives both days in the account's display format, while one without an end gives the
   * start day and the month-to-month label.
   */
  protected readonly dates = computed(() => {
    const { lease_type, rent_from, rent_to } = this.lease();
    const day = (date: string) => this.dateFormatService.format(date, 'date');
    // The type is tested before the date, so a month-to-month lease shows its label even if an end
    // date is stored. A missing end date falls back to the same label whatever the type, which
    // also keeps null away from the formatter. The label is lowercased because it stands in the
    // middle of a line.
    const end = lease_type === LeaseType.MonthToMonth || !rent_to ? leaseTypeI18n[LeaseType.MonthToMonth].toLowerCase() : day(rent_to);
    return `${day(rent_from)} - ${end}`;
  });
}

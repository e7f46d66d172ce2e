import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import { type Lease, LeaseType } from '@app/features/leases/api/lease';
import { leaseEStatus, leaseTypeI18n } from '@app/features/leases/api/lease-labels';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { AvatarListDirective } from '@app/ui/display/avatar/avatar-parts';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { RentalRoute } from '../api/rental-route';

/** One of the tenant's leases. */
@Component({
  selector: 'home-rental-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, AvatarListDirective, DateFormatPipe, EStatusComponent, LinkDirective, PropertyNamePipe, RouterLinkDirective],
  template: `
    @let lease = rental();
    <div class="about">
      <strong data-test="property-name">{{ lease.property | propertyName: lease.unit?.name }}</strong>
      <small>
        <span data-test="lease-name" i18n>Lease #{{ lease.name }}</span>
        ·
        <span data-test="lease-date">
          {{ lease.rent_from | dateFormat: 'date' }} -
          @if (isMonthToMonth()) {
            {{ monthToMonth }}
          } @else {
            {{ lease.move_out_date ?? lease.rent_to | dateFormat: 'date' }}
          }
        </span>
      </small>
    </div>
    @if (others().length) {
      <avatar-list>
        @for (roommate of others(); track roommate.id) {
          <avatar size="sm" [item]="roommate.contact" [title]="roommate.name" />
        }
      </avatar-list>
    }
    <e-status isIcon [options]="statuses" [status]="lease.lease_status" />
    <a link data-test="view" i18n [routerLink]="link()"
      >View<span class="visually-hidden"> {{ lease.name }}</span></a
    >
  `,
  styleUrl: './home-card.css',
  styles: `
    @media (max-width: 767.98px) {
      a {
        margin-left: auto;
      }
    }
  `,
  host: { 'data-test': 'lease-card' },
})
export class HomeRentalCardComponent {
  readonly rental = input.required<Lease>();

  private readonly userService = inject(UserService);
  protected readonly statuses = leaseEStatus;
  protected readonly monthToMonth = leaseTypeI18n[LeaseType.MonthToMonth].toLowerCase();
  protected readonly isMonthToMonth = computed(() => this.rental().lease_type === LeaseType.MonthToMonth && !this.rental().move_out_date);
  protected readonly others = computed(() => {
    const { id } = this.userService.user();
    return this.rental().roommates.filter(({ contact }) => Number(contact.relation_id) !== Number(id));
  });
  protected readonly link = computed(() => RentalRoute.View(this.rental().id));
}

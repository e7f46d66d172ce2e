/*
 * Shows a lease's roommates as one card each, followed by a line on the lease type, how the
 * roommates are invoiced, the lease it renews and the day it ended. The texts, the link and the
 * date are computed signals over the lease input, so they follow when the parent passes another
 * lease. The tenant id serves only to build the link to the previous lease.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { roommateInvoicingI18n } from '@app/core/model/roommate-invoicing-i18n';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { type Lease, LeaseStatusHelper } from '../../api/lease';
import { leaseTypeI18n } from '../../api/lease-labels';
import { LeasePanelComponent } from '../../shared/view/lease-panel.component';
import { LeaseViewTenantInformationCardComponent } from './lease-view-tenant-information-card.component';

/** The tenants of a lease, and how they are invoiced. */
@Component({
  selector: 'lease-view-tenant-information',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LeasePanelComponent, LeaseViewTenantInformationCardComponent, RouterLinkDirective],
  template: `
    <lease-panel heading="Tenant information" i18n-heading icon="ri-group-line" [count]="lease().roommates.length" [empty]="nobody()">
      <div class="cards">
        @for (roommate of lease().roommates; track roommate.id) {
          <lease-view-tenant-information-card data-test="tenant-card" [lease]="lease()" [tenant]="roommate" />
        }
      </div>
      <h3 i18n>Details</h3>
      <p>
        <span data-test="invoicing-type" i18n>{{ type() }} lease type. {{ invoicing() }} invoicing.</span>
        @if (lease().previous_lease; as previous) {
          &nbsp;<ng-container i18n>Renewed:</ng-container>&ngsp;
          <a data-po="previous-lease" i18n link-contact [routerLink]="previousLink()">Lease #{{ previous.name }}</a>
        }
        @if (endedOn(); as date) {
          &nbsp;<ng-container i18n>Ended on</ng-container>&ngsp;<span data-po="ended-on">{{ date }}</span>
        }
      </p>
    </lease-panel>
  `,
  styles: `
    .cards {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(100%, 340px), 1fr));
      gap: var(--space-3) var(--space-5);
    }

    h3 {
      margin-top: var(--space-4);
      font-size: var(--text-md);
    }

    p {
      margin: 0;
    }
  `,
})
export class LeaseViewTenantInformationComponent {
  /**
   * Pass a new object to update the view: signals compare by reference, so a lease changed in
   * place leaves the computed values below as they were.
   */
  readonly lease = input.required<Lease>();
  readonly tenantId = input.required<string>();

  private readonly dateFormatService = inject(DateFormatService);

  private readonly maySeeContacts = permissionSignal({ section: PermissionSection.Contacts });
  /**
   * The panel receives this text whatever the number of roommates, next to the count. It depends
   * on the contacts permission alone, so an empty list can be told apart from one that the user
   * may not see.
   */
  protected readonly nobody = computed(() =>
    this.maySeeContacts() ? $localize`No roommates added` : $localize`You have no access to contacts. Ask the owner of the account for it.`,
  );
  protected readonly type = computed(() => leaseTypeI18n[this.lease().lease_type]);
  protected readonly invoicing = computed(() => roommateInvoicingI18n[this.lease().roommate_invoicing_type]);
  /**
   * The assertion holds because computed signals are lazy: the template reads this only inside the
   * block that has checked previous_lease. Reading it elsewhere would throw for a lease that
   * renews nothing.
   */
  protected readonly previousLink = computed(() => TenantRoute.LeaseView(this.tenantId(), this.lease().previous_lease!.id));
  /**
   * Gives a formatted date only when the status counts as ended and a move-out date is set.
   * Otherwise the result is falsy and the template leaves out the whole "Ended on" part, so a
   * planned move-out date on a running lease stays hidden.
   */
  protected readonly endedOn = computed(() => {
    const { lease_status, move_out_date } = this.lease();
    return LeaseStatusHelper.isEnded(lease_status) && move_out_date && this.dateFormatService.format(move_out_date, 'date');
  });
}

/*
 * Lists the leases of a tenant as cards, and offers the move-in action through the list's own slot
 * for actions. The list page calls the load callback, which combines a fixed choice of fields and
 * relations with the tenant's id. The rows that come back go to the lease card together with that
 * id, which the card needs for its link.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { LeaseRecord } from '@app/features/leases/api/lease';
import { LeaseApi } from '@app/features/leases/api/lease.api';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import { avatarFields } from '../../contact/api/contact-list-query';
import { TenantTab } from '../api/tenant-type';
import { TenantViewLeaseCardComponent } from './tenant-view-lease-card.component';

/**
 * A sparse request: the attributes named here are the ones the lease card reads, and the included
 * relations supply its home and roommates. A card that is to show another attribute needs it added
 * here too, or the value will be missing from the answer. The id need not be named, since in
 * JSON:API it belongs to the resource itself.
 */
const shown: Partial<JsonApiQuery<LeaseRecord>> = {
  fields: {
    leases: ['name', 'lease_status', 'lease_type', 'rent_from', 'rent_to'],
    property: ['type', 'name'],
    units: ['name'],
    userClient: ['name'],
    avatar: avatarFields,
  },
  include: ['property', 'unit', 'roommates.contact', 'roommates.contact.avatar'],
};

/**
 * The move-in template is declared at the top and handed to the rows by reference, and it stays
 * empty without an action. It asserts that the action has both a right and a link, although the
 * type leaves them optional, so whoever binds the input must supply both. The "Move in" entry of
 * the tenant actions does.
 */
@Component({
  selector: 'tenant-view-lease',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, TenantViewLeaseCardComponent, ViewSectionComponent],
  template: `
    <ng-template #next>
      @if (moveIn(); as action) {
        <a *permissionTooltip="action.right!" btn data-test="move-in" [routerLink]="action.link!">{{ action.label }}</a>
      }
    </ng-template>
    <div class="view-sections">
      <view-section heading="Leases" i18n-heading icon="ri-key-2-line">
        <div data-test="lease-view">
          <list-rows [actions]="next" [texts]="texts">
            <ng-template let-leases [listRows]="list">
              @for (lease of leases; track lease.id) {
                <tenant-view-lease-card data-test="lease-card" [lease]="lease" [tenantId]="id()" />
              }
            </ng-template>
          </list-rows>
        </div>
      </view-section>
    </div>
  `,
  styles: `
    tenant-view-lease-card + tenant-view-lease-card {
      margin-top: var(--space-3);
    }
  `,
})
export class TenantViewLeaseComponent {
  /** Of the tenant. */
  readonly id = input.required<number>();
  /** What there is to do while there is no lease. */
  readonly moveIn = input<Action>();

  private readonly leaseApi = inject(LeaseApi);
  protected readonly texts = {
    empty: $localize`No leases added`,
    failed: $localize`The leases could not be loaded`,
  };
  /**
   * The right given here is the one for viewing leases; the move-in action brings its own.
   */
  protected readonly list = new ListPage({
    tab: TenantTab.Leases,
    take: 20,
    right: { section: PermissionSection.Leases, action: PermissionAction.View },
    // The filter and custom come after the spread, so they would win over entries of the same name
    // in the shared constant. The spread also makes a new object per request and leaves the
    // constant untouched. The id is read here, when the request is made, because the input has no
    // value yet while the fields are being set up.
    load: ({ custom }) => this.leaseApi.getList({ ...shown, filter: { contact_id: this.id() }, custom }),
  });
}

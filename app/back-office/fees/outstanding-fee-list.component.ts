/*
 * Lists the fees that landlords have yet to pay, with the actions to open, retry or delete one.
 * The filter's choices go through load to the fee api under the group outstanding, and the rows
 * are drawn by the table shared with the NSF page. For the user field, which has no options, the
 * template puts in a user picker bound to the control that the list hands it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserRole } from '@app/core/user/user-role';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { StaffPageNavComponent } from '../shell/shared/staff-page-nav.component';
import { DeskUserSelectComponent } from '../support/pickers/desk-user-select.component';
import { type ServiceFee, ServiceFeeApi } from './api/fee.api';
import { feeTable } from './fee-table';
import { feeFilter } from './fee.filter';

/** What landlords owe the service. */
@Component({
  selector: 'outstanding-fee-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DeskUserSelectComponent, ListPageModule, StaffPageNavComponent],
  template: `
    <list-page heading="Outstanding fee" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav listHeading />
      <ng-template filterContent="user_id" let-control>
        <desk-user-select i18n-label label="User" [filter]="landlords" [formControl]="control" />
      </ng-template>
    </list-page>
  `,
})
export class OutstandingFeeListComponent {
  private readonly feeApi = inject(ServiceFeeApi);

  /**
   * Kept in a field so that the picker gets the same object at each check; it limits the choice to
   * landlords.
   */
  protected readonly landlords = { roles: [UserRole.Landlord] };
  protected readonly texts = {
    icon: 'ri-hand-coin-line',
    empty: $localize`No fees`,
    description: $localize`There are no fees on this page.`,
    failed: $localize`The fees could not be loaded`,
  };
  /**
   * The group is fixed by the page and is not part of the filter. Calling feeTable here, in a
   * field initialiser, meets its need for inject.
   */
  protected readonly list = new ListPage<ServiceFee>({
    filter: feeFilter,
    load: ({ custom, filter }) => this.feeApi.getList('outstanding', { ...custom, ...filter }),
    table: feeTable(),
  });
}

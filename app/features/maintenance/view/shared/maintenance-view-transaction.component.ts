/*
 * Lists the accounting transactions that belong to one maintenance request, in a panel that leaves
 * room for the host's own buttons and content. The request comes in as an input, its id becomes a
 * filter, and a list object fetches the rows through the transaction API. The template hands that
 * same list object to the rows component, and it is public, so a host that holds this component
 * can reach it too.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { EntityType } from '@app/core/model/entity-type';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserService } from '@app/core/user/user.service';
import type { Transaction, TransactionRecord } from '@app/features/accounting/transaction/api/transaction';
import { TransactionEvent } from '@app/features/accounting/transaction/api/transaction-event';
import { TransactionContactsListQuery } from '@app/features/accounting/transaction/api/transaction-queries';
import { TransactionApi } from '@app/features/accounting/transaction/api/transaction.api';
import { transactionTable } from '@app/features/accounting/transaction/shared/transaction-table';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import type { MaintenanceRequest } from '../../api/maintenance';
import { MaintenanceConfig } from '../../api/maintenance-terms';

/** What the request has cost. Tenants have no page for each. What bears `headerAction` stands beside the title, the rest above the rows. */
@Component({
  selector: 'maintenance-view-transaction',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, PanelMainBodyDirective, PanelMainComponent, PanelPieceDirective],
  template: `
    <panel-main data-test="transactions">
      <panel-main-header>
        <panel-main-title i18n>Transactions</panel-main-title>
        <panel-main-actions><ng-content select="[headerAction]" /></panel-main-actions>
      </panel-main-header>
      <panel-main-body>
        <ng-content />
        <list-rows [list]="list" [texts]="texts" />
      </panel-main-body>
    </panel-main>
  `,
})
export class MaintenanceViewTransactionComponent {
  readonly item = input.required<MaintenanceRequest>();

  /**
   * The filter wants a number, so an id of "42" is sent as 42.
   */
  private readonly id = computed(() => Number(this.item().id));
  private readonly transactionApi = inject(TransactionApi);
  protected readonly texts = {
    empty: $localize`No transactions`,
    failed: $localize`The transactions could not be loaded`,
  };
  /**
   * Whether the reader is a tenant is asked once, while the field is set up, because inject works
   * only in an injection context. Tenants hand over link and actions as undefined, everybody else
   * an empty object.
   */
  readonly list = new ListPage<Transaction, TransactionRecord>({
    take: MaintenanceConfig.TRANSACTIONS_ON_PAGE,
    follows: TransactionEvent.Changed,
    right: { section: PermissionSection.Accounting, action: PermissionAction.View },
    table: transactionTable(inject(UserService).isTenant() ? { link: undefined, actions: undefined } : {}),
    // The id is read when a load runs, not when the list is built: a required input has no value
    // yet during construction, and reading it there would throw. Without a sort from the list the
    // order is "-date", the latest first.
    load: ({ sort = '-date', custom }) =>
      this.transactionApi.getList(
        new TransactionContactsListQuery({ filter: { item_category: EntityType.Workorder, item_id: this.id() }, sort, custom }),
      ),
  });
}

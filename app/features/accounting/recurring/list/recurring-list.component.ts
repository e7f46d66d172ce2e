import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserService } from '@app/core/user/user.service';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import {
  TableAmountTitleDirective,
  TableCellAlignDirective,
  TableInfoDirective,
  TableInfoTitleDirective,
  TableMenuBtnIconDirective,
  TableSubtitleDirective,
  TableTitleDirective,
} from '@app/ui/lists/table/table-pieces';
import { TableRowLinkDirective } from '@app/ui/lists/table/table-row-link.directive';
import { TableHostDirective, TableStoreSizeDirective, TableToggleSizeBtnDirective } from '@app/ui/lists/table/table-size';
import { TableSortDirective, TableSortGroupDirective } from '@app/ui/lists/table/table-sort';
import { TableStatusComponent } from '@app/ui/lists/table/table-status.component';
import { TableSize } from '@app/ui/lists/table/table-tokens';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { AccountingHeaderPageNavComponent } from '../../shared/accounting-header-page-nav.component';
import { AccountingTabsComponent } from '../../shared/accounting-tabs.component';
import { type TransactionTab, TransactionTabHelper, transactionTabs } from '../../transaction/api/transaction-tab';
import { TransactionCategory } from '../../transaction/api/transaction-terms';
import { TransactionListActionComponent } from '../../transaction/list/transaction-list-action.component';
import { TransactionAccountSelectComponent } from '../../transaction/shared/transaction-account-select.component';
import { TransactionContactsComponent } from '../../transaction/shared/transaction-contacts.component';
import { TransactionTableDatePipe } from '../../transaction/shared/transaction.pipes';
import { RecurringActionService } from '../actions/recurring-action.service';
import { type Recurring, type RecurringRecord, RecurringSort } from '../api/recurring';
import { RecurringApi } from '../api/recurring.api';
import { recurringStatusBadge } from '../api/recurring-labels';
import { RecurringListQuery } from '../api/recurring-queries';
import { RecurringRoute } from '../api/recurring-route';
import { recurringListFilter } from './recurring-list.filter';

/** Invoices that come again by themselves. */
@Component({
  selector: 'recurring-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountingHeaderPageNavComponent,
    AccountingTabsComponent,
    ActionMenuComponent,
    CurrencyFormatPipe,
    FilterLimitDirective,
    ListPageModule,
    PropertyFilterElementComponent,
    PropertyNamePipe,
    TableAmountTitleDirective,
    TableCellAlignDirective,
    TableComponent,
    TableHostDirective,
    TableInfoDirective,
    TableInfoTitleDirective,
    TableMenuBtnIconDirective,
    TableRowLinkDirective,
    TableSortDirective,
    TableSortGroupDirective,
    TableStatusComponent,
    TableStoreSizeDirective,
    TableSubtitleDirective,
    TableTitleDirective,
    TableToggleSizeBtnDirective,
    TransactionAccountSelectComponent,
    TransactionContactsComponent,
    TransactionListActionComponent,
    TransactionTableDatePipe,
    UserClientSelectComponent,
    ValidationFieldDirective,
    ViewholderPipe,
  ],
  templateUrl: './recurring-list.component.html',
  styleUrl: './recurring-list.component.css',
})
export class RecurringListComponent {
  private readonly recurringActionService = inject(RecurringActionService);
  private readonly recurringApi = inject(RecurringApi);

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly size = inject(UserService).isPM() ? TableSize.SMALL_VIEW_SIZE : TableSize.DEFAULT_SIZE;
  protected readonly viewLink = RecurringRoute.Details;
  protected readonly statuses = recurringStatusBadge;
  protected readonly frequencies = recurrenceFrequencyLabels;
  protected readonly tabs = transactionTabs;
  protected readonly Sort = RecurringSort;
  protected readonly sections = TransactionTabHelper.getAccountFilters();
  protected readonly texts = {
    icon: 'ri-loop-left-line',
    empty: $localize`No recurring invoices`,
    description: $localize`There are no recurring invoices on this page`,
    next: $localize`Rent comes by itself with its lease. Add here what else is due again and again.`,
    failed: $localize`The recurring invoices could not be loaded`,
  };
  protected readonly list = new ListPage<Recurring, RecurringRecord>({
    filter: recurringListFilter,
    take: 20,
    right: { section: PermissionSection.Accounting, action: PermissionAction.View },
    // What comes next stands first, and what has ended last.
    load: ({ sort = 'next_date', ...query }) => this.recurringApi.getList(new RecurringListQuery({ ...query, sort })),
  });

  protected readonly tab = computed(() => TransactionTabHelper.getTabByCategories(this.list.value()['category'] as TransactionCategory[]));

  protected show(tab: TransactionTab): void {
    this.list.form.patchValue({ category: TransactionTabHelper.getCategoriesByTab(tab) ?? null });
  }

  protected isIncome({ category }: Recurring): boolean {
    return category === TransactionCategory.Income;
  }

  protected actionsFor(recurring: Recurring) {
    return this.recurringActionService.actionsFor(recurring);
  }
}

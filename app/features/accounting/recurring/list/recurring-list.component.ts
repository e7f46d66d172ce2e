/*
 * Shows the recurring invoices as a filtered, sortable table, 20 at a time, with tabs for their
 * categories. The list object holds the filter form, loads through the API and describes the
 * columns, while the component adds the texts and the tabs. Choosing a tab writes categories into
 * the filter form, and the active tab is worked out from the filter value, so no separate state
 * has to be kept in step.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { AccountingHeaderPageNavComponent } from '../../shared/accounting-header-page-nav.component';
import { AccountingTabsComponent } from '../../shared/accounting-tabs.component';
import { type TransactionTab, TransactionTabHelper, transactionTabs } from '../../transaction/api/transaction-tab';
import { TransactionCategory } from '../../transaction/api/transaction-terms';
import { TransactionService } from '../../transaction/api/transaction.service';
import { TransactionListActionComponent } from '../../transaction/list/transaction-list-action.component';
import { TransactionAccountSelectComponent } from '../../transaction/shared/transaction-account-select.component';
import { contactsOf, homeBelow } from '../../transaction/shared/transaction-table';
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
    FilterLimitDirective,
    ListPageModule,
    PropertyFilterElementComponent,
    TransactionAccountSelectComponent,
    TransactionListActionComponent,
    UserClientSelectComponent,
    ValidationFieldDirective,
  ],
  templateUrl: './recurring-list.component.html',
})
export class RecurringListComponent {
  /**
   * Stands before the list, as does the API, so both are set when the list calls back for actions
   * or rows.
   */
  private readonly recurringActionService = inject(RecurringActionService);
  private readonly recurringApi = inject(RecurringApi);

  protected readonly tabs = transactionTabs;
  protected readonly sections = TransactionTabHelper.getAccountFilters();
  protected readonly texts = {
    icon: 'ri-loop-left-line',
    empty: $localize`No recurring invoices`,
    description: $localize`There are no recurring invoices on this page`,
    next: $localize`Rent comes by itself with its lease. Add here what else is due again and again.`,
    failed: $localize`The recurring invoices could not be loaded`,
  };
  /**
   * Must be built while the component is being created, because the contact column injects a
   * service on the spot. The sort falls back to the next date only when the query brings none; all
   * else in the query is passed on as it is.
   */
  protected readonly list = new ListPage<Recurring, RecurringRecord>({
    filter: recurringListFilter,
    take: 20,
    right: { section: PermissionSection.Accounting, action: PermissionAction.View },
    // What comes next stands first, and what has ended last.
    load: ({ sort = 'next_date', ...query }) => this.recurringApi.getList(new RecurringListQuery({ ...query, sort })),
    table: {
      sizeId: 'll-recurring-list',
      columns: [
        { title: $localize`Status`, key: 'status', status: ({ meta }) => meta.status, options: recurringStatusBadge, card: 'line' },
        { title: $localize`Last invoice`, day: ({ last_date }) => last_date, sort: RecurringSort.LastData, card: 'none' },
        {
          title: $localize`Next invoice`,
          // Null where no invoice is to come, such as after the end.
          day: ({ next_date }) => next_date,
          // The label is looked up by the period of the row, so each frequency a recurring invoice
          // can have needs an entry there.
          note: ({ period }) => recurrenceFrequencyLabels[period],
          width: '170px',
        },
        {
          title: $localize`Category`,
          key: 'category',
          width: '2fr',
          // The name of the account is what users see as the category; the category field of the
          // record only tells income from expense and the like, and sets the tone of the amount
          // below.
          text: ({ account }) => account.name,
          note: ({ details }) => details,
          below: homeBelow(),
          card: 'title',
        },
        {
          title: $localize`Contact`,
          key: 'client-name',
          person: contactsOf(inject(TransactionService)),
          // Stands in the row where there is no contact to name.
          none: () => $localize`Hidden contact`,
          card: 'note',
        },
        {
          title: $localize`Amount`,
          key: 'amount',
          // Shows what the next invoice will come to, which is a field of its own beside the
          // regular amount. The currency goes along, since it belongs to the row and not to the
          // page.
          amount: ({ currency, next_amount }) => ({ amount: next_amount, currency }),
          // Only income is marked as good; other categories keep the plain tone and are not marked
          // as bad.
          tone: ({ category }) => (category === TransactionCategory.Income ? 'good' : null),
          sort: RecurringSort.Amount,
          card: 'corner',
        },
      ],
      link: ({ id }) => RecurringRoute.Details(id),
      // Asked for each row, as what can be done depends on the recurring invoice itself.
      actions: (recurring) => this.recurringActionService.actionsFor(recurring),
    },
  });

  /**
   * Works back from the categories in the filter to the tab that stands for them, so a filter that
   * comes with the address marks the right tab too. The cast is needed because the list does not
   * know the type of this value.
   */
  protected readonly tab = computed(() => TransactionTabHelper.getTabByCategories(this.list.value()['category'] as TransactionCategory[]));

  /**
   * Patches the category alone, so a chosen status, date or property stays when the tab changes. A
   * tab without categories of its own gives null, which clears the category instead of leaving the
   * one from the tab before.
   */
  protected show(tab: TransactionTab): void {
    this.list.form.patchValue({ category: TransactionTabHelper.getCategoriesByTab(tab) ?? null });
  }
}

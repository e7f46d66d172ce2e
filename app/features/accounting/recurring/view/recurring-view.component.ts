/*
 * Shows one recurring record as a view page, with a list of the transactions that belong to it.
 * The page loads the record by id, and both the list and the summary groups take it from
 * page.record(). Until a record is there, the list asks the server for nothing and the groups are
 * empty. The summary rows are worked out here, so the rules on which value or link a reader gets
 * stand in getDates and getPlace.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { roommateInvoicingI18n } from '@app/core/model/roommate-invoicing-i18n';
import { UserService } from '@app/core/user/user.service';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { PropertyRoute } from '@app/features/properties/api/property-route';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainBodyPaddingDirective } from '@app/ui/panels/panel-padding';
import { PanelMainIconDirective, PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { EMPTY } from 'rxjs';
import { SummaryListComponent, type SummaryRow } from '../../shared/summary-list.component';
import type { Transaction, TransactionRecord } from '../../transaction/api/transaction';
import { TransactionListQuery } from '../../transaction/api/transaction-queries';
import { TransactionApi } from '../../transaction/api/transaction.api';
import { transactionTable } from '../../transaction/shared/transaction-table';
import { TransactionViewClientComponent } from '../../transaction/view/transaction-view-client.component';
import { RecurringActionService } from '../actions/recurring-action.service';
import type { Recurring } from '../api/recurring';
import { RecurringApi } from '../api/recurring.api';
import { RecurringHelper } from '../api/recurring.helper';
import { recurringStatusBadge } from '../api/recurring-labels';
import { RecurringItemQuery } from '../api/recurring-queries';
import { recurringList } from '../api/recurring-route';

/** One recurring invoice, with what it has posted. */
@Component({
  selector: 'recurring-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CurrencyFormatPipe,
    EStatusComponent,
    FilesComponent,
    ListPageModule,
    PanelMainBodyDirective,
    PanelMainBodyPaddingDirective,
    PanelMainComponent,
    PanelMainIconDirective,
    PanelPieceDirective,
    SummaryListComponent,
    TransactionViewClientComponent,
    ViewPageModule,
  ],
  templateUrl: './recurring-view.component.html',
  styleUrl: './recurring-view.component.css',
})
export class RecurringViewComponent {
  private readonly dateFormatService = inject(DateFormatService);
  private readonly recurringActionService = inject(RecurringActionService);
  private readonly recurringApi = inject(RecurringApi);
  private readonly transactionApi = inject(TransactionApi);
  private readonly userService = inject(UserService);

  protected readonly statuses = recurringStatusBadge;
  protected readonly frequencies = recurrenceFrequencyLabels;
  protected readonly texts = {
    icon: 'ri-wallet-3-line',
    empty: $localize`No invoices`,
    description: $localize`Nothing is posted yet`,
    next: $localize`Each invoice will stand here once it is posted.`,
    failed: $localize`The invoices could not be loaded`,
  };
  /**
   * Has to be declared before the list and the groups, which read the record through it.
   */
  protected readonly page = new ViewPage({
    load: (id) => this.recurringApi.getItem(id, new RecurringItemQuery()),
    kind: $localize`Recurring`,
    list: recurringList,
    // The record goes by the name of its account, not by its number, which getDates shows as a row
    // of its own.
    name: ({ account }) => account.name,
    // Asked for with the record itself, so the actions on offer can differ from one record to the
    // next.
    actions: (recurring) => this.recurringActionService.actionsFor(recurring),
  });
  /** Read anew with each reading of the page, which follows an action. */
  protected readonly invoices = new ListPage<Transaction, TransactionRecord>({
    take: 10,
    table: transactionTable(),
    // Without a chosen sort the list is ordered by descending date. The default steps in for
    // undefined and not for null.
    load: ({ sort = '-date', custom }) => {
      const recurring = this.page.record();
      // Built before the check below, so without a record recurring_id is NaN here. That filter
      // never leaves this method, because the query is made just when a record exists.
      const filter = { recurring_id: Number(recurring?.id) };
      // EMPTY completes without a value, so no request goes out while the record is missing. A
      // query without a valid recurring_id must not be sent in its place.
      return recurring ? this.transactionApi.getList(new TransactionListQuery({ filter, sort, custom })) : EMPTY;
    },
  });
  /**
   * Two groups of rows, first the dates and then the place. It is computed again when the record
   * changes, for instance after an action, and gives an empty array while there is none.
   */
  protected readonly groups = computed(() => {
    const recurring = this.page.record();
    return recurring ? [this.getDates(recurring), this.getPlace(recurring)] : [];
  });

  /**
   * Rows keep their place even when they have no value: a missing date travels on as null instead
   * of dropping the row. The next date is held back when the helper, given can_post_next_invoice,
   * says not to show it, even if next_date is filled in.
   */
  private getDates({ id, start_date, last_date, next_date, end_date, rules }: Recurring): SummaryRow[] {
    // Null and an empty string come back as they are, so the formatter never gets them.
    const day = (date: string | null) => date && this.dateFormatService.format(date, 'date');
    return [
      {
        label: $localize`Next invoice`,
        value: RecurringHelper.isShowNextDate(rules.can_post_next_invoice) ? day(next_date) : null,
        test: 'next-date',
      },
      { label: $localize`Last invoice`, value: day(last_date), test: 'last-date' },
      { label: $localize`Starts on`, value: day(start_date), test: 'start-date' },
      { label: $localize`Ends on`, value: day(end_date), test: 'end-date' },
      { label: $localize`Number`, value: `#${id}`, test: 'number' },
    ];
  }

  /**
   * Takes the first lease and leaves the others aside; with an empty array lease is undefined, and
   * the rows for lease and invoicing have no value. The unit is named just for a property that the
   * helper calls multi. The invoicing row needs a lease and more than one client: with one client
   * it is null, with two it shows the label for the roommate_invoicing_type of that lease.
   */
  private getPlace({ property, unit, leases: [lease], client, clients }: Recurring): SummaryRow[] {
    // Links are for the landlord stack; others get the same text without a link. The lease link
    // also needs a client, since its route is built from the ids of both.
    const isLandlord = this.userService.isLandlordStack();
    return [
      {
        label: $localize`Property`,
        value: property?.name,
        link: isLandlord && property ? PropertyRoute.View(property.id) : undefined,
        test: 'property',
      },
      { label: $localize`Unit`, value: property && PropertyHelper.isMulti(property) ? unit?.name : null, test: 'unit' },
      {
        label: $localize`Lease`,
        value: lease && `#${lease.name}`,
        link: isLandlord && lease && client ? TenantRoute.LeaseView(client.id, lease.id) : undefined,
        test: 'lease',
      },
      {
        label: $localize`Invoicing`,
        value: lease && clients.length > 1 ? roommateInvoicingI18n[lease.roommate_invoicing_type] : null,
        test: 'roommate-invoicing',
      },
    ];
  }
}

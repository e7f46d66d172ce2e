/*
 * Shows a landlord's invoices as a filtered list, with tabs, figures and an export beside it. The
 * form of the list holds the filter for all of them: the rows are loaded by it, and the tab, the
 * export and the filter for the figures are derived from it by signals. Choosing a tab only writes
 * the category into that form, and the rest follows. Once a load has ended, the figures get a
 * fresh copy of the filter; the same object again would not count as a change, and they would keep
 * their old numbers.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { FiltersOf } from '@app/core/http/api-record';
import { ObjectHelper } from '@app/core/model/object.helper';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { ExportCsvType } from '@app/features/exports/api/export.api';
import { ExportCsvDirective } from '@app/features/exports/shared/export-csv.directive';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import { HeaderPageSettingsComponent } from '@app/ui/lists/header/header-page-settings.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { filter, map } from 'rxjs';
import { SettingsAccountingRoute } from '../../settings/api/settings-accounting-route';
import { AccountingHeaderPageNavComponent } from '../../shared/accounting-header-page-nav.component';
import { AccountingTabsComponent } from '../../shared/accounting-tabs.component';
import type { Transaction, TransactionRecord } from '../api/transaction';
import { TransactionEvent } from '../api/transaction-event';
import { TransactionListQuery } from '../api/transaction-queries';
import { type TransactionTab, TransactionTabHelper, transactionTabs } from '../api/transaction-tab';
import { TransactionApi } from '../api/transaction.api';
import { transactionTable } from '../shared/transaction-table';
import { InvoiceWidgetStatsListComponent } from './invoice-widget-stats-list.component';
import { TransactionListActionComponent } from './transaction-list-action.component';
import { transactionListFilter } from './transaction-list.filter';

/** The books of a landlord. */
@Component({
  selector: 'invoice-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountingHeaderPageNavComponent,
    AccountingTabsComponent,
    BtnDefaultDirective,
    ExportCsvDirective,
    FilterLimitDirective,
    HeaderPageSettingsComponent,
    InvoiceWidgetStatsListComponent,
    ListPageModule,
    PropertyFilterElementComponent,
    TransactionListActionComponent,
    UserClientSelectComponent,
    ValidationFieldDirective,
  ],
  templateUrl: './invoice-list.component.html',
})
export class InvoiceListComponent {
  private readonly transactionApi = inject(TransactionApi);

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly settingsLink = SettingsAccountingRoute.Invoices;
  /**
   * A signal, so the link to the settings can come and go with the permissions.
   */
  protected readonly maySeeSettings = permissionSignal({ section: PermissionSection.AccountingSettings, action: PermissionAction.View });
  protected readonly exportType = ExportCsvType.Transactions;
  protected readonly tabs = transactionTabs;
  protected readonly texts = {
    icon: 'ri-wallet-3-line',
    empty: $localize`No invoices`,
    description: $localize`There are no invoices on this page`,
    next: $localize`Write down what comes in and what goes out: the rest is added up for you.`,
    failed: $localize`The invoices could not be loaded`,
  };
  /**
   * The list reloads on the events it follows, which also leads to new figures, as these wait for
   * the end of each load. Rows are taken 20 at a time.
   */
  protected readonly list = new ListPage<Transaction, TransactionRecord>({
    filter: transactionListFilter,
    // Also when somebody can be paid online from now on.
    follows: [TransactionEvent.Changed, SocketEvent.UpdateSingleAuthData],
    take: 20,
    right: { section: PermissionSection.Accounting, action: PermissionAction.View },
    // The newest come first unless the user has sorted otherwise. `with_child_accounts` is written
    // after the user's filter, so no value from there can replace it; the export sets it in the
    // same way, to cover the same rows.
    load: ({ filter: asked, sort = '-date', custom }) =>
      this.transactionApi.getList(new TransactionListQuery({ filter: { ...asked, with_child_accounts: true }, sort, custom })),
    table: transactionTable({ sizeId: 'll-invoice-list' }),
  });

  /**
   * The one source for filter and export. The export spreads it over a default sort of '-date':
   * nulls are removed first, so an empty sort can't wipe out that default, while a chosen one
   * replaces it.
   */
  private readonly value = controlValueSignal(() => this.list.form);
  /**
   * The sort is left out because it changes the order of the rows but not which ones count. A
   * value of sort '-date', category null and property '102' becomes a filter with the property
   * alone.
   */
  protected readonly filter = computed(() => {
    const { sort: _sort, ...value } = this.value();
    return ObjectHelper.getObjectWithoutNulls(value) as FiltersOf<TransactionRecord>;
  });
  /** All rows of the list, in its order. */
  protected readonly exported = computed(() => ({
    sort: '-date',
    ...ObjectHelper.getObjectWithoutNulls(this.value()),
    with_child_accounts: true,
  }));
  /**
   * Worked out from the categories instead of being stored, so a tab opened by address and one
   * that was clicked can't disagree. Without a category in the filter, the helper is asked with
   * undefined.
   */
  protected readonly tab = computed(() => TransactionTabHelper.getTabByCategories(this.filter().category));
  /** Anew with every answer of the list, which may follow a change. */
  protected readonly statisticFilters = toSignal(
    toObservable(this.list.isLoading).pipe(
      filter((isLoading) => !isLoading),
      map(() => ({ ...this.filter() })),
    ),
  );

  /**
   * A tab without categories writes null, which clears the category. The other filters stay, since
   * `patchValue` touches only the key it is given.
   */
  protected show(tab: TransactionTab): void {
    this.list.form.patchValue({ category: TransactionTabHelper.getCategoriesByTab(tab) ?? null });
  }
}

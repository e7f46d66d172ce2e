/*
 * Shows the sales of screening reports as a chart and the landlords who bought them as a list,
 * with a choice of payer beside them. The payer is written into the filter inherited from
 * StatisticsPage, next to whatever that filter already holds. From a row the details open in a
 * modal, which receives the same filter and so counts the same sales. The chart has two more
 * controls of its own, for the kind of figure and the packages.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import type { UserRole } from '@app/core/user/user-role';
import { adminUserRoleI18n } from '@app/core/user/user-role-i18n';
import { UserProfileRoute } from '@app/back-office/users/api/user-profile-route';
import { screeningPackageI18n } from '@app/features/screening/api/screening-package-labels';
import type { ScreeningPackageType } from '@app/features/screening/api/screening-package-type';
import { ScreeningPayer } from '@app/features/screening/api/screening-request';
import { ChartTranslateLoader } from '@app/ui/display/chart/chart-loader';
import { EmailComponent } from '@app/ui/forms/choices/email.component';
import { PicklineSelectComponent } from '@app/ui/forms/select/pickline-select.component';
import { ModalService } from '@app/ui/modal/modal.service';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { drawnBy } from '@app/ui/patterns/table/column';
import { Currency } from '@app/ui/services/currency/currency.options';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { manyColors } from '../shared/controls';
import { type Statistic, StatisticsPage } from '../shared/statistics-page';
import { StatisticsPageComponent } from '../shared/statistics-page.component';
import { StatisticsTable } from '../shared/statistics-table';

/**
 * One landlord with the number of screenings bought: the first count fills the general column and
 * the other three a column for each provider.
 */
interface ScreeningBuyer {
  id: number;
  role: UserRole;
  name: string;
  email: string;
  screenings_by_landlord_count: number;
  rentprep_screenings_by_landlord_count: number;
  smartmove_screenings_by_landlord_count: number;
  checkr_screenings_by_landlord_count: number;
}

/** Reports about applicants that landlords have bought. */
@Component({
  selector: 'screening-stats',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, PicklineSelectComponent, ReactiveFormsModule, StatisticsPageComponent],
  template: `
    <statistics-page [page]="this">
      <pickline-select beside data-test="payer" i18n-label label="Payer" [formControl]="payer" [options]="payers" />
      <list-rows [list]="list" [texts]="texts" />
    </statistics-page>
  `,
})
export class ScreeningStatisticsComponent extends StatisticsPage {
  private readonly apiService = inject(ApiService);
  private readonly currencyService = inject(CurrencyService);
  private readonly modalService = inject(ModalService);

  /** For the figures, the list and its details. */
  protected readonly payers = [
    { key: 'all', value: $localize`All` },
    { key: ScreeningPayer.Tenant, value: $localize`Tenant` },
    { key: ScreeningPayer.Landlord, value: $localize`Landlord` },
  ];
  /**
   * The control begins at 'all', but this value does not pass through valueChanges. The
   * subscription in the constructor therefore adds payer to the filter only from the first change
   * on, and a later return to 'all' is written as the word 'all'.
   */
  protected readonly payer = new FormControl('all', { nonNullable: true });

  readonly heading = $localize`Screening`;
  /**
   * The keys under controls are the names by which formatterFor and namesFor read the chosen
   * values, so rename them together. At the start the chart counts reports and has all packages
   * selected, since value lists each key of screeningPackageI18n.
   */
  readonly statistics: Statistic[] = [
    {
      title: $localize`Screening sales`,
      info: $localize`Screening reports that were sold in this time.`,
      loader: new ChartTranslateLoader('/admin/stats/screenings/chart', screeningPackageI18n),
      charts: ['column', 'legend'],
      colors: manyColors,
      // Sums are written as US dollars. For 'count' the result is undefined, which means no
      // formatter of its own, so 12 reports do not turn into an amount of money.
      formatterFor: ({ aggregation }) =>
        aggregation === 'price_sum' ? (amount) => this.currencyService.getAmount(amount, Currency.USA) : undefined,
      controls: {
        aggregation: {
          label: $localize`Show`,
          options: [
            { key: 'count', value: $localize`Count (#)` },
            { key: 'price_sum', value: $localize`Value ($)` },
          ],
          value: 'count',
        },
        package_types: {
          label: $localize`Screening packages`,
          options: transMapper(screeningPackageI18n),
          isMultiple: true,
          value: Object.keys(screeningPackageI18n),
        },
      },
      // Turns the chosen packages into their labels, in the order of the selection. Without a
      // value the fallback is an empty array, so map does not fail and no names come out.
      namesFor: ({ package_types }) => ((package_types ?? []) as ScreeningPackageType[]).map((type) => screeningPackageI18n[type]),
      hasTotal: true,
      isWide: true,
      test: 'screening-sales-chart',
    },
  ];

  protected readonly texts = { empty: $localize`No screenings`, failed: $localize`The screenings could not be loaded` };
  /**
   * Passing the page links the table to the shared filter. The provider names in the columns are
   * not translated, because they are brands.
   */
  protected readonly list = new StatisticsTable<ScreeningBuyer>(this, {
    load: (params) => this.apiService.get<{ list: ScreeningBuyer[]; pagination: Pagination }>('/admin/stats/screenings/list', { params }),
    table: {
      columns: [
        { title: $localize`Landlord`, person: (user) => user },
        {
          title: $localize`Email`,
          key: 'email',
          cell: drawnBy(EmailComponent, ({ email }: ScreeningBuyer) => ({ value: email })),
          width: '2fr',
        },
        { title: $localize`Role`, key: 'role', text: ({ role }) => adminUserRoleI18n[role] },
        { title: $localize`Screenings`, key: 'total', count: (user) => user.screenings_by_landlord_count },
        { title: 'RentPrep', key: 'rentprep', count: (user) => user.rentprep_screenings_by_landlord_count },
        { title: 'SmartMove', key: 'smartmove', count: (user) => user.smartmove_screenings_by_landlord_count },
        { title: 'Checkr', key: 'checkr', count: (user) => user.checkr_screenings_by_landlord_count },
      ],
      // The row itself opens the landlord's statistics, while the Details action stays on this
      // page and opens the modal.
      link: ({ id, role }) => UserProfileRoute.Stats(role, id),
      // The void drops the promise of showOrders, so the menu does not wait for the modal to
      // close.
      actions: ({ id, name }) => [
        { label: $localize`Details`, icon: 'ri-list-unordered', type: 'details', run: () => void this.showOrders(id, name) },
      ],
    },
  });

  /**
   * takeUntilDestroyed without an argument needs an injection context, which the constructor
   * provides; in a later method the call would throw.
   */
  constructor() {
    super();
    // The update builds a new object: the other keys are kept by the spread, and the changed
    // reference is what lets the signal notify its readers. Setting payer on the old object would
    // go unnoticed.
    this.payer.valueChanges.pipe(takeUntilDestroyed()).subscribe((payer) => this.filter.update((filter) => ({ ...filter, payer })));
  }

  private showOrders(id: number, name: string): Promise<unknown> {
    // The import is not awaited here. Its promise goes straight to the modal service, and the code
    // of the modal is fetched only when somebody asks for details.
    const dialog = import('./screening-orders-modal.component').then((file) => file.ScreeningOrdersModalComponent);
    // The filter is read at this moment, so the modal keeps the values it was opened with even if
    // the page's filter changes afterwards. The three keys must match the data type that the modal
    // declares.
    return this.modalService.ask(dialog, { id, name, filter: this.filter() });
  }
}

/*
 * Shows charts about bounced payments together with a table of the fees behind them. The component
 * is itself the page object that statistics-page gets, so heading, statistics and the inherited
 * filter are read from it. The form adds choices that narrow the rows: its values become a signal,
 * a computed joins them with the page's filter, and the table loads fees of the group nsf with the
 * result. The charts have loaders of their own and do not see the form.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { ChartColor } from '@app/ui/display/chart/chart-color';
import { ChartRowsLoader, ChartTranslateLoader } from '@app/ui/display/chart/chart-loader';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { FilterField } from '@app/ui/patterns/list/list-filter';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { type Statistic, StatisticsPage } from '../statistics/shared/statistics-page';
import { StatisticsPageComponent } from '../statistics/shared/statistics-page.component';
import { StatisticsTable } from '../statistics/shared/statistics-table';
import { DeskUserSelectComponent } from '../support/pickers/desk-user-select.component';
import { type ServiceFee, ServiceFeeApi } from './api/fee.api';
import { feeTable } from './fee-table';
import { feeFilter } from './fee.filter';

/**
 * Labels by role for the two donuts. The key admin stands for landlords in these figures, so it
 * must stay as it is even though the label says Landlord.
 */
const roles = { admin: $localize`Landlord`, tenant: $localize`Tenant` };

/** Bank payments that bounced, and who bears what they cost. */
@Component({
  selector: 'nsf-stats',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DeskUserSelectComponent, ListPageModule, PicklineFormsModule, StatisticsPageComponent],
  template: `
    <statistics-page [page]="this">
      <form [formGroup]="chosen">
        <pickline-select
          formControlName="status"
          i18n-label
          label="Transaction Status"
          name="status"
          [options]="fields['status'].options!"
        />
        <desk-user-select formControlName="user_id" i18n-label label="User" />
        <pickline-select
          formControlName="schedule"
          i18n-label
          label="Transaction Schedule"
          name="schedule"
          [options]="fields['schedule'].options!"
        />
        <pickline-select
          formControlName="op_type"
          i18n-label
          label="Accounting type"
          name="op_type"
          [options]="fields['op_type'].options!"
        />
      </form>
      <list-rows [list]="list" [texts]="texts" />
    </statistics-page>
  `,
  styles: `
    form {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(100%, 160px), 1fr));
      gap: var(--space-4);
      margin-bottom: var(--space-4);
    }
  `,
})
export class NsfStatisticsComponent extends StatisticsPage {
  private readonly feeApi = inject(ServiceFeeApi);

  /**
   * Public like statistics below, since the template passes the whole component to statistics-page
   * and another class cannot reach protected members.
   */
  readonly heading = $localize`NSF fee`;
  /**
   * The activity chart draws its rows as they come, so its loader takes a path alone. The two
   * donuts are split by keys that need a label, so their loaders take roles as well.
   */
  readonly statistics: Statistic[] = [
    {
      title: $localize`Activity`,
      loader: new ChartRowsLoader('/admin/stats/activity/nsf'),
      charts: ['bars'],
      colors: [ChartColor.Primary],
      hasTotal: true,
      isWide: true,
      test: 'transaction-graph',
    },
    {
      title: $localize`Bounced Per User`,
      info: $localize`The total number of bounced payments per user role.`,
      loader: new ChartTranslateLoader('/admin/nsf/stats/bounced_by_user_role', roles),
      charts: ['donut', 'legend'],
      colors: [ChartColor.Primary, ChartColor.ChartRed, ChartColor.ProBlue, ChartColor.Progress],
      hasTotal: true,
      test: 'bounced-per-user',
    },
    {
      title: $localize`Payer Settings`,
      info: $localize`The total number of landlords that enabled ACH and the payer settings they have enabled.`,
      loader: new ChartTranslateLoader('/admin/nsf/stats/payer_settings', roles),
      charts: ['donut', 'legend'],
      colors: [ChartColor.Primary, ChartColor.Danger, ChartColor.Info, ChartColor.ChartYellow],
      hasTotal: true,
      test: 'payer-settings',
    },
  ];

  protected readonly texts = { empty: $localize`No fees`, failed: $localize`The fees could not be loaded` };
  /** Of the rows alone: the figures count them all. */
  protected readonly fields = feeFilter.fields as Record<'op_type' | 'schedule' | 'status', FilterField>;
  /**
   * Null stands for no choice. The control names double as the parameter names sent to the server,
   * so they have to match the keys of feeFilter. There is no control for account_id: this page
   * does not offer the kind of fee.
   */
  protected readonly chosen = new FormGroup({
    status: new FormControl<string | null>(null),
    user_id: new FormControl<number | null>(null),
    schedule: new FormControl<string | null>(null),
    op_type: new FormControl<string | null>(null),
  });
  /**
   * The stream is silent until the first change, so the signal starts with an empty object and the
   * first load carries the page's filter alone. After a change the form reports its four controls
   * together: choosing just a user with id 5 gives user_id 5 and null for the other three. It has
   * to stand below chosen, which it reads at once.
   */
  private readonly value = toSignal(this.chosen.valueChanges, { initialValue: {} });
  /**
   * The form is spread last and so wins over the page's filter on the same key, with null, too,
   * once something in the form has changed. The computed reads both signals, so a change in either
   * gives the table a new filter. Setting actions to undefined after the spread takes the row menu
   * of feeTable away: fees can be read here but not retried or deleted.
   */
  protected readonly list = new StatisticsTable<ServiceFee>(
    { filter: computed(() => ({ ...this.filter(), ...this.value() })) },
    { load: (params) => this.feeApi.getList('nsf', params), table: { ...feeTable(), actions: undefined } },
  );
}

/*
 * Shows the chart components on a guideline page, some with statistics loaded from the server and
 * some with numbers made up in the browser. The chosen period runs from a form control through a
 * signal into a computed date filter, so a new choice yields a new filter. The local samples need
 * no request: a button's handler replaces them after a simulated wait. The markup that ties these
 * fields to the charts lives in the HTML template.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { UserAdminPipe } from '@app/core/user/user-admin.pipe';
import { UserService } from '@app/core/user/user.service';
import { BtnDirective } from '../../buttons/btn.directive';
import { PicklineSwitchComponent } from '../../forms/controls/pickline-switch.component';
import { controlValueSignal } from '../../forms/model/control-value-signal';
import { PicklineSelectComponent } from '../../forms/select/pickline-select.component';
import { TabDirective, TabsComponent } from '../../tabs/tabs.component';
import { ChartDataSample } from '../../guideline/samples/chart-data-sample';
import { ChartBarsComponent } from './chart-bars.component';
import { ChartColor } from './chart-color';
import type { ChartRow } from './chart-data';
import { ChartDonutComponent } from './chart-donut.component';
import { ChartHeaderComponent } from './chart-header.component';
import { ChartLegendComponent } from './chart-legend.component';
import { ChartLoaderDataDirective } from './chart-loader-data.directive';
import { ChartRowsLoader, ChartTranslateLoader } from './chart-loader';
import { ChartSharesComponent } from './chart-shares.component';
import { ChartTreemapComponent } from './chart-treemap.component';
import { ChartWidgetComponent } from './chart-widget.component';

/**
 * Gives a date as month/day/year with two-digit month and day, in the browser's time zone. The
 * constant is one day in milliseconds, so 0 gives today and 30 goes back 30 times 24 hours.
 */
const dayBefore = (days: number): string =>
  new Intl.DateTimeFormat('en-US', { year: 'numeric', month: '2-digit', day: '2-digit' }).format(Date.now() - days * 86_400_000);

/** The widgets ask for statistics that only staff see. */
@Component({
  selector: 'guideline-charts',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    ChartBarsComponent,
    ChartDonutComponent,
    ChartHeaderComponent,
    ChartLegendComponent,
    ChartLoaderDataDirective,
    ChartSharesComponent,
    ChartTreemapComponent,
    ChartWidgetComponent,
    PicklineSelectComponent,
    PicklineSwitchComponent,
    ReactiveFormsModule,
    TabDirective,
    TabsComponent,
    UserAdminPipe,
  ],
  templateUrl: './charts.guideline.html',
  styles: `
    .view {
      display: grid;
      gap: var(--space-5);
      padding-top: var(--space-5);
    }
  `,
})
export default class ChartsGuideline {
  protected readonly user = inject(UserService).user;
  /**
   * The keys must match the names in the server's answer; the values are the titles shown for
   * them.
   */
  protected readonly users = new ChartTranslateLoader('/admin/stats/users', {
    landlords: 'Landlords',
    tenants: 'Tenants',
    professionals: 'Professionals',
    owners: 'Owners',
  });
  protected readonly registrations = new ChartRowsLoader('/admin/stats/activity/registration');
  protected readonly colors = [ChartColor.Primary, ChartColor.Warning, ChartColor.Danger, ChartColor.Info];

  /**
   * Each key is the number of days that the filter reaches back, not an arbitrary id, because it
   * goes straight into dayBefore.
   */
  protected readonly periods = [
    { key: 400, value: 'Last 400 days' },
    { key: 90, value: 'Last 90 days' },
    { key: 30, value: 'Last 30 days' },
    { key: 0, value: 'Today' },
  ];
  /**
   * Being non-nullable, the control returns to 400 on a reset instead of null, which dayBefore
   * couldn't count with. Its start value has to be one of the keys above.
   */
  protected readonly period = new FormControl(400, { nonNullable: true });
  private readonly days = controlValueSignal(this.period);
  /**
   * Both ends are included, so the key 0 gives the same date twice and covers just today.
   */
  protected readonly filter = computed(() => ({ date: { gte: dayBefore(this.days()), lte: dayBefore(0) } }));
  protected readonly inner = new FormGroup({ usa_only: new FormControl(false) });

  protected readonly activity = new ChartDataSample(3, 10);
  protected readonly shares = signal(this.makeShares());
  protected readonly isLoading = signal(false);
  protected readonly money = (value: number): string => `$${value.toLocaleString('en-US')}`;

  /**
   * Imitates a slow request: the loading state lasts a second, then ends in the same task that
   * sets the new numbers, so no old ones show up in between.
   */
  protected randomize(): void {
    this.isLoading.set(true);
    setTimeout(() => {
      this.isLoading.set(false);
      this.shares.set(this.makeShares());
    }, 1000);
  }

  /**
   * Each amount is a whole number from 0 to 20,000; a random 0.25 becomes 5,000.
   */
  private makeShares(): ChartRow[] {
    return ['Rent', 'Utilities', 'Repairs'].map((name) => [name, Math.round(Math.random() * 20_000)]);
  }
}

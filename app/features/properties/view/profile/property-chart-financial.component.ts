/*
 * Draws a property's income and expenses by month as bars, with a legend and a link to the
 * transactions filtered by that property. A loader made from the property's id fetches the rows
 * and shapes them into series for the widget. When loading has ended with a total of zero, a
 * placeholder appears, and the styles hide every sibling after it. The placeholder therefore has
 * to stand after the header and before the bars and legend, or the wrong parts would vanish.
 */
import { HttpContext } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { CACHE_REQUEST } from '@app/core/http/request-context';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ChartBarsComponent } from '@app/ui/display/chart/chart-bars.component';
import { ChartColor } from '@app/ui/display/chart/chart-color';
import { type ChartRow, ChartTimeUnit } from '@app/ui/display/chart/chart-data';
import { ChartHeaderComponent } from '@app/ui/display/chart/chart-header.component';
import { ChartLegendComponent } from '@app/ui/display/chart/chart-legend.component';
import { ChartLoaderDataDirective } from '@app/ui/display/chart/chart-loader-data.directive';
import { ChartLoader, ChartTranslateLoader } from '@app/ui/display/chart/chart-loader';
import { ChartWidgetComponent } from '@app/ui/display/chart/chart-widget.component';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import type { Property } from '../../api/property';
import { PropertyEndpoints } from '../../api/property-endpoints';

/**
 * Maps the income and expense keys of the answer to translated names. It is built when the module
 * is loaded, so translations have to be in place by then.
 */
const toSeries = ChartTranslateLoader.transformer({ income: $localize`Income`, expense: $localize`Expenses` });

/** The page asks for them together with the property, and the chart as soon as that has come: both get one answer. */
export const financesContext = (): HttpContext => new HttpContext().set(CACHE_REQUEST, { maxAge: 3000 });

/** What was received and paid for a property in the last months. */
@Component({
  selector: 'property-chart-financial',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ChartBarsComponent,
    ChartHeaderComponent,
    ChartLegendComponent,
    ChartLoaderDataDirective,
    ChartWidgetComponent,
    LinkDirective,
    PanelMainPlaceholderComponent,
    RouterLinkDirective,
  ],
  template: `
    <chart-widget [colors]="colors" [formatter]="formatter()" [loader]="loader()">
      <chart-header class="panel-main-header">
        <i aria-hidden="true" class="panel-main-icon ri-money-dollar-circle-line"></i>
        <h2 class="panel-main-title" i18n>Financials, {{ property().currency }}</h2>
        <a data-test="see-details" i18n link [queryParams]="{ property_id: property().id }" [routerLink]="listLink">See details</a>
      </chart-header>
      <ng-container *chartLoaderData="let data">
        @if (!data.isLoading && !data.total) {
          <panel-main-placeholder i18n>No payments in the last 6 months</panel-main-placeholder>
        }
      </ng-container>
      <chart-bars [config]="{ height: 200 }" />
      <chart-legend />
    </chart-widget>
  `,
  styles: `
    a {
      margin-inline-start: auto;
    }

    panel-main-placeholder ~ * {
      display: none !important;
    }
  `,
})
export class PropertyChartFinancialComponent {
  /**
   * Only the id and the currency are needed: the id picks the data and the link's filter, the
   * currency the heading and the sums.
   */
  readonly property = input.required<Pick<Property, 'id' | 'currency'>>();

  private readonly currencyService = inject(CurrencyService);
  /**
   * The template adds the property's id as the property_id query parameter, which narrows the
   * list.
   */
  protected readonly listLink = TransactionRoute.List;
  /**
   * Two colours for the two series, income and expenses; a further series would need its own
   * entry.
   */
  protected readonly colors = [ChartColor.Primary, ChartColor.Progress];
  /**
   * The computed itself reads no signal, it only returns a function, so that function stays the
   * same object. The currency is read when the function is called, and each call uses the current
   * one.
   */
  protected readonly formatter = computed(() => (value: number) => this.currencyService.getAmount(value, this.property().currency));
  /**
   * Depends on the property input, so a new property object builds a new loader even if its id is
   * unchanged. Each loader gets a fresh context from financesContext, and the cache setting in it
   * lets a request soon after the first reuse its answer. The rows are passed on as monthly data.
   */
  protected readonly loader = computed(
    () =>
      new ChartLoader<ChartRow[]>(
        PropertyEndpoints.FINANCES(this.property().id),
        (chart) => toSeries({ data: { chart, type: ChartTimeUnit.Months } }),
        financesContext(),
      ),
  );
}

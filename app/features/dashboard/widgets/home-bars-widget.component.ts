/*
 * Draws money over time as bars, either income against expense or rent paid against due, as `type`
 * says. `data` fetches the answer, `chart` filters and renames its rows, and the chart and its
 * legend both read the result. The home card around them handles loading, failure and the empty
 * state. Only the financials have a period menu; the chosen option lives in the period service,
 * and `data` reads its range when it asks.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { InvoiceRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ChartBarsComponent } from '@app/ui/display/chart/chart-bars.component';
import type { ChartAnswer } from '@app/ui/display/chart/chart-data';
import { ChartRowsLoader } from '@app/ui/display/chart/chart-loader';
import { ColorPalette } from '@app/ui/display/chart/color-palette';
import { HomeWidgetModule } from '@app/ui/display/home-widget/home-widget.module';
import { MenuModule } from '@app/ui/display/menu/menu.module';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { homeStatisticWidgetTitleI18n } from '../api/home-statistic-labels';
import { HomeStatisticWidgetType as Type } from '../api/home-statistic-widget';
import { HomeStatisticApi } from '../api/home-statistic.api';
import { CardData } from './card-data';
import { cardEvents } from './card-events';
import { type EmptyCard, HomeCardComponent } from './home-card.component';
import { FirstTenantService, invoices } from './first-tenant.service';
import { HomeStatisticAccountingService } from './home-period.service';

const { Green600, Yellow600 } = ColorPalette;

/** By the host's keys. What isn't named stays away. */
const series: Partial<Record<Type, Record<string, readonly [label: string, color: string]>>> = {
  [Type.WidgetFinancials]: { income: [$localize`Income`, Green600], expense: [$localize`Expense`, Yellow600] },
  [Type.WidgetRent]: { paid: [$localize`Paid`, Green600], due: [$localize`Due`, Yellow600] },
};

/**
 * Looked up with `!` in `info`, so a type added to `series` needs its sentence here as well.
 */
const explanations: Partial<Record<Type, string>> = {
  [Type.WidgetFinancials]: $localize`What you have received and spent in this time, deposits and credits included. Amounts in other currencies than your account's are left out.`,
  [Type.WidgetRent]: $localize`Compare the difference between the expected rent amount and the actual amount paid by date. Expected rent includes all income rent invoices. Paid rent includes statuses 'Paid', 'Partial', 'Pending'.`,
};

/** Money over time. */
@Component({
  selector: 'home-bars-widget',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ChartBarsComponent, HomeCardComponent, HomeWidgetModule, LinkDirective, MenuModule],
  template: `
    <home-card
      [attr.data-test]="type()"
      [data]="data"
      [empty]="empty()"
      [heading]="titles[type()]"
      [info]="info()"
      [isEmpty]="!chart().total"
    >
      @if (hasPeriod()) {
        <menu cardTool>
          <button link menuTrigger size="sm" type="button">
            {{ period.activeOption().value }} <i aria-hidden="true" class="ri-arrow-down-s-line"></i>
          </button>
          @for (option of period.dateOptions; track option.key) {
            <button menuItem type="button" (click)="period.setActiveOption(option)">{{ option.value }}</button>
          }
        </menu>
      }
      <home-widget-body homeWidgetChartContainer>
        <chart-bars
          data-test="chart"
          homeWidgetChart
          [colors]="colors()"
          [config]="{ height: 225 }"
          [data]="chart()"
          [formatter]="format"
        />
        <home-widget-legend [colors]="colors()" [data]="chart().data" [formatter]="format" />
      </home-widget-body>
    </home-card>
  `,
  styles: `
    /* A name with its amount stays in one line. */
    home-widget-legend {
      grid-template-columns: repeat(auto-fill, minmax(200px, 1fr));
    }
  `,
})
export class HomeBarsWidgetComponent {
  /**
   * Only types with an entry in `series` work here, that is the financials and the rent. For
   * another one `series` gives `undefined`, and `colors` throws as soon as the template reads it.
   */
  readonly type = input.required<Type>();

  private readonly api = inject(HomeStatisticApi);
  private readonly currencyService = inject(CurrencyService);
  private readonly firstTenant = inject(FirstTenantService);
  protected readonly period = inject(HomeStatisticAccountingService);
  protected readonly titles = homeStatisticWidgetTitleI18n;
  /**
   * Decides three things together: whether the period menu shows, which text an empty card gets
   * and which endpoint `data` asks.
   */
  protected readonly hasPeriod = computed(() => this.type() === Type.WidgetFinancials);
  /**
   * Financials get a plain remark, since another period may well have payments. For rent the first
   * tenant comes first: the invitation wins while there are no tenants, and the offer to create an
   * invoice follows only when `invitation` returns `undefined`.
   */
  protected readonly empty = computed<EmptyCard>(() =>
    this.hasPeriod()
      ? { title: $localize`Nothing received or spent`, text: $localize`There were no payments in this time.` }
      : (this.firstTenant.invitation(
          $localize`Track rent`,
          $localize`Use ${window.company.title}:brand: to collect rent and track your income.`,
        ) ?? {
          title: $localize`No rent invoices`,
          text: $localize`There are no rent invoices yet.`,
          action: { label: $localize`Create invoice`, link: InvoiceRoute.Income, right: invoices, type: 'create' },
        }),
  );
  protected readonly info = computed(() => explanations[this.type()]!);

  /**
   * Both arguments are functions because `type` is a required input and can't be read while the
   * class is being built. `CardData` calls them from an effect, when the input is set. The range
   * is read only for financials, so the rent card doesn't ask again when the period changes.
   */
  protected readonly data = new CardData<ChartAnswer>(
    () => (this.hasPeriod() ? this.api.getFinancials({ date: this.period.range() }) : this.api.getRentOutstanding()),
    () => cardEvents[this.type()],
  );
  /**
   * Keeps the rows `x` and `title` as they are, gives known series their label and drops the
   * others. For rent, ['paid', 100, 200] becomes ['Paid', 100, 200], while a row ['other', 5]
   * disappears because its branch returns an empty array to `flatMap`. Before the first answer
   * there are no rows to go through.
   */
  protected readonly chart = computed(() => {
    const named = series[this.type()]!;
    const { chart = [], type } = this.data.value() ?? {};
    const shown = chart.flatMap(([key, ...values]) =>
      key === 'x' || key === 'title' ? [[key, ...values] as const] : named[key] ? [[named[key][0], ...values] as const] : [],
    );
    return ChartRowsLoader.transformer({ chart: shown, type });
  });
  /**
   * Each value in `series` is a pair of label and color, so this yields label to color, such as
   * Paid to green. The keys match the rows because `chart` takes its labels from the same place;
   * two series with one label would share a single color.
   */
  protected readonly colors = computed(() => Object.fromEntries(Object.values(series[this.type()]!)));
  /**
   * An arrow function, because the template passes it on as a value and `this` would be lost with
   * a plain method.
   */
  protected readonly format = (value: number): string => this.currencyService.getAmount(value);
}

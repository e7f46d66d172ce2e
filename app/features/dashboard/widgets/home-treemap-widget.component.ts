import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { sum } from '@app/core/model/money';
import { PropertyUnitRoute } from '@app/features/properties/api/property-route';
import type { ChartRow } from '@app/ui/display/chart/chart-data';
import { ChartTreemapComponent } from '@app/ui/display/chart/chart-treemap.component';
import { ColorPalette } from '@app/ui/display/chart/color-palette';
import { HomeWidgetModule } from '@app/ui/display/home-widget/home-widget.module';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import type { Observable } from 'rxjs';
import { homeStatisticWidgetTitleI18n } from '../api/home-statistic-labels';
import { HomeStatisticWidgetType as Type } from '../api/home-statistic-widget';
import { HomeStatisticApi } from '../api/home-statistic.api';
import { CardData } from './card-data';
import { type EmptyCard, HomeCardComponent } from './home-card.component';

interface Treemap {
  load: (api: HomeStatisticApi) => Observable<Record<string, number | { sum?: number }>>;
  /** By the host's keys: what a part is called, and its colour. */
  parts: Record<string, readonly [label: string, color: string]>;
  isMoney?: true;
  info: string;
  empty: EmptyCard;
}

const { Green600, Green200, Yellow600, Red600, Gray200 } = ColorPalette;

const treemaps: Partial<Record<Type, Treemap>> = {
  [Type.WidgetUnits]: {
    load: (api) => api.getUnits(),
    parts: { occupied: [$localize`Occupied`, Green600], vacant: [$localize`Vacant`, Yellow600] },
    info: $localize`How many of your units are let, and how many are free.`,
    empty: [
      $localize`No units`,
      $localize`Add a property to see how many of its units are let.`,
      [$localize`Add property`, '/property/add'],
    ],
  },
  [Type.WidgetLeases]: {
    load: (api) => api.getLeasesFunnel(),
    parts: {
      not_reviewing: [$localize`Not reviewing`, Red600],
      in_draft: [$localize`In draft`, Gray200],
      future: [$localize`Future`, Yellow600],
      signed: [$localize`Signed`, Green600],
    },
    info: $localize`How far your leases are on their way to be signed by everybody.`,
    empty: [$localize`No leases`, $localize`Leases that are being prepared or signed will show here.`],
  },
  [Type.WidgetDeposits]: {
    load: (api) => api.getDepositsHeld(),
    parts: {
      security_deposits: [$localize`Security deposits`, Green600],
      credits: [$localize`Credits`, Green200],
      other_deposits: [$localize`Other deposits`, Yellow600],
    },
    isMoney: true,
    info: $localize`The widget sums up liabilities held as of date. A chart shows how much is held in liabilities by category (deposits, credits and other liabilities).`,
    empty: [$localize`No deposits`, $localize`There are no deposits added yet.`, [$localize`Create deposit`, '/transactions/deposit/add']],
  },
  [Type.WidgetOnlinePayments]: {
    load: (api) => api.getOnlinePayments(),
    parts: {
      pending: [$localize`Pending`, Yellow600],
      processed: [$localize`Processed`, Green200],
      paid_out: [$localize`Paid out`, Green600],
      failed: [$localize`Failed`, Red600],
    },
    isMoney: true,
    info: $localize`Keep track of your incomes and status of receiving payments.`,
    empty: [
      $localize`No payments`,
      $localize`There are no payments initiated online yet.`,
      [$localize`Receive payments online`, '/settings/payments'],
    ],
  },
};

/** Parts of a whole: the larger the area, the more. */
@Component({
  selector: 'home-treemap-widget',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ChartTreemapComponent, HomeCardComponent, HomeWidgetModule, RouterLinkDirective],
  template: `
    <home-card
      [attr.data-test]="type()"
      [data]="data"
      [empty]="treemap().empty"
      [heading]="titles[type()]"
      [info]="treemap().info"
      [isEmpty]="!total()"
    >
      <home-widget-body homeWidgetChartContainer>
        <chart-treemap
          homeWidgetChart
          [colors]="colors()"
          [config]="{ height: 170, labelFormat: format }"
          [data]="rows()"
          [formatter]="format"
        />
        <home-widget-legend
          [columns]="treemap().isMoney ? 1 : 2"
          [colors]="colors()"
          [customItem]="isLinked() ? unit : undefined"
          [data]="rows()"
          [formatter]="format"
        />
      </home-widget-body>
    </home-card>
    <ng-template #unit let-item>
      <home-widget-legend-item role="listitem" [color]="item.color">
        <home-widget-title>{{ item.name }}</home-widget-title>&ngsp;
        <a
          homeWidgetCount
          [attr.data-test]="item.name"
          [queryParams]="{ display: item.name === treemap().parts['vacant']![0] ? 'vacant' : 'occupied' }"
          [routerLink]="unitList"
          >{{ item.sum }}</a
        >
      </home-widget-legend-item>
    </ng-template>
  `,
})
export class HomeTreemapWidgetComponent {
  readonly type = input.required<Type>();

  private readonly api = inject(HomeStatisticApi);
  private readonly currencyService = inject(CurrencyService);
  protected readonly titles = homeStatisticWidgetTitleI18n;
  protected readonly unitList = PropertyUnitRoute.List;
  protected readonly isLinked = computed(() => this.type() === Type.WidgetUnits);
  protected readonly treemap = computed(() => treemaps[this.type()]!);
  protected readonly data = new CardData(() => this.treemap().load(this.api));

  protected readonly rows = computed(() => {
    const answer = this.data.value() ?? {};
    const valueOf = (key: string) => (typeof answer[key] === 'object' ? answer[key].sum : answer[key]) ?? 0;
    return Object.entries(this.treemap().parts).map(([key, [label]]): ChartRow => [label, valueOf(key)]);
  });
  protected readonly colors = computed(() => Object.fromEntries(Object.values(this.treemap().parts)));
  protected readonly total = computed(() => sum(this.rows().map(([, value]) => Number(value))));
  protected readonly format = (value: number | string): string =>
    this.treemap().isMoney && typeof value === 'number' ? this.currencyService.getAmount(value) : String(value);
}

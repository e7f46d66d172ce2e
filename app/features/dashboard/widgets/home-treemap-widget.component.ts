/*
 * Draws one of several figures, such as units or deposits, as a treemap with a legend, depending
 * on the `type` input. The `treemaps` table holds what differs between them: the request, the
 * parts with label and colour, and the texts. `data` loads the answer, `rows` puts it into the
 * order of the parts, and total, occupancy and the empty state follow from that. Online payments
 * that are not enabled skip the request and show an invitation to set them up instead.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { sum } from '@app/core/model/money';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserService } from '@app/core/user/user.service';
import { DepositRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { SettingsPaymentRoute } from '@app/features/payments/api/settings-payment-route';
import { PropertyRoute, PropertyUnitRoute } from '@app/features/properties/api/property-route';
import type { ChartRow } from '@app/ui/display/chart/chart-data';
import { ChartTreemapComponent } from '@app/ui/display/chart/chart-treemap.component';
import { ColorPalette } from '@app/ui/display/chart/color-palette';
import { HomeWidgetModule } from '@app/ui/display/home-widget/home-widget.module';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { type Observable, of } from 'rxjs';
import { homeStatisticWidgetTitleI18n } from '../api/home-statistic-labels';
import { HomeStatisticWidgetType as Type } from '../api/home-statistic-widget';
import { HomeStatisticApi } from '../api/home-statistic.api';
import { CardData } from './card-data';
import { cardEvents } from './card-events';
import { FirstTenantService, invoices } from './first-tenant.service';
import { type EmptyCard, HomeCardComponent } from './home-card.component';

/**
 * A part is either a bare number or an object whose `sum` may be absent; `rows` levels out the
 * difference.
 */
type Figures = Record<string, number | { sum?: number }>;

interface Treemap {
  load: (api: HomeStatisticApi) => Observable<Figures>;
  /** By the host's keys: what a part is called, and its colour. */
  parts: Record<string, readonly [label: string, color: string]>;
  /** For tests that know it by another name. */
  test?: string;
  /**
   * Formats numbers as currency and gives the legend one column instead of two.
   */
  isMoney?: true;
  info: string;
  empty: EmptyCard;
}

const { Green600, Green200, Yellow600, Red600, Gray200 } = ColorPalette;

/**
 * Partial, because not every widget type is a treemap. The component reads its entry without a
 * check, so it must be given only types that have one. The order of `parts` is the order of the
 * rows in chart and legend.
 */
const treemaps: Partial<Record<Type, Treemap>> = {
  [Type.WidgetUnits]: {
    // These two keys are also used by name: `occupied` for the percentage and `vacant` in the
    // template to build the link. Renaming either here means changing it there too.
    load: (api) => api.getUnits(),
    parts: { occupied: [$localize`Occupied`, Green600], vacant: [$localize`Vacant`, Yellow600] },
    info: $localize`How many of your units are let, and how many are free.`,
    empty: {
      title: $localize`No units`,
      text: $localize`Add a property to see how many of its units are let.`,
      action: {
        label: $localize`Add property`,
        link: PropertyRoute.Add,
        right: { section: PermissionSection.Properties, action: PermissionAction.Create },
      },
    },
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
    empty: { title: $localize`No leases`, text: $localize`Leases that are being prepared or signed will show here.` },
  },
  [Type.WidgetDeposits]: {
    load: (api) => api.getDepositsHeld(),
    parts: {
      security_deposits: [$localize`Security deposits`, Green600],
      credits: [$localize`Credits`, Green200],
      other_deposits: [$localize`Other deposits`, Yellow600],
    },
    test: 'widget-deposits-held',
    isMoney: true,
    info: $localize`The widget sums up liabilities held as of date. A chart shows how much is held in liabilities by category (deposits, credits and other liabilities).`,
    empty: {
      title: $localize`No deposits`,
      text: $localize`There are no deposits added yet.`,
      action: { label: $localize`Create deposit`, link: DepositRoute.Add, right: invoices, type: 'create' },
    },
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
    empty: { title: $localize`No payments`, text: $localize`There are no payments initiated online yet.` },
  },
};

/**
 * Takes the place of the entry's own empty state while online payments are not enabled.
 */
const setup: EmptyCard = {
  title: $localize`Setup ACH payment today`,
  text: $localize`See what is left to do below.`,
  icon: 'ri-bank-line',
  action: { label: $localize`Start here`, link: SettingsPaymentRoute.List, type: 'start-here' },
};

/** Parts of a whole: the larger the area, the more. */
@Component({
  selector: 'home-treemap-widget',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ChartTreemapComponent, HomeCardComponent, HomeWidgetModule, RouterLinkDirective],
  template: `
    <home-card
      [attr.data-test]="treemap().test ?? type()"
      [data]="data"
      [empty]="empty()"
      [heading]="titles[type()]"
      [info]="treemap().info"
      [isEmpty]="!total()"
    >
      @if (occupied(); as part) {
        <small cardTool i18n>{{ part }}% occupied</small>
      }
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
  styles: `
    small {
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class HomeTreemapWidgetComponent {
  readonly type = input.required<Type>();

  private readonly api = inject(HomeStatisticApi);
  private readonly currencyService = inject(CurrencyService);
  private readonly firstTenant = inject(FirstTenantService);
  private readonly userService = inject(UserService);
  protected readonly titles = homeStatisticWidgetTitleI18n;
  protected readonly unitList = PropertyUnitRoute.List;
  /**
   * Only the legend of units uses the template with links. It compares the item's label with that
   * of `vacant` to choose the `display` parameter, so the two labels have to differ.
   */
  protected readonly isLinked = computed(() => this.type() === Type.WidgetUnits);
  /**
   * The assertion holds only for types listed in `treemaps`; another one would fail at the first
   * property read.
   */
  protected readonly treemap = computed(() => treemaps[this.type()]!);
  /** Without an account to which it is paid there is nothing to ask for. */
  private readonly isOff = computed(
    () => this.type() === Type.WidgetOnlinePayments && !this.userService.masterOrSelf().payments?.is_enabled,
  );
  /**
   * Both arguments are functions because `type` is a required input, which throws if read while
   * the fields are being initialised. While payments are off, an empty object stands in for the
   * answer: all rows become 0, the total is 0, and the card shows its empty state.
   */
  protected readonly data = new CardData<Figures>(
    () => (this.isOff() ? of({}) : this.treemap().load(this.api)),
    () => cardEvents[this.type()],
  );
  /**
   * The first match wins: the setup invitation while payments are off, then for deposits whatever
   * `invitation` offers, and otherwise the text of the entry. A falsy invitation falls through to
   * that last case.
   */
  protected readonly empty = computed((): EmptyCard => {
    if (this.isOff()) return setup;
    const isOfDeposits = this.type() === Type.WidgetDeposits;
    // Built for every type that gets this far, though only deposits use it, so `window.company`
    // has to exist for all of them. `:brand:` names the placeholder for translators and is not
    // part of the shown text.
    const text = $localize`Use ${window.company.title}:brand: to collect deposits and track your income.`;
    return (isOfDeposits && this.firstTenant.invitation($localize`Collect deposits`, text)) || this.treemap().empty;
  });

  protected readonly rows = computed(() => {
    const answer = this.data.value() ?? {};
    // Absent parts and objects without a `sum` count as 0. For online payments, { pending: { sum:
    // 120 }, failed: 30 } gives Pending 120, Processed 0, Paid out 0 and Failed 30.
    const valueOf = (key: string) => (typeof answer[key] === 'object' ? answer[key].sum : answer[key]) ?? 0;
    // Goes by the configured parts and not by the answer, so keys without a label are ignored and
    // every part has a row even before data arrives.
    return Object.entries(this.treemap().parts).map(([key, [label]]): ChartRow => [label, valueOf(key)]);
  });
  /**
   * Each part is already a pair of label and colour, which makes this a map from label to colour.
   * It matches the labels in `rows`; two parts with the same label would share the later colour.
   */
  protected readonly colors = computed(() => Object.fromEntries(Object.values(this.treemap().parts)));
  /**
   * A total of 0 is what makes the card count as empty, even if the answer has all its keys.
   */
  protected readonly total = computed(() => sum(this.rows().map(([, value]) => Number(value))));
  /**
   * Share of let units for the card's corner: 7 occupied and 1 vacant give 87.5, rounded to 88.
   */
  protected readonly occupied = computed(() => {
    const { occupied } = this.data.value() ?? {};
    return this.isLinked() && typeof occupied === 'number' && this.total() ? String(Math.round((occupied * 100) / this.total())) : null;
  });
  /**
   * An arrow function, since chart and legend receive it as a value and call it without the
   * component. Strings pass through unchanged, even for money.
   */
  protected readonly format = (value: number | string): string =>
    this.treemap().isMoney && typeof value === 'number' ? this.currencyService.getAmount(value) : String(value);
}

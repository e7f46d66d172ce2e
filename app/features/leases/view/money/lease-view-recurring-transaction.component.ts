/*
 * Shows the rent and the additional charges of a lease as one table, and above it a banner when a
 * rent change is planned. Both are computed from the two inputs, so they follow when the parent
 * passes a new lease or new transactions. The lease decides whether shares per tenant are listed
 * and holds the planned change; the transactions supply the current amount, the currency and the
 * next invoice date. The banner therefore needs both a plan and a rent.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { RecurringRoute } from '@app/features/accounting/recurring/api/recurring-route';
import { isLastDayOfTheMonth } from '@app/features/accounting/recurring/api/recurrence-dates';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import type { RowTable } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { NumberWithSuffixPipe } from '@app/ui/services/text/number-with-suffix.pipe';
import type { Lease } from '../../api/lease';
import { LeaseRoute } from '../../api/lease-route';
import { LeaseRules } from '../../api/lease-rules';
import type { LeaseViewRecurring, LeaseViewTransactions } from '../../api/lease-write';
import { LeaseIncreaseRentMethod, LeaseIncreaseRentType, RentChangeAmountHelper } from '../../api/rent-change';
import { LeasePanelComponent } from '../../shared/view/lease-panel.component';
import { splitBelow } from './split-below';

/** The rent and what else is invoiced by itself, with the share of each tenant. */
@Component({
  selector: 'lease-view-recurring-transaction',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ColumnTableComponent,
    ExplanationBannerModule,
    LeasePanelComponent,
    PermissionTooltipDirective,
    RouterLinkDirective,
  ],
  template: `
    <lease-panel
      empty="No recurring invoices added"
      heading="Recurring invoices"
      i18n-empty
      i18n-heading
      icon="ri-loop-left-line"
      [count]="rows().length"
    >
      @if (change(); as planned) {
        <explanation-banner data-test="rent-change">
          <explanation-banner-title>{{ planned.title }}</explanation-banner-title>
          <explanation-banner-description>{{ planned.text }}</explanation-banner-description>
          <explanation-banner-actions>
            <a *permissionTooltip="right" btn-default data-test="rent-edit" i18n size="sm" [routerLink]="planned.link">Change or cancel</a>
          </explanation-banner-actions>
        </explanation-banner>
      }
      <column-table [rows]="rows()" [table]="table" />
    </lease-panel>
  `,
})
export class LeaseViewRecurringTransactionComponent {
  readonly lease = input.required<Lease>();
  readonly transactions = input.required<LeaseViewTransactions>();

  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);

  /**
   * A signal, called each time a row asks for its link, so that the answer is the current one.
   */
  private readonly mayOpen = permissionSignal({ section: PermissionSection.Accounting, action: PermissionAction.View });

  /**
   * Rent comes first if there is one. Unless the tenants are invoiced separately, each charge is
   * copied with an empty split, for which splitBelow draws nothing; the copy leaves the loaded
   * record untouched.
   */
  protected readonly rows = computed(() => {
    const { rent, additional } = this.transactions();
    const isSeparated = LeaseRules.isSeparatedInvoicing(this.lease());
    return [...(rent ? [rent] : []), ...additional].map((charge) => (isSeparated ? charge : { ...charge, split: [] }));
  });
  protected readonly table: RowTable<LeaseViewRecurring> = {
    columns: [
      {
        title: $localize`Category`,
        width: '2fr',
        // The sub-account, if there is one, names the row in place of its account.
        text: ({ account, account_sub }) => (account_sub ?? account).name,
        below: splitBelow(),
        card: 'title',
      },
      { title: $localize`Due`, text: (charge) => this.getDue(charge) },
      { title: $localize`Next invoice`, day: ({ next_date }) => next_date },
      { title: $localize`Amount`, amount: (charge) => charge, card: 'corner' },
    ],
    // A charge without an id has no page to open, whatever the member may view.
    link: ({ id }) => (id && this.mayOpen() ? RecurringRoute.Details(id) : null),
  };

  /**
   * For the link in the banner, which changes the lease, while the row links depend on accounting.
   */
  protected readonly right = { section: PermissionSection.Leases, action: PermissionAction.Edit };
  /**
   * Undefined hides the banner. Without a rent there would be neither an amount to start from nor
   * a currency to show it in.
   */
  protected readonly change = computed(() => {
    const { id, increase_rent: planned, property_id, unit_id } = this.lease();
    const { rent } = this.transactions();
    if (!planned || !rent) return undefined;
    const isIncrease = planned.type === LeaseIncreaseRentType.Increase;
    const isFixed = planned.method === LeaseIncreaseRentMethod.Fixed;
    const show = (amount: number) => this.currencyService.getAmount(amount, rent.currency);
    // A fixed change is shown as money, any other as a percentage such as 5%. The amount is taken
    // as present when the method is Fixed.
    const step = isFixed ? show(planned.amount!) : `${planned.percent}%`;
    // The next invoice may have the new amount already.
    const isNext = !!rent.next_date && rent.next_date >= planned.start_date;
    // When the rent already includes the change, it is shown as it is; working out the change
    // again would count the step twice.
    const amount = show(isNext ? rent.amount : RentChangeAmountHelper.getNewRentAmount({ ...planned, currentAmount: rent.amount }));
    const date = this.dateFormatService.format(planned.start_date, 'date');
    return {
      title: isIncrease ? $localize`Rent increase` : $localize`Rent decrease`,
      text: isIncrease
        ? $localize`The rent goes up by ${step}:step: to ${amount}:amount: on ${date}:date:.`
        : $localize`The rent goes down by ${step}:step: to ${amount}:amount: on ${date}:date:.`,
      link: LeaseRoute.RentEdit(property_id, unit_id, id),
    };
  });

  /**
   * Goes from the least to the most that is known: no period gives Once, a period without a day
   * gives just the frequency, and both give, for instance, Monthly, last day for day 31. Other
   * days are added as a number with its suffix.
   */
  private getDue({ period, day }: LeaseViewRecurring): string {
    if (!period) return $localize`Once`;
    const often = recurrenceFrequencyLabels[period];
    if (!day) return often;
    return isLastDayOfTheMonth(day) ? $localize`${often}:often:, last day` : `${often}, ${NumberWithSuffixPipe.transform(day)}`;
  }
}

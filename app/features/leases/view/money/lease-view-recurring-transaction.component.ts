import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { RecurringRoute } from '@app/features/accounting/recurring/api/recurring-route';
import { isLastDayOfTheMonth } from '@app/features/accounting/recurring/api/recurrence-dates';
import { RecurringSplitAmountListComponent } from '@app/features/accounting/recurring/shared/recurring-split-amount-list.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { TableCellAlignDirective } from '@app/ui/lists/table/table-pieces';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { NumberWithSuffixPipe } from '@app/ui/services/text/number-with-suffix.pipe';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import type { Lease } from '../../api/lease';
import { LeaseRoute } from '../../api/lease-route';
import { LeaseRules } from '../../api/lease-rules';
import type { LeaseViewRecurring, LeaseViewTransactions } from '../../api/lease-write';
import { LeaseIncreaseRentMethod, LeaseIncreaseRentType, RentChangeAmountHelper } from '../../api/rent-change';
import { LeasePanelComponent } from '../shared/lease-panel.component';

/** The rent and what else is invoiced by itself, with the share of each tenant. */
@Component({
  selector: 'lease-view-recurring-transaction',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    CurrencyFormatPipe,
    ExplanationBannerModule,
    LeasePanelComponent,
    PermissionTooltipDirective,
    RecurringSplitAmountListComponent,
    RouterLinkDirective,
    TableCellAlignDirective,
    TableComponent,
    ViewholderPipe,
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
      <table table tableNoShadow>
        <thead>
          <tr>
            <th i18n>Category</th>
            <th i18n>Due</th>
            <th i18n>Next invoice</th>
            <th i18n tableCellAlign="right">Amount</th>
          </tr>
        </thead>
        <tbody>
          @for (row of rows(); track $index) {
            <tr [attr.data-test]="row.name">
              <td class="what">
                @if (row.link) {
                  <a link-contact [routerLink]="row.link">{{ row.name }}</a>&ngsp;
                } @else {
                  <strong>{{ row.name }}</strong>&ngsp;
                }
                @if (row.split.length) {
                  <recurring-split-amount-list [currency]="row.currency" [items]="row.split" />
                }
              </td>
              <td class="when">{{ row.due }}</td>
              <td class="next">{{ row.next | viewholder }}</td>
              <td class="amount" tableCellAlign="right">
                <strong>{{ row.amount | currencyFormat: row.currency }}</strong>
              </td>
            </tr>
          }
        </tbody>
      </table>
    </lease-panel>
  `,
  styleUrl: './lease-money.css',
})
export class LeaseViewRecurringTransactionComponent {
  readonly lease = input.required<Lease>();
  readonly transactions = input.required<LeaseViewTransactions>();

  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);

  private readonly mayOpen = permissionSignal({ section: PermissionSection.Accounting, action: PermissionAction.View });

  protected readonly rows = computed(() => {
    const { rent, additional } = this.transactions();
    const isSeparated = LeaseRules.isSeparatedInvoicing(this.lease());
    return [...(rent ? [rent] : []), ...additional].map((charge) => ({
      name: (charge.account_sub ?? charge.account).name,
      link: charge.id && this.mayOpen() ? RecurringRoute.Details(charge.id) : null,
      due: this.getDue(charge),
      next: charge.next_date && this.dateFormatService.format(charge.next_date, 'date'),
      amount: charge.amount,
      currency: charge.currency,
      split: isSeparated ? charge.split : [],
    }));
  });

  protected readonly right = { section: PermissionSection.Leases, action: PermissionAction.Edit };
  protected readonly change = computed(() => {
    const { id, increase_rent: planned, property_id, unit_id } = this.lease();
    const { rent } = this.transactions();
    if (!planned || !rent) return undefined;
    const isIncrease = planned.type === LeaseIncreaseRentType.Increase;
    const isFixed = planned.method === LeaseIncreaseRentMethod.Fixed;
    const show = (amount: number) => this.currencyService.getAmount(amount, rent.currency);
    const step = isFixed ? show(planned.amount!) : `${planned.percent}%`;
    const amount = show(RentChangeAmountHelper.getNewRentAmount({ ...planned, currentAmount: rent.amount }));
    const date = this.dateFormatService.format(planned.start_date, 'date');
    return {
      title: isIncrease ? $localize`Rent increase` : $localize`Rent decrease`,
      text: isIncrease
        ? $localize`The rent goes up by ${step}:step: to ${amount}:amount: on ${date}:date:.`
        : $localize`The rent goes down by ${step}:step: to ${amount}:amount: on ${date}:date:.`,
      link: LeaseRoute.RentEdit(property_id, unit_id, id),
    };
  });

  private getDue({ period, day }: LeaseViewRecurring): string {
    if (!period) return $localize`Once`;
    const often = recurrenceFrequencyLabels[period];
    if (!day) return often;
    return isLastDayOfTheMonth(day) ? $localize`${often}:often:, last day` : `${often}, ${NumberWithSuffixPipe.transform(day)}`;
  }
}

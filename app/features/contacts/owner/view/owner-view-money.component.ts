/*
 * Turns an owner's statistics into three labelled amounts, each with a link for recording a
 * payment, and leaves the display to the shared contact component. The figures are derived from
 * both inputs, so new statistics or another owner rebuild them all.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BulkPaymentRoute } from '@app/features/accounting/transaction/api/transaction-route';
import type { OwnerStatistics } from '../../contact/api/user-client';
import { ContactMoneyComponent, type MoneyFigure } from '../../contact/shared/view/contact-money.component';

const right = { section: PermissionSection.Accounting, action: PermissionAction.Edit };

/** What is still to be paid between a manager and an owner. */
@Component({
  selector: 'owner-view-money',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactMoneyComponent],
  template: '<contact-money heading="Still to be paid" i18n-heading [figures]="figures()" />',
})
export class OwnerViewMoneyComponent {
  readonly statistics = input.required<OwnerStatistics>();
  readonly ownerId = input.required<number | string>();

  protected readonly figures = computed((): MoneyFigure[] => {
    const { distributions, contributions, fees } = this.statistics();
    // Gives a list with a single entry, as a figure takes its actions as a list. For owner 7 the
    // link carries client_id 7.
    const lead = (link: string) => [
      { label: $localize`Record payment`, link, queryParams: { client_id: this.ownerId() }, right, type: link },
    ];
    // Distributions and management fees both lead to the expense route, contributions to the
    // income one. The amounts are passed on as they are, zero included.
    return [
      { test: 'distributions', label: $localize`Distributions`, amount: distributions, actions: lead(BulkPaymentRoute.Expense) },
      { test: 'contributions', label: $localize`Contributions`, amount: contributions, actions: lead(BulkPaymentRoute.Income) },
      { test: 'fees', label: $localize`Management fees`, amount: fees, actions: lead(BulkPaymentRoute.Expense) },
    ];
  });
}

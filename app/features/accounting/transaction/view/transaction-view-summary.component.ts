/*
 * Turns an invoice into two groups of labelled rows for a summary list: the sums with the due
 * date, then the home and everything tied to it. `groups` computes both from `item`, and the two
 * methods only build data, while the drawing is left to the list component. Their rows stand in a
 * fixed order, and a fact that doesn't apply keeps its row with an empty value instead of being
 * left out of the array. Links and some facts depend on who is looking, which `userService`
 * answers.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { EntityType } from '@app/core/model/entity-type';
import { sum } from '@app/core/model/money';
import { roommateInvoicingI18n } from '@app/core/model/roommate-invoicing-i18n';
import { UserClientRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { PropertyRoute } from '@app/features/properties/api/property-route';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { RecurringRoute } from '../../recurring/api/recurring-route';
import { SummaryListComponent, type SummaryRow } from '../../shared/summary-list.component';
import type { Transaction } from '../api/transaction';
import { TransactionCategory } from '../api/transaction-terms';

/** What an invoice asks for and why: first the sums, then the home and what else is known. */
@Component({
  selector: 'transaction-view-summary',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [SummaryListComponent],
  template: '<summary-list [groups]="groups()" />',
})
export class TransactionViewSummaryComponent {
  readonly item = input.required<Transaction>();

  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly userService = inject(UserService);

  protected readonly groups = computed(() => [this.getSums(this.item()), this.getPlace(this.item())]);

  /**
   * Discounts are added up into one row with a minus sign before it: 50 and 30 show as 80 taken
   * off, and an empty list gives null. `held` is compared with `== null`, which catches null and
   * undefined but lets a held sum of 0 through as a real amount.
   */
  private getSums({ amount, currency, date, discounts, meta }: Transaction): SummaryRow[] {
    // Ties each sum to the currency of this invoice, so that no row can be formatted in another
    // one.
    const shown = (money: number) => this.currencyService.getAmount(money, currency);
    return [
      { label: $localize`Total`, value: shown(amount), test: 'total' },
      {
        label: $localize`Discounts`,
        value: discounts.length ? `−${shown(sum(discounts.map((each) => each.amount)))}` : null,
        test: 'discounts',
      },
      { label: $localize`Held`, value: meta.held == null ? null : shown(meta.held), test: 'held' },
      { label: $localize`Due date`, value: this.dateFormatService.format(date, 'date'), test: 'due-date' },
    ];
  }

  /**
   * Only the first lease is used, and with an empty array `lease` is undefined, which the rows
   * below allow for. The first autopay that has no client, or has the client of this invoice, is
   * taken: with entries for clients 4 and 9 and a `client_id` of 9 it is the second, but an entry
   * without a client standing before them would win.
   */
  private getPlace({
    property,
    unit,
    leases: [lease],
    clients,
    recurring,
    client,
    client_id,
    category,
    is_public,
    item_category,
    item_id,
    meta,
    quickbooks,
  }: Transaction): SummaryRow[] {
    // `item_id` can belong to various kinds of things, so it counts as a request only if the
    // category says work order. Otherwise null clears both the number and the link.
    const requestId = item_category === EntityType.Workorder ? item_id : null;
    // Decides on the links to the property and to the recurring invoice; other users still get the
    // values as text.
    const isLandlord = this.userService.isLandlordStack();
    const yesNo = (isSo: boolean) => (isSo ? $localize`Yes` : $localize`No`);
    // Tenants who pay individually decide for themselves.
    const autopay = recurring?.autopays.find(({ client_id: whose }) => !whose || whose === client_id);
    // Only then an owner could see it at all.
    const isOfTenant = this.userService.isPM() && category === TransactionCategory.Income && client?.role === UserClientRole.Tenant;
    // Many values are chains of `&&`, which end in null or undefined as soon as something is
    // absent. That keeps "none" apart from "no": without an autopay the value is empty, while one
    // that is switched off says so. The unit is named only for a property that `isMulti` accepts,
    // and the way of invoicing only where a lease has more than one client on the invoice. Of the
    // QuickBooks entries the first alone gives the time.
    return [
      {
        label: $localize`Property`,
        value: property?.name,
        link: property && isLandlord ? PropertyRoute.View(property.id) : undefined,
        test: 'property',
      },
      { label: $localize`Unit`, value: property && PropertyHelper.isMulti(property) ? unit?.name : null, test: 'unit' },
      {
        label: $localize`Maintenance request`,
        value: requestId ? `#${meta.request_number}` : null,
        link: requestId ? MaintenanceRoute.View(requestId) : undefined,
        test: 'request',
      },
      {
        label: $localize`Lease`,
        value: lease && `#${lease.name}`,
        link: lease && client ? TenantRoute.LeaseView(client.id, lease.id) : undefined,
        test: 'lease',
      },
      {
        label: $localize`Invoicing`,
        value: lease && clients.length > 1 ? roommateInvoicingI18n[lease.roommate_invoicing_type] : null,
        test: 'roommate-invoicing',
      },
      { label: $localize`Visible to owner`, value: isOfTenant ? yesNo(is_public) : null, test: 'visible-to-owner' },
      {
        label: $localize`Repeats`,
        value: recurring && recurrenceFrequencyLabels[recurring.period],
        link: recurring && isLandlord ? RecurringRoute.Details(recurring.id) : undefined,
        test: 'repeats',
      },
      { label: $localize`Auto pay`, value: autopay && (autopay.is_enabled ? $localize`On` : $localize`Off`), test: 'autopay' },
      {
        label: $localize`Sent to QuickBooks`,
        value: quickbooks?.[0] && this.dateFormatService.format(quickbooks[0].updated_at, 'datetime'),
        test: 'quickbooks',
      },
    ];
  }
}

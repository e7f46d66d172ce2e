/*
 * Draws open invoices as a table in which the amount field of a row is backed by one of two
 * controls. For a ticked row `amounts().of(invoice)` gives a form, whose `amount` control takes
 * what is typed; without one the row falls back to the disabled control that `whole` keeps for it.
 * Head and rows share `amounts().selection`, so a tick also changes which control a row is bound
 * to and whether it is marked active.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { FormControl } from '@angular/forms';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import {
  TableCellAlignDirective,
  TableInfoDirective,
  TableInfoTitleDirective,
  TableSubtitleDirective,
  TableTitleDirective,
} from '@app/ui/lists/table/table-pieces';
import { TableRowLinkDirective } from '@app/ui/lists/table/table-row-link.directive';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { RowTickComponent } from '@app/ui/patterns/list/row-tick.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { TickAllComponent } from '@app/ui/patterns/list/tick-all.component';
import type { Transaction } from '../api/transaction';
import { TransactionRoute } from '../api/transaction-route';
import { TransactionTableStatusComponent } from '../shared/transaction-status.component';
import type { BulkInvoices } from './bulk-invoices';

/** Open invoices that can be ticked, each with the amount that is paid of it. */
@Component({
  selector: 'bulk-payment-table',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CurrencyFormatPipe,
    DateFormatPipe,
    PicklineFormsModule,
    PropertyNamePipe,
    RowTickComponent,
    TableCellAlignDirective,
    TableComponent,
    TableInfoDirective,
    TableInfoTitleDirective,
    TableRowLinkDirective,
    TableSubtitleDirective,
    TableTitleDirective,
    TickAllComponent,
    TransactionTableStatusComponent,
  ],
  template: `
    <table table>
      <thead>
        <tr>
          <th><tick-all [selection]="amounts().selection" /></th>
          <th i18n>ID</th>
          @if (isOfAll()) {
            <th i18n>Status</th>
          }
          <th i18n>Due date</th>
          <th i18n>Category</th>
          <th i18n>Property</th>
          <th i18n tableCellAlign="right">Balance</th>
          <th i18n tableCellAlign="right">Amount</th>
        </tr>
      </thead>
      <tbody>
        @for (invoice of invoices(); track invoice.id) {
          @let form = amounts().of(invoice);
          <tr
            [attr.data-test]="(isOfAll() ? 'transaction-id-' : '') + invoice.id"
            [class.is-active]="!!form"
            [tableRowLink]="viewLink(invoice.id)"
          >
            <td>
              <row-tick [row]="invoice" [selection]="amounts().selection">{{ invoice.account.name }} {{ invoice.id }}</row-tick>
            </td>
            <td class="is-number is-minor">{{ invoice.id }}</td>
            @if (isOfAll()) {
              <td><transaction-table-status isIcon [meta]="invoice.meta" [status]="invoice.status" /></td>
            }
            <td class="is-number">{{ invoice.date | dateFormat: 'date' }}</td>
            <td class="table-row-name">
              <table-info>
                <table-info-title>{{ invoice.account.name }}</table-info-title>
                @if (isOfAll() ? invoice.client : invoice.account.parent; as more) {
                  <table-subtitle>{{ more.name }}</table-subtitle>
                }
              </table-info>
            </td>
            <td>{{ invoice.property | propertyName: invoice.unit?.name }}</td>
            <td class="is-number" data-test="balance" tableCellAlign="right">
              <table-title i18n>Balance</table-title> {{ invoice.balance | currencyFormat: invoice.currency }}
            </td>
            <td class="amount-field table-no-link">
              <pickline-amount
                i18n-label
                label="Amount"
                [currency]="invoice.currency"
                [formControl]="form?.controls?.amount ?? whole(invoice)"
                [name]="'payment_amount_' + invoice.id"
                [validationField]="messages"
              />
            </td>
          </tr>
        }
      </tbody>
    </table>
  `,
})
export class BulkPaymentTableComponent {
  /**
   * Rows are tracked by `id`, which therefore has to be unique within the list. An invoice loaded
   * again under the same id keeps its row element.
   */
  readonly invoices = input.required<readonly Transaction[]>();
  readonly amounts = input.required<BulkInvoices['amounts']>();
  /** They aren't of one contact: each row says whose it is. */
  readonly isOfAll = input(false, { transform: booleanAttribute });

  /**
   * Keyed by the invoice object, not by its id: a reload that brings new objects also gets new
   * controls with the fresh balance, and the weak keys let the controls of dropped invoices be
   * collected.
   */
  private readonly untouched = new WeakMap<Transaction, FormControl<number | null>>();
  protected readonly viewLink = TransactionRoute.Details;
  /**
   * Keyed by the name of the error; `max` is the one that Angular's `Validators.max` sets.
   */
  protected readonly messages = { max: $localize`More than is left to pay` };

  /** Of a row that isn't ticked. */
  protected whole(invoice: Transaction): FormControl<number | null> {
    // The template asks again at each check of the view, so the same control has to come back: a
    // new one each time would bind the field anew over and over. An invoice with a balance of 120
    // gets one disabled control that shows 120, and later calls find it in the map. Disabled, it
    // shows what would be paid but can't be edited before the row is ticked.
    const control = this.untouched.get(invoice) ?? new FormControl({ value: invoice.balance, disabled: true });
    this.untouched.set(invoice, control);
    return control;
  }
}

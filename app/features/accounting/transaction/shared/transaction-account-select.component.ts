/*
 * Lets the user pick an account of the chart through a generic picker field. ListPicker is the
 * base that the field works with; this class supplies the fetching in load and the presentation in
 * toOptions, which narrows, orders and labels the accounts by their parents.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { ListPicker } from '@app/ui/patterns/picker/list-picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import { TransactionAccount, type TransactionAccountOption } from '../api/transaction-account';
import { TransactionAccountApi } from '../api/transaction-write.api';

type Account = TransactionAccountOption & { id: number };

/** An account of the chart: those of a form with `[filter]="{ section }"`. */
@Component({
  selector: 'transaction-account-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
})
export class TransactionAccountSelectComponent extends ListPicker<Account> {
  /** Offers this account and its sub-accounts alone. */
  readonly onlyParent = input<number>();
  override readonly test = 'category';

  private readonly transactionAccountSelectApi = inject(TransactionAccountApi);

  readonly accountChange = outputFromObservable(this.chosen$);

  protected async load(params: object): Promise<Account[]> {
    // The key serves as the id that the Account type demands, set on a copy of each option.
    return (await this.transactionAccountSelectApi.getOptions(params)).map((account) => ({ ...account, id: account.key }));
  }

  protected toOptions(accounts: readonly Account[]): SelectOption[] {
    const parent = this.onlyParent();
    // With onlyParent 5, the account with key 5 and those whose parent_id is 5 remain; deeper
    // levels drop out. Without it, all are offered.
    const offered = accounts.filter(({ key, parent_id }) => !parent || key === parent || parent_id === parent);
    const isFirst = ({ key }: Account) => key === TransactionAccount.IncomeTenantChargesAndFees;
    // Moves one account to the front; the others keep the order in which they came.
    return [...offered.filter(isFirst), ...offered.filter((account) => !isFirst(account))].map(({ key, value, parent_id }) => {
      // Searches all accounts, not just the offered ones, so a parent that was filtered out can
      // still give its name.
      const above = accounts.find((account) => account.key === parent_id)?.value;
      // "Rent" below "Income" gets the value "Income / Rent", the html "Rent" and the group
      // "Income". An account without a known parent is grouped under its own name. Only html is
      // markup, so only there is the name escaped.
      return { key, value: above ? `${above} / ${value}` : value, html: escapeHtml(value), group: above ?? value };
    });
  }
}

/*
 * Offers bank accounts as the options of a picker field. The template hands the component itself
 * to the field as its picker; load fetches and narrows the accounts, and toOptions turns them into
 * keys and labels.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { inBackground } from '@app/core/http/request-context';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { ListPicker } from '@app/ui/patterns/picker/list-picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { firstValueFrom } from 'rxjs';
import type { ReconciliationBankAccount } from '../api/reconciliation-bank-account';
import { ReconciliationBankAccountApi } from '../api/reconciliation-bank-account.api';

/** One of the bank accounts whose statements are compared with the ledger. For a payment, a filter names its currency. */
@Component({
  selector: 'reconciliation-bank-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
})
export class ReconciliationBankSelectComponent extends ListPicker<ReconciliationBankAccount> {
  override readonly name = input('bank_account_id');
  override readonly label = input($localize`Bank account`);
  override readonly test = 'reconciliation-bank';

  private readonly bankAccountApi = inject(ReconciliationBankAccountApi);

  /**
   * The currency is applied after the response, so fewer accounts than were fetched may remain.
   * Without a currency closed accounts stay in the list as well; with one, an account must be open
   * and in exactly that currency.
   */
  protected async load({ take, currency }: { take: number; currency?: string }): Promise<ReconciliationBankAccount[]> {
    const { list } = await firstValueFrom(this.bankAccountApi.getList({ custom: { take } }, inBackground()));
    return list.filter((bank) => !currency || (bank.is_open && bank.currency === currency));
  }

  /**
   * The id becomes a numeric key, while the label joins name and last digits, such as "Operating |
   * •••• 6789", which tells apart accounts of the same name.
   */
  protected toOptions(banks: readonly ReconciliationBankAccount[]): SelectOption[] {
    return banks.map(({ id, name, last4 }) => ({ key: Number(id), value: `${name} | •••• ${last4}` }));
  }
}

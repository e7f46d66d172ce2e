/*
 * Builds the form row for one deposit, either from a stored deposit or from the few values known
 * of a new one. The group as a whole is checked by the split validator, since shares and amount
 * can only be judged together.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { TransactionAccount } from '@app/features/accounting/transaction/api/transaction-account';
import { FormModel } from '@app/ui/forms/model/form-model';
import { DateTime } from '@app/ui/services/dates/date-time';
import type { LeaseDeposit } from '../../api/lease-write';
import { splitValidator } from '../../shared/lease-split.form';
import { amountControl, followAmount, newShares } from './charge';

/** A deposit that isn't posted yet. */
export class LeaseClassicDepositForm extends FormModel {
  override readonly formGroup;

  constructor({ id, account_id, account_sub_id, amount, invoice_date, split }: Partial<LeaseDeposit>) {
    super();
    // Without an account the row falls back to the deposit liability account. A sub-account goes
    // before it as the chosen one.
    const account = account_id ?? TransactionAccount.LiabilityDeposit;
    this.formGroup = new FormGroup(
      {
        id: new FormControl(id ?? null),
        account_id: new FormControl<number | null>(account, Validators.required),
        account_sub_id: new FormControl(account_sub_id ?? null),
        /** The chosen one of both. */
        account_temp_id: new FormControl<number | null>(account_sub_id ?? account, Validators.required),
        amount: amountControl(amount),
        invoice_date: new FormControl(invoice_date ? DateTime.from(invoice_date).format() : null, Validators.required),
        split: newShares(split),
      },
      splitValidator,
    );
    // Needs the finished group, as it listens to the amount and rewrites the shares: 250 and 250
    // of 500 become 300 and 300 when the amount is set to 600.
    followAmount(this.formGroup);
  }
}

export type LeaseClassicDepositGroup = LeaseClassicDepositForm['formGroup'];

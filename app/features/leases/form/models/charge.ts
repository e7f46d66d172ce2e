import { type AbstractControl, FormArray, FormControl, Validators } from '@angular/forms';
import { sum } from '@app/core/model/money';
import { type NextInvoice, type Schedule, reschedule } from '@app/features/accounting/recurring/api/recurrence-dates';
import type { TransactionAccountOption } from '@app/features/accounting/transaction/api/transaction-account';
import { AmountLimit } from '@app/ui/forms/options/amount-limit.options';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import type { DateTime } from '@app/ui/services/dates/date-time';
import { isSameValue } from '@app/ui/services/is-same-value';
import { LeaseSplitHelper } from '../../api/lease-split.helper';
import type { LandlordLease, LeaseOtherCharge, LeaseSplit, LeaseTenant } from '../../api/lease-write';
import { LeaseSplitItemForm, type LeaseSplitRow } from '../../shared/lease-split.form';

/** An amount that a lease asks for, and what each tenant pays of it. */
export interface Charge {
  readonly controls: { amount: FormControl<number | null>; split: FormArray<LeaseSplitRow> };
  readonly disabled: boolean;
}

/** Nothing ends where it goes on from month to month, also after its last day. */
export const termOf = ({ rent_from, rent_to, convert_type_after_end }: LandlordLease) => ({
  from: rent_from,
  to: convert_type_after_end ? null : rent_to,
});

/** What the chosen schedule makes of a charge's next invoice, once something of it is posted. */
export function nextInvoice(charge: Partial<LeaseOtherCharge> | null | undefined, chosen: Schedule, today: DateTime): NextInvoice | null {
  if (!charge?.posted) return null;
  return reschedule(charge.posted, charge as Schedule, chosen, today.format(NamedFormats.DBDateString));
}

export const amountControl = (amount?: number | null): FormControl<number | null> =>
  new FormControl(amount ?? null, [Validators.required, Validators.min(0.01), Validators.max(AmountLimit.MAX)]);

export const newShares = (split?: readonly LeaseSplit[] | null): FormArray<LeaseSplitRow> =>
  new FormArray((split ?? []).map((share) => new LeaseSplitItemForm(share).formGroup));

/** Equal shares stay equal when the amount changes. */
export function followAmount(charge: Charge): void {
  charge.controls.amount.valueChanges.subscribe(() => {
    const shares = charge.controls.split.getRawValue().map(({ amount }) => amount);
    if (isSameValue(shares, LeaseSplitHelper.split(sum(shares), shares.length))) divide(charge);
  });
}

/** One share for each tenant who is invoiced alone. With somebody more or less, all are equal again. */
export function setPayers(charge: Charge, payers: readonly LeaseTenant[]): void {
  const { split } = charge.controls;
  const isOff = charge.disabled;
  const former = split.getRawValue() as LeaseSplit[];
  const sources = LeaseSplitHelper.getSplitOrClients(payers, former);
  split.clear();
  for (const source of sources) split.push(new LeaseSplitItemForm(source).formGroup);
  if (former.length !== payers.length || sources.some((source) => 'role' in source)) divide(charge);
  // New rows come alive by themselves.
  if (isOff) split.disable();
}

function divide({ controls: { amount, split } }: Charge): void {
  const shares = LeaseSplitHelper.split(amount.value ?? 0, split.length);
  split.controls.forEach((row, index) => row.patchValue({ amount: shares[index] }));
}

/** The host wants to know a sub-account and the one above it. */
export function setAccount(charge: AbstractControl, account: TransactionAccountOption | undefined): void {
  if (!account) return;
  const { key, parent_id } = account;
  charge.patchValue({ account_id: parent_id ?? key, account_sub_id: parent_id ? key : null });
}

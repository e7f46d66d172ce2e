import { type AbstractControl, FormControl, FormGroup, type ValidationErrors, Validators } from '@angular/forms';
import { type Amount, difference, sum } from '@app/core/model/money';
import { FormModel } from '@app/ui/forms/model/form-model';
import type { LeaseSplit } from '../api/lease-write';

/** A stored share, or a tenant who has none yet: a resident of a lease, or a contact. */
export type LeaseSplitSource = LeaseSplit | { user_client_id: number | string } | { role: string; id: number | string };

function toSplit(source: LeaseSplitSource): LeaseSplit {
  if ('user_client_id' in source) return { amount: 0, client_id: Number(source.user_client_id) };
  return 'role' in source ? { amount: 0, client_id: Number(source.id) } : source;
}

/** What a tenant pays of an amount. */
export class LeaseSplitItemForm extends FormModel {
  override readonly formGroup;

  constructor(source: LeaseSplitSource) {
    super();
    const { id, amount, client_id } = toSplit(source);
    this.formGroup = new FormGroup({
      id: new FormControl(id ?? null),
      amount: new FormControl<number | null>(amount, [Validators.required, Validators.min(0)]),
      client_id: new FormControl(client_id, { nonNullable: true, validators: Validators.required }),
    });
  }
}

export type LeaseSplitRow = LeaseSplitItemForm['formGroup'];

/**
 * For the group of a charge, with its `amount` and its `split`: the shares add up to the amount. `lease-wizard-split-list` tells what is
 * missing. A disabled or empty split doesn't count.
 */
export function splitValidator(charge: AbstractControl): ValidationErrors | null {
  const { amount, split } = charge.value as { amount?: Amount; split?: Partial<LeaseSplit>[] };
  if (!amount || !split?.length) return null;
  const missing = difference(amount, sum(split.map((share) => share.amount)));
  return missing ? { split: { missing } } : null;
}

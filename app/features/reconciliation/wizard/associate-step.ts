import { type Signal, inject } from '@angular/core';
import type { FormControl } from '@angular/forms';
import type { WizardStep } from '@app/ui/wizard/wizard-options';
import type { Reconciliation } from '../api/reconciliation';
import { ReconciliationBankAccountApi } from '../api/reconciliation-bank-account.api';

export const ASSOCIATE = 'Associate';

/** Links the ticked payments to the bank of a report, in a wizard that offers "Skip" beside it. */
export function associateStep(payments: FormControl<number[]>, reconciliation: Signal<Reconciliation | undefined>): WizardStep {
  const bankAccountApi = inject(ReconciliationBankAccountApi);
  return {
    id: ASSOCIATE,
    category: ASSOCIATE,
    title: () => $localize`Which payments went through •••• ${reconciliation()?.bank.last4}:last4:?`,
    description: $localize`They make up the accounting balance.`,
    control: payments,
    isNextHeld: true,
    nextText: $localize`Link payments`,
    save: () => bankAccountApi.assign(reconciliation()!.bank_id, payments.value),
  };
}

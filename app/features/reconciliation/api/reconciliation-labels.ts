/*
 * Gives the reconciliation states of payments and bank accounts their translated texts, and the
 * colour and icon of a status. Each table is a `Record` over its enum, so a state added to the
 * enum doesn't compile until it has an entry here.
 */
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { ReconciliationStatus } from './reconciliation-bank-account';
import { ReconciliationBankAccountStatus } from './reconciliation-bank.helper';

export const reconciliationStatusI18n: Record<ReconciliationStatus, string> = {
  [ReconciliationStatus.Reconciled]: $localize`Reconciled`,
  [ReconciliationStatus.NotReconciled]: $localize`Not reconciled`,
};

/**
 * The texts are looked up by the values of the enum, not by its member names: `not_reconciled` is
 * the value of `NotReconciled`. Has to stay below the table it reads, which must be filled by
 * then.
 */
export const paymentReconciliationEStatus: Record<ReconciliationStatus, EStatusOption> = {
  [ReconciliationStatus.Reconciled]: { text: reconciliationStatusI18n.reconciled, color: 'primary', icon: 'ri-checkbox-circle-line' },
  [ReconciliationStatus.NotReconciled]: { text: reconciliationStatusI18n.not_reconciled, color: 'default', icon: 'ri-time-line' },
};

export const reconciliationBankAccountEStatus: Record<ReconciliationBankAccountStatus, EStatusOption> = {
  [ReconciliationBankAccountStatus.Deactivated]: { text: $localize`deactivated`, color: 'inactive', icon: 'ri-forbid-line' },
  [ReconciliationBankAccountStatus.Disconnected]: { text: $localize`disconnected`, color: 'danger', icon: 'ri-link-unlink' },
};

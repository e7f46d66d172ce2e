import { ReconciliationStatus } from './reconciliation-bank-account';

export const reconciliationStatusI18n: Record<ReconciliationStatus, string> = {
  [ReconciliationStatus.Reconciled]: $localize`Reconciled`,
  [ReconciliationStatus.NotReconciled]: $localize`Not reconciled`,
};

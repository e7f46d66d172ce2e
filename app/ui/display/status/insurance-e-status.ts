/*
 * Gives each policy state its text and colour for the status mark; neither entry has an icon.
 */
import type { EStatusOptions } from './e-status-options';

/** Of a renters insurance policy. */
export enum InsuranceStatus {
  Active = 'active',
  Expired = 'expired',
}

export const insuranceEStatus: EStatusOptions<InsuranceStatus> = {
  [InsuranceStatus.Active]: { text: $localize`Active`, color: 'primary' },
  [InsuranceStatus.Expired]: { text: $localize`Expired`, color: 'inactive' },
};

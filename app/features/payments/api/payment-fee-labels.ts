/*
 * Offers the two bearers of a fee, worded for the receiver: "You".
 */
import type { SelectOption } from '@app/ui/forms/options/select-option';
import type { FeePayer } from './payment-fee';

export const feePayerOptions: SelectOption<FeePayer>[] = [
  { key: 'payer', value: $localize`Whoever pays` },
  { key: 'receiver', value: $localize`You` },
];

/*
 * Holds the filters of the two faster payments pages as shared constants: the states build their
 * address and params from them, and the components hand the same objects to their lists, so both
 * sides agree on the fields.
 */
import { fasterPaymentStatusI18n } from '@app/features/payments/api/faster-payment-labels';
import { FasterPaymentStatus } from '@app/features/payments/api/faster-payment-status';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';

/**
 * Disabled is taken out of the choices, so staff cannot pick it here; Enabled is the suggested
 * one.
 */
export const fasterPaymentFilter = new ListFilter(
  {
    status: {
      label: $localize`Status`,
      options: transMapper(fasterPaymentStatusI18n).filter(({ key }) => key !== FasterPaymentStatus.Disabled),
      suggested: FasterPaymentStatus.Enabled,
      isAlwaysVisible: true,
    },
  },
  { searchKey: '' },
);

/**
 * No fields, because the request list fixes the status in its own load.
 */
export const fasterPaymentRequestFilter = new ListFilter({}, { searchKey: '' });

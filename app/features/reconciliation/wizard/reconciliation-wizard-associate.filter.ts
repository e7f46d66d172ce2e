import type { PaymentRecord } from '@app/features/accounting/transaction/api/payment';
import { ListFilter } from '@app/ui/patterns/list/list-filter';

export const associateFilter = new ListFilter<PaymentRecord>(
  {
    property_id: { label: $localize`Property & Units`, isMultiple: true, dependentKeys: ['unit_id'] },
    unit_id: { isMultiple: true },
    client_id: { label: $localize`Client` },
  },
  { searchKey: '' },
);

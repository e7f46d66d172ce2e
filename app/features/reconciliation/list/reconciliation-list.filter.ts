import { ListFilter } from '@app/ui/patterns/list/list-filter';
import type { ReconciliationRecord } from '../api/reconciliation';

export const reconciliationListFilter = new ListFilter<ReconciliationRecord>({
  account_id: { label: $localize`Entity & Bank Account`, dependentKeys: ['source_id'] },
  source_id: {},
});

/** For those who may not see the legal entities. */
export const reportListFilter = new ListFilter<ReconciliationRecord>();

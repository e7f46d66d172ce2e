import {
  RecurringSplitAmountListComponent,
  type SplitAmount,
} from '@app/features/accounting/recurring/shared/recurring-split-amount-list.component';
import { type Column, drawnBy } from '@app/ui/patterns/table/column';

/** The share of each tenant, below the whole. */
export const splitBelow = <Row extends { split: readonly SplitAmount[]; currency: string }>(): Column<Row>['below'] => ({
  title: '',
  cell: drawnBy(RecurringSplitAmountListComponent, ({ currency, split }: Row) => (split.length ? { items: split, currency } : null)),
});

import type { Signal } from '@angular/core';
import type { Pagination } from '@app/core/http/json-api.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import type { RowTable } from '@app/ui/patterns/table/column';
import type { Observable } from 'rxjs';

interface TableOptions<Row> {
  load: (params: object) => Observable<{ list: Row[]; pagination: Pagination }>;
  table: RowTable<Row>;
}

/** The rows behind the figures of a page, for the same period. For a component's field. */
export class StatisticsTable<Row extends { id: number | string }> extends ListPage<Row> {
  constructor({ filter }: { filter: Signal<object> }, { load, table }: TableOptions<Row>) {
    // It begins anew whenever the filter changes, since it reads it here.
    super({ take: 20, table, load: ({ custom }) => load({ ...filter(), ...custom }) });
  }
}

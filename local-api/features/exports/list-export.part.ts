import type { ApiRecord } from '@app/core/http/api-record';
import type { Call } from '../../core/call';
import { type Resource, type Rule, part } from '../../core/feature';
import type { Cell, SheetFormat } from '../../core/spreadsheet';
import type { Row } from '../../core/store';

export interface ListExport<R extends Row = Row> {
  /** As the address names it, with the kind of the file: "leads_csv". */
  readonly type: `${string}_${SheetFormat}`;
  /** Of the file. */
  readonly name: string;
  readonly resource: Resource<R>;
  /** By their titles. */
  readonly columns: Readonly<Record<string, Rule<[R, Call], Cell | undefined>>>;
}

/** The rows of a list as a spreadsheet, by POST "/exports/<type>" with the list's filter. */
export const listExport = part(
  <R extends Row, D extends ApiRecord>(
    type: ListExport['type'],
    name: string,
    resource: Resource<R, D>,
    columns: ListExport<R>['columns'],
  ): ListExport => ({ type, name, resource: resource as unknown as Resource, columns: columns as ListExport['columns'] }),
);

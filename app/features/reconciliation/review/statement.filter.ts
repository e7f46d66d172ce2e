import { ListFilter } from '@app/ui/patterns/list/list-filter';
import type { StatementRecord } from '../api/statement-record';

/** "Items per page" of both tabs of a report. */
export const sizes = [10, 25, 50];

export const statementFilter = new ListFilter<StatementRecord>({}, { searchKey: '', parts: { match_status: {} }, sizes });

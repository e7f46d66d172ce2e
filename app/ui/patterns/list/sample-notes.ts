/*
 * Plays a host for lists in memory: a set of made-up notes, the filter that goes with them, and a
 * search that answers with one page after a short delay. A query passes through filtering, sorting
 * and paging in that order, so the totals are those of the filtered notes and not of all 43.
 */
import { type Observable, delay, of } from 'rxjs';
import { PaginationHelper } from '../../lists/pagination/pagination.helper';
import { ListFilter } from './list-filter';
import type { ListAnswer, ListQuery } from './list-page';

/** For the demonstration pages of the patterns, which have no host. */
export interface SampleNote {
  id: number;
  title: string;
  status: 'new' | 'done';
  amount: number;
}

const titles = ['Boiler', 'Front door', 'Garden fence', 'Kitchen tap', 'Smoke alarm'];

/**
 * Index 5 gives id 6, 'Boiler 2' (6 / 5 rounded up), 'new' and 115. Indexes that 3 divides are
 * 'done', the first included, and amounts run from 40 to 670.
 */
export const sampleNotes: SampleNote[] = Array.from({ length: 43 }, (_, index) => ({
  id: index + 1,
  title: `${titles[index % titles.length]} ${Math.ceil((index + 1) / titles.length)}`,
  status: index % 3 ? 'new' : 'done',
  amount: 40 + index * 15,
}));

export const sampleStatuses = [
  { key: 'new', value: 'New' },
  { key: 'done', value: 'Done' },
];

export const sampleFilter = new ListFilter(
  {
    status: { label: 'Status', options: sampleStatuses },
    amount: { label: 'Amount', range: 'amount' },
    date: { label: 'Date', range: 'date', isAlwaysVisible: false },
    title: { label: 'Subject', isMultiple: true, isAlwaysVisible: false, options: titles.map((title) => ({ key: title, value: title })) },
  },
  { sizes: [12, 24] },
);

export function findSampleNotes({ filter, sort, custom }: ListQuery): Observable<ListAnswer<SampleNote>> {
  const {
    search = '',
    status,
    title,
    amount,
  } = filter as { search?: string; status?: string; title?: string[]; amount?: { gte?: number; lte?: number } };
  // Titles are compared by their beginning, as the notes have a number after it. The filter yields
  // a new array, so the sorting below leaves sampleNotes in its order.
  const found = sampleNotes.filter(
    (note) =>
      note.title.toLowerCase().includes(search.toLowerCase()) &&
      (!status || note.status === status) &&
      (!title || title.some((each) => note.title.startsWith(each))) &&
      note.amount >= (amount?.gte ?? 0) &&
      note.amount <= (amount?.lte ?? Infinity),
  );
  // Whatever field is named, the amount decides; only a leading '-' matters, which turns the order
  // round.
  if (sort) found.sort((one, other) => (one.amount - other.amount) * (String(sort).startsWith('-') ? -1 : 1));
  const page = PaginationHelper.createPagination(found, custom.page, custom.take);
  const list = PaginationHelper.paginate(found, page);
  // `count` is the rows on this page, while the pages come from all that were found: 43 at 12 a
  // page make 4.
  return of({ list, pagination: { ...page, count: list.length, total_pages: Math.ceil(found.length / page.per_page) } }).pipe(delay(400));
}

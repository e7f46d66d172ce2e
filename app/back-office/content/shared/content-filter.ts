import { ListFilter } from '@app/ui/patterns/list/list-filter';
import type { ContentType } from '../api/content-type';

const made = new Map<string, ListFilter>();

/** One for each type: the state and its list share it. */
export function contentFilter({ fields, key }: ContentType): ListFilter {
  const options = Object.entries(fields).filter(([, { isFilter }]) => isFilter);
  const filter =
    made.get(key) ?? new ListFilter(Object.fromEntries(options.map(([name, { label, options }]) => [name, { label, options }])));
  made.set(key, filter);
  return filter;
}

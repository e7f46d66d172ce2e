import { type ListChanges, keyOf, mergeList } from '@app/core/http/list-changes';
import { type Refusal, unanswered } from './errors';
import type { Place } from './fields';
import { isRecord } from './query';

type Values = Readonly<Record<string, unknown>>;

/** Record into record, at any depth. Any other value takes the place of the former one. */
export function merge(before: Values, changes: Values): Values {
  const merged = Object.entries(changes).map(([key, value]) => {
    const former = before[key];
    return [key, isRecord(value) && isRecord(former) ? merge(former, value) : value];
  });
  return { ...before, ...Object.fromEntries(merged) };
}

/** For each merged list, by its path: at which place of the form each entry stands. Others than the sent ones have none. */
export type Places = Map<string, readonly (string | undefined)[]>;

/** The list that a record has with these changes. */
export function mergeSent({ added = {}, changed = {}, ...others }: ListChanges, { call, path, errors, held }: Place): unknown[] {
  if (held === undefined) throw unanswered(`the list into which "${path}" is to be merged: read the record first`);
  const items = mergeList(Array.isArray(held) ? held : [], { added, changed, ...others });
  const sent = new Map([...Object.entries(changed), ...Object.entries(added)].map(([place, entry]) => [keyOf(entry) ?? entry, place]));
  const places = items.map((item) => sent.get(keyOf(item) ?? item));
  const found = new Set(places);
  for (const [place] of Object.entries(changed)) {
    if (!found.has(place))
      errors[`${path}.${places.push(place) - 1}`] = 'Somebody has deleted this in the meantime. Add it anew if you still need it.';
  }
  call.places.set(path, places);
  return items;
}

/** Whoever has sent a list's changes knows its entries by their places in the form: "loans.3.rate" of the record is "loans.1.rate" there. */
export function inTermsOfForm(places: Places, { body }: Refusal): object {
  const { errors = {}, ...rest } = body as { errors?: Record<string, string[]> };
  const rename = (path: string) => {
    const found: string[] = [];
    const parts = path.split('.');
    for (const [index, part] of parts.entries()) {
      const known = places.get(parts.slice(0, index).join('.'));
      const name = known ? known[Number(part)] : part;
      if (name === undefined) break;
      found.push(name);
    }
    return found.join('.');
  };
  const renamed: Record<string, string[]> = {};
  for (const [path, texts] of Object.entries(errors)) (renamed[rename(path)] ??= []).push(...texts);
  return { ...rest, errors: renamed };
}

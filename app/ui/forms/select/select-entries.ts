import { toPlain } from '../../services/text/to-plain';
import type { SelectOption } from '../options/select-option';

/** A row of the list: an option, or the heading of those that follow. */
export interface SelectEntry {
  heading?: string;
  option?: SelectOption;
  /** Counts the options alone. */
  position: number;
}

/** The options that contain every word of the search, in their groups. Those without a group come first. */
export function toEntries(options: readonly SelectOption[], search = ''): SelectEntry[] {
  const words = toPlain(search).split(' ').filter(Boolean);
  const groups = new Map<string, SelectOption[]>([['', []]]);
  for (const option of options) {
    const group = option.group ?? '';
    if (words.length) {
      const text = toPlain(`${option.value} ${option.note ?? ''} ${option.words ?? ''} ${group}`);
      if (!words.every((word) => text.includes(word))) {
        continue;
      }
    }
    const members = groups.get(group);
    if (members) {
      members.push(option);
    } else {
      groups.set(group, [option]);
    }
  }
  const entries: SelectEntry[] = [];
  let position = -1;
  for (const [heading, members] of groups) {
    if (heading) {
      entries.push({ heading, position });
    }
    entries.push(...members.map((option) => ({ option, position: ++position })));
  }
  return entries;
}

export const countOptions = (entries: readonly SelectEntry[]): number => (entries.at(-1)?.position ?? -1) + 1;

const PAGE = 8;

/** Where a key leads in an open list of so many options. Home and End belong to the text while somebody searches. */
export function moveTo(key: string, active: number, count: number, isSearching: boolean): number | undefined {
  const targets: Record<string, number> = { ArrowDown: active + 1, ArrowUp: active - 1, PageDown: active + PAGE, PageUp: active - PAGE };
  const target = targets[key] ?? (isSearching ? undefined : { Home: 0, End: count }[key]);
  return target === undefined ? undefined : Math.max(0, Math.min(target, count - 1));
}

import { type GlobalSearchAnswer, type GlobalSearchItem, GlobalSearchType } from '@app/shell/search/global-search';
import { toPlain } from '@app/ui/services/text/to-plain';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { choice, optional, receive, text, whole } from '../../core/fields';
import type { Row } from '../../core/store';
import { beginsAll, highlight, withJoined, wordsIn } from '../../core/words';
import { type SearchTexts, searched } from './searched.part';

interface Match {
  readonly type: GlobalSearchType;
  readonly row: Row;
  readonly texts: SearchTexts;
  /** The lower, the better. */
  readonly rank: number;
}

const TYPES = Object.values(GlobalSearchType);
const { compare } = new Intl.Collator('en', { numeric: true });

/** What may be a phone number, or most of one. */
function phoneIn(text: string): string | undefined {
  const digits = text.replace(/\D/g, '');
  return digits.length >= 7 && /^[\d\s().+-]*$/.test(text) ? digits : undefined;
}

/** The best first: by the beginning of their titles, by their titles, by whatever else they say. */
function find(call: Call, typed: readonly string[], phone: string | undefined): Match[] {
  const matches = call.registry.of(searched).flatMap(({ resource, type, texts }) =>
    call.rows(resource).flatMap((row): Match | [] => {
      const found = texts(row, call);
      const rank = found && (phone && found.phone?.includes(phone) ? 0 : rankOf(found, typed));
      return rank === undefined ? [] : { type, row, texts: found!, rank };
    }),
  );
  return matches.sort(
    (one, other) =>
      one.rank - other.rank || TYPES.indexOf(one.type) - TYPES.indexOf(other.type) || compare(one.texts.title, other.texts.title),
  );
}

/** Each typed word must begin one of the row's. */
function rankOf({ title, description = '', name }: SearchTexts, typed: readonly string[]): number | undefined {
  // Most rows end here, before their words are looked for.
  const all = withJoined(toPlain(`${title} ${description}`));
  if (!typed.every((part) => all.includes(part))) return undefined;
  const inTitle = wordsIn(withJoined(title));
  if (!beginsAll(typed, [...inTitle, ...wordsIn(withJoined(description))])) return undefined;
  if (name !== undefined && !typed.some((part) => beginsAll([part], wordsIn(name)))) return undefined;
  if (!beginsAll(typed, inTitle)) return 2;
  return inTitle[0]?.startsWith(typed[0]!) ? 0 : 1;
}

function toItem({ type, row, texts }: Match, typed: readonly string[]): GlobalSearchItem {
  const { system_type, title, description = '', relation_item } = texts;
  const marked = Object.entries({ title, description }).map(([key, value]) => [key, [highlight(value, typed)]] as const);
  const matching = Object.fromEntries(marked.filter(([, [markup]]) => markup!.includes('<b>')));
  const shown = { title, description, highlight: matching, relation_item: relation_item ?? null };
  return { type, relation_id: row.id, main_search: title, system_type, ...shown };
}

export const searchRoutes = routes((api) => {
  api.get('/landlord/search', (call): GlobalSearchAnswer => {
    const { q, limit, page } = call.query;
    const asked = receive(call, { q: text(100), limit: whole(1, 1000), page: optional(whole(1, 1_000_000)) }, { q, limit, page });
    const typed = wordsIn(asked.q);
    const found = typed.length ? find(call, typed, phoneIn(asked.q)) : [];
    const from = ((asked.page ?? 1) - 1) * asked.limit;
    return {
      list: found.slice(from, from + asked.limit).map((match) => toItem(match, typed)),
      pagination: { current_page: asked.page ?? 1, last_page: Math.max(1, Math.ceil(found.length / asked.limit)), total: found.length },
    };
  });

  /** Which matches people choose. The log at "/dev/log" shows it. */
  api.post('/landlord/search/statistics', (call) => {
    const count = whole(0, 1_000_000_000);
    call.body({ type: choice(TYPES), index: count, q: text(100), relation_id: count, items_count: count });
  });
});

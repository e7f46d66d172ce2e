import { toPlain } from '@app/ui/services/text/to-plain';
import { MENTION_USER_TRIGGER_CHAR, mentionName } from './message-text';

/** Somebody, or something, that can be mentioned. */
export interface Mentioned {
  readonly id: number;
  readonly name: string;
}

/** What stands between the last trigger and the caret, if somebody is being mentioned there. */
export function mentionQuery(text: string, caret: number, trigger = MENTION_USER_TRIGGER_CHAR): string | undefined {
  const [, query] = new RegExp(`(?:^|[^\\p{L}\\p{N}_])${trigger}([\\p{L}\\p{N}_]*)$`, 'u').exec(text.slice(0, caret)) ?? [];
  return query;
}

/** Any word of a name may begin so. */
export const findMentioned = <Item extends Mentioned>(items: readonly Item[], query: string): Item[] =>
  items.filter(({ name }) => toPlain(mentionName(name, '_')).includes(`_${toPlain(query)}`));

/** The text with that name in place of what was typed so far, and where the caret goes. */
export function insertMention(text: string, caret: number, { name }: Mentioned, trigger = MENTION_USER_TRIGGER_CHAR) {
  const start = caret - (mentionQuery(text, caret, trigger)?.length ?? 0) - trigger.length;
  const before = `${text.slice(0, start)}${mentionName(name, trigger)} `;
  return { text: before + text.slice(caret).replace(/^ /, ''), caret: before.length };
}

/** Where a letter stands in a text area: measured in a copy of what comes before it. */
export function placeOfLetter(field: HTMLTextAreaElement, index: number): { left: number; top: number } {
  const copy = document.createElement('div');
  const { font, letterSpacing, lineHeight, padding, width } = getComputedStyle(field);
  Object.assign(copy.style, { font, letterSpacing, lineHeight, padding, width });
  Object.assign(copy.style, { position: 'absolute', visibility: 'hidden', whiteSpace: 'pre-wrap', overflowWrap: 'break-word' });
  const letter = document.createElement('span');
  letter.textContent = field.value[index] ?? '';
  copy.append(field.value.slice(0, index), letter);
  field.after(copy);
  const { offsetLeft: left, offsetTop } = letter;
  const top = offsetTop - field.scrollTop;
  copy.remove();
  return { left, top };
}

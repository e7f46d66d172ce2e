import { MENTION_USER_TRIGGER_CHAR, mentionName } from '../../api/message-text';
import type { MentionUser } from '../messenger-thread.helper';

/** What stands between the last trigger and the caret, if somebody is being mentioned there. */
export function mentionQuery(text: string, caret: number): string | undefined {
  const [, query] =
    new RegExp(`(?:^|[^\\p{L}\\p{N}_])${MENTION_USER_TRIGGER_CHAR}([\\p{L}\\p{N}_]*)$`, 'u').exec(text.slice(0, caret)) ?? [];
  return query;
}

/** Any word of a name may begin so. */
export const findMentioned = (users: readonly MentionUser[], query: string): MentionUser[] =>
  users.filter(({ name }) => mentionName(name).toLowerCase().replace(MENTION_USER_TRIGGER_CHAR, '_').includes(`_${query.toLowerCase()}`));

/** The text with that person in place of what was typed so far, and where the caret goes. */
export function insertMention(text: string, caret: number, { name }: MentionUser): { text: string; caret: number } {
  const start = caret - (mentionQuery(text, caret)?.length ?? 0) - MENTION_USER_TRIGGER_CHAR.length;
  const before = `${text.slice(0, start)}${mentionName(name)} `;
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

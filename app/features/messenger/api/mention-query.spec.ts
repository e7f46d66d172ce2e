/*
 * Checks when typing counts as a mention, who is found for it, and how the chosen name is put into
 * the text.
 */
import { expect, it } from 'vitest';
import { findMentioned, insertMention, mentionQuery } from './mention-query';

it.each([
  ['after the trigger', 'Hi @', ''],
  ['while the name is typed', 'Hi @Jos', 'Jos'],
  ['not in an e-mail address', 'ann@home', undefined],
  ['not once the word has ended', 'Hi @Jos ', undefined],
])('looks for people %s', (_when, text, query) => expect(mentionQuery(text, text.length)).toBe(query));

it('finds people by the beginning of any of their names, and writes the whole one in place', () => {
  const [ann, jose] = [
    { id: 1, name: 'Ann Lee' },
    { id: 2, name: 'José Leeds' },
  ];
  expect(findMentioned([ann, jose], 'lee')).toEqual([ann, jose]);
  // "nn" is inside "Ann" but begins no word.
  expect(findMentioned([ann, jose], 'nn')).toEqual([]);
  expect(insertMention('Hi @jo, are you in?', 6, jose)).toEqual({ text: 'Hi @José_Leeds , are you in?', caret: 15 });
});

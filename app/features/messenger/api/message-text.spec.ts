/*
 * Checks that typed text and message body convert into each other without loss, so that repeated
 * edits neither escape signs twice nor nest links.
 */
import { expect, it } from 'vitest';
import { mentionName, toMessageBody, toTypedText } from './message-text';

const names = [mentionName('José Łuk-Smith')];

it.each([
  ['signs of markup', 'a < b & c', 'a &lt; b &amp; c'],
  ['lines', 'one\ntwo', 'one<br>two'],
  ['somebody who takes part', 'Hi @José_Łuk_Smith!', 'Hi <span class="mention">@José_Łuk_Smith</span>!'],
  ['somebody who does not', 'Hi @Anna', 'Hi @Anna'],
  [
    'addresses, once',
    'See <https://a.test/?b=1&c=2',
    'See &lt;<a href="https://a.test/?b=1&amp;c=2" target="_blank" rel="noopener noreferrer">https://a.test/?b=1&amp;c=2</a>',
  ],
])('keeps %s, however often a message is edited', (_what, typed, body) => {
  const first = toMessageBody(typed, names);
  // Two more rounds of editing, each starting from the body of the one before.
  const third = toMessageBody(toTypedText(toMessageBody(toTypedText(first), names)), names);
  expect([first, third, toTypedText(third)]).toEqual([body, body, typed]);
});

/*
 * Checks how `readMessage` turns templates and details into passages, mostly by writing the result
 * back as one short string.
 */
import { readMessage } from './feed-message';

/**
 * Bold becomes `*…*`, a new line `↵` and a link `[…](address)`. Each piece is wrapped by itself,
 * so a bold value followed by a bold full stop reads `*Ann**.*`.
 */
const written = (template: string, details: object, link = (): string => '/there') =>
  readMessage(template, details as Record<string, unknown>, [link])
    .map(({ link, pieces }) => {
      // An `html` piece has no text, so it falls through to its markup.
      const text = pieces.map((piece) => (piece.isBreak ? '↵' : piece.isBold ? `*${piece.text}*` : (piece.text ?? piece.html))).join('');
      return link ? `[${text}](${link})` : text;
    })
    .join('');

it.each([
  ['values', 'From {name} to {nobody}!', { name: 'Ann <b>' }, 'From Ann <b> to !'],
  ['bold words and new lines', 'Hello {b}{name}.{/b}{br}Bye', { name: 'Ann' }, 'Hello *Ann**.*↵Bye'],
  [
    'links, without the spaces around them',
    'You received {link} {count} invoices {/link} .',
    { count: 2 },
    'You received [2 invoices](/there).',
  ],
  ['what is there under a condition', 'Ready.{if does_expire} It expires.{/if} Look', { does_expire: false }, 'Ready. Look'],
  ['nothing of a property that nobody names', 'Paid for property {b}{property_name}{/b} .', {}, 'Paid.'],
])('writes %s', (_what, template, details, text) => expect(written(template, details)).toBe(text));

it('leaves the words of a link that leads nowhere', () => {
  expect(readMessage('{link}Look{/link}', {}, [() => null])).toEqual([{ link: null, pieces: [{ text: 'Look', isBold: false }] }]);
});

/*
 * Compares pasted office markup with the lists, headings and clauses that readOfficeMarkup makes
 * of it. The input is built by entry, and read strips what would only clutter the comparison.
 */
import { readOfficeMarkup } from './office-markup';

/**
 * One list paragraph as it is pasted, with its mark in a span of its own. The parser turns the
 * conditional tags around the mark into comments, which read removes.
 */
const entry = (mark: string, text: string, level = 1) =>
  `<p class=MsoListParagraph style='text-indent:-.25in;mso-list:l0 level${level} lfo1'><![if !supportLists]><span style='mso-list:Ignore'>${mark}<span>&nbsp;&nbsp; </span></span><![endif]>${text}</p>`;

/** Without what the editor drops itself. */
const read = (html: string) =>
  readOfficeMarkup(html)
    .replace(/<!--.*?-->/g, '')
    .replace(/<p [^>]*>/g, '<p>');

it.each([
  ['bulleted', entry('·', 'a') + entry('·', 'b'), '<ul><li><p>a</p></li><li><p>b</p></li></ul>'],
  ['numbered', entry('1.', 'a') + entry('2.', 'b'), '<ol><li><p>a</p></li><li><p>b</p></li></ol>'],
  [
    'nested',
    entry('1.', 'a') + entry('o', 'b', 2) + entry('2.', 'c'),
    '<ol><li><p>a</p><ul><li><p>b</p></li></ul></li><li><p>c</p></li></ol>',
  ],
  [
    'interrupted',
    `${entry('1.', 'a')}<p>b</p>${entry('2.', 'c')}`,
    '<ol><li><p>a</p></li></ol><p>b</p><ol start="2"><li><p>c</p></li></ol>',
  ],
])('makes lists of %s paragraphs', (_case, pasted, shown) => expect(read(pasted)).toBe(shown));

// Neither "3.1" nor "(a)" is a plain number followed by a dot or bracket, so both paragraphs stay
// paragraphs and their marks become text.
it('keeps the numbers by which clauses are cited', () => {
  const heading = "<h2 style='mso-list:l1 level1 lfo2'><span style='mso-list:Ignore'>§ 3<span>&nbsp; </span></span>Rent</h2>";
  expect(read(`<p class=MsoTitle>Lease</p>${heading}${entry('3.1', 'Monthly')}${entry('(a)', 'in advance')}`)).toBe(
    '<h1>Lease</h1><h2 style="mso-list:l1 level1 lfo2">§ 3 Rent</h2><p>3.1 Monthly</p><p>(a) in advance</p>',
  );
});

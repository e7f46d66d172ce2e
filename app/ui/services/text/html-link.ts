import { escapeHtml } from './escape-html';

/** Of the sentence around an address, which may itself hold brackets. */
const END = /[.,:;!?]+$/;
const END_WITH_BRACKET = /[).,:;!?]+$/;
const ADDRESS = /^(https?:\/\/(www\.)?)?[a-z0-9]+([-.][a-z0-9]+)*\.[a-z]{2,5}(:\d{1,5})?(\/.*)?$/;

/** Makes links of the web addresses in a line. `tell` turns all that stands around them into markup. */
export const linkAddresses = (line: string, shownLength = 30, tell = (text: string): string => text): string =>
  line
    .split(' ')
    .map((word) => linkWord(word, shownLength, tell))
    .join(' ');

function linkWord(word: string, shownLength: number, tell: (text: string) => string): string {
  const start = word.includes('http://') ? word.indexOf('http://') : word.indexOf('https://');
  const rest = word.slice(start).replace(/[\r\n]/g, '');
  const address = rest.replace(rest.includes('(') ? END : END_WITH_BRACKET, '');
  if (start < 0 || !ADDRESS.test(address)) return tell(word);
  const shown = address.length > shownLength ? `${address.slice(0, shownLength)}...` : address;
  return `${tell(word.slice(0, start))}<a href="${escapeHtml(address)}" target="_blank" rel="noopener noreferrer">${escapeHtml(shown)}</a>${tell(rest.slice(address.length))}`;
}

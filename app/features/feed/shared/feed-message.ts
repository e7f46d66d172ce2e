/*
 * Turns a template with marks into passages, each a run of pieces sharing one link or none. Gaps
 * are cut out and spaces tidied first; then the text is split at its marks and read from left to
 * right, while flags remember what is bold, italic or left out.
 */
import type { FeedDetails, FeedLink } from './feed-kind';

interface Piece {
  text?: string;
  html?: string;
  isBold: boolean;
  isItalic?: boolean;
  isBreak?: true;
}

/** Pieces that lead somewhere together, or nowhere. */
export interface Passage {
  /**
   * Null for plain words, and also for a link whose details give no address.
   */
  link: string | null;
  pieces: Piece[];
}

/** The marks of the texts leave spaces where a sentence has none. */
const tidy = (template: string): string =>
  template
    .trim()
    .replace(/\{(link|b|i)\}\s+/g, ' {$1}')
    .replace(/\s+\{\/(link|b|i)\}/g, '{/$1} ')
    .replace(/\s+/g, ' ')
    .replace(/ (?=[.!,](\s|$|\{))/g, '');

/** What a text with marks says of these details. */
export function readMessage(template: string, details: FeedDetails, links: readonly FeedLink[] = []): Passage[] {
  const passages: Passage[] = [{ link: null, pieces: [] }];
  // A copy, since `shift` uses it up. A `{link}` in a part left out still takes its entry, so
  // later links keep theirs.
  const open = [...links];
  // Plain flags, not a stack: `{/if}` ends the condition whatever came before, so conditions can't
  // be nested.
  let [isBold, isItalic, isLeftOut] = [false, false, false];
  const add = (piece: Omit<Piece, 'isBold'>): void => {
    if (!isLeftOut) passages.at(-1)!.pieces.push({ ...piece, isBold, ...(isItalic && { isItalic }) });
  };
  const begin = (link: string | null): void => void passages.push({ link, pieces: [] });

  // ` {link} 2 invoices {/link} .` is tidied to ` {link}2 invoices{/link}.` before the split. The
  // capturing group keeps the marks in the result.
  for (const part of tidy(withoutGaps(template, details)).split(/(\{[^{}]+\})/)) {
    const [, mark] = /^\{(.+)\}$/.exec(part) ?? [];
    if (!mark) {
      // Two marks side by side have an empty string between them.
      if (part) add({ text: part });
    } else if (mark === 'b' || mark === '/b') isBold = mark === 'b';
    else if (mark === 'i' || mark === '/i') isItalic = mark === 'i';
    else if (mark === 'link') begin(open.shift()?.(details) ?? null);
    else if (mark === '/link') begin(null);
    else if (mark === 'br') add({ isBreak: true });
    else if (mark.startsWith('if not ')) isLeftOut = !!details[mark.slice(7)];
    else if (mark.startsWith('if ')) isLeftOut = !details[mark.slice(3)];
    else if (mark === '/if') isLeftOut = false;
    else if (mark.startsWith('html ')) add({ html: String(details[mark.slice(5)] ?? '') });
    else add({ text: String(details[mark] ?? '') });
  }
  // A text that begins with a link, for example, leaves its first passage empty.
  return passages.filter(({ pieces }) => pieces.length);
}

/** Without a property, nothing is said of one. */
const withoutGaps = (template: string, { property_name }: FeedDetails): string =>
  property_name ? template : template.replace(/ ?for property \{b\}\s*\{property_name\}\s*\{\/b\}/, '');

import { escapeHtml } from '@app/ui/services/text/escape-html';

/** A piece of a page. */
export class Markup {
  constructor(readonly text: string) {}

  /** So that it can be sent as JSON. */
  toJSON(): string {
    return this.text;
  }
}

type Piece = Markup | string | number | false | null | undefined | readonly Piece[];

function write(piece: Piece): string {
  if (piece instanceof Markup) return piece.text;
  if (piece === false || piece == null) return '';
  return typeof piece === 'object' ? piece.map(write).join('') : escapeHtml(piece);
}

/** Whatever is put in is text, unless it is a piece itself. */
export const html = (parts: TemplateStringsArray, ...pieces: Piece[]): Markup =>
  new Markup(String.raw({ raw: parts }, ...pieces.map(write)));

const KEPT = new Set([
  ...['p', 'br', 'h1', 'h2', 'h3', 'h4', 'ul', 'ol', 'li', 'blockquote'],
  ...['b', 'strong', 'i', 'em', 'u', 's', 'a', 'img'],
  ...['table', 'thead', 'tbody', 'tr', 'th', 'td'],
]);
/** Tags that have no end. */
const EMPTY = ['br', 'img'];
const SILENT = ['script', 'style', 'template', 'title'];
/** Each begins where the one before ends, and none is looked for twice: a comment without an end takes the rest. */
const TOKENS = /<!--[^]*?(?:-->|$)|<(\/?)([a-z][a-z0-9]*)(?![a-z0-9])([^<>]*)>|<|[^<]+/gi;

/**
 * What people write in the editor, for pages that are read without scripts: of attributes, the addresses of links alone are left. Pictures
 * are for texts of the staff: those of others could come from anywhere.
 */
export function cleanMarkup(markup: string | null | undefined, hasPictures = false): Markup {
  const open: string[] = [];
  /** Of each name, how many of them are open. */
  const counts: Record<string, number> = {};
  const close = (): string => {
    const tag = open.pop()!;
    counts[tag]!--;
    return `</${tag}>`;
  };
  let text = '';
  let silent = '';
  for (const [token, slash, name = '', attributes = ''] of (markup ?? '').matchAll(TOKENS)) {
    const tag = name.toLowerCase();
    if (silent) {
      if (slash && tag === silent) silent = '';
    } else if (!tag) {
      // Its entities stand for signs already.
      if (!token.startsWith('<!--')) text += token.replaceAll('<', '&lt;').replaceAll('>', '&gt;');
    } else if (SILENT.includes(tag)) {
      silent = slash ? '' : tag;
    } else if (KEPT.has(tag)) {
      if (!slash) {
        const told = tag === 'img' ? hasPictures && pictureOf(attributes) : tag === 'a' ? linkOf(attributes) : '';
        if (tag !== 'img' || told) text += `<${tag}${told}>`;
        if (EMPTY.includes(tag)) continue;
        open.push(tag);
        counts[tag] = (counts[tag] ?? 0) + 1;
      } else if (counts[tag]) {
        while (open.at(-1) !== tag) text += close();
        text += close();
      }
    }
  }
  while (open.length) text += close();
  return new Markup(text);
}

const valueOf = (name: string, attributes: string): string => {
  const [, quoted, other] = new RegExp(`(?:^|\\s)${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)')`, 'i').exec(attributes) ?? [];
  return (quoted ?? other ?? '').replaceAll('"', '&quot;');
};

/** Without an address there is none to show. */
function pictureOf(attributes: string): string {
  const address = valueOf('src', attributes);
  return /^https?:\/\//i.test(address) ? ` src="${address}" alt="${valueOf('alt', attributes)}" loading="lazy"` : '';
}

function linkOf(attributes: string): string {
  const address = valueOf('href', attributes);
  return /^(https?:\/\/|mailto:|tel:)/i.test(address) ? ` href="${address}" rel="nofollow noopener" target="_blank"` : '';
}

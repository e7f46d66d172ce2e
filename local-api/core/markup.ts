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
  ...['b', 'strong', 'i', 'em', 'u', 's', 'a'],
]);
const SILENT = ['script', 'style', 'template', 'title'];
const TOKENS = /<!--[^]*?-->|<(\/?)([a-z][a-z0-9]*)([^<>]*)>|<|[^<]+/gi;

/** What people write in the editor, for pages that are read without scripts: of attributes, the address of a link alone is left. */
export function cleanMarkup(markup: string | null | undefined): Markup {
  const open: string[] = [];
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
        text += `<${tag}${tag === 'a' ? linkOf(attributes) : ''}>`;
        if (tag !== 'br') open.push(tag);
      } else if (open.includes(tag)) {
        while (open.at(-1) !== tag) text += `</${open.pop()}>`;
        text += `</${open.pop()}>`;
      }
    }
  }
  return new Markup(
    text +
      open
        .reverse()
        .map((tag) => `</${tag}>`)
        .join(''),
  );
}

function linkOf(attributes: string): string {
  const [, quoted, other] = /\bhref\s*=\s*(?:"([^"]*)"|'([^']*)')/i.exec(attributes) ?? [];
  const address = quoted ?? other ?? '';
  return /^(https?:\/\/|mailto:|tel:)/i.test(address)
    ? ` href="${address.replaceAll('"', '&quot;')}" rel="nofollow noopener" target="_blank"`
    : '';
}

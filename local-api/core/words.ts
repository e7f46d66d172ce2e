import { escapeHtml } from '@app/ui/services/text/escape-html';

export const wordsIn = (text: string): string[] => text.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? [];

/** Whether each typed word begins one of the others. */
export const beginsAll = (typed: readonly string[], words: readonly string[]): boolean =>
  typed.every((part) => words.some((word) => word.startsWith(part)));

/** Markup of the text, in which whatever the typed words begin is bold. */
export const highlight = (text: string, typed: readonly string[]): string =>
  text
    .split(/([\p{L}\p{N}]+)/u)
    .map((piece) => {
      const length = Math.max(0, ...typed.filter((part) => piece.toLowerCase().startsWith(part)).map((part) => part.length));
      return (length ? `<b>${piece.slice(0, length)}</b>` : '') + escapeHtml(piece.slice(length));
    })
    .join('');

import { escapeHtml } from '@app/ui/services/text/escape-html';
import { toPlain } from '@app/ui/services/text/to-plain';

/** The words of a text as they are compared: without accents. */
export const wordsIn = (text: string): string[] => toPlain(text).match(/[\p{L}\p{N}]+/gu) ?? [];

/** "O'Connor" is found as "OConnor" too. */
export const withJoined = (text: string): string => (/['’]/.test(text) ? `${text} ${text.replace(/['’]/g, '')}` : text);

/** Whether each typed word begins one of the others. */
export const beginsAll = (typed: readonly string[], words: readonly string[]): boolean =>
  typed.every((part) => words.some((word) => word.startsWith(part)));

/** Markup of the text, in which whatever the typed words begin is bold. */
export const highlight = (text: string, typed: readonly string[]): string =>
  text
    .split(/([\p{L}\p{M}\p{N}]+)/u)
    .map((piece) => {
      const plain = toPlain(piece);
      const length = Math.max(0, ...typed.filter((part) => plain.startsWith(part)).map((part) => part.length));
      // A letter may stand there as several signs, with its accents behind it.
      const begun = new RegExp(`^(\\P{M}\\p{M}*){0,${length}}`, 'u').exec(piece)![0];
      return (begun && `<b>${begun}</b>`) + escapeHtml(piece.slice(begun.length));
    })
    .join('');

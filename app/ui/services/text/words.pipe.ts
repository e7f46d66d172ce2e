/*
 * Keeps the first words of a text and adds '...' if some were dropped; an empty text or a count of
 * zero or less gives the mark.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { EMPTY_MARK } from './empty-mark';

/** The first words of a text. */
@Pipe({ name: 'words' })
export class WordsPipe implements PipeTransform {
  static transform(text: string | null | undefined, count?: number): string {
    if (!text || (count !== undefined && count <= 0)) {
      return EMPTY_MARK;
    }
    const words = text.split(/\s+/);
    // Without a count `Number(undefined)` is NaN, so the comparison is false and the text returns
    // whole.
    return words.length > Number(count) ? `${words.slice(0, count).join(' ')}...` : text;
  }

  readonly transform = WordsPipe.transform;
}

import { Pipe, type PipeTransform } from '@angular/core';

/** As many whole words as fit into so many characters. */
@Pipe({ name: 'wordsCharacters' })
export class WordsCharactersPipe implements PipeTransform {
  static transform(text: string | null | undefined, count: number): string {
    if (!text || text.length <= count) {
      return text ?? '';
    }
    const cut = text.slice(0, count + 1).search(/\s\S*$/);
    return `${text.slice(0, cut > 0 ? cut : count).trimEnd()}...`;
  }

  readonly transform = WordsCharactersPipe.transform;
}

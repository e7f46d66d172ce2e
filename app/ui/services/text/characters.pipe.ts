import { Pipe, type PipeTransform } from '@angular/core';

/** At most so many characters, the ellipsis that the flag asks for among them. */
@Pipe({ name: 'characters' })
export class CharactersPipe implements PipeTransform {
  static transform(value: string | null | undefined, limit: number, hasEllipsis = false): string {
    const text = value ?? '';
    return text.length <= limit ? text : hasEllipsis ? `${text.slice(0, limit - 1)}…` : text.slice(0, limit);
  }

  readonly transform = CharactersPipe.transform;
}

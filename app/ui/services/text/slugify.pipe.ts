/*
 * Turns a text into lower-case pieces joined by single hyphens, as in 'hello-world' for ' Hello,
 * World! '.
 */
import { Pipe, type PipeTransform } from '@angular/core';

@Pipe({ name: 'slugify' })
export class SlugifyPipe implements PipeTransform {
  /**
   * Hyphens are merged after other characters are dropped, since 'a & b' becomes 'a--b' on the
   * way.
   */
  static transform(text: string | null | undefined): string {
    return (text ?? '')
      .toLowerCase()
      .replace(/\s+/g, '-')
      .replace(/[^a-z0-9_-]/g, '')
      .replace(/-+/g, '-')
      .replace(/^-|-$/g, '');
  }

  readonly transform = SlugifyPipe.transform;
}

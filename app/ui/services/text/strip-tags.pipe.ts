import { Pipe, type PipeTransform } from '@angular/core';

/** Keeps only the tags that are named in their opening form, as in "<b><i>". Their attributes are left to the sanitising of `innerHTML`. */
@Pipe({ name: 'stripTags' })
export class StripTagsPipe implements PipeTransform {
  transform(markup: string | null | undefined, allowed = ''): string {
    const names = [...allowed.toLowerCase().matchAll(/<([^\s<>/]+)>/g)].map(([, name]) => name);
    let text = markup ?? '';
    let before: string;
    // What stood around a removed piece may be a tag together.
    do {
      before = text;
      text = text
        .replace(/<!--[\s\S]*?-->|<\?[\s\S]*?\?>|<script\b[\s\S]*?<\/script\s*>/gi, '')
        .replace(/<\/?([a-z][^\s<>/]*)[^>]*>/gi, (tag, name: string) => (names.includes(name.toLowerCase()) ? tag : ''));
    } while (text !== before);
    return text;
  }
}

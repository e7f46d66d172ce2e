import { Pipe, type PipeTransform } from '@angular/core';

/** The plain text of markup. */
@Pipe({ name: 'removeHTMLTags' })
export class RemoveHtmlTagsPipe implements PipeTransform {
  transform(markup: string | null | undefined): string {
    const text = (markup ?? '').replace(/<[^<>]*>/g, ' ');
    // A parsed document loads nothing and runs nothing.
    return new DOMParser().parseFromString(text, 'text/html').documentElement.textContent.trim();
  }
}

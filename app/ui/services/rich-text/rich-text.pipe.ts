import { Pipe, type PipeTransform, inject } from '@angular/core';
import { DomSanitizer, type SafeHtml } from '@angular/platform-browser';
import createPurifier from 'dompurify';

const TAGS = [
  ...['p', 'br', 'hr', 'div', 'span', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'blockquote', 'pre', 'code', 'ul', 'ol', 'li', 'a', 'img'],
  ...['b', 'strong', 'i', 'em', 'u', 's', 'strike', 'del', 'mark', 'sub', 'sup', 'small', 'figure', 'figcaption'],
  ...['table', 'colgroup', 'col', 'thead', 'tbody', 'tfoot', 'tr', 'th', 'td'],
];
const ATTRIBUTES = ['href', 'src', 'alt', 'title', 'width', 'height', 'colspan', 'rowspan', 'start', 'type', 'style', 'class'];
/** Whatever else a style may do, such as cover the page, is nothing that a text needs. */
const STYLES = ['color', 'background-color', 'text-align', 'text-decoration', 'font-weight', 'font-style', 'width', 'min-width'];

function keepStyles(text: string): string {
  const { style } = document.createElement('i');
  style.cssText = text;
  return STYLES.filter((name) => style.getPropertyValue(name))
    .map((name) => `${name}: ${style.getPropertyValue(name)}`)
    .join('; ');
}

/** What a feature puts into its texts beside the markup that all of them may hold. */
export interface OwnMarkup {
  readonly tags: readonly string[];
  keeps(element: Element, attribute: string, value: string): boolean;
}

/** Leaves out all that runs, or reaches beyond the text. */
export function createCleaner(own?: OwnMarkup): (markup: string | null | undefined) => string {
  // An own instance: its rules concern nobody else.
  const purifier = createPurifier(window);
  purifier.addHook('uponSanitizeAttribute', (element, attribute) => {
    if (attribute.attrName === 'style') attribute.attrValue = keepStyles(attribute.attrValue);
    // Messages mark those whom they mention. Any other class would bring the look of something else.
    if (attribute.attrName === 'class') attribute.keepAttr = element.tagName === 'SPAN' && attribute.attrValue === 'mention';
    if (own?.keeps(element, attribute.attrName, attribute.attrValue)) attribute.forceKeepAttr = true;
  });
  purifier.addHook('afterSanitizeAttributes', (element) => {
    if (element.tagName !== 'A') return;
    element.setAttribute('target', '_blank');
    element.setAttribute('rel', 'noopener noreferrer');
  });
  return (markup) =>
    purifier.sanitize(markup ?? '', {
      ALLOWED_TAGS: [...TAGS, ...(own?.tags ?? [])],
      ALLOWED_ATTR: ATTRIBUTES,
      ALLOW_ARIA_ATTR: false,
      ALLOW_DATA_ATTR: false,
    });
}

export const cleanMarkup = createCleaner();

/** Markup that somebody has written, fit to be shown: for `innerHTML`. Angular's own cleaning would take colours and alignment away. */
@Pipe({ name: 'richText' })
export class RichTextPipe implements PipeTransform {
  private readonly sanitizer = inject(DomSanitizer);

  transform(markup: string | null | undefined): SafeHtml {
    return this.sanitizer.bypassSecurityTrustHtml(cleanMarkup(markup));
  }
}

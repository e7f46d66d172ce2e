/*
 * Gives its host a class for the type of footer, and another one while the viewport lies within
 * `media`. `MediaElementDirective` reads that range and reports into `isMediaMatched`.
 */
import { Directive, input, signal } from '@angular/core';
import { MEDIA_ELEMENT, type MediaElement, MediaElementDirective, type MediaRange } from './media-element.directive';

/** The row of actions at the end of a block. */
@Directive({
  selector: '[footer]',
  hostDirectives: [MediaElementDirective],
  providers: [{ provide: MEDIA_ELEMENT, useExisting: FooterDirective }],
  host: { '[class.m-footer-directive]': 'isMediaMatched()', '[class]': 'footer()' },
})
export class FooterDirective implements MediaElement {
  /**
   * The bare attribute passes an empty text, which becomes 'default' as well.
   */
  readonly footer = input('default', { transform: (type: string) => type || 'default' });
  /**
   * Left undefined, the range takes in every width. It is read once, after the content is
   * initialised.
   */
  readonly media = input<MediaRange | null>(undefined, { alias: 'footerMedia' });

  readonly isMediaMatched = signal(false);
}

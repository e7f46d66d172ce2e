/*
 * Sets a class on its host while the viewport lies within a range. `MediaElementDirective` runs on
 * the same element, finds this directive through `MEDIA_ELEMENT`, reads `media` and writes the
 * result into `isMediaMatched`.
 */
import { Directive, input, signal } from '@angular/core';
import { MEDIA_ELEMENT, type MediaElement, MediaElementDirective, type MediaRange } from './media-element.directive';

/** A line under a block, on phones unless told otherwise. */
@Directive({
  selector: '[borderSeparator]',
  hostDirectives: [MediaElementDirective],
  providers: [{ provide: MEDIA_ELEMENT, useExisting: BorderSeparatorDirective }],
  host: { '[class.m-border-separator]': 'isMediaMatched()' },
})
export class BorderSeparatorDirective implements MediaElement {
  /**
   * Null keeps the class off at every width.
   */
  readonly media = input<MediaRange | null>({ max: 'md' }, { alias: 'borderSeparatorMedia' });

  readonly isMediaMatched = signal(false);
}

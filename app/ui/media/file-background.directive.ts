import { Directive, input, signal } from '@angular/core';
import { MEDIA_ELEMENT, type MediaElement, MediaElementDirective, type MediaRange } from '../services/viewport/media-element.directive';
import './file-background.css';

/** The frame of an upload box, in a part of the widths alone if need be. */
@Directive({
  selector: '[fileBackground]',
  hostDirectives: [MediaElementDirective],
  providers: [{ provide: MEDIA_ELEMENT, useExisting: FileBackgroundDirective }],
  host: { '[class.l-file-background]': 'isMediaMatched()', '[class]': 'color()' },
})
export class FileBackgroundDirective implements MediaElement {
  readonly media = input<MediaRange | null | undefined>(undefined, { alias: 'fileBackgroundMedia' });
  readonly color = input('master');
  readonly isMediaMatched = signal(false);
}

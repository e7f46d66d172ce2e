import { Directive, booleanAttribute, input, signal } from '@angular/core';
import { MEDIA_ELEMENT, type MediaElement, MediaElementDirective, type MediaRange } from './media-element.directive';

@Directive({
  selector: 'panel-main-shadow, [panelMainShadow]',
  hostDirectives: [MediaElementDirective],
  providers: [{ provide: MEDIA_ELEMENT, useExisting: PanelMainShadowDirective }],
  host: { '[class.m-panel-main-shadow]': 'isMediaMatched()', '[class]': 'size()', '[class.has-hover]': 'hasHover()' },
})
export class PanelMainShadowDirective implements MediaElement {
  readonly media = input<MediaRange | null>(undefined, { alias: 'panelMainShadowMedia' });
  readonly size = input('lg');
  readonly hasHover = input(false, { transform: booleanAttribute });

  readonly isMediaMatched = signal(false);
}

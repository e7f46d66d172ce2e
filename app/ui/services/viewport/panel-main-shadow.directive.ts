/*
 * Toggles a shadow class on its host by isMediaMatched, with size as a further class. It provides
 * itself as MEDIA_ELEMENT, so that whoever injects the token gets the range in media and the
 * signal for the match.
 */
import { Directive, booleanAttribute, computed, input, signal } from '@angular/core';
import { MEDIA_ELEMENT, type MediaElement, MediaElementDirective, type MediaRange } from './media-element.directive';

@Directive({
  selector: 'panel-main-shadow, [panelMainShadow]',
  hostDirectives: [MediaElementDirective],
  providers: [{ provide: MEDIA_ELEMENT, useExisting: PanelMainShadowDirective }],
  host: { '[class.m-panel-main-shadow]': 'isMediaMatched()', '[class]': 'size()', '[class.has-hover]': 'hasHover()' },
})
export class PanelMainShadowDirective implements MediaElement {
  readonly range = input<MediaRange | null>(undefined, { alias: 'panelMainShadowMedia' });
  readonly size = input('lg');
  readonly hasHover = input(false, { transform: booleanAttribute });

  /** For panels that carry it: their own range, unless the page says otherwise. */
  readonly ownRange = signal<MediaRange | null | undefined>(undefined);
  /**
   * Only undefined falls back to ownRange: a null from the page counts as its answer, and ?? would
   * lose it.
   */
  readonly media = computed(() => (this.range() === undefined ? this.ownRange() : this.range()));
  readonly isMediaMatched = signal(false);
}

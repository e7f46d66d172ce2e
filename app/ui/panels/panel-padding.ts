/*
 * Switches padding classes on and off with the width of the page. Each directive offers itself
 * under MEDIA_ELEMENT to the MediaElementDirective on the same host: media says for which range,
 * isMediaMatched says whether the class is on. They differ in selector, input alias and class, and
 * share the rest through the base class.
 */
import { Directive, input, signal } from '@angular/core';
import { MEDIA_ELEMENT, type MediaElement, MediaElementDirective, type MediaRange } from '../services/viewport/media-element.directive';

/** Rooms inside panels, for the widths that the page names. */
@Directive()
abstract class PaddingSwitch implements MediaElement {
  /**
   * Abstract, because each directive declares the input itself under an alias of its own.
   */
  abstract readonly media: MediaElement['media'];
  /**
   * Starts as false, so the class is absent until a match is set.
   */
  readonly isMediaMatched = signal(false);
}

/**
 * useExisting hands out this very instance; a second one would have a signal that the host binding
 * does not read.
 */
@Directive({
  selector: '[panelMainBodyPadding]',
  hostDirectives: [MediaElementDirective],
  providers: [{ provide: MEDIA_ELEMENT, useExisting: PanelMainBodyPaddingDirective }],
  host: { '[class.panel-main-body-padding]': 'isMediaMatched()' },
})
export class PanelMainBodyPaddingDirective extends PaddingSwitch {
  /**
   * Stays undefined when the page names no range.
   */
  readonly media = input<MediaRange | null>(undefined, { alias: 'panelMainBodyPaddingMedia' });
}

@Directive({
  selector: '[panelMainBodyPaddingHorizontal]',
  hostDirectives: [MediaElementDirective],
  providers: [{ provide: MEDIA_ELEMENT, useExisting: PanelMainBodyPaddingHorizontalDirective }],
  host: { '[class.panel-main-body-padding-horizontal]': 'isMediaMatched()' },
})
export class PanelMainBodyPaddingHorizontalDirective extends PaddingSwitch {
  readonly media = input<MediaRange | null>(undefined, { alias: 'panelMainBodyPaddingHorizontalMedia' });
}

/**
 * The media attribute alone also matches here, whereas the other directives need their main
 * attribute beside it.
 */
@Directive({
  selector: '[panelMainNoPadding], [panelMainNoPaddingMedia]',
  hostDirectives: [MediaElementDirective],
  providers: [{ provide: MEDIA_ELEMENT, useExisting: PanelMainNoPaddingDirective }],
  host: { '[class.panel-main-no-padding]': 'isMediaMatched()' },
})
export class PanelMainNoPaddingDirective extends PaddingSwitch {
  readonly media = input<MediaRange | null>(undefined, { alias: 'panelMainNoPaddingMedia' });
}

/**
 * The range goes into panelMainSectionPaddingMedia, not into the attribute that selects the
 * directive.
 */
@Directive({
  selector: '[panelMainSectionPadding]',
  hostDirectives: [MediaElementDirective],
  providers: [{ provide: MEDIA_ELEMENT, useExisting: PanelMainSectionPaddingDirective }],
  host: { '[class.panel-main-section-padding]': 'isMediaMatched()' },
})
export class PanelMainSectionPaddingDirective extends PaddingSwitch {
  readonly media = input<MediaRange | null>(undefined, { alias: 'panelMainSectionPaddingMedia' });
}

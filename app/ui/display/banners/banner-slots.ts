/*
 * Marks the parts of a banner with classes and roles. `BannerComponent` places them by these same
 * selectors and has no slot for anything else, so a selector changed here has to change there too,
 * or its part is no longer shown.
 */
import { Directive, input } from '@angular/core';
import { AlignType } from '../../forms/options/align-type.options';

@Directive({ selector: 'banner-image', host: { class: 'banner-image' } })
export class BannerImageDirective {}

@Directive({
  selector: 'banner-title, [bannerTitle]',
  host: { class: 'banner-title', role: 'heading', 'aria-level': '2', 'data-test': 'banner-title' },
})
export class BannerTitleDirective {}

@Directive({
  selector: 'banner-description, [bannerDescription]',
  host: { class: 'banner-description', role: 'paragraph', 'data-test': 'banner-description' },
})
export class BannerDescriptionDirective {}

@Directive({ selector: 'banner-extra-content', host: { class: 'banner-extra-content' } })
export class BannerExtraContentDirective {}

@Directive({ selector: 'banner-action', host: { class: 'banner-action', '[class]': 'align()' } })
export class BannerActionDirective {
  /**
   * The value itself becomes a class on the host.
   */
  readonly align = input<`${AlignType}`>(AlignType.Column);
}

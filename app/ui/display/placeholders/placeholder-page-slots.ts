/*
 * Names the parts of a full-page placeholder, so that templates can mark their content with
 * elements and attributes that carry the classes for styling.
 */
import { Directive } from '@angular/core';

@Directive({ selector: 'placeholder-page-img', host: { class: 'placeholder-page-img' } })
export class PlaceholderPageImgDirective {}

/**
 * A custom element means nothing to assistive technology, hence the heading role and level. The
 * data-test value differs from the class name: searching for one misses the other.
 */
@Directive({
  selector: 'placeholder-page-title',
  host: { class: 'placeholder-page-title', role: 'heading', 'aria-level': '2', 'data-test': 'unlock-placeholder-title' },
})
export class PlaceholderPageTitleDirective {}

@Directive({ selector: 'placeholder-page-body', host: { class: 'placeholder-page-body' } })
export class PlaceholderPageBodyDirective {}

@Directive({ selector: 'placeholder-page-footer', host: { class: 'placeholder-page-footer', role: 'contentinfo' } })
export class PlaceholderPageFooterDirective {}

@Directive({ selector: '[placeholderPageList]', host: { class: 'placeholder-page-list' } })
export class PlaceholderPageListDirective {}

/** A list whose entries begin with an icon. */
@Directive({ selector: '[placeholderPageIconList]', host: { class: 'placeholder-page-icon-list' } })
export class PlaceholderPageIconListDirective {}

/*
 * Marks title, description and actions of an explanation banner with classes. Unlike the parts of
 * the plain banner, they match as elements only. The title is read out as a heading of level 2.
 */
import { Directive } from '@angular/core';

@Directive({
  selector: 'explanation-banner-title',
  host: { class: 'explanation-banner-title', role: 'heading', 'aria-level': '2', 'data-test': 'explanation-banner-title' },
})
export class ExplanationBannerTitleDirective {}

@Directive({
  selector: 'explanation-banner-description',
  host: { class: 'explanation-banner-description', role: 'paragraph', 'data-test': 'explanation-banner-description' },
})
export class ExplanationBannerDescriptionDirective {}

@Directive({ selector: 'explanation-banner-actions', host: { class: 'explanation-banner-actions' } })
export class ExplanationBannerActionsDirective {}

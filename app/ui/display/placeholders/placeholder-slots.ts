/*
 * Names the parts that templates put into a placeholder; the directives add classes and test hooks
 * but no behaviour.
 */
import { Directive } from '@angular/core';

@Directive({ selector: 'placeholder-image', host: { class: 'placeholder-image' } })
export class PlaceholderImageDirective {}

/**
 * Tests can find the title by data-test, independently of the class that serves styling.
 */
@Directive({ selector: 'placeholder-title', host: { class: 'placeholder-title', 'data-test': 'placeholder-title' } })
export class PlaceholderTitleDirective {}

@Directive({ selector: 'placeholder-description', host: { class: 'placeholder-description', 'data-test': 'placeholder-description' } })
export class PlaceholderDescriptionDirective {}

@Directive({ selector: 'placeholder-actions', host: { class: 'placeholder-actions' } })
export class PlaceholderActionsDirective {}

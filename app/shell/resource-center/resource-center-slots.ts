/*
 * Gives plain custom tags their class and attributes, without any logic. A template has to import
 * the directive of each tag it uses, or the tag stays without them.
 */
import { Directive } from '@angular/core';

@Directive({ selector: 'resource-center-header', host: { class: 'resource-center-header' } })
export class ResourceCenterHeaderDirective {}

/**
 * A custom tag means nothing to a screen reader, so role and level make it the equal of an h2.
 */
@Directive({
  selector: 'resource-center-header-title',
  host: { class: 'resource-center-header-title', role: 'heading', 'aria-level': '2' },
})
export class ResourceCenterHeaderTitleDirective {}

@Directive({ selector: 'resource-center-header-description', host: { class: 'resource-center-header-description' } })
export class ResourceCenterHeaderDescriptionDirective {}

/**
 * Tests find the title and the description by data-test; the link slot has no such hook.
 */
@Directive({ selector: 'resource-center-item-title', host: { class: 'resource-center-item-title', 'data-test': 'title' } })
export class ResourceCenterItemTitleDirective {}

@Directive({
  selector: 'resource-center-item-description',
  host: { class: 'resource-center-item-description', 'data-test': 'description' },
})
export class ResourceCenterItemDescriptionDirective {}

/** Says what a click does, where the title doesn't. */
@Directive({ selector: 'resource-center-item-link', host: { class: 'resource-center-item-link' } })
export class ResourceCenterItemLinkDirective {}

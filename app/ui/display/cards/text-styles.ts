import { Directive } from '@angular/core';
// Directives have no styles of their own.
import './text-styles.css';

/** A cell's text in the middle, cut at its end. */
@Directive({ selector: 'text-overflow-center, [textOverflowCenter]', host: { class: 'm-text-overflow-center' } })
export class TextOverflowCenterDirective {}

/** The line under a record that tells when it was created. */
@Directive({ selector: 'created-at, [createdAt]', host: { class: 'm-created-at' } })
export class CreatedAtDirective {}

@Directive({ selector: 'text-action, [textAction]', host: { class: 'text-action' } })
export class TextActionDirective {}

@Directive({ selector: 'text-item, [textItem]', host: { class: 'text-item' } })
export class TextItemDirective {}

import { Directive } from '@angular/core';

/** Holds the menu of a row and, to its left, the shortcuts that show while the row is pointed at. */
@Directive({ selector: 'table-pop-menu-container, [tablePopMenuContainer]', host: { class: 'table-pop-menu-container-host' } })
export class TablePopMenuContainerDirective {}

@Directive({ selector: 'table-pop-menu-content, [tablePopMenuContent]', host: { class: 'table-pop-menu-content' } })
export class TablePopMenuContentDirective {}

@Directive({ selector: '[tablePopMenuItem]', host: { class: 'table-pop-menu-item' } })
export class TablePopMenuItemDirective {}

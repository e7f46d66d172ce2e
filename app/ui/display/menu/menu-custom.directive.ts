import { Directive } from '@angular/core';

/** Free content in a menu. What is clicked there leaves the menu open: the page closes it with `closeMenu()`. */
@Directive({ selector: 'menu-custom, [menuCustom]', host: { class: 'menu-custom' } })
export class MenuCustomDirective {}

import { Directive } from '@angular/core';

/** Lets a `tag-list` tell about its first tags too. */
@Directive({ selector: '[tagEmitInitValue]' })
export class TagEmitInitValueDirective {}

import { Directive } from '@angular/core';

/** For a text such as "Loading": dots count up behind it. */
@Directive({ selector: '[dotsAnimation]', host: { class: 's-dots-animation' } })
export class DotsAnimationDirective {}

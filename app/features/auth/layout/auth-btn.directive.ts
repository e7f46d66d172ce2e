import { Directive } from '@angular/core';
import { BtnDirective } from '@app/ui/buttons/btn.directive';

/** The main button of a sign-in screen. */
@Directive({
  selector: '[authBtn]',
  hostDirectives: [{ directive: BtnDirective, inputs: ['disabled'] }],
  host: { class: 'm-auth-button' },
})
export class AuthBtnDirective {}

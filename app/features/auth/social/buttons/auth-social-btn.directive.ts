/*
 * Gives the provider buttons a common class and size, and a type that keeps them from submitting a
 * form.
 */
import { Directive, inject } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';

@Directive({ selector: '[authSocialBtn]', host: { class: 'm-social-button', type: 'button' }, hostDirectives: [BtnDefaultDirective] })
export class AuthSocialBtnDirective {
  constructor() {
    inject(BtnDefaultDirective).setOptions({ size: 'lg' });
  }
}

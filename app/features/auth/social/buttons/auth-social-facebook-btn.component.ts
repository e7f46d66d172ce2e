/*
 * Draws the Facebook button around the label it is given, with the click handled by a directive on
 * the inner button.
 */
import { ChangeDetectionStrategy, Component, output } from '@angular/core';
import type { FacebookResult } from '../social-result';
import { AuthSocialBtnDirective } from './auth-social-btn.directive';
import { AuthSocialFacebookDirective } from './auth-social-facebook.directive';

@Component({
  selector: 'auth-social-facebook-btn',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AuthSocialBtnDirective, AuthSocialFacebookDirective],
  template: `
    <button authSocialFacebook authSocialBtn data-test="social-facebook" (signIn)="signIn.emit($event)">
      <i aria-hidden="true" class="ri-facebook-circle-fill"></i>
      <ng-content />
    </button>
  `,
})
export class AuthSocialFacebookBtnComponent {
  /**
   * Repeats the directive's output, which would otherwise end at the inner button. Nothing comes
   * when the sign-in fails.
   */
  readonly signIn = output<FacebookResult>();
}

/*
 * Draws the Apple button around the label it is given. One directive asks for the account on a
 * click, the other sets the looks.
 */
import { ChangeDetectionStrategy, Component, output } from '@angular/core';
import type { AppleResult } from '../social-result';
import { AuthSocialAppleDirective } from './auth-social-apple.directive';
import { AuthSocialBtnDirective } from './auth-social-btn.directive';

@Component({
  selector: 'auth-social-apple-btn',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AuthSocialAppleDirective, AuthSocialBtnDirective],
  template: `
    <button authSocialApple authSocialBtn data-test="social-apple" (signIn)="signIn.emit($event)">
      <i aria-hidden="true" class="ri-apple-fill"></i>
      <ng-content />
    </button>
  `,
})
export class AuthSocialAppleBtnComponent {
  /**
   * Outputs do not bubble, so the directive's result is emitted again for the parent.
   */
  readonly signIn = output<AppleResult>();
}

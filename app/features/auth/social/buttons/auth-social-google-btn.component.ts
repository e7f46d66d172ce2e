/*
 * Draws the Google button around the label it is given, with an image where the other providers
 * have an icon font. The directive on the inner button asks for the account.
 */
import { ChangeDetectionStrategy, Component, output } from '@angular/core';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';
import type { GoogleResult } from '../social-result';
import { AuthSocialBtnDirective } from './auth-social-btn.directive';
import { AuthSocialGoogleDirective } from './auth-social-google.directive';

@Component({
  selector: 'auth-social-google-btn',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AuthSocialBtnDirective, AuthSocialGoogleDirective, ImageUrlPipe],
  template: `
    <button authSocialGoogle authSocialBtn data-test="social-google" (signIn)="signIn.emit($event)">
      <img alt="icon-google" aria-hidden="true" height="20" width="20" [src]="'shared/icons/google-icon.svg' | imageUrl" />
      <ng-content />
    </button>
  `,
})
export class AuthSocialGoogleBtnComponent {
  /**
   * Passes the directive's result on to the parent, as outputs do not bubble.
   */
  readonly signIn = output<GoogleResult>();
}

import { Directive } from '@angular/core';
import { SocialProvider } from '../../api/social-provider';
import { SocialSignInDirective } from './social-sign-in.directive';

@Directive({ selector: '[authSocialFacebook]' })
export class AuthSocialFacebookDirective extends SocialSignInDirective<SocialProvider.Facebook> {
  protected readonly provider = SocialProvider.Facebook;
}

import { Directive } from '@angular/core';
import { SocialProvider } from '../../api/social-provider';
import { SocialSignInDirective } from './social-sign-in.directive';

@Directive({ selector: '[authSocialGoogle]' })
export class AuthSocialGoogleDirective extends SocialSignInDirective<SocialProvider.Google> {
  protected readonly provider = SocialProvider.Google;
}

/*
 * Makes a click on its host ask for an Apple account, without any options for the provider.
 */
import { Directive } from '@angular/core';
import { SocialProvider } from '../../api/social-provider';
import { SocialSignInDirective } from './social-sign-in.directive';

@Directive({ selector: '[authSocialApple]', host: { '(click)': 'ask()' } })
export class AuthSocialAppleDirective extends SocialSignInDirective<SocialProvider.Apple> {
  protected readonly provider = SocialProvider.Apple;
}

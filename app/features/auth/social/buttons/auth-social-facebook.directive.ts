/*
 * Makes a click on its host ask for a Facebook account, with options from the attribute.
 */
import { Directive, input } from '@angular/core';
import { SocialProvider } from '../../api/social-provider';
import { SocialSignInDirective } from './social-sign-in.directive';

@Directive({ selector: '[authSocialFacebook]', host: { '(click)': 'ask(signInOptions())' } })
export class AuthSocialFacebookDirective extends SocialSignInDirective<SocialProvider.Facebook> {
  /**
   * An attribute without a value brings no object, so an empty one takes its place.
   */
  readonly signInOptions = input({}, { alias: 'authSocialFacebook', transform: (options: object | '') => options || {} });

  protected readonly provider = SocialProvider.Facebook;
}

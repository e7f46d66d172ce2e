/*
 * Makes a click on its host ask for a Google account, with options from the attribute.
 */
import { Directive, input } from '@angular/core';
import { SocialProvider } from '../../api/social-provider';
import { SocialSignInDirective } from './social-sign-in.directive';

@Directive({ selector: '[authSocialGoogle]', host: { '(click)': 'ask(signInOptions())' } })
export class AuthSocialGoogleDirective extends SocialSignInDirective<SocialProvider.Google> {
  /**
   * Falls back to an empty object when the attribute stands without a value.
   */
  readonly signInOptions = input({}, { alias: 'authSocialGoogle', transform: (options: object | '') => options || {} });

  protected readonly provider = SocialProvider.Google;
}

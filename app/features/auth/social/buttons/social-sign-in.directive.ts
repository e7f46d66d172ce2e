/*
 * Carries a click to AuthSocialService and emits what the provider tells. Subclasses name the
 * provider and bind the click to ask.
 */
import { Directive, inject, output } from '@angular/core';
import { environment } from '@app/core/environment';
import type { SocialProvider } from '../../api/social-provider';
import { AuthSocialService } from '../auth-social.service';
import { SocialLoginCancelledError, SocialProviderNotReadyYetError } from '../social-errors';
import type { SocialResults } from '../social-result';

/** What the buttons of all providers share: a click asks the provider who the visitor is. */
@Directive()
export abstract class SocialSignInDirective<Key extends SocialProvider> {
  readonly signIn = output<SocialResults[Key]>();

  protected abstract readonly provider: Key;
  private readonly authSocialService = inject(AuthSocialService);

  protected async ask(options?: object): Promise<void> {
    try {
      this.signIn.emit(await this.authSocialService.signIn(this.provider, options));
    } catch (error) {
      // A closed window or a script that is still loading calls for no report: the visitor can
      // click again.
      if (error instanceof SocialLoginCancelledError || error instanceof SocialProviderNotReadyYetError) return;
      // Errors end here in the console, as nothing waits for the promise of a click.
      if (environment.production) console.error(error);
      else console.warn(error);
    }
  }
}

import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AuthService } from '../auth.service';
import { AuthSocialService } from '../social/auth-social.service';

/** Ends the session. There is nothing to see: the sign-in page comes next. */
@Component({ selector: 'logout', changeDetection: ChangeDetectionStrategy.OnPush, template: '' })
export class LogoutComponent {
  private readonly authService = inject(AuthService);
  private readonly authSocialService = inject(AuthSocialService);

  constructor() {
    void this.signOut();
  }

  private async signOut(): Promise<void> {
    await this.authService.logout();
    // Whoever is signed out here may stay signed in there.
    await this.authSocialService.signOut().catch(() => undefined);
  }
}

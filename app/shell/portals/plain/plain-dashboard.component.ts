/*
 * Frames a page with the company's title, the user and a way to sign out. The user comes from a
 * shared signal, and signing out runs through the server first, then the stored tokens, then the
 * address.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { AuthApi } from '@app/core/auth/auth.api';
import { AuthenticationTokenService } from '@app/core/auth/authentication-token.service';
import { PageLocationService } from '@app/core/http/page-location.service';
import { UserHelper } from '@app/core/user/user.helper';
import { UserService } from '@app/core/user/user.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { CompanyAvatarComponent } from '@frontend/global/company/company-avatar.component';
import { RouterLinkDirective } from '../../links/router-link.directive';

/** The frame of the pages of a role that has no shell of its own. */
@Component({
  selector: 'plain-dashboard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, CompanyAvatarComponent, RouterLinkDirective],
  templateUrl: './plain-dashboard.component.html',
  styleUrl: './plain-dashboard.component.css',
})
export class PlainDashboardComponent {
  private readonly authApi = inject(AuthApi);
  private readonly tokens = inject(AuthenticationTokenService);
  private readonly page = inject(PageLocationService);
  private readonly userService = inject(UserService);

  protected readonly title = window.company.title;
  /**
   * Somebody who isn't signed in still has a user object in the service; here it becomes
   * undefined, so the template can test for it simply.
   */
  protected readonly user = computed(() => {
    const user = this.userService.user();
    return UserHelper.isSignedIn(user) ? user : undefined;
  });

  protected async signOut(): Promise<void> {
    // Without an answer the session ends on this side at least.
    await this.authApi.logout().catch(() => undefined);
    // Comes after the logout request has settled and before the page changes, so that "/" is not
    // opened with the old session's tokens.
    this.tokens.clearAuth();
    this.page.assign('/');
  }
}

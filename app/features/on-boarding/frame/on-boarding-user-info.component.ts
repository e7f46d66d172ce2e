/*
 * Gives its template the user, the flag for changing the role and the path for logging out. A
 * change of role is left to OnBoardingActionService, which asks first, calls the host and reloads
 * the page, so no state is updated here afterwards.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import type { User } from '@app/core/user/user';
import { UserRoleI18nPipe } from '@app/core/user/user-role-i18n.pipe';
import { LogoutRoute } from '@app/features/auth/api/logout-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { UserInfoComponent } from '@app/ui/display/info/user-info.component';
import { OnBoardingActionService } from '../on-boarding-action.service';

/** The content of the user's menu, and on phones of the dialog in its place. */
@Component({
  selector: 'on-boarding-user-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, RouterLinkDirective, UserInfoComponent, UserRoleI18nPipe],
  templateUrl: './on-boarding-user-info.component.html',
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
      min-width: 300px;
      padding: var(--space-3) var(--space-4);

      @media (min-width: 768px) {
        max-height: min(500px, 100dvh - 75px);
        overflow-y: auto;
      }
    }

    .logout {
      display: flex;
      gap: 10px;
      align-items: center;
      color: var(--ink);
      font-weight: 500;
    }
  `,
})
export class OnBoardingUserInfoComponent {
  readonly item = input.required<User>();
  /**
   * True when the parent does not bind it.
   */
  readonly canChangeRole = input(true);

  private readonly onBoardingActionService = inject(OnBoardingActionService);
  protected readonly logoutPath = LogoutRoute.Logout;

  protected async changeRole(): Promise<void> {
    // The boolean is not needed: after true the page is about to reload, after false nothing has
    // changed. A failed request rejects, and without the catch it would surface as an unhandled
    // rejection.
    await this.onBoardingActionService.changeRole().catch(ignoreFailedRequest);
  }
}

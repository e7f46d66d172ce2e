import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { type LinkedAccount, MultiAccountApi } from '@app/shell/account/multi-account.api';
import { UIRouter } from '@uirouter/core';
import { AuthService } from '../auth.service';
import { LogoutState } from '../logout/logout-state';

@Injectable({ providedIn: 'root' })
export class MultiAccountService {
  private readonly authService = inject(AuthService);
  private readonly multiAccountApi = inject(MultiAccountApi);
  private readonly router = inject(UIRouter);
  private readonly userService = inject(UserService);

  /** Puts the account in the place of the one that is open. */
  async switch({ id, meta }: LinkedAccount, context?: HttpContext): Promise<void> {
    // For staff, the main account is the way out of the user's.
    if (this.userService.meta().is_admin_session && meta.is_main_account) {
      this.router.stateService.go(LogoutState.Logout);
      return;
    }
    const { email } = this.userService.user();
    await this.authService.onAuthResp(await this.multiAccountApi.switch(id, context), { email });
  }
}

/*
 * Lets a visitor into a sign-up state only with a role they may take. The role that their link
 * gives is compared with the role and mode in the address. Where the link settles the role, the
 * address is corrected to it; otherwise the visitor either passes with a selectable role that
 * agrees with the link, or is sent to choose one.
 */
import { Injectable, inject } from '@angular/core';
import { EntryParamsService } from '@app/core/auth/entry-params.service';
import { BaseGuard } from '@app/core/guards/base.guard';
import type { GuardResult } from '@app/core/router/guard-runner';
import type { Transition } from '@uirouter/core';
import { AuthRoute } from '../../api/auth-route';
import { AuthRoleService } from './shared/auth-role.service';

/** Nobody signs up without a role that is theirs to take, whatever the address says. */
@Injectable({ providedIn: 'root' })
export class SignupRoleGuard extends BaseGuard {
  private readonly authRoleService = inject(AuthRoleService);
  private readonly entryParamsService = inject(EntryParamsService);

  async canActivate(transition: Transition): Promise<GuardResult> {
    const { role, mode, ...params } = transition.params();
    const entryParams = await this.entryParamsService.getEntryParams();
    const givenRole = await this.authRoleService.getGivenRole(entryParams);

    if (await this.authRoleService.isRoleDetermined(entryParams)) {
      // The redirect below runs through this guard again, and this match ends the round.
      if (role === givenRole) return true;
      return transition.router.stateService.target(transition.to().name!, { ...params, role: givenRole });
    }
    if (this.authRoleService.isSelectableRole(role, mode) && (!givenRole || role === givenRole)) return true;
    // The params have lost role and mode by now, so a refused pair is not carried along, while an
    // email is.
    const choice = { name: AuthRoute.SignupRole, params };
    return this.reject(transition, { redirectState: choice, fallbackState: choice });
  }
}

/*
 * Registers the first page of the sign-up as a router state. SignupRoleGuard runs on entering it,
 * so the component opens with a role in its params that the guard has let through.
 */
import { NgModule } from '@angular/core';
import { guardHook } from '@app/core/guards/guard-hook';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { AuthRoute } from '../../api/auth-route';
import { SignupRoleGuard } from '../role/signup-role.guard';
import { AuthSignupComponent } from './auth-signup.component';

@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [
        {
          name: AuthRoute.Signup,
          url: '/signup?role?mode?authError',
          views: { content: { component: AuthSignupComponent } },
          onEnter: guardHook([SignupRoleGuard]),
        },
      ],
    }),
  ],
})
export class AuthSignupModule {}

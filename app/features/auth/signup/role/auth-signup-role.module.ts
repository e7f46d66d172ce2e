/*
 * Registers the state of the role page. It has no guard on entry, unlike the two form states,
 * which run `SignupRoleGuard`. The parameters of a social sign-up pass through its url.
 */
import { NgModule } from '@angular/core';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { AuthRoute } from '../../api/auth-route';
import { AuthSignupRoleComponent } from './auth-signup-role.component';

@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [
        {
          name: AuthRoute.SignupRole,
          url: '/signup/role?id?provider?role?mode?firstName?lastName?{errors:urlObject}',
          views: { content: { component: AuthSignupRoleComponent } },
        },
      ],
    }),
  ],
})
export class AuthSignupRoleModule {}

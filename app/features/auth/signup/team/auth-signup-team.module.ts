/*
 * Registers the page on which an invited person joins a team, with ParamsGuard on entry. Both
 * email and confirmation_code are named as required, though the url here declares only the code,
 * and the login route is given along with them.
 */
import { NgModule } from '@angular/core';
import { guardHook } from '@app/core/guards/guard-hook';
import { ParamsGuard } from '@app/shell/guards/params.guard';
import { RouteRequiredParams } from '@app/shell/guards/route-required-params';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { AuthRoute } from '../../api/auth-route';
import { AuthSignupTeamComponent } from './auth-signup-team.component';

@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [
        {
          name: AuthRoute.SignupTeam,
          url: '/signup/team?confirmation_code',
          data: { requiredParams: new RouteRequiredParams(['email', 'confirmation_code'], AuthRoute.Login) },
          views: { content: { component: AuthSignupTeamComponent } },
          onEnter: guardHook([ParamsGuard]),
        },
      ],
    }),
  ],
})
export class AuthSignupTeamModule {}

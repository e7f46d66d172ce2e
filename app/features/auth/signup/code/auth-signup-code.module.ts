/*
 * Registers the page that verifies a new address as a UI-Router state, with ParamsGuard run on
 * entry and the address as the one required parameter.
 */
import { NgModule } from '@angular/core';
import { guardHook } from '@app/core/guards/guard-hook';
import { ParamsGuard } from '@app/shell/guards/params.guard';
import { RouteRequiredParams } from '@app/shell/guards/route-required-params';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { AuthRoute } from '../../api/auth-route';
import { AuthSignupCodeComponent } from './auth-signup-code.component';

/**
 * The code and resend_code are dynamic, so a change of them keeps the component in place. The role
 * is not: another role enters the state anew.
 */
@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [
        {
          name: AuthRoute.SignupCode,
          url: '/signup/verify?role?confirmation_code?resend_code',
          params: { confirmation_code: { dynamic: true }, resend_code: { dynamic: true } },
          data: { requiredParams: new RouteRequiredParams(['email'], AuthRoute.Signup) },
          views: { content: { component: AuthSignupCodeComponent } },
          onEnter: guardHook([ParamsGuard]),
        },
      ],
    }),
  ],
})
export class AuthSignupCodeModule {}

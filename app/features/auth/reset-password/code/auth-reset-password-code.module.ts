/*
 * Registers the page that asks for the reset code as a UI-Router state, with ParamsGuard run on
 * entry and the address as its one required parameter.
 */
import { NgModule } from '@angular/core';
import { guardHook } from '@app/core/guards/guard-hook';
import { ParamsGuard } from '@app/shell/guards/params.guard';
import { RouteRequiredParams } from '@app/shell/guards/route-required-params';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { AuthRoute } from '../../api/auth-route';
import { AuthResetPasswordCodeComponent } from './auth-reset-password-code.component';

/**
 * Because confirmation_code is dynamic, a change of it alone neither leaves nor enters the state
 * again: the component stays, and onEnter does not run a second time.
 */
@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [
        {
          name: AuthRoute.ResetPasswordCode,
          url: '/reset_password/code?confirmation_code',
          params: { confirmation_code: { dynamic: true } },
          data: { requiredParams: new RouteRequiredParams(['email'], AuthRoute.ResetPasswordEmail) },
          views: { content: { component: AuthResetPasswordCodeComponent } },
          onEnter: guardHook([ParamsGuard]),
        },
      ],
    }),
  ],
})
export class AuthResetPasswordCodeModule {}

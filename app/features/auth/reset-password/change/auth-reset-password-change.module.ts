/*
 * Registers the page for the new password as a UI-Router state and runs ParamsGuard on entry, with
 * the address and the code as what the page requires and the screen for the address as the
 * alternative.
 */
import { NgModule } from '@angular/core';
import { guardHook } from '@app/core/guards/guard-hook';
import { ParamsGuard } from '@app/shell/guards/params.guard';
import { RouteRequiredParams } from '@app/shell/guards/route-required-params';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { AuthRoute } from '../../api/auth-route';
import { AuthResetPasswordChangeComponent } from './auth-reset-password-change.component';

/**
 * The url declared here carries the code and the two-factor flag but not the address, so a link
 * with the code alone does not meet requiredParams.
 */
@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [
        {
          name: AuthRoute.ResetPasswordChange,
          url: '/reset_password/change?confirmation_code?twoFactorAuthRequired',
          data: { requiredParams: new RouteRequiredParams(['email', 'confirmation_code'], AuthRoute.ResetPasswordEmail) },
          views: { content: { component: AuthResetPasswordChangeComponent } },
          onEnter: guardHook([ParamsGuard]),
        },
      ],
    }),
  ],
})
export class AuthResetPasswordChangeModule {}

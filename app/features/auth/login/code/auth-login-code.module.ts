import { NgModule } from '@angular/core';
import { guardHook } from '@app/core/guards/guard-hook';
import { ParamsGuard } from '@app/shell/guards/params.guard';
import { RouteRequiredParams } from '@app/shell/guards/route-required-params';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { AuthRoute } from '../../api/auth-route';
import { AuthLoginCodeComponent } from './auth-login-code.component';

@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [
        {
          name: AuthRoute.LoginCode,
          url: '/login/verify_email?confirmation_code?{remember:bool}',
          params: { confirmation_code: { dynamic: true } },
          data: { requiredParams: new RouteRequiredParams(['email'], AuthRoute.Login) },
          views: { content: { component: AuthLoginCodeComponent } },
          onEnter: guardHook([ParamsGuard]),
        },
      ],
    }),
  ],
})
export class AuthLoginCodeModule {}

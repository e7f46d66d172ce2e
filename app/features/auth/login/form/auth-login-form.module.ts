import { NgModule } from '@angular/core';
import { guardHook } from '@app/core/guards/guard-hook';
import { ParamsGuard } from '@app/shell/guards/params.guard';
import { RouteRequiredParams } from '@app/shell/guards/route-required-params';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { AuthRoute } from '../../api/auth-route';
import { AuthLoginFormComponent } from './auth-login-form.component';

@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [
        {
          name: AuthRoute.LoginForm,
          url: '/login/form',
          data: { requiredParams: new RouteRequiredParams(['email'], AuthRoute.Login) },
          views: { content: { component: AuthLoginFormComponent } },
          onEnter: guardHook([ParamsGuard]),
        },
      ],
    }),
  ],
})
export class AuthLoginFormModule {}

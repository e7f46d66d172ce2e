/*
 * Registers the state that shows the page for a two-factor code. TwoFactorDueGuard runs on entry,
 * and remember is a query parameter of type bool, which the component compares with true.
 */
import { NgModule } from '@angular/core';
import { guardHook } from '@app/core/guards/guard-hook';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { AuthRoute } from '../../api/auth-route';
import { TwoFactorDueGuard } from '../two-factor-due.guard';
import { Auth2faCodeComponent } from './auth-2fa-code.component';

@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [
        {
          name: AuthRoute.TwoFactor,
          url: '/two_factor?{remember:bool}',
          views: { content: { component: Auth2faCodeComponent } },
          onEnter: guardHook([TwoFactorDueGuard]),
        },
      ],
    }),
  ],
})
export class Auth2faCodeModule {}

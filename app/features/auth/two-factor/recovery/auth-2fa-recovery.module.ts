/*
 * Registers the state for signing in with a recovery code, at an address below that of the code
 * page. TwoFactorDueGuard runs on entry here too, so the address opened directly leads to the
 * login unless a code is due.
 */
import { NgModule } from '@angular/core';
import { guardHook } from '@app/core/guards/guard-hook';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { AuthRoute } from '../../api/auth-route';
import { TwoFactorDueGuard } from '../two-factor-due.guard';
import { Auth2faRecoveryComponent } from './auth-2fa-recovery.component';

@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [
        {
          name: AuthRoute.TwoFactorRecoveryCode,
          url: '/two_factor/recovery?{remember:bool}',
          views: { content: { component: Auth2faRecoveryComponent } },
          onEnter: guardHook([TwoFactorDueGuard]),
        },
      ],
    }),
  ],
})
export class Auth2faRecoveryModule {}

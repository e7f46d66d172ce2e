/*
 * Registers the first page of the password reset under /reset_password, which needs no required
 * parameters or guard since the visitor enters the address there.
 */
import { NgModule } from '@angular/core';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { AuthRoute } from '../../api/auth-route';
import { AuthResetPasswordEmailComponent } from './auth-reset-password-email.component';

@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [
        { name: AuthRoute.ResetPasswordEmail, url: '/reset_password', views: { content: { component: AuthResetPasswordEmailComponent } } },
      ],
    }),
  ],
})
export class AuthResetPasswordEmailModule {}

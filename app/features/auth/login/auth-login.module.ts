import { NgModule } from '@angular/core';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { AuthRoute } from '../api/auth-route';
import { AuthLoginComponent } from './auth-login.component';

@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [{ name: AuthRoute.Login, url: '/login?authError', views: { content: { component: AuthLoginComponent } } }],
    }),
  ],
})
export class AuthLoginModule {}

import { NgModule } from '@angular/core';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { LogoutRoute } from '../api/logout-route';
import { LogoutComponent } from './logout.component';
import { LogoutState } from './logout-state';

@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [{ name: LogoutState.Logout, url: LogoutRoute.Logout, views: { '$default@': { component: LogoutComponent } } }],
    }),
  ],
})
export class LogoutModule {}

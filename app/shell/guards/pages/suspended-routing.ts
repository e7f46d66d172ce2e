import { NgModule } from '@angular/core';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { SuspendedAccountRoute } from '../../links/suspended-account-route';
import { SuspendedAccountComponent } from './suspended-account.component';

@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [{ name: 'common.suspended', url: SuspendedAccountRoute.Main, component: SuspendedAccountComponent }],
    }),
  ],
})
export class SuspendedRouting {}

/*
 * Declares the same state name and address as `account.lazy-states.ts`, but imports the component
 * directly, so its code comes along with the module.
 */
import { NgModule } from '@angular/core';
import { SuspendedAccountRoute } from '@app/core/links/suspended-account-route';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { SuspendedAccountComponent } from './suspended-account.component';

@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [{ name: 'common.suspended', url: SuspendedAccountRoute.Main, component: SuspendedAccountComponent }],
    }),
  ],
})
export class SuspendedRouting {}

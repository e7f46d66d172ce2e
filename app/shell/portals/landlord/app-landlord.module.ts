/*
 * Gives the landlord portal the plain root state and the start that goes with it, under its own
 * name.
 */
import { NgModule } from '@angular/core';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { plainRootState } from '../plain/plain-root.state';
import { providePlainStart } from '../portal-start';

@NgModule({
  imports: [UIRouterUpgradeModule.forChild({ states: [plainRootState] })],
  providers: [providePlainStart('landlord')],
})
export class AppLandlordModule {}

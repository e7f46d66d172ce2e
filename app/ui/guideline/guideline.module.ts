import { NgModule } from '@angular/core';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { GuidelineComponent } from './guideline.component';

@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [{ name: 'guideline', url: '/guideline/{page:.*}', params: { page: { dynamic: true } }, component: GuidelineComponent }],
    }),
  ],
})
export class GuidelineModule {}

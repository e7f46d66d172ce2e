import { NgModule } from '@angular/core';
import { guardHook } from '@app/core/guards/guard-hook';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { GuidelineComponent } from './guideline.component';
import { GuidelineGuard } from './guideline.guard';

@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [
        {
          name: 'guideline',
          url: '/guideline/:page',
          // The first page answers to the bare address.
          params: { page: { value: 'welcome', squash: true, dynamic: true } },
          component: GuidelineComponent,
          onEnter: guardHook([GuidelineGuard]),
        },
      ],
    }),
  ],
})
export class GuidelineModule {}

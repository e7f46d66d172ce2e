import { NgModule } from '@angular/core';
import { guardHook } from '@app/core/guards/guard-hook';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { GuidelineComponent } from './guideline.component';
import { sampleFilter } from '../patterns/list/sample-notes';
import { GuidelineGuard } from './guideline.guard';

@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [
        {
          name: 'guideline',
          url: `/guideline/:name${sampleFilter.url}`,
          // The first page answers to the bare address.
          params: { ...sampleFilter.params, name: { value: 'welcome', squash: true, dynamic: true } },
          component: GuidelineComponent,
          onEnter: guardHook([GuidelineGuard]),
        },
      ],
    }),
  ],
})
export class GuidelineModule {}

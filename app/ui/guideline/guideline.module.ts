/*
 * Registers the `guideline` state with the hybrid router, with the page's name in the path and the
 * sample filter, `id` and `tab` as further parameters.
 */
import { NgModule } from '@angular/core';
import { guardHook } from '@app/core/guards/guard-hook';
import { UIRouterUpgradeModule } from '@uirouter/angular-hybrid';
import { GuidelineComponent } from './guideline.component';
import { sampleFilter } from '../patterns/list/sample-notes';
import { GuidelineGuard } from './guideline.guard';

/**
 * `squash` leaves a parameter out of the address while it has its default value. A change of a
 * `dynamic` one does not enter the state anew, so the guard is not asked again when `name`
 * changes.
 */
@NgModule({
  imports: [
    UIRouterUpgradeModule.forChild({
      states: [
        {
          name: 'guideline',
          url: `/guideline/:name${sampleFilter.url}&id&tab`,
          // The first page answers to the bare address.
          params: {
            ...sampleFilter.params,
            // What the pages of a record read.
            id: { value: '1', squash: true, dynamic: true },
            tab: { dynamic: true },
            name: { value: 'welcome', squash: true, dynamic: true },
          },
          component: GuidelineComponent,
          onEnter: guardHook([GuidelineGuard]),
        },
      ],
    }),
  ],
})
export class GuidelineModule {}

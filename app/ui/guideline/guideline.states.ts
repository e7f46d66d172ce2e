/*
 * Declares the `guideline` state as a plain list. The guard runs on entering the state, before its
 * component is shown.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { sampleFilter } from '../patterns/list/sample-notes';
import { GuidelineComponent } from './guideline.component';
import { GuidelineGuard } from './guideline.guard';

/**
 * `name`, `id` and `tab` have defaults, so an address that omits them still gives the component
 * `welcome`, `1` and `profile`.
 */
export const states: NgHybridStateDeclaration[] = [
  {
    name: 'guideline',
    url: `/guideline/:name${sampleFilter.url}&id&tab`,
    // The first page answers to the bare address.
    params: {
      ...sampleFilter.params,
      // What the pages of a record read.
      id: { value: '1', squash: true, dynamic: true },
      tab: { value: 'profile', squash: true, dynamic: true },
      name: { value: 'welcome', squash: true, dynamic: true },
    },
    component: GuidelineComponent,
    onEnter: guardHook([GuidelineGuard]),
  },
];

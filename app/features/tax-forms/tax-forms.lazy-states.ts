/*
 * Registers the tax form pages for landlords, their states loaded lazily.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';

export const feature: Feature = {
  states: { landlord: [lazyStates('reports.tax_form', '/tax-form', () => import('./tax-forms.states'))] },
};

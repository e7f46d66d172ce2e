/*
 * Pins down how serviceOf reduces a business profile to a single service. The localize import
 * stays first, as it sets up $localize for the modules loaded after it.
 */
import '@angular/localize/init';
import { ProfessionalCategory, ProfessionalPlumbing } from '@app/features/professional-categories/api/professional-category';
import { serviceOf } from './professional-services';

const { Other, Plumbing } = ProfessionalCategory;
const { PlumbersAndLeakDetection, PoolServices } = ProfessionalPlumbing;

// PoolServices wins in the first row because the profile lists it first.
it.each([
  ['the first of their services', { category: Plumbing, subcategories: [PoolServices, PlumbersAndLeakDetection] }, PoolServices],
  ['anything in their trade', { category: Plumbing, subcategories: [] }, ProfessionalPlumbing.Other],
  ['something else', { category: Other }, Other],
  ['what they have not said yet', {}, Other],
])('a service pro becomes a contact for %s', (_what, profile, service) => {
  expect(serviceOf(profile)).toBe(service);
});

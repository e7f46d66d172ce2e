import { EnvironmentInjector, createEnvironmentInjector, inject } from '@angular/core';
import { Store, provideStates } from '@ngxs/store';

/** The store, with a part that arrives with its feature. For a field of a service or component. */
export function storeWith(state: Parameters<typeof provideStates>[0][number]): Store {
  createEnvironmentInjector([provideStates([state])], inject(EnvironmentInjector));
  return inject(Store);
}

import { type Provider, Injector } from '@angular/core';
import { NATIVE_INJECTOR_TOKEN, Resolvable, type StateDeclaration, UIRouter, memoryLocationPlugin, servicesPlugin } from '@uirouter/core';
import { routerConfig } from '../router-config';

/** The state router without a page: its address lives in memory. */
export function provideMemoryRouter(states: StateDeclaration[]): Provider {
  return {
    provide: UIRouter,
    deps: [Injector],
    useFactory: (injector: Injector) => {
      const router = new UIRouter();
      router.plugin(servicesPlugin);
      router.plugin(memoryLocationPlugin);
      // As in the page, where the location service has decoded them.
      Object.assign(router.urlService.config, { _decodeParams: false });
      router.stateRegistry.root().resolvables.push(Resolvable.fromData(NATIVE_INJECTOR_TOKEN, injector));
      routerConfig(router, injector);
      states.forEach((state) => router.stateRegistry.register(state));
      router.urlService.listen();
      return router;
    },
  };
}

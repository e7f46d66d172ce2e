import { Injectable, Injector, NgZone, inject } from '@angular/core';
import { FEATURES } from '@app/core/portals/feature';
import { type Portal, itemsFor, portalOf } from '@app/core/portals/portal';
import type { Ng2StateDeclaration } from '@uirouter/angular';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { UIRouter } from '@uirouter/core';

/** Brings what a role can open, and nothing of the others. */
@Injectable({ providedIn: 'root' })
export class PortalLoaderService {
  private readonly features = inject(FEATURES);
  private readonly injector = inject(Injector);
  private readonly router = inject(UIRouter);
  private readonly zone = inject(NgZone);

  /** Whatever is registered stays so, also when the start after it has failed: a second time the router would refuse it. */
  private readonly registered = new Set<NgHybridStateDeclaration>();
  private readonly started = new Set<Portal>();
  private queue: Promise<unknown> = Promise.resolve();

  /** Without a role, what is open to visitors. Calls wait for each other, and what is there already is not loaded again. */
  loadModule(role?: string): Promise<void> {
    const loading = this.queue.then(() => this.load(role));
    this.queue = loading.catch(() => undefined);
    return loading;
  }

  private async load(role: string | undefined): Promise<void> {
    const portal = portalOf(role);
    for (const { states } of this.features) {
      this.register(states?.open);
      if (role) this.register(itemsFor(portal, states));
    }

    if (portal && !this.started.has(portal)) {
      const { PortalStartService } = await import('./portal-start.service');
      await this.injector.get(PortalStartService).start(portal);
      this.started.add(portal);
    }

    // The first look at the address comes later, when it is known where the visit begins.
    if (this.router.globals.current.name) this.zone.run(() => this.router.urlService.sync());
  }

  /** One faulty state takes no other with it. */
  private register(states: NgHybridStateDeclaration[] = []): void {
    for (const state of states.filter((each) => !this.registered.has(each))) {
      this.registered.add(state);
      try {
        this.router.stateRegistry.register(state as Ng2StateDeclaration);
      } catch (error) {
        console.error(`The state "${state.name}" was left out.`, error);
      }
    }
  }
}

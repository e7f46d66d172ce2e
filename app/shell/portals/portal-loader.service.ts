import { Injectable, type InjectionToken, Injector, NgZone, type NgModuleRef, type Type, createNgModule, inject } from '@angular/core';
import { PORTAL_INITIALIZER } from '@app/core/portal-initializer';
import { type Portal, portalOf } from '@app/core/portals/portal-states';
import { type Ng2StateDeclaration, type RootModule, UIROUTER_MODULE_TOKEN, multiProviderParentChildDelta } from '@uirouter/angular';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { UIRouter } from '@uirouter/core';
import { foundStates } from './found-states';

/** Each brings the frame of its role's pages, "app.root", and what has to happen before the first of them opens. */
const portals: Record<Portal, () => Promise<Type<unknown>>> = {
  landlord: () => import('./landlord/app-landlord.module').then((file) => file.AppLandlordModule),
  tenant: () => import('./tenant/app-tenant.module').then((file) => file.AppTenantModule),
  owner: () => import('./owner/app-owner.module').then((file) => file.AppOwnerModule),
  professional: () => import('./professional/app-professional.module').then((file) => file.AppProfessionalModule),
  staff: () => import('./staff/app-admin.module').then((file) => file.AppAdminModule),
};

/** Brings what a role can open, and nothing of the others. */
@Injectable({ providedIn: 'root' })
export class PortalLoaderService {
  private readonly injector = inject(Injector);
  private readonly router = inject(UIRouter);
  private readonly zone = inject(NgZone);

  /** Whatever is registered stays so, also when the start step after it has failed: a second time the router would refuse it. */
  private readonly registered = new Set<NgHybridStateDeclaration>();
  private readonly loadingModules: Partial<Record<Portal, boolean>> = {};
  private queue: Promise<unknown> = Promise.resolve();

  /** Without a role, what is open to visitors. Calls wait for each other, and what is there already is not loaded again. */
  loadModule(role?: string): Promise<void> {
    const loading = this.queue.then(() => this.load(role));
    this.queue = loading.catch(() => undefined);
    return loading;
  }

  private async load(role: string | undefined): Promise<void> {
    const states = await foundStates();
    this.register(states.flatMap(({ open = [] }) => open));
    if (role) this.register(states.flatMap(({ everyone = [] }) => everyone));

    const portal = portalOf(role);
    if (portal && !this.loadingModules[portal]) {
      this.register(states.flatMap((file) => file[portal] ?? []));
      const { injector } = this.loadRouterModuleFactory(await portals[portal]());
      await injector.get(PORTAL_INITIALIZER)();
      this.loadingModules[portal] = true;
    }

    // The first look at the address comes later, when it is known where the visit begins.
    if (this.router.globals.current.name) this.zone.run(() => this.router.urlService.sync());
  }

  /** Creates a module and registers the states that it declares. */
  loadRouterModuleFactory<Module>(module: Type<Module>): NgModuleRef<Module> {
    const created = createNgModule(module, this.injector);
    const declared = multiProviderParentChildDelta(this.injector, created.injector, UIROUTER_MODULE_TOKEN as InjectionToken<RootModule>);
    this.register(declared.flatMap(({ states = [] }) => states as NgHybridStateDeclaration[]));
    return created;
  }

  /** One faulty state takes no other with it. */
  private register(states: NgHybridStateDeclaration[]): void {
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

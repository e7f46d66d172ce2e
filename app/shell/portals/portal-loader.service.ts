import { Injectable, Injector, NgZone, inject } from '@angular/core';
import { UpgradeModule } from '@angular/upgrade/static';
import { HomeRoute } from '@app/core/links/home-route';
import { FEATURES, FIND_FEATURES, type Feature, type Load } from '@app/core/portals/feature';
import { type Portal, itemsFor, portalOf } from '@app/core/portals/portal';
import { AuthRouteHelper } from '@app/features/auth/api/auth-route.helper';
import type { Ng2StateDeclaration } from '@uirouter/angular';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { UIRouter } from '@uirouter/core';
import type { auto } from 'angular';
import { homePage } from '../home/home-page';

/** The legacy generation keeps the frames of most roles, and gives the router the one that is needed. */
export interface RoleShells {
  load(portal: Exclude<Portal, 'staff'>): Promise<void>;
}

/** Brings what a role can open, and nothing of the others. */
@Injectable({ providedIn: 'root' })
export class PortalLoaderService {
  /** They arrive with the first portal. */
  private readonly features = inject(FEATURES) as Feature[];
  private readonly findFeatures = inject(FIND_FEATURES);
  private readonly injector = inject(Injector);
  private readonly router = inject(UIRouter);
  private readonly zone = inject(NgZone);

  /** Whatever is registered stays so, also when the start after it has failed: a second time the router would refuse it. */
  private readonly registered = new Set<NgHybridStateDeclaration>();
  private readonly started = new Set<Portal>();
  private areFeaturesFound = false;
  private queue: Promise<unknown> = Promise.resolve();

  /** Without a role, what is open to visitors. Calls wait for each other, and what is there already is not loaded again. */
  loadModule(role?: string): Promise<void> {
    const loading = this.queue.then(() => this.load(role));
    this.queue = loading.catch(() => undefined);
    return loading;
  }

  /** Asks for what every portal needs, while the host still has to say whose it is. */
  prepare(): void {
    for (const loading of [this.findFeatures(), import('./portal-start.service')]) loading.catch(() => undefined);
  }

  private async load(role: string | undefined): Promise<void> {
    const portal = portalOf(role);
    if (role && !this.areFeaturesFound) {
      this.features.push(...(await this.findFeatures()));
      this.areFeaturesFound = true;
    }
    this.register(this.features.flatMap(({ states }) => [...(states?.open ?? []), ...(role ? itemsFor(portal, states) : [])]));

    if (portal && !this.started.has(portal)) {
      await this.start(portal);
      this.started.add(portal);
    }

    // The first look at the address comes later, when it is known where the visit begins.
    if (this.router.globals.current.name) this.zone.run(() => this.router.urlService.sync());
  }

  /** Everything is asked for at once: over a slow line, one file after the other takes seconds. */
  private async start(portal: Portal): Promise<void> {
    const path = this.router.urlService.path();
    const parts = this.features.flatMap(({ startSteps }): Load[] => itemsFor(portal, startSteps));
    if (path === HomeRoute.Main || AuthRouteHelper.isAuthRoute(path)) parts.push(homePage(this.features, portal));
    for (const load of parts) void load().catch(() => undefined);
    const [{ PortalStartService }] = await Promise.all([import('./portal-start.service'), this.loadShell(portal)]);
    await this.injector.get(PortalStartService).start(portal);
  }

  private async loadShell(portal: Portal): Promise<void> {
    const $injector: auto.IInjectorService = this.injector.get(UpgradeModule).$injector;
    if (portal === 'staff') (await import('./staff-shell')).registerStaffShell($injector);
    else await $injector.get<RoleShells>('RoleShells').load(portal);
  }

  /** One faulty state takes no other with it. "/notes_archive" comes before "/notes", whose stand-in would answer to it as well. */
  private register(states: NgHybridStateDeclaration[]): void {
    const added = states.filter((each) => !this.registered.has(each));
    for (const state of added.sort((one, other) => (other.url?.length ?? 0) - (one.url?.length ?? 0))) {
      this.registered.add(state);
      try {
        this.router.stateRegistry.register(state as Ng2StateDeclaration);
      } catch (error) {
        console.error(`The state "${state.name}" was left out.`, error);
      }
    }
  }
}

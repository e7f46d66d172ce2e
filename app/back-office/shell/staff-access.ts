import { Injectable, inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import { HomeRoute } from '@app/core/links/home-route';
import { FEATURES } from '@app/core/portals/feature';
import type { StartStep } from '@app/core/portals/start-step';
import type { GuardResult } from '@app/core/router/guard-runner';
import { UserService } from '@app/core/user/user.service';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { isWithin } from '@app/shell/sidebar/sidebar-link';
import { type RawParams, type StateRule, type TargetState, type Transition, UIRouter } from '@uirouter/core';
import { staffGroups } from './api/staff-groups';

/** Each address of the back office is open to those who find it in their sidebar. No state has to say so again. */
@Injectable({ providedIn: 'root' })
export class StaffAccess extends BaseGuard implements StartStep {
  private readonly features = inject(FEATURES);
  private readonly navigation = inject(NavigationService);
  private readonly router = inject(UIRouter);
  private readonly userService = inject(UserService);

  async start(): Promise<void> {
    this.router.transitionService.onStart({}, (transition) => this.canActivate(transition));
  }

  async canActivate(transition: Transition): Promise<GuardResult> {
    if (!this.userService.isAdmin()) return true;
    const path = this.router.stateService.href(transition.to(), transition.params())?.split('?')[0];
    if (path === HomeRoute.Main) return (await this.home()) ?? true;
    const entries = this.features.flatMap(({ navigation }) => navigation?.staff ?? []);
    const found = entries
      .filter(({ route, otherRoute }) => path && [route, otherRoute].flat().some((each) => isWithin(path, each)))
      .sort((one, other) => other.route.length - one.route.length)[0];
    return !found || this.navigation.isAllowed(found) || this.reject(transition);
  }

  /** Staff begin with the first page of their sidebar. */
  private async home(): Promise<TargetState | undefined> {
    const entries = this.navigation.entries();
    const first = staffGroups.flatMap(({ key }) => entries.find(({ group }) => group === key) ?? [])[0];
    if (!first) return undefined;
    const { stateService, urlService } = this.router;
    const find = () => {
      const found = urlService.match({ path: first.route });
      return found?.rule.type === 'STATE' ? { state: (found.rule as StateRule).state, params: found.match as RawParams } : undefined;
    };
    // The stand-in of a module that hasn't come knows none of its pages: whoever came by an unknown address would wait for ever.
    const known = find();
    if (known?.state.lazyLoad) await stateService.lazyLoad(known.state.name);
    const page = find();
    return page && stateService.target(page.state.name, page.params);
  }
}

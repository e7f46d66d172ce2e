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

  canActivate(transition: Transition): GuardResult {
    if (!this.userService.isAdmin()) return true;
    const path = this.router.stateService.href(transition.to(), transition.params())?.split('?')[0];
    if (path === HomeRoute.Main) return this.home() ?? true;
    const entries = this.features.flatMap(({ navigation }) => navigation?.staff ?? []);
    const found = entries
      .filter(({ route, otherRoute }) => path && [route, otherRoute].flat().some((each) => isWithin(path, each)))
      .sort((one, other) => other.route.length - one.route.length)[0];
    return !found || this.navigation.isAllowed(found) || this.reject(transition);
  }

  /** Staff begin with the first page of their sidebar. */
  private home(): TargetState | undefined {
    const entries = this.navigation.entries();
    const first = staffGroups.flatMap(({ key }) => entries.find(({ group }) => group === key) ?? [])[0];
    const found = first && this.router.urlService.match({ path: first.route });
    if (found?.rule.type !== 'STATE') return undefined;
    return this.router.stateService.target((found.rule as StateRule).state, found.match as RawParams);
  }
}

/*
 * Sends phones past a choice page straight to the state named in its data, and lets desktops in.
 * The redirect is looked up in the data of the state being entered, by its class.
 */
import { Injectable, inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import type { GuardResult } from '@app/core/router/guard-runner';
import { RouteDataUtil } from '@app/core/router/route-data.util';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { Transition } from '@uirouter/core';
import { LeaseScenarioMobileRedirect } from './lease-scenario-mobile-redirect';

/** Spares phones the choice between the two forms: they have room for one of them alone. */
@Injectable({ providedIn: 'root' })
export class LeaseScenarioMobileGuard extends BaseGuard {
  private readonly isDesktop = inject(MediaService).isDesktop;

  canActivate(transition: Transition): GuardResult {
    const redirect = RouteDataUtil.getData(transition.to().data, LeaseScenarioMobileRedirect);
    if (!redirect) {
      console.error(
        `[LeaseScenarioMobileGuard]: LeaseScenarioMobileRedirect is not set! In order to use LeaseScenarioMobileGuard you need to set LeaseScenarioMobileRedirect data inside state that is being guarded: "data: { scenarioRedirect: new LeaseScenarioMobileRedirect('leases.wizard.add') }"`,
      );
      // Without a redirect there is nowhere to send a phone, so the page opens on it as well, and
      // the log tells the developer.
      return true;
    }
    if (this.isDesktop()) return true;
    // The parameters go along, so the wizard opens for the same tenant or unit. One target serves
    // as both redirect and fallback.
    const wizard = { name: redirect.add, params: transition.params() };
    return this.reject(transition, { redirectState: wizard, fallbackState: wizard });
  }
}

import { inject } from '@angular/core';
import { AuthRoute } from '@app/features/auth/api/auth-route';
import { Param, type RawParams, type Transition } from '@uirouter/core';
import { FailureNotice } from '../failure-notice';
import type { GuardResult, RouteGuard } from '../router/guard-runner';
import { RedirectDataUtil, type RedirectTarget } from '../router/redirect-data.util';

interface Refusal {
  /** Where a user goes who comes from another page; without it they stay there. */
  redirectState?: RedirectTarget | null;
  /** Where the first page of a visit leads instead; without it, home. */
  fallbackState?: RedirectTarget | null;
  /** Tells those who come from another page why they don't get on. */
  notice?: string;
}

export abstract class BaseGuard implements RouteGuard {
  private readonly failureNotice = inject(FailureNotice);

  abstract canActivate(transition: Transition): GuardResult | Promise<GuardResult>;

  /** Keeps the user out of the page that they are about to enter. */
  protected reject(transition: Transition, { redirectState, fallbackState, notice }: Refusal = {}): GuardResult {
    const [from = '', to = ''] = [transition.from().name, transition.to().name];
    // Who has just signed in has no other page to stay on.
    const hasPage = !!from && (!from.startsWith(AuthRoute.Main) || to.startsWith(AuthRoute.Main));
    if (hasPage && notice) this.failureNotice.error(notice);

    const isOnPage = hasPage && from !== to;
    const redirect = RedirectDataUtil.getRedirectData(transition, isOnPage ? redirectState : fallbackState);
    if (!redirect && isOnPage) return false;
    const [name, params] = redirect ?? ['home.main'];
    // To send somebody to where they have just been turned away would never end.
    if (leadsBack(transition, name, params)) return false;
    // What has no address of its own stands at that of the page.
    const hasAddress = transition.router.stateRegistry.get(name)?.url !== undefined;
    return transition.router.stateService.target(name, params, hasAddress ? {} : { location: false });
  }
}

function leadsBack(transition: Transition, name: string, params?: RawParams): boolean {
  const declared = transition.$to().parameters();
  return name === transition.to().name && Param.equals(declared, Param.values(declared, params), transition.params());
}

import { Injectable, inject } from '@angular/core';
import { AuthenticationTokenService } from '@app/core/auth/authentication-token.service';
import { isRefused, toldFailures } from '@app/core/http/error-body';
import { PageLocationService } from '@app/core/http/page-location.service';
import { HomeRoute } from '@app/core/links/home-route';
import { isFutureState } from '@app/core/router/hybrid-router';
import { RouterUrlUtil } from '@app/core/router/router-url.util';
import { AuthRoute } from '@app/features/auth/api/auth-route';
import { NotifyService } from '@app/ui/notify/notify.service';
import { RejectType, type Transition, UIRouter } from '@uirouter/core';
import { showStartFailure } from './start-failure';

/** Says so when a page or a dialog doesn't open: offline its code can't be loaded, nor by a page that is older than the last release. */
@Injectable({ providedIn: 'root' })
export class UnopenedPageService {
  private readonly notifyService = inject(NotifyService);
  private readonly pageLocationService = inject(PageLocationService);
  private readonly router = inject(UIRouter);
  private readonly tokens = inject(AuthenticationTokenService);

  listen(): void {
    // Before the router takes the address back.
    this.router.transitionService.onError({}, (transition) => this.tell(transition), { priority: 1 });
    const missing = new WeakSet<Error>();
    addEventListener('vite:preloadError', ({ payload }) => missing.add(payload));
    // What is loaded ahead may fail in silence, and pages are told of above.
    addEventListener('unhandledrejection', ({ reason }) => {
      if (missing.has(reason)) this.notifyService.error($localize`This can't be opened right now. Please try again, or reload the page.`);
    });
  }

  private tell(transition: Transition): void {
    const { type, detail } = transition.error();
    // The interceptors tell of refused requests, and nobody yet of a host that doesn't answer.
    if (type !== RejectType.ERROR || isRefused(detail) || toldFailures.has(detail)) return;
    // Who has just signed in has no other page to stay on.
    if (transition.from().name?.startsWith(AuthRoute.Main) && this.tokens.accessToken) return showStartFailure(detail);
    const address = this.addressOf(transition);
    this.notifyService.error($localize`This page can't be opened right now.`, {
      action: { label: $localize`Try again`, act: () => this.open(address) },
    });
  }

  /** Only a new page knows the files of a new release. Offline there is none to be had, so this one stays. */
  private open(address: string): void {
    const { urlService } = this.router;
    if (navigator.onLine) this.pageLocationService.assign(RouterUrlUtil.routerHref(urlService.config, address));
    else urlService.url(address);
  }

  /** What stands in for a module is only opened by address. */
  private addressOf(transition: Transition): string {
    if (isFutureState(transition.to())) return this.router.urlService.url();
    return transition.$to().url?.format(transition.params()) ?? HomeRoute.Main;
  }
}

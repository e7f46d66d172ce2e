import { type HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { Injectable, NgZone, inject } from '@angular/core';
import { AuthenticationTokenService } from '@app/core/auth/authentication-token.service';
import { endEarlySignIn } from '@app/core/early-page';
import { CompanyDeactivatedError } from '@app/core/http/company-deactivated-error';
import { isRefused } from '@app/core/http/error-body';
import { PATIENCE } from '@app/core/http/patience';
import type { User } from '@app/core/user/user';
import { UserStateService } from '@app/core/user/user-state.service';
import { AuthRoute } from '@app/features/auth/api/auth-route';
import { AuthRouteHelper } from '@app/features/auth/api/auth-route.helper';
import { LogoutRoute } from '@app/features/auth/api/logout-route';
import { SignOutService } from '@app/features/auth/api/sign-out.service';
import { RejectType, UIRouter } from '@uirouter/core';
import { firstValueFrom, from, timeout } from 'rxjs';
import { EntryService } from '../entry/entry.service';
import { PortalLoaderService } from '../portals/portal-loader.service';
import { UnopenedPageService } from './unopened-page.service';

/** Leads from the started generations to the first screen. Until then the router leaves the address alone: it wouldn't know its states. */
@Injectable({ providedIn: 'root' })
export class SessionStartService {
  private readonly entryService = inject(EntryService);
  private readonly portalLoader = inject(PortalLoaderService);
  private readonly signOutService = inject(SignOutService);
  private readonly tokens = inject(AuthenticationTokenService);
  private readonly userStateService = inject(UserStateService);
  private readonly router = inject(UIRouter);
  private readonly unopenedPageService = inject(UnopenedPageService);
  private readonly zone = inject(NgZone);

  async start(): Promise<void> {
    await this.entryService.startVisit(await this.loadUser());

    const shown = this.firstScreen();
    this.zone.run(() => {
      this.router.urlService.listen();
      this.router.urlService.sync();
    });
    await shown;
    // Else that page takes over what was typed until now.
    if (this.router.globals.current.name !== AuthRoute.Login) endEarlySignIn();
    this.unopenedPageService.listen();
  }

  /** Rejects when the first screen can't be loaded: there is no other one to stay on. */
  private firstScreen(): Promise<void> {
    const { transitionService } = this.router;
    return new Promise((resolve, reject) => {
      const ignoreFailures = transitionService.onError({}, (transition) => {
        const { type, detail } = transition.error();
        if (type === RejectType.ERROR) reject(detail);
      });
      transitionService.onSuccess(
        {},
        () => {
          ignoreFailures();
          resolve();
        },
        { invokeLimit: 1 },
      );
    });
  }

  private async loadUser(): Promise<User | null> {
    const path = this.router.urlService.path();
    if (!this.tokens.accessToken) await this.signOutService.finish();
    // Whoever wants to leave needs nobody's permission.
    if (!this.tokens.accessToken || path === LogoutRoute.Logout) return null;
    this.portalLoader.prepare();
    try {
      return (await firstValueFrom(from(this.userStateService.refreshUserData()).pipe(timeout(PATIENCE.start)))).user;
    } catch (error) {
      const { status, error: body } = error as Partial<HttpErrorResponse>;
      if (CompanyDeactivatedError.isCompanyDeactivatedError(body)) await this.openClosedPage();
      // The session is over, or the host refuses this user: somebody else may still sign in.
      else if (!this.tokens.accessToken || (isRefused(error) && AuthRouteHelper.isAuthRoute(path))) return null;
      // Else the browser is on its way to the page about the maintenance.
      else if (status !== HttpStatusCode.ServiceUnavailable) throw error;
      return new Promise(() => undefined);
    }
  }

  /** The request has asked for it already, when the router did not know it yet. */
  private async openClosedPage(): Promise<void> {
    await this.portalLoader.loadModule();
    this.zone.run(() => this.router.stateService.go('deactivated.view', { force: true }, { location: 'replace' }));
  }
}

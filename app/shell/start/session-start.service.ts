import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { Injectable, NgZone, inject } from '@angular/core';
import { AuthenticationTokenService } from '@app/core/auth/authentication-token.service';
import { CompanyDeactivatedError } from '@app/core/http/company-deactivated-error';
import type { User } from '@app/core/user/user';
import { UserStateService } from '@app/core/user/user-state.service';
import { RejectType, UIRouter } from '@uirouter/core';
import { EntryService } from '../entry/entry.service';
import { PortalLoaderService } from '../portals/portal-loader.service';

/** Leads from the started generations to the first screen. Until then the router leaves the address alone: it wouldn't know its states. */
@Injectable({ providedIn: 'root' })
export class SessionStartService {
  private readonly entryService = inject(EntryService);
  private readonly portalLoader = inject(PortalLoaderService);
  private readonly tokens = inject(AuthenticationTokenService);
  private readonly userStateService = inject(UserStateService);
  private readonly router = inject(UIRouter);
  private readonly zone = inject(NgZone);

  async start(): Promise<void> {
    await this.entryService.startVisit(await this.loadUser());

    const shown = this.firstScreen();
    this.zone.run(() => {
      this.router.urlService.listen();
      this.router.urlService.sync();
    });
    await shown;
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
    if (!this.tokens.accessToken) return null;
    try {
      return (await this.userStateService.refreshUserData()).user;
    } catch (error) {
      const failure = error instanceof HttpErrorResponse ? error : undefined;
      if (CompanyDeactivatedError.isCompanyDeactivatedError(failure?.error)) await this.openClosedPage();
      // Else the browser is on its way to another page: the sign-in, or the one about the maintenance.
      else if (failure?.status !== HttpStatusCode.ServiceUnavailable && this.tokens.accessToken) throw error;
      return new Promise(() => undefined);
    }
  }

  /** The request has asked for it already, when the router did not know it yet. */
  private async openClosedPage(): Promise<void> {
    await this.portalLoader.loadModule();
    this.zone.run(() => this.router.stateService.go('deactivated.view', { force: true }, { location: 'replace' }));
  }
}

import { Injectable, Injector, NgZone, inject } from '@angular/core';
import { AuthenticationTokenService } from '@app/core/auth/authentication-token.service';
import type { User } from '@app/core/user/user';
import { UserStateService } from '@app/core/user/user-state.service';
import type { Ng2StateDeclaration } from '@uirouter/angular';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { RejectType, UIRouter } from '@uirouter/core';
import { foundStates } from '../portals/found-states';
import { plainRootState } from '../portals/plain/plain-root.state';
import { ENTRY_STEPS } from './start-steps';

/** Leads from the started generations to the first screen. Until then the router leaves the address alone: it wouldn't know its states. */
@Injectable({ providedIn: 'root' })
export class SessionStartService {
  private readonly tokens = inject(AuthenticationTokenService);
  private readonly userStateService = inject(UserStateService);
  private readonly injector = inject(Injector);
  private readonly router = inject(UIRouter);
  private readonly zone = inject(NgZone);

  async start(): Promise<void> {
    const [user, states] = await Promise.all([this.loadUser(), foundStates()]);
    const { stateRegistry, urlService } = this.router;
    for (const state of states.flatMap(({ open = [], everyone = [] }) => [...open, ...everyone])) this.register(state);
    for (const step of this.injector.get(ENTRY_STEPS)) await step(user);
    if (!stateRegistry.get('app.root')) stateRegistry.register(plainRootState);

    const shown = this.firstScreen();
    this.zone.run(() => {
      urlService.listen();
      urlService.sync();
    });
    await shown;
  }

  /** One faulty state takes no other with it. */
  private register(state: NgHybridStateDeclaration): void {
    try {
      this.router.stateRegistry.register(state as Ng2StateDeclaration);
    } catch (error) {
      console.error(`The state "${state.name}" was left out.`, error);
    }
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
    return this.tokens.accessToken ? (await this.userStateService.refreshUserData()).user : null;
  }
}

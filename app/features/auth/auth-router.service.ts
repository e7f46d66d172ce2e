import { Injectable, InjectionToken, inject } from '@angular/core';
import { ObjectHelper } from '@app/core/model/object.helper';
import { TransitionHookUtil } from '@app/core/router/transition-hook.util';
import { type RawParams, UIRouter } from '@uirouter/core';
import { Subject } from 'rxjs';

/** Whether the sign-in screens stand in a dialog, where they must leave the page's address alone. */
export const AUTH_MODAL = new InjectionToken<boolean>('AUTH_MODAL', { providedIn: 'root', factory: () => false });

export interface AuthRouterState {
  name: string;
  /** Those that have a value. */
  params: RawParams;
}

/** The only way in which sign-in screens learn their parameters and move on: a dialog can put another one in its place. */
@Injectable({ providedIn: 'root' })
export class AuthRouterService {
  private readonly router = inject(UIRouter);

  state: AuthRouterState = getState(this.router.globals.current.name, { ...this.router.globals.params });
  readonly onFinish$ = new Subject<{ from: AuthRouterState; to: AuthRouterState }>();

  constructor() {
    TransitionHookUtil.getHookObservable(this.router.transitionService.onFinish).subscribe((transition) => {
      this.state = getState(transition.to().name, transition.params());
      this.onFinish$.next({ from: getState(transition.from().name, transition.params('from')), to: this.state });
    });
  }

  /** The e-mail address goes along to the next screen, unless another one is given. */
  navigate(name: string, params: RawParams = {}): void {
    // What a screen takes out of its own address must not come back with the browser's button.
    this.router.stateService.go(name, params, { location: name === this.state.name ? 'replace' : true });
  }

  back(): void {
    history.back();
  }
}

const getState = (name = '', params: RawParams): AuthRouterState => ({ name, params: ObjectHelper.getObjectWithoutNulls(params) });

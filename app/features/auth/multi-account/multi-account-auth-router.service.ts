import { Injectable } from '@angular/core';
import { type RawParams, equals } from '@uirouter/core';
import { Subject } from 'rxjs';
import { AuthRoute } from '../api/auth-route';
import type { AuthRouterService, AuthRouterState } from '../auth-router.service';

/** Moves among the sign-in screens of a dialog, and leaves the address of the page alone. */
@Injectable()
export class MultiAccountAuthRouterService implements Pick<AuthRouterService, 'state' | 'onFinish$' | 'navigate' | 'back'> {
  state: AuthRouterState = { name: AuthRoute.Login, params: {} };
  readonly history: AuthRouterState[] = [];
  readonly onFinish$ = new Subject<{ from: AuthRouterState; to: AuthRouterState }>();

  /** What a screen needs, and where whoever comes without it is led instead. */
  private readonly rules: Partial<Record<string, [isAllowed: (params: RawParams) => boolean, otherwise: AuthRoute]>> = {
    [AuthRoute.LoginCode]: [has('email'), AuthRoute.Login],
    [AuthRoute.Signup]: [has('role'), AuthRoute.SignupRole],
    [AuthRoute.SignupCode]: [has('email'), AuthRoute.Signup],
    [AuthRoute.SocialInfo]: [has('id', 'provider'), AuthRoute.Signup],
    [AuthRoute.ResetPasswordCode]: [has('email'), AuthRoute.ResetPasswordEmail],
    [AuthRoute.ResetPasswordChange]: [has('email'), AuthRoute.ResetPasswordEmail],
  };

  navigate(name: string, params: RawParams = {}): void {
    if (name === this.state.name && equals(params, this.state.params)) return;
    const [isAllowed, otherwise] = this.rules[name] ?? [];
    if (isAllowed && !isAllowed(params)) return this.navigate(otherwise!);
    this.history.push(this.state);
    this.move({ name, params });
  }

  back(): void {
    const earlier = this.history.pop();
    if (earlier) this.move(earlier);
  }

  private move(to: AuthRouterState): void {
    const from = this.state;
    this.state = to;
    this.onFinish$.next({ from, to });
  }
}

const has =
  (...names: string[]) =>
  (params: RawParams): boolean =>
    names.every((name) => params[name]);

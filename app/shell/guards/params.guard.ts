/*
 * Keeps a state from being entered without the parameters it needs. `RouteRequiredParams` in the
 * state's data lists them or brings a test of the whole transition, and may say where a refused
 * one goes.
 */
import { Injectable } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import { wholeData } from '@app/core/guards/whole-data';
import type { GuardResult } from '@app/core/router/guard-runner';
import { RouteDataUtil } from '@app/core/router/route-data.util';
import type { Transition } from '@uirouter/core';
import { RouteRequiredParams } from './route-required-params';

@Injectable({ providedIn: 'root' })
export class ParamsGuard extends BaseGuard {
  canActivate(transition: Transition): GuardResult {
    const settings = RouteDataUtil.getData(wholeData(transition.to().data), RouteRequiredParams);
    if (!settings) {
      console.error(
        `[ParamsGuard]: RouteRequiredParams is not set! In order to use ParamsGuard you need to set RouteRequiredParams data inside state that is being guarded: "data: { requiredParams: new RouteRequiredParams(['code']) }"`,
      );
      return true;
    }
    const { params, redirect } = settings;
    const given = transition.params();
    // Only null and undefined count as missing: 0 and an empty string are given. With `['code']`
    // and no `code` the result is false, while an empty list is complete.
    const isComplete = typeof params === 'function' ? params(transition) : params.every((name) => given[name] != null);
    return isComplete || this.reject(transition, { redirectState: redirect, fallbackState: redirect });
  }
}

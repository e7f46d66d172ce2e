import { Injectable } from '@angular/core';
import type { Transition } from '@uirouter/core';
import type { GuardResult } from '../router/guard-runner';
import { RouteDataUtil } from '../router/route-data.util';
import { BaseGuard } from './base.guard';
import { RouteRequiredParams } from './route-required-params';
import { wholeData } from './whole-data';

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
    const isComplete = typeof params === 'function' ? params(transition) : params.every((name) => given[name] != null);
    return isComplete || this.reject(transition, { redirectState: redirect, fallbackState: redirect });
  }
}

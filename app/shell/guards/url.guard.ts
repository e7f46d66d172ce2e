/*
 * Compares parameters of the address with the enums in the state's `UrlValidators`. The transition
 * passes when every validator accepts its parameter, and otherwise `reject` gets the `RouteTarget`
 * as its destination.
 */
import { Injectable } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import { wholeData } from '@app/core/guards/whole-data';
import type { GuardResult } from '@app/core/router/guard-runner';
import { RouteDataUtil } from '@app/core/router/route-data.util';
import { RouteTarget } from '@app/core/router/route-target';
import type { Transition } from '@uirouter/core';
import { UrlValidators } from './url-validator';

/** Sends those whose address holds an unknown value to the `RouteTarget` of the state's data. */
@Injectable({ providedIn: 'root' })
export class UrlGuard extends BaseGuard {
  canActivate(transition: Transition): GuardResult {
    const data = wholeData(transition.to().data);
    const settings = RouteDataUtil.getData(data, UrlValidators);
    if (!settings) {
      console.error(
        '[UrlGuard]: UrlValidators is not set! In order to use UrlGuard you need to set UrlValidators data inside state that is being guarded: "data: { validators: new UrlValidators([...]) }"',
      );
      return true;
    }
    const params = transition.params();
    // `flat` lets the data hold one validator or a list. An absent parameter is compared as the
    // text "undefined", so it is refused unless the enum has that value.
    if ([settings.validators].flat().every((validator) => validator.isValid(params[validator.key]))) return true;

    const target = RouteDataUtil.getData(data, RouteTarget);
    // The target's own parameters come last and win: `{ id: 5, tab: 'x' }` and a target with `{
    // tab: 'list' }` give `{ id: 5, tab: 'list' }`.
    const redirect = target?.settings?.inherit ? { name: target.name, params: { ...params, ...target.params } } : target;
    return this.reject(transition, { redirectState: redirect, fallbackState: redirect });
  }
}

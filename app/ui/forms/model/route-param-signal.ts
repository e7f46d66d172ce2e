import { type Signal, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { map } from 'rxjs';

/** A parameter of the current state, up to date after every navigation. */
export const routeParamSignal = <Value = string | undefined>(name: string): Signal<Value> =>
  toSignal(inject(HybridActivatedRoute).params.pipe(map((params) => params[name] as Value)), { requireSync: true });

/** The router keeps the parameters of the path and of the query together. */
export const routeQueryParamSignal = routeParamSignal;

import type { Transition } from '@uirouter/core';
import type { RedirectTarget } from '../router/redirect-data.util';

/** Stands in a state's data, for `ParamsGuard`: the parameters without which a page makes no sense, or a test of its own. */
export class RouteRequiredParams {
  constructor(
    readonly params: string[] | ((transition: Transition) => boolean),
    readonly redirect?: RedirectTarget,
  ) {}
}

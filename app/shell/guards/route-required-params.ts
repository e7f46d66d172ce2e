import type { RedirectTarget } from '@app/core/router/redirect-data.util';
import type { Transition } from '@uirouter/core';

/** Stands in a state's data, for `ParamsGuard`: the parameters without which a page makes no sense, or a test of its own. */
export class RouteRequiredParams {
  constructor(
    readonly params: string[] | ((transition: Transition) => boolean),
    readonly redirect?: RedirectTarget,
  ) {}
}

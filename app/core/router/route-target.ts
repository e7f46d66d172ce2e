import type { RawParams } from '@uirouter/core';

/** Where to send the user instead; a guard finds it in the state's data. */
export class RouteTarget {
  constructor(
    readonly name: string,
    readonly params: RawParams = {},
    /** With `inherit` the parameters are laid over those of the transition that was turned away. */
    readonly settings?: { inherit?: boolean },
  ) {}
}

import type { Breakpoint } from '@app/ui/services/viewport/media.service';

/** Stands in a state's data, for `MediaGuard`: from `min` on, and below `max`. */
export class RouteMediaRange {
  readonly min?: Breakpoint;
  readonly max?: Breakpoint;

  constructor(range: { min?: Breakpoint; max?: Breakpoint }) {
    Object.assign(this, range);
  }
}

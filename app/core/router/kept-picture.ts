import type { NgZone } from '@angular/core';
import type { UIRouter } from '@uirouter/core';
import { whenDrawn } from './drawn-page';

/** A page whose data takes longer shows its frame meanwhile. */
const PATIENCE = 300;

/** The old page stays in sight until the new one has its data: between two pages, an empty one would flicker. */
export function keepPicture({ transitionService }: UIRouter, zone: NgZone): void {
  transitionService.onFinish({}, (transition) => {
    if (transition.dynamic() || !transition.from().name || !document.startViewTransition) return undefined;
    return new Promise<void>((leave) => {
      zone.runOutsideAngular(() => {
        // Called as soon as the browser has the picture of the old page, which it shows until the promise resolves.
        const change = document.startViewTransition(async () => {
          leave();
          await transition.promise.catch(() => undefined);
          await whenDrawn();
        });
        setTimeout(() => change.skipTransition(), PATIENCE);
        // Skipped: by the line above, by the next step, or since nobody looks at the page.
        change.ready.catch(() => undefined);
      });
    });
  });
}

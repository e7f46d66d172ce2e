import type { NgZone } from '@angular/core';
import type { Transition, UIRouter } from '@uirouter/core';

/** A page whose data takes longer shows its frame meanwhile. */
const PATIENCE = 300;

/** The old page stays in sight until the new one has its data: between two pages, an empty one would flicker. */
export function keepPicture({ transitionService }: UIRouter, zone: NgZone): void {
  transitionService.onFinish({}, (transition) => {
    if (transition.dynamic() || !transition.from().name || !document.startViewTransition) return undefined;
    return new Promise<void>((leave) => {
      zone.runOutsideAngular(() => {
        // Called as soon as the browser has the picture of the old page, which it shows until the promise resolves.
        const change = document.startViewTransition(() => {
          leave();
          return becomeDrawn(transition);
        });
        setTimeout(() => change.skipTransition(), PATIENCE);
        // Skipped: by the line above, by the next step, or since nobody looks at the page.
        change.ready.catch(() => undefined);
      });
    });
  });
}

async function becomeDrawn(transition: Transition): Promise<void> {
  await transition.promise.catch(() => undefined);
  if (isDrawn()) return;
  await new Promise<void>((resolve) => {
    const changes = new MutationObserver(() => {
      if (!isDrawn()) return;
      changes.disconnect();
      resolve();
    });
    changes.observe(document.body, { attributeFilter: ['aria-busy'], characterData: true, childList: true, subtree: true });
  });
}

function isDrawn(): boolean {
  const page = document.querySelector('main ui-view') ?? document.body;
  return !page.querySelector('[aria-busy=true]') && !!page.textContent.trim();
}

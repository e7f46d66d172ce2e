/*
 * Evaluates the press-callback expression once a touch has lasted 800 milliseconds. The touch
 * starts a timer, and its end or cancellation clears it.
 */
import type { NgZone } from '@angular/core';
import type { IDirective, IParseService } from 'angular';

const TOUCH_DURATION = 800;

/** Answers a finger that rests on its element: `<div custom-press press-callback="…">`. */
export function customPress($parse: IParseService, zone: NgZone): IDirective {
  return {
    restrict: 'A',
    link(scope, element, attributes) {
      const host = element[0]!;
      const press = $parse(attributes['pressCallback']);
      let timer: ReturnType<typeof setTimeout> | undefined;
      const end = () => {
        clearTimeout(timer);
        timer = undefined;
      };
      const start = () => {
        // A second finger finds the timer running and doesn't start another.
        timer ??= setTimeout(() => {
          end();
          zone.run(() => press(scope));
        }, TOUCH_DURATION);
      };
      // Touches that never become a press cause no change detection this way.
      zone.runOutsideAngular(() => {
        host.addEventListener('touchstart', start, { passive: true });
        // The browser scrolls in place of the finger's end.
        for (const event of ['touchend', 'touchcancel']) host.addEventListener(event, end);
      });
      // Otherwise a pending timer would evaluate the callback on a destroyed scope.
      scope.$on('$destroy', end);
    },
  };
}
customPress.$inject = ['$parse', 'NgZone'];

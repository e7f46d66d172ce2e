/*
 * Evaluates the left or right callback when a finger has swept over the element. The start of a
 * touch is kept, and at its end swipeDirection judges the distance covered.
 */
import type { NgZone } from '@angular/core';
import type { IDirective, IParseService } from 'angular';
import { swipeDirection } from '../../core/routing/app-root.component';

/** `<div custom-swipe swipe-callback-left="…" swipe-callback-right="…">`. What is marked `disable-custom-swipe` within it starts none. */
export function customSwipe($parse: IParseService, zone: NgZone): IDirective {
  return {
    restrict: 'A',
    link(scope, element, attributes) {
      const host = element[0]!;
      const callbacks = { left: $parse(attributes['swipeCallbackLeft']), right: $parse(attributes['swipeCallbackRight']) };
      let start: Touch | undefined;
      zone.runOutsideAngular(() => {
        // A touch that begins in a marked element also overwrites the start of an earlier one, so
        // its end finds nothing to measure from.
        const begin = ({ changedTouches, target }: TouchEvent) =>
          (start = (target as Element).closest('[disable-custom-swipe]') ? undefined : changedTouches[0]);
        host.addEventListener('touchstart', begin, { passive: true });
        host.addEventListener('touchend', (event) => {
          const end = event.changedTouches[0];
          // Moving from 200 to 80 gives a horizontal distance of -120. Without a direction the
          // zone isn't entered.
          const direction = start && end && swipeDirection(end.pageX - start.pageX, end.pageY - start.pageY);
          if (direction) zone.run(() => callbacks[direction](scope, { $event: event }));
        });
      });
    },
  };
}
customSwipe.$inject = ['$parse', 'NgZone'];

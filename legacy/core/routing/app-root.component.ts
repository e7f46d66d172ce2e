/*
 * Turns touches on the outermost element into swipes to the left or right. The start of a touch is
 * remembered, its end is measured against it, and swipeDirection decides whether the way counts.
 * Handlers registered for that direction then get the event of the touch's end.
 */
import type { NgZone } from '@angular/core';
import type { IComponentOptions, IRootElementService } from 'angular';
import type { DeviceService } from '../utils/device.service';
import type { SwipeDirection, SwipeMediatorService } from '../utils/swipe-mediator.service';

/** Shorter ways are taps with an unsteady finger. */
const THRESHOLD = 15;

/** The outermost element of signed-in pages: holds the frame of the role, and hands swipes to the screen that answers them. */
class AppRootController {
  static readonly $inject = ['$element', 'DeviceService', 'NgZone', 'SwipeMediatorService'];

  isIOS = false;

  constructor(
    private readonly $element: IRootElementService,
    private readonly deviceService: DeviceService,
    private readonly zone: NgZone,
    private readonly swipeMediatorService: SwipeMediatorService,
  ) {}

  $onInit(): void {
    this.isIOS = this.deviceService.isIOS;
  }

  $postLink(): void {
    const element = this.$element[0]!;
    element.classList.add('app-root');
    // Listeners added inside the zone would set off change detection with every touch, even a tap.
    // The swipe method enters the zone again once there are handlers to call.
    this.zone.runOutsideAngular(() => {
      let start: Touch | undefined;
      element.addEventListener('touchstart', ({ changedTouches }) => (start = changedTouches[0]), { passive: true });
      element.addEventListener('touchend', (event) => {
        const end = event.changedTouches[0];
        const direction = start && end && swipeDirection(end.pageX - start.pageX, end.pageY - start.pageY);
        if (direction) this.swipe(direction, event);
      });
    });
  }

  private swipe(direction: SwipeDirection, event: TouchEvent): void {
    const handlers = this.swipeMediatorService.getGlobalActive(direction);
    if (handlers.length) this.zone.run(() => handlers.forEach(({ onSwipe }) => onSwipe?.(event)));
  }
}

export function swipeDirection(x: number, y: number): SwipeDirection | undefined {
  // A way of 30 to the left and 10 down has a length of about 31.6 and is wider than high, so it
  // gives 'left'. One of 20 by 20 is long enough, but as an exact diagonal gives undefined.
  if (Math.hypot(x, y) < THRESHOLD || Math.abs(x) <= Math.abs(y)) return undefined;
  return x < 0 ? 'left' : 'right';
}

export const appRoot: IComponentOptions = { controller: AppRootController, template: '<ui-view name="dashboard"></ui-view>' };

import type { IDirective, ITimeoutService } from 'angular';
import type { DeviceService } from '../../core/utils/device.service';

const FIELDS = ['.autofocus-control', 'textarea', 'input'];

/** Puts the cursor into the field that one begins with. On a phone the keyboard would cover the page. */
export function autofocus($timeout: ITimeoutService, deviceService: DeviceService): IDirective {
  return {
    restrict: 'A',
    link(_scope, element, attributes) {
      if (deviceService.isMobile) return;
      const focus = () => {
        const fields = FIELDS.map((selector) => element[0]!.querySelector<HTMLElement>(selector));
        fields.find(Boolean)?.focus({ preventScroll: !!attributes['preventScroll'] });
      };
      void $timeout(focus, 0, false);
    },
  };
}
autofocus.$inject = ['$timeout', 'DeviceService'];

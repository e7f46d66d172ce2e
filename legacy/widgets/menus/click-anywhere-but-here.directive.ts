import type { NgZone } from '@angular/core';
import type { IDirective, IParseService } from 'angular';
import { ngUtil } from '../../core/utils/ng-util';

/** Runs at every click in the page; with `is-open`, not at those on the element itself. */
export function clickAnywhereButHere($parse: IParseService, zone: NgZone): IDirective {
  return {
    restrict: 'A',
    link(scope, element, attributes) {
      const host = element[0]!;
      const act = $parse(attributes['clickAnywhereButHere']);
      const stay = (event: Event) => attributes['isOpen'] && event.stopPropagation();
      const leave = (event: Event) => ngUtil.safeApply(scope, () => act(scope, { $event: event }));
      const timer = zone.runOutsideAngular(() => {
        host.addEventListener('click', stay);
        // The click that has brought the element here isn't over yet.
        return setTimeout(() => document.addEventListener('click', leave));
      });
      scope.$on('$destroy', () => {
        clearTimeout(timer);
        host.removeEventListener('click', stay);
        document.removeEventListener('click', leave);
      });
    },
  };
}
clickAnywhereButHere.$inject = ['$parse', 'NgZone'];

import type { IDirective, INgModelController, ITimeoutService } from 'angular';

/** Runs after the model has taken over what was typed. */
export function asyncChange($timeout: ITimeoutService): IDirective {
  return {
    restrict: 'A',
    require: 'ngModel',
    link(scope, _element, attributes, model) {
      (model as INgModelController).$viewChangeListeners.push(() => void $timeout(() => scope.$eval(attributes['asyncChange'])));
    },
  };
}
asyncChange.$inject = ['$timeout'];

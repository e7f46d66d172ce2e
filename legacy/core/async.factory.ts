import type { NgZone } from '@angular/core';
import type angular from 'angular';

/** Makes an asynchronous function answer with a legacy promise, after which the legacy views show what has changed. */
export type AsyncFactory = <Args extends unknown[], Result>(
  run: (...args: Args) => Promise<Result>,
) => (...args: Args) => angular.IPromise<Result>;

export function asyncFactory(
  $log: angular.ILogService,
  $q: angular.IQService,
  $timeout: angular.ITimeoutService,
  zone: NgZone,
): AsyncFactory {
  return <Args extends unknown[], Result>(run: (...args: Args) => Promise<Result>) => {
    if (typeof run !== 'function') {
      $log.error(`$async expects a function argument, got ${typeof run}`);
      return () => undefined as never;
    }
    return (...args: Args) => {
      const deferred = $q.defer<Result>();
      run(...args).then(
        (value) => {
          deferred.resolve(value);
          // Inside the zone the timer alone would cost the current generation a pass as well.
          zone.runOutsideAngular(() => $timeout());
        },
        (reason) => deferred.reject(reason),
      );
      return deferred.promise;
    };
  };
}
asyncFactory.$inject = ['$log', '$q', '$timeout', 'NgZone'];

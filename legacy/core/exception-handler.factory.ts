import type angular from 'angular';
import type { BugsService } from './bugs.service';

export function exceptionHandlerFactory($log: angular.ILogService, bugs: BugsService): angular.IExceptionHandlerService {
  return (exception, cause) => {
    // The framework's text for a refused request that nobody has awaited. The user has been told, and it holds the access token.
    if (typeof exception === 'string' && /^Possibly unhandled rejection: .*"xhrStatus":/s.test(exception)) return;
    bugs.notify(exception, cause);
    $log.error(exception, cause);
  };
}
exceptionHandlerFactory.$inject = ['$log', 'BugsService'];

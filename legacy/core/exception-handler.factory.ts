import type angular from 'angular';
import type { BugsService } from './bugs.service';

export function exceptionHandlerFactory($log: angular.ILogService, bugs: BugsService): angular.IExceptionHandlerService {
  return (exception, cause) => {
    bugs.notify(exception, cause);
    $log.error(exception, cause);
  };
}
exceptionHandlerFactory.$inject = ['$log', 'BugsService'];

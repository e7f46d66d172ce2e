import angular from 'angular';
import { asyncFactory } from './async.factory';
import { BugsService } from './bugs.service';
import { exceptionHandlerFactory } from './exception-handler.factory';

export const coreModule = angular
  .module('CoreModule', [])
  .service('BugsService', BugsService)
  .factory('$async', asyncFactory)
  .factory('$exceptionHandler', exceptionHandlerFactory);

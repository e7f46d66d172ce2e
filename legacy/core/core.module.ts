import angular from 'angular';
import { asyncFactory } from './async.factory';
import { BugsService } from './bugs.service';
import { exceptionHandlerFactory } from './exception-handler.factory';
import { HttpService } from './http/http.service';
import { configureHttp } from './http/interceptors';
import { appRoot } from './routing/app-root.component';
import { sharedCommonReset } from './routing/shared-common-reset.component';
import { TranslationService } from './translations/translation.service';
import { AuthSyncService } from './user/auth-sync.service';
import { StoreService } from './user/store.service';
import { DeviceService } from './utils/device.service';
import { SwipeMediatorService } from './utils/swipe-mediator.service';

/** What the legacy generation starts with. */
export const coreModule = angular
  .module('CoreModule', [])
  .service('AuthSyncService', AuthSyncService)
  .service('BugsService', BugsService)
  .service('DeviceService', DeviceService)
  .service('HttpService', HttpService)
  .service('StoreService', StoreService)
  .service('SwipeMediatorService', SwipeMediatorService)
  .service('TranslationService', TranslationService)
  .factory('$async', asyncFactory)
  .factory('$exceptionHandler', exceptionHandlerFactory)
  .component('appRoot', appRoot)
  .component('sharedCommonReset', sharedCommonReset)
  .config(configureHttp);

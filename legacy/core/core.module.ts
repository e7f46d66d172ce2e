import angular from 'angular';
import { asyncFactory } from './async.factory';
import { BugsService } from './bugs.service';
import { exceptionHandlerFactory } from './exception-handler.factory';
import { AuthenticationService } from './http/authentication.service';
import { HttpService } from './http/http.service';
import { configureHttp } from './http/interceptors';
import { appRoot } from './routing/app-root.component';
import { sharedCommonReset } from './routing/shared-common-reset.component';
import { StateDataService } from './routing/state-data.service';
import { TranslationService } from './translations/translation.service';
import { AuthSyncService } from './user/auth-sync.service';
import { AuthTransformer } from './user/auth-transformer';
import { PackageOptionService } from './user/package-option.service';
import { RedirectAfterAuthService } from './user/redirect-after-auth.service';
import { StoreService } from './user/store.service';
import { arrayUtil } from './utils/array-util';
import { DateRangeService } from './utils/date-range.service';
import { DeviceService } from './utils/device.service';
import { EmitterService } from './utils/emitter.service';
import { mdMediaFactory } from './utils/md-media';
import { ngUtil } from './utils/ng-util';
import { scrollUtilFactory } from './utils/scroll-util';
import { SwipeMediatorService } from './utils/swipe-mediator.service';

/** What every legacy screen can ask for, by name. */
export const coreModule = angular
  .module('CoreModule', [])
  .service('AuthenticationService', AuthenticationService)
  .service('AuthSyncService', AuthSyncService)
  .service('BugsService', BugsService)
  .service('DateRangeService', DateRangeService)
  .service('DeviceService', DeviceService)
  .service('EmitterService', EmitterService)
  .service('HttpService', HttpService)
  .service('PackageOptionService', PackageOptionService)
  .service('RedirectAfterAuthService', RedirectAfterAuthService)
  .service('StateDataService', StateDataService)
  .service('StoreService', StoreService)
  .service('SwipeMediatorService', SwipeMediatorService)
  .service('TranslationService', TranslationService)
  .factory('$async', asyncFactory)
  .factory('$exceptionHandler', exceptionHandlerFactory)
  .factory('MdMediaFactory', mdMediaFactory)
  .factory('scrollUtil', scrollUtilFactory)
  .constant('arrayUtil', arrayUtil)
  .constant('AuthTransformerFactory', AuthTransformer)
  .constant('ngUtil', ngUtil)
  .component('appRoot', appRoot)
  .component('sharedCommonReset', sharedCommonReset)
  .config(configureHttp);

import angular from 'angular';
import { AuthenticationService } from './http/authentication.service';
import { StateDataService } from './routing/state-data.service';
import { AuthTransformer } from './user/auth-transformer';
import { RedirectAfterAuthService } from './user/redirect-after-auth.service';
import { arrayUtil } from './utils/array-util';
import { DateRangeService } from './utils/date-range.service';
import { EmitterService } from './utils/emitter.service';
import { mdMediaFactory } from './utils/md-media';
import { ngUtil } from './utils/ng-util';
import { scrollUtilFactory } from './utils/scroll-util';

/** What legacy screens can ask for besides, by name. */
export const servicesModule = angular
  .module('ServicesModule', [])
  .service('AuthenticationService', AuthenticationService)
  .service('DateRangeService', DateRangeService)
  .service('EmitterService', EmitterService)
  .service('RedirectAfterAuthService', RedirectAfterAuthService)
  .service('StateDataService', StateDataService)
  .factory('MdMediaFactory', mdMediaFactory)
  .factory('scrollUtil', scrollUtilFactory)
  .constant('arrayUtil', arrayUtil)
  .constant('AuthTransformerFactory', AuthTransformer)
  .constant('ngUtil', ngUtil);

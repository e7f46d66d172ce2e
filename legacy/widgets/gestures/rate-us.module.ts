import angular from 'angular';
import { PackageOptionService } from '../../core/user/package-option.service';
import { RateUsService } from './rate-us.service';

/** By itself, since the frame of landlords needs it without all the widgets. */
export const rateUsModule = angular
  .module('RateUsModule', [])
  .service('PackageOptionService', PackageOptionService)
  .service('RateUsService', RateUsService);

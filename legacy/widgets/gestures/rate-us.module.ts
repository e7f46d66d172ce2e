import angular from 'angular';
import { RateUsService } from './rate-us.service';

/** By itself, since the frame of landlords needs it without all the widgets. */
export const rateUsModule = angular.module('RateUsModule', []).service('RateUsService', RateUsService);

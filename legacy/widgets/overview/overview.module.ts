/*
 * Registers the demonstration page and its sample field as AngularJS components of one module.
 */
import angular from 'angular';
import { legacyOverview } from './overview.component';
import { sampleField } from './sample-field.component';

export const overviewModule = angular
  .module('OverviewModule', [])
  .component('legacyOverview', legacyOverview)
  .component('sampleField', sampleField);

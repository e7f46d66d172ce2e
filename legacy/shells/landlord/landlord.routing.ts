import type { StateRegistry } from '@uirouter/core';
import angular from 'angular';
import { rootState } from '../root-state';

/** Both features are brought up to date on every page, without loading it again. */
const featureFlagGlobalSync = [
  { feature: 'global_search', reload: false },
  { feature: 'mobile_rate_us', reload: false },
];

export const landlordRouting = angular
  .module('LandlordRouting', [])
  .run(['$stateRegistry', (states: StateRegistry) => states.register(rootState('gen2-landlord-dashboard', { featureFlagGlobalSync }))]);

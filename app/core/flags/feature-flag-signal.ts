/*
 * Turns a feature key into a boolean signal, where a key missing from the flags counts as off.
 * Needs an injection context, such as a field initializer.
 */
import { type Signal, computed, inject } from '@angular/core';
import { FeatureFlagSyncValidatorService } from './feature-flag-sync-validator.service';
import { FeatureFlagService } from './feature-flag.service';

/** Whether the feature is on, always as of now. */
export function featureFlagSignal(feature: string): Signal<boolean> {
  const { featureFlags } = inject(FeatureFlagService);
  inject(FeatureFlagSyncValidatorService).validate(feature);
  return computed(() => !!featureFlags()[feature]);
}

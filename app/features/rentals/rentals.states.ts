import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { FeatureFlagSyncGuard } from '@app/core/flags/feature-flag-sync.guard';
import { RouteFeatureFlagSync } from '@app/core/flags/route-feature-flag';
import { guardHook } from '@app/core/guards/guard-hook';
import { insuranceStates } from '@app/features/insurance/shared/insurance.states';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { RentalRoute } from './api/rental-route';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'rental',
    parent: 'app.root',
    url: RentalRoute.Main,
    abstract: true,
    data: { featureFlagSync: new RouteFeatureFlagSync(FeatureFlagKey.CreditBureaus) },
    onEnter: guardHook([FeatureFlagSyncGuard]),
  },
  ...insuranceStates,
];

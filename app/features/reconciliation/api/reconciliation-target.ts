import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { Country } from '@app/core/model/country';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NavigationTarget } from '@app/core/portals/navigation';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';

/** For whom there are reports: `NavigationService.isOpen` tells. Whatever else is about them is there for the same users. */
export const reconciliationTarget = {
  route: '/reconciliation',
  section: PermissionSection.Accounting,
  flag: FeatureFlagKey.Reconciliation,
  countries: [Country.USA, Country.VirginIslandsUSA],
  gateway: PaymentGateway.StripeConnect,
} satisfies NavigationTarget;

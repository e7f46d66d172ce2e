/*
 * Decides who may use reconciliation. `view` and `edit` name the roles, section and action that
 * are asked for, while `offered` wraps a handler and checks the account itself at each call.
 */
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { Country } from '@app/core/model/country';
import { UserRole } from '@app/core/user/user-role';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentGatewayHelper } from '@app/features/payments/api/payment-gateway.helper';
import type { Call } from '../../core/call';
import { forbidden } from '../../core/errors';
import { userTable } from '../../core/user';
import { paymentsOf } from '../accounts/merchants';
import { hasFeature } from '../accounts/feature-flags';

export const view = { roles: [UserRole.Landlord, UserRole.LandlordAdmin], section: 'accounting' } as const;
/** Whatever is written here changes the books. */
export const edit = { ...view, action: 'edit' } as const;

const COUNTRIES: readonly string[] = [Country.USA, Country.VirginIslandsUSA];

/**
 * Needs all three: the feature flag, Stripe Connect among the allowed gateways, and one of the
 * countries above.
 */
function isOffered({ me, store }: Call): boolean {
  const isOn = hasFeature(store, me.accountId, FeatureFlagKey.Reconciliation);
  const isAllowed = PaymentGatewayHelper.isGatewayAllowed(paymentsOf(me.accountId, store), PaymentGateway.StripeConnect);
  // The country is that of the account's own user, not of whoever asks; that user has to exist.
  return isOn && isAllowed && COUNTRIES.includes(store.find(userTable, me.accountId)!.country);
}

/** The sidebar leads the same people here. */
export const offered =
  <Answer>(handler: (call: Call) => Answer) =>
  (call: Call): Answer => {
    // Comes before the handler, so a refused call has changed nothing.
    if (!isOffered(call)) throw forbidden();
    return handler(call);
  };

import type { ConnectAccountSettings } from '@app/features/payments/api/connect-account-settings';
import type { FeeSettings } from '@app/features/payments/api/payment-fee';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, optional } from '../../core/fields';
import { type MerchantRow, merchantOf, merchants } from '../accounts/merchants';
import { isPayerLocked } from '../fraud-score/payer-settings';
import { landlordAccess } from '../merchant-accounts/access';
import { adjustedContacts } from '../payments/blocked-payments';

function merchantIn({ me, store }: Call): MerchantRow {
  const merchant = merchantOf(me.accountId, PaymentGateway.StripeConnect, store);
  if (!merchant) throw notFound();
  return merchant;
}

function tell(call: Call): ConnectAccountSettings {
  const isForbidden = isPayerLocked(call.store, call.me);
  return {
    fee_settings: merchantIn(call).fees,
    forbidden_edit_settings: { card: isForbidden, ach: isForbidden },
    adjusted_roles: [...new Set(adjustedContacts(call.me.accountId, call.store).map(({ role }) => role))],
  };
}

const responsible = optional(choice(['payer', 'receiver']));

/** Who bears the fees of online payments. Checkouts that are open keep those that their payer has seen. */
export const feeSettingRoutes = routes((api) => {
  const path = '/payments/stripe_connect/settings';
  api.get(path, landlordAccess, tell);
  api.patch(path, landlordAccess, (call) => {
    const { id, fees } = merchantIn(call);
    const sent: Partial<FeeSettings> = call.body({ charge_responsible: responsible, ach_responsible: responsible }, fees);
    if (isPayerLocked(call.store, call.me)) throw invalid({}, 'Your account can’t change who bears the fees. Please contact our support.');
    call.store.change(merchants, id, { fees: { ...fees, ...sent } });
    return tell(call);
  });
});

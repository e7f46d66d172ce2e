import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentGatewayStatus } from '@app/features/payments/api/payment-gateway-status';
import { type StripeMerchant, merchantCurrencies } from '@app/features/payments/api/stripe-merchant';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { anything, choice, optional, record, text, yesNo } from '../../core/fields';
import { seal, secretKey } from '../../core/secret';
import { paymentTable } from '../accounting/rows';
import { type MerchantRow, isPaidByService, isTaking, merchantOf, merchants, usualFees } from '../accounts/merchants';
import { access } from '../merchant-accounts/access';
import { tellPaymentsJob } from '../merchant-accounts/accounts';
import { checkoutOf } from '../payments/checkout-rows';

const key = text(255, 32);
const fields = {
  gateway: choice([PaymentGateway.Stripe]),
  enabled: yesNo,
  // It follows from the rest.
  status: anything,
  config: record({ country: choice(Object.keys(merchantCurrencies)), pk: key, sk: key, fee_payer: optional(yesNo) }),
};

const known = ({ me, store }: Call): MerchantRow | undefined => merchantOf(me.accountId, PaymentGateway.Stripe, store);

/** Nothing while there is none. */
function tell(row: MerchantRow | undefined): Partial<StripeMerchant> {
  if (!row?.config) return {};
  return {
    gateway: PaymentGateway.Stripe,
    enabled: isTaking(row),
    status: row.status as PaymentGatewayStatus,
    config: { ...row.config, sk: secretKey.masked(row.config.sk)!, fee_payer: row.fees.charge_responsible === 'payer' },
  };
}

function save(call: Call): Partial<StripeMerchant> {
  const { accountId } = call.me;
  if (isPaidByService(accountId, call.store)) throw invalid({}, 'You are paid through the service’s own account at the payment provider.');
  const row = known(call);
  const { enabled, config } = call.body(fields, tell(row));
  const { fee_payer = true, country, pk, sk } = config;
  const held = row?.config?.sk;
  const secret = secretKey.kept(sk, held);
  // Typed into the mask, or a mask without a key.
  if (!secret || secret.includes('*')) throw invalid({ 'config.sk': 'Please enter the secret key.' });
  const borne = fee_payer ? 'payer' : 'receiver';
  const changes = {
    status: enabled ? PaymentGatewayStatus.Active : PaymentGatewayStatus.Deactivated,
    currencies: [merchantCurrencies[country]!],
    fees: { ...(row?.fees ?? usualFees), charge_responsible: borne, ach_responsible: borne } as const,
    config: { country, pk, sk: secret === held ? held : seal(call, secret) },
  };
  call.later(tellPaymentsJob, 0, accountId);
  return tell(
    row
      ? call.store.change(merchants, row.id, changes)
      : call.store.add(merchants, { userId: accountId, gateway: PaymentGateway.Stripe, ...changes }),
  );
}

/** What came through it can't go back by another one that is connected later. */
function remove(call: Call): void {
  const { me, store } = call;
  const row = known(call);
  if (row) store.remove(merchants, row.id);
  for (const { id, online } of store.all(paymentTable)) {
    if (online?.gateway === PaymentGateway.Stripe && checkoutOf(online.token, store)?.receiverId === me.accountId) {
      store.change(paymentTable, id, { online: { ...online, is_entity_deleted: true } });
    }
  }
  call.later(tellPaymentsJob, 0, me.accountId);
}

/** An account of one's own at the payment provider. */
export const merchantRoutes = routes((api) => {
  const path = '/payments/stripe/merchant';
  api.get(path, access, (call) => tell(known(call)));
  api.put(path, access, save);
  api.delete(path, access, (call) => {
    remove(call);
    return {};
  });
});

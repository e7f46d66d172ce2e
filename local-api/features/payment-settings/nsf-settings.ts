import { UserRole } from '@app/core/user/user-role';
import type { NsfSettings } from '@app/features/payments/api/nsf-settings';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { invalid } from '../../core/errors';
import { routes, table } from '../../core/feature';
import { allOptional, choice, money, nullable, text, yesNo } from '../../core/fields';
import type { Row, Rows } from '../../core/store';
import { configuration } from '../configuration/configuration.part';
import { landlordAccess } from '../merchant-accounts/access';
import { customerSources, isCard } from '../payments/customer-sources';

/** What a bounced bank payment costs. */
export const NSF_FEE = 15;

export const nsfConfiguration = configuration(() => ({ payments: { nsf_fee: NSF_FEE } }));

interface NsfRow extends Row, NsfSettings {
  accountId: number;
}

export const nsfSettings = table<NsfRow>('nsf_settings');

export const unset: NsfSettings = {
  responsible: null,
  create_invoice_for_tenant: false,
  tenant_invoice_amount: null,
  card_id: null,
  card_gateway: null,
};

export const cardOf = (accountId: number, method: string | null, store: Rows) =>
  store.by(customerSources, 'userId', accountId).find((source) => isCard(source) && source.method === method);

export function nsfSettingsOf(accountId: number, store: Rows): NsfSettings {
  const row = store.by(nsfSettings, 'accountId', accountId)[0];
  if (!row) return unset;
  const { id: _, accountId: _of, ...settings } = row;
  // A card that was deleted since pays nothing.
  return cardOf(accountId, settings.card_id, store) ? settings : { ...settings, card_id: null, card_gateway: null };
}

const fields = allOptional({
  responsible: choice([UserRole.Landlord, UserRole.Tenant]),
  create_invoice_for_tenant: yesNo,
  tenant_invoice_amount: nullable(money),
  card_id: nullable(text(100)),
  card_gateway: nullable(choice([PaymentGateway.Stripe, PaymentGateway.StripeConnect])),
});

export const nsfRoutes = routes((api) => {
  const path = '/payments/nsf_settings';
  api.get(path, landlordAccess, ({ me, store }) => nsfSettingsOf(me.accountId, store));
  api.put(path, landlordAccess, (call) => {
    const { accountId } = call.me;
    const known = nsfSettingsOf(accountId, call.store);
    const sent = { ...known, ...call.body(fields, known) };
    const isBorne = sent.responsible === UserRole.Landlord;
    if (isBorne && sent.create_invoice_for_tenant && !sent.tenant_invoice_amount) {
      throw invalid({ tenant_invoice_amount: 'Required field' });
    }
    if (sent.card_id && !cardOf(accountId, sent.card_id, call.store)) throw invalid({ card_id: 'This card does not exist.' });
    const settings: NsfSettings = isBorne ? sent : { ...unset, responsible: sent.responsible };
    const row = call.store.by(nsfSettings, 'accountId', accountId)[0];
    if (row) call.store.change(nsfSettings, row.id, settings);
    else call.store.add(nsfSettings, { accountId, ...settings });
    return settings;
  });
});

import { isCardExpired, isSameCard } from '@app/features/payments/api/credit-card';
import { type BankSource, type CardSource, type CustomerSource, PaymentSourceAddonType } from '@app/features/payments/api/customer-source';
import type { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { UserRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes, table } from '../../core/feature';
import { choice, list, optional, record, text, whole, yesNo } from '../../core/fields';
import type { Row } from '../../core/store';
import { finishedSetup, methodOf, publishableKey, renewCard, startSetup } from '../payment-provider/provider';

type Kept<Source extends CustomerSource> = Row &
  Omit<Source, 'paymentMethods' | 'addons'> & {
    userId: number;
    /** The provider's tokens. */
    method: string;
    setup: { token: string; status: PaymentIntentStatus };
  };

export type CustomerSourceRow = Kept<CardSource> | Kept<BankSource>;

export const customerSources = table<CustomerSourceRow>('user_customer_source');

/** A team member pays with a card that is typed each time: those of the account are the landlord's own. */
const access = { roles: [UserRole.Landlord, UserRole.Tenant, UserRole.Owner, UserRole.Professional] };

const tell = ({ userId: _, method, setup, ...source }: CustomerSourceRow) => ({
  ...source,
  paymentMethods: [{ gateway_method_id: method }],
  addons: [{ addon_type: PaymentSourceAddonType.SetupIntent, addon_id: setup.token, details: { status: setup.status } }],
});

const sourcesOf = ({ me, store }: Call): readonly CustomerSourceRow[] => store.by(customerSources, 'userId', me.id);

function sourceOf(call: Call): CustomerSourceRow {
  const source = sourcesOf(call).find(({ id }) => id === call.id);
  if (!source) throw notFound();
  return source;
}

const isCard = (source: CustomerSourceRow): source is Kept<CardSource> => source.type === PaymentSourceType.Card;

/** One card alone is the primary one. */
function keepOnePrimary(call: Call, primary: CustomerSourceRow): CustomerSourceRow {
  if (!primary.is_default) return primary;
  const others = sourcesOf(call).filter(({ id, type, is_default }) => is_default && type === primary.type && id !== primary.id);
  for (const { id } of others) call.store.change(customerSources, id, { is_default: false });
  return primary;
}

/** Whoever got no answer types the card once more: it is saved once all the same. */
export function keepCard(
  call: Call,
  method: string,
  setup: CustomerSourceRow['setup'],
  owner: CardSource['details']['owner'],
  is_default = false,
): CustomerSourceRow {
  const { last4, brand = '', funding = '', exp_month = 0, exp_year = 0 } = methodOf(call, accountOf(call), method);
  const card = { last4, details: { card_brand: brand, funding, exp_month, exp_year, owner } };
  const known = sourcesOf(call).find(
    (source) => isCard(source) && isSameCard({ ...source.details, ...source }, { ...card.details, ...card }),
  );
  if (known) {
    const changes = { ...card, is_default: is_default || known.is_default };
    return keepOnePrimary(call, call.store.change<CustomerSourceRow>(customerSources, known.id, changes));
  }
  const rest = { type: PaymentSourceType.Card as const, is_default, created_at: call.now, userId: call.me.id, method, setup };
  return keepOnePrimary(call, call.store.add<CustomerSourceRow>(customerSources, { ...card, ...rest }));
}

export const ownerSent = record({ first_name: text(100), last_name: text(100, 0) });
const accountOf = ({ me }: Call) => publishableKey(me.organization);

export const customerSourceRoutes = routes((api) => {
  /** The consent to use a card again: its bank may want to ask the payer first. */
  api.post('/payments/stripe_connect/setup_intents', access, (call) => {
    const { payment_method } = call.body({ payment_method: text(100) });
    const { token, secret, status } = startSetup(call, accountOf(call), call.me.id, payment_method);
    return { id: token, status, client_secret: secret };
  });

  api.get('/payments/stripe_connect/sources', access, (call) => {
    const { type: asked, with_expired } = call.query;
    const isGood = (source: CustomerSourceRow) => !!Number(with_expired) || !isCard(source) || !isCardExpired(source.details, call.today);
    return {
      list: sourcesOf(call)
        .filter((source) => (!asked || source.type === asked) && isGood(source))
        .map(tell),
      meta: {},
    };
  });

  api.post('/payments/stripe_connect/sources', access, (call) => {
    const addon = record({ addon_id: text(100), addon_type: choice([PaymentSourceAddonType.SetupIntent]) });
    const { addons, details, is_default } = call.body({
      type: choice([PaymentSourceType.Card]),
      is_default: yesNo,
      addons: list(addon, 1),
      details: record({ owner: ownerSent }),
    });
    const { token, status, method } = finishedSetup(call, call.me.id, addons[0]?.addon_id ?? '');
    return tell(keepCard(call, method, { token, status }, details.owner, is_default));
  });

  api.patch('/payments/stripe_connect/sources/:id', access, (call) => {
    const source = sourceOf(call);
    if (!isCard(source)) throw notFound();
    const { is_default = source.is_default, details: sent } = call.body(
      {
        is_default: optional(yesNo),
        details: optional(record({ exp_month: whole(1, 12), exp_year: whole(2000, 2099), owner: ownerSent })),
      },
      source,
    );
    const details = { ...source.details, ...sent };
    const isRenewed = details.exp_month !== source.details.exp_month || details.exp_year !== source.details.exp_year;
    if (isRenewed && isCardExpired(details, call.today)) throw invalid({ 'details.exp_month': 'This date has passed.' });
    if (isRenewed) renewCard(call, accountOf(call), source.method, details);
    return tell(keepOnePrimary(call, call.store.change<CustomerSourceRow>(customerSources, source.id, { details, is_default })));
  });

  api.delete('/payments/stripe_connect/sources/:id', access, (call) => call.store.remove(customerSources, sourceOf(call).id));
});

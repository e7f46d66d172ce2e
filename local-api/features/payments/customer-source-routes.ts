import { isCardExpired } from '@app/features/payments/api/credit-card';
import { type CustomerSource, PaymentSourceAddonType } from '@app/features/payments/api/customer-source';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { anything, choice, list, optional, record, text, whole, yesNo } from '../../core/fields';
import { finishedSetup, renewCard, startSetup } from '../payment-provider/provider';
import { startBankSetup } from '../payment-provider/provider-banks';
import { dropSource, keepBank, tellBank } from './bank-sources';
import {
  type CustomerSourceRow,
  access,
  accountOf,
  bankAccess,
  customerSources,
  isBank,
  isCard,
  keepCard,
  keepOnePrimary,
  ownerSent,
  sourceOf,
  sourcesOf,
} from './customer-sources';

const { BankAccount, Card } = PaymentSourceType;

const addon = record({ addon_id: text(100), addon_type: choice([PaymentSourceAddonType.SetupIntent]) });
const accountName = text(100, 0);

function tell(call: Call, source: CustomerSourceRow): Frozen<CustomerSource> {
  if (!isCard(source)) return tellBank(call, source);
  const { userId: _, method, setup, ...card } = source;
  const addon = { addon_type: PaymentSourceAddonType.SetupIntent as const, addon_id: setup.token, details: { status: setup.status } };
  return { ...card, paymentMethods: [{ gateway_method_id: method }], addons: [addon] };
}

/** A bank account that shall tell its statement, too. */
function knownBank(call: Call): CustomerSourceRow | undefined {
  const { source_id } = call.body({ source_id: optional(whole(1, Infinity)) });
  const source = call.store.find(customerSources, source_id);
  if (source_id && (source?.userId !== call.me.accountId || !isBank(source))) throw notFound();
  return source;
}

export const customerSourceRoutes = routes((api) => {
  /** The consent to use a card or a bank account again, of which its bank may want to know more. */
  api.post('/payments/stripe_connect/setup_intents', bankAccess, (call) => {
    const { type } = call.body({ type: optional(choice([Card, BankAccount])) });
    const key = accountOf(call);
    const { token, secret, status } =
      type === BankAccount
        ? startBankSetup(call, key, call.me.id, knownBank(call)?.method)
        : startSetup(call, key, call.me.id, call.body({ payment_method: text(100) }).payment_method);
    return { id: token, status, client_secret: secret };
  });

  api.get('/payments/stripe_connect/sources', bankAccess, (call) => {
    const { type: asked, with_expired } = call.query;
    const isGood = (source: CustomerSourceRow) => !!Number(with_expired) || !isCard(source) || !isCardExpired(source.details, call.today);
    return {
      list: sourcesOf(call)
        .filter((source) => (!asked || source.type === asked) && isGood(source))
        .map((source) => tell(call, source)),
      meta: {},
    };
  });

  api.post('/payments/stripe_connect/sources', access, async (call) => {
    const { type, addons } = call.body({ type: choice([Card, BankAccount]), addons: list(addon, 1) });
    const setup = addons[0]?.addon_id ?? '';
    if (type === BankAccount) {
      const { details } = call.body({ details: record({ account_name: accountName, account_holder_name: text(100) }) });
      return tell(call, await keepBank(call, setup, details));
    }
    const { details, is_default } = call.body({ is_default: yesNo, details: record({ owner: ownerSent }) });
    const { token, status, method } = finishedSetup(call, call.me.id, setup);
    return tell(call, keepCard(call, method, { token, status }, details.owner, is_default));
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
    return tell(call, keepOnePrimary(call, call.store.change<CustomerSourceRow>(customerSources, source.id, { details, is_default })));
  });

  /** Takes the name of a bank account, and nobody's word for whose it is. */
  api.put('/payments/stripe_connect/sources/:id', bankAccess, (call) => {
    const source = call.store.find(customerSources, call.id);
    if (source?.userId !== call.me.accountId || !isBank(source)) throw notFound();
    const { details } = call.body(
      { type: choice([BankAccount]), addons: anything, details: record({ account_name: accountName }) },
      { details: source.details },
    );
    return tell(call, call.store.change(customerSources, source.id, { details: { ...source.details, ...details } }));
  });

  api.delete('/payments/stripe_connect/sources/:id', access, (call) => dropSource(call, sourceOf(call)));
});

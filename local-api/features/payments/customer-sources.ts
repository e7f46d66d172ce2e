import { isSameCard } from '@app/features/payments/api/credit-card';
import type { BankSource, CardSource, CustomerSource } from '@app/features/payments/api/customer-source';
import type { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { UserRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { table } from '../../core/feature';
import { record, text } from '../../core/fields';
import type { Row, Rows } from '../../core/store';
import { methodOf, publishableKey } from '../payment-provider/provider';

type Kept<Source extends CustomerSource> = Row &
  Omit<Source, 'paymentMethods' | 'addons' | 'files' | 'meta'> & {
    userId: number;
    /** The provider's tokens. */
    method: string;
    setup: { token: string; status: PaymentIntentStatus };
    /** The file of a bank account that says what its owner has accepted. */
    authorization?: number;
  };

export type BankSourceRow = Kept<BankSource>;

export type CustomerSourceRow = Kept<CardSource> | BankSourceRow;

export const customerSources = table<CustomerSourceRow>('user_customer_source');

/** A team member pays with a card that is typed each time: those of the account are the landlord's own. */
export const access = { roles: [UserRole.Landlord, UserRole.Tenant, UserRole.Owner, UserRole.Professional], isPersonal: 'money' } as const;

/** To whoever is paid, banks belong as well: team members may edit them with the payments of the account. */
export const bankAccess = { ...access, roles: [...access.roles, UserRole.LandlordAdmin], section: 'payments', action: 'edit' } as const;

export const sourcesOf = ({ me, store }: Call): readonly CustomerSourceRow[] =>
  store.by(customerSources, 'userId', me.accountId).filter((source) => me.id === me.accountId || isBank(source));

export function sourceOf(call: Call): CustomerSourceRow {
  const source = sourcesOf(call).find(({ id }) => id === call.id);
  if (!source) throw notFound();
  return source;
}

export const isCard = (source: CustomerSourceRow): source is Kept<CardSource> => source.type === PaymentSourceType.Card;

export const isBank = (source: CustomerSourceRow): source is BankSourceRow => source.type === PaymentSourceType.BankAccount;

/** What the service charges where nothing else was chosen. */
export function primaryCardOf(userId: number, store: Rows): CustomerSourceRow | undefined {
  const cards = store.by(customerSources, 'userId', userId).filter(isCard);
  return cards.find(({ is_default }) => is_default) ?? cards[0];
}

/** One card alone is the primary one. */
export function keepOnePrimary(call: Call, primary: CustomerSourceRow): CustomerSourceRow {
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

export const accountOf = ({ me }: Call): string => publishableKey(me.organization);

export const ownerSent = record({ first_name: text(100), last_name: text(100, 0) });

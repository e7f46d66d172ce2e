import { sum } from '@app/core/model/money';
import type { OutstandingBalanceRecord } from '@app/features/accounting/balance/api/outstanding-balance';
import { ConnectionStatus } from '@app/core/model/connection-status';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import type { Call } from '../../core/call';
import { wholeListDocument } from '../../core/document';
import { unanswered } from '../../core/errors';
import { type FilterTest, resource, routes } from '../../core/feature';
import { during, isAsked, oneOf } from '../../core/rules';
import type { Row } from '../../core/store';
import { clients } from '../contacts/clients';
import { statusOf } from '../leases/lease-status';
import { leases } from '../leases/leases';
import { figuresOf } from './figures';
import type { TransactionRow } from './rows';
import { currencyOf, isOwed } from './statistics';
import { section, transactions } from './transactions';

interface BalanceRow extends Row {
  readonly client_ids: readonly number[];
  readonly amount: number;
  readonly currency: string;
}

/** They exist only in answers, and are made of invoices: those are filtered. */
const balances = resource<BalanceRow, Omit<OutstandingBalanceRecord, 'filters' | 'meta'>>({
  type: 'outstanding_balance',
  section,
  visible: () => true,
  hidden: { client_ids: true },
  relations: { clients: { of: 'userClient', many: 'client_ids' } },
});

/** Of the invoices that are open. */
const filters: Record<keyof OutstandingBalanceRecord['filters'], FilterTest<TransactionRow>> = {
  client_ids: ({ client_ids }, asked) => client_ids.some((id) => isAsked(asked, id)),
  client_statuses: ({ client_ids }, asked, { store }) =>
    client_ids.some((id) => {
      const isConnected = store.find(clients, id)?.status === ContactStatus.Accepted;
      return isAsked(asked, isConnected ? ConnectionStatus.Connected : ConnectionStatus.NotConnected);
    }),
  date: during(({ date }) => date),
  property_ids: oneOf(({ property_id }) => property_id),
  unit_ids: oneOf(({ unit_id }) => unit_id),
  lease_ids: oneOf(({ lease_id }) => lease_id),
  lease_statuses: ({ lease_id }, asked, call) => {
    const lease = call.store.find(leases, lease_id);
    return !!lease && isAsked(asked, statusOf(lease, call));
  },
};

function openInvoices(call: Call): readonly TransactionRow[] {
  const asked = Object.entries(call.filter).map(([name, value]) => {
    if (!Object.hasOwn(filters, name)) throw unanswered(`the filter "${name}" of balances`);
    return (row: TransactionRow) => filters[name as keyof typeof filters](row, value, call, name, call.filter);
  });
  return call
    .rowsBy(transactions, 'accountId', call.me.accountId)
    .filter((row) => isOwed(row) && figuresOf(row, call.store).balance > 0 && asked.every((test) => test(row)));
}

/** One for each group of contacts who are invoiced together, and for each currency. The largest comes first. */
function toBalances(invoices: readonly TransactionRow[], call: Call): BalanceRow[] {
  const groups = new Map<string, TransactionRow[]>();
  for (const invoice of invoices) {
    const key = `${invoice.currency} ${[...invoice.client_ids].sort().join()}`;
    const group = groups.get(key);
    if (group) group.push(invoice);
    else groups.set(key, [invoice]);
  }
  return [...groups.values()]
    .map((rows) => ({ ...rows[0]!, amount: sum(rows.map((row) => figuresOf(row, call.store).balance)) }))
    .map(({ id, client_ids, currency, amount }) => ({ id, client_ids, currency, amount }))
    .sort((one, other) => other.amount - one.amount || one.id - other.id);
}

/** That of the account first. */
function totalsOf(rows: readonly BalanceRow[], call: Call) {
  const currencies = new Set([currencyOf(call), ...rows.map(({ currency }) => currency)]);
  return [...currencies].map((currency) => ({
    currency,
    amount: sum(rows.flatMap((row) => (row.currency === currency ? row.amount : []))),
  }));
}

export const balanceRoutes = routes((api) =>
  api.get('/transactions/balances', { section }, (call) => {
    const found = toBalances(openInvoices(call), call);
    const { list, pagination } = call.page(found);
    return { ...wholeListDocument(call, balances, list), meta: { totals: totalsOf(found, call), pagination } };
  }),
);

/*
 * Keeps bank accounts as payment sources of a customer, from the provider's setup to their
 * removal. keepBank turns a setup into a stored row and ties a printed authorization to it;
 * provenBanks later renews the status in that row when the provider reports on the same setup
 * token. tellBank and dropSource both ask refusalOf, so the reason told with can_delete is the one
 * a deletion is refused with.
 */
import { achAuthorization } from '@app/features/payments/api/ach-authorization';
import { type BankSource, PaymentSourceAddonType } from '@app/features/payments/api/customer-source';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { invalid } from '../../core/errors';
import { part } from '../../core/feature';
import { printMarkup } from '../../core/pdf';
import type { Work } from '../../core/work';
import { paymentTable } from '../accounting/rows';
import { organizations } from '../configuration/organizations';
import { addPdf } from '../files/pdf-files';
import { files, recordOf } from '../files/stored-files';
import { bankOfSetup, depositOf, setupOf } from '../payment-provider/provider-banks';
import { setupListener } from '../payment-provider/provider-events.part';
import { providerPayments } from '../payment-provider/provider-payments';
import { connectionTo } from '../payment-provider/provider-statements';
import { type BankSourceRow, type CustomerSourceRow, customerSources, isBank } from './customer-sources';

/** Why a bank account can't be deleted just now, by whoever uses it. */
export const bankUse = part((refusal: (source: BankSourceRow, work: Work) => string | undefined) => ({ refusal }));

/** Payments from it. */
export const bankPayments = bankUse((source, { store }) => {
  // The provider's payment knows the method and the accounting payment knows the status, so the
  // token joins the two. A provider payment without a pending accounting payment of the same token
  // holds nothing back.
  const isOnItsWay = store
    .by(providerPayments, 'method', source.method)
    .some(({ token }) => store.all(paymentTable).some(({ online }) => online?.token === token && online.status === PaymentStatus.Pending));
  return isOnItsWay ? 'A payment from this bank account is still on its way.' : undefined;
});

/**
 * Asks each registered bankUse part and gives the first reason. The empty array makes flatMap drop
 * parts that have no objection, so undefined means that nothing speaks against it.
 */
export const refusalOf = (source: BankSourceRow, work: Work): string | undefined =>
  work.registry.of(bankUse).flatMap(({ refusal }) => refusal(source, work) ?? [])[0];

export function tellBank(call: Call, source: BankSourceRow): Frozen<BankSource> {
  // What stays in told goes out as it is, so a new column of the row is sent too unless it is
  // taken out here.
  const { userId: _, method, setup, authorization, ...told } = source;
  // Only a setup that still waits for the customer gets a secret and a next step. Otherwise proof
  // is false or undefined, and spreading that adds nothing beside the status.
  const waiting = setup.status === PaymentIntentStatus.RequiresAction && setupOf(call.store, setup.token);
  const proof = waiting && {
    client_secret: waiting.secret,
    next_action: { verify_with_microdeposits: { microdeposit_type: depositOf(call.store, waiting) } },
  };
  const file = call.store.find(files, authorization);
  // Null instead of undefined, which JSON would leave out.
  const reason = refusalOf(source, call) ?? null;
  const connection = connectionTo(method, call.store);
  return {
    ...told,
    paymentMethods: [{ gateway_method_id: method }],
    addons: [
      { addon_type: PaymentSourceAddonType.SetupIntent, addon_id: setup.token, details: { status: setup.status, ...proof } },
      ...(connection
        ? [
            {
              addon_type: PaymentSourceAddonType.Fca as const,
              addon_id: connection.token,
              details: { status: connection.status, permissions: connection.permissions },
            },
          ]
        : []),
    ],
    files: file ? [recordOf(call, file)] : [],
    meta: { rules: { can_delete: { result: !reason, reason } } },
  };
}

/**
 * The account name is stored with the row, while the holder's name appears only in the printed
 * form.
 */
interface NewBank {
  account_name: string;
  account_holder_name: string;
}

/** Whoever got no answer sends it again: it is kept once. */
export async function keepBank(call: Call, setupToken: string, { account_name, account_holder_name }: NewBank): Promise<CustomerSourceRow> {
  const { me, store } = call;
  // A function and not a value, because it is asked again after the wait for the printer.
  const known = () =>
    store
      .by(customerSources, 'userId', me.accountId)
      .filter(isBank)
      .find(({ setup }) => setup.token === setupToken);
  const { setup, method } = bankOfSetup(call, me.id, setupToken);
  const { last4, bank_name = '', routing_number = '' } = method;
  const form = known() ? undefined : await printMarkup(authorizationOf(call, `${bank_name}, •••• ${last4}`, account_holder_name));
  // Two requests with one token can both find nothing and both print. The first to get here adds
  // the row; the second finds it and drops its own form. Nothing may be awaited between this look
  // and the add, or both would add one.
  const kept = known();
  if (kept || !form) return kept!;
  const bank: Omit<BankSourceRow, 'id'> = {
    userId: me.accountId,
    type: PaymentSourceType.BankAccount,
    last4,
    is_default: false,
    created_at: call.now,
    method: method.token,
    setup: { token: setup.token, status: setup.status },
    routing_number,
    details: { bank_name, account_name },
  };
  // Row and file point at each other, so the row comes first to give the file its owner, and gets
  // the file's id last.
  const row = store.add(customerSources, bank);
  const { id } = addPdf(call, 'ACH Authorization Form', form);
  store.change(files, id, { owner: { type: customerSources.type, id: row.id } });
  return store.change(customerSources, row.id, { authorization: id });
}

function authorizationOf({ me, store, today }: Call, bank: string, holder: string): string {
  const { name = '' } = store.all(organizations).find(({ key }) => key === me.organization)?.config ?? {};
  const texts = achAuthorization(name).map((text) => `<p>${escapeHtml(text)}</p>`);
  const facts = { 'Account holder': holder, 'Bank account': bank, 'Accepted on': today };
  // Labels are fixed here and go in as they are; the values come from outside and must be escaped.
  const rows = Object.entries(facts).map(([label, value]) => `<tr><td>${label}</td><td>${escapeHtml(value)}</td></tr>`);
  return `<h1>ACH Authorization Form</h1>${texts.join('')}<table>${rows.join('')}</table>`;
}

/**
 * Only bank accounts can be refused; other sources are removed without asking.
 */
export function dropSource(call: Call, source: CustomerSourceRow): void {
  const reason = isBank(source) ? refusalOf(source, call) : undefined;
  if (reason) throw invalid({}, reason);
  call.removeWhole(customerSources, source.id);
}

/** The provider alone says whose account it is. */
export const provenBanks = setupListener((work: Work, token: string, status: PaymentIntentStatus) => {
  // Goes through the sources of all customers, since the event brings a token and no user. The
  // setup is replaced as a whole, and an unknown token changes nothing.
  for (const { id, setup } of work.store.all(customerSources)) {
    if (setup.token === token) work.store.change(customerSources, id, { setup: { token, status } });
  }
});

/*
 * Serves the banks to which payment accounts are paid out: listing, adding, choosing the main one,
 * handing in papers and deleting. A bank row holds little itself; name, digits and status are read
 * from the customer source and the provider's method behind it. Each handler first finds its
 * account or bank among the caller's own, then changes the store, and those that return a bank do
 * so through tell. Together they see to it that the first bank of an account is main and that the
 * role passes on when it moves or its bank is deleted.
 */
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import {
  StripeConnectAccountBankStatus,
  type StripeConnectAccountBankRecord,
  StripeConnectBankAccountType,
} from '@app/features/payments/api/stripe-connect-account-bank';
import type { Call } from '../../core/call';
import { listDocument } from '../../core/document';
import { invalid, notFound } from '../../core/errors';
import { resource, routes } from '../../core/feature';
import { choice, file, list, text } from '../../core/fields';
import { listRecords } from '../../core/listing';
import { oneOf } from '../../core/rules';
import type { Rows } from '../../core/store';
import { newToken, providerMethods } from '../payment-provider/provider';
import { dropSource, keepBank, tellBank } from '../payments/bank-sources';
import { hasReport } from '../reconciliation/rows';
import { access, withDocuments } from './access';
import { accountIn, accountsOf, paymentAccounts } from './accounts';
import { type AccountBankRow, UNVERIFIED, accountBanks as rows, banksOf, isBankVerified, sourceOfBank, wantsProof } from './bank-rows';

const { Main, Property } = StripeConnectBankAccountType;

function statusOf(bank: AccountBankRow, store: Rows): StripeConnectAccountBankStatus {
  // Asked first, because a bank that wants proof may have a setup that succeeded and would
  // otherwise show as verified.
  if (wantsProof(bank, store)) return StripeConnectAccountBankStatus.VerificationFailed;
  const { status } = sourceOfBank(bank, store).setup;
  if (status === PaymentIntentStatus.Canceled) return StripeConnectAccountBankStatus.Errored;
  // Whatever is neither canceled nor succeeded counts as new, such as a bank still waiting for its
  // deposits.
  return status === PaymentIntentStatus.Succeeded ? StripeConnectAccountBankStatus.Verified : StripeConnectAccountBankStatus.New;
}

export const accountBanks = resource<AccountBankRow, StripeConnectAccountBankRecord>({
  type: 'user_payment_source',
  section: 'payments',
  visible: ({ accountId }, { me }) => accountId === me.accountId,
  hidden: { gateway_account_id: true, customer_source_id: true },
  attributes: {
    status: (bank, { store }) => statusOf(bank, store),
    bank_name: (bank, { store }) => sourceOfBank(bank, store).details.bank_name,
    account_name: (bank, { store }) => sourceOfBank(bank, store).details.account_name,
    last4: (bank, { store }) => sourceOfBank(bank, store).last4,
    routing_number: (bank, { store }) => sourceOfBank(bank, store).routing_number,
  },
  relations: {
    account: {
      of: 'user_payment_account',
      found: ({ gateway_account_id }, { store }) => store.by(paymentAccounts, 'gateway_account_id', gateway_account_id)[0],
    },
    customer_sources: { of: 'user_customer_source', made: (bank, call) => [tellBank(call, sourceOfBank(bank, call.store))] },
  },
  filters: {
    account_id: oneOf(({ gateway_account_id }) => gateway_account_id),
    // "1" asks for banks with a report; another value asks for those without.
    has_reconciliation: ({ source_id }, asked, { store }) => hasReport(source_id, store) === (asked === '1'),
  },
});

/** Those of the main account first, and of each account its main one. */
const listed = (call: Call): AccountBankRow[] =>
  accountsOf(call.me.accountId, call.store)
    .flatMap(({ gateway_account_id }) => banksOf(gateway_account_id, call.store))
    .sort((one, other) => Number(other.account_type === Main) - Number(one.account_type === Main));

function bankIn(call: Call): AccountBankRow {
  const bank = call.store.by(rows, 'source_id', call.asked.params['bank'])[0];
  // The route for deleting names no account, so this is undefined there and only the owner is
  // compared. Where the path does name one, the bank must belong to it.
  const account = call.asked.params['account'];
  if (bank?.accountId !== call.me.accountId || (account && account !== bank.gateway_account_id)) throw notFound();
  return bank;
}

const tell = (call: Call, bank: AccountBankRow) => call.record(accountBanks, bank, ['account', 'customer_sources']);

async function add(call: Call) {
  // Comes before the body is read and the bank is kept, so nothing is stored for an account that
  // is not the caller's.
  const { accountId, gateway_account_id } = accountIn(call);
  const { setup_intent_id, ...names } = call.body({
    setup_intent_id: text(100),
    account_name: text(100, 0),
    account_holder_name: text(100),
  });
  // The same setup intent leads to the same source, which is what makes a repeated request
  // recognizable below.
  const { id, created_at } = await keepBank(call, setup_intent_id, names);
  // A repeated request gets the bank it made before. Nothing is awaited between this look and the
  // adding, so two requests handled by one process cannot both find it missing.
  const known = call.store.by(rows, 'customer_source_id', id)[0];
  if (known) return tell(call, known);
  // The bank is main if the account has none yet, and a property bank otherwise. It may be main
  // before it is verified.
  const bank = call.store.add(rows, {
    accountId,
    gateway_account_id,
    source_id: newToken('ba'),
    account_type: banksOf(gateway_account_id, call.store).length ? Property : Main,
    customer_source_id: id,
    account_holder_name: names.account_holder_name,
    currency: 'USD',
    created_at,
  });
  return tell(call, bank);
}

function makeMain(call: Call) {
  const bank = bankIn(call);
  // Called for its check alone: main is the one value accepted, so the role can be handed to
  // another bank but not simply taken away.
  call.body({ account_type: choice([Main]) });
  if (!isBankVerified(bank, call.store)) throw invalid({}, UNVERIFIED);
  // Raises the chosen bank and lowers the former main one in the same pass, so one main bank is
  // left. Choosing the present main one again changes nothing of that.
  for (const { id, account_type } of banksOf(bank.gateway_account_id, call.store)) {
    if (id === bank.id) call.store.change(rows, id, { account_type: Main });
    else if (account_type === Main) call.store.change(rows, id, { account_type: Property });
  }
  // Looked up again, now that the loop has changed its type.
  return tell(call, call.store.find(rows, bank.id)!);
}

/** Papers are looked at and let go. */
function prove(call: Call) {
  const bank = bankIn(call);
  const { bank_account_ownership_verification: papers } = call.body({ bank_account_ownership_verification: list(file, 10) });
  // An empty list passes the field check, so it is refused here before the mark is cleared.
  if (!papers.length) throw invalid({}, 'Choose a file.');
  const { method } = sourceOfBank(bank, call.store);
  const [known] = call.store.by(providerMethods, 'token', method);
  // The mark sits on the provider's method, found by its token, and not on the bank. Once it is
  // cleared, statusOf goes by the setup alone.
  call.store.change(providerMethods, known!.id, { wants_proof: false });
  return tell(call, bank);
}

/** The money needs somewhere to go: the oldest bank that can have it takes the place of a main one. */
function remove(call: Call): void {
  const bank = bankIn(call);
  // The bank row goes with its source, through bankOfSource. This has to come first, so that the
  // banks read next are those that remain.
  dropSource(call, sourceOfBank(bank, call.store));
  const left = banksOf(bank.gateway_account_id, call.store);
  // The first verified bank, or failing that the first of any kind. Without any left there is no
  // heir, and the account has no main bank until one is added.
  const heir = left.find((other) => isBankVerified(other, call.store)) ?? left[0];
  if (bank.account_type === Main && heir) call.store.change(rows, heir.id, { account_type: Main });
}

export const accountBankRoutes = routes((api) => {
  const path = '/payments/stripe_connect/account/bank_accounts';
  // Both addresses give the same banks in the same order: under v2 as a document, below as records
  // with their relations included.
  api.get(`/v2${path}`, access, (call) => listDocument(call, accountBanks, listed(call)));
  api.get(path, access, (call) => listRecords(call, accountBanks, ['account', 'customer_sources'], listed(call)));
  api.delete(`${path}/:bank`, access, remove);

  const banks = '/payments/stripe_connect/account/:account/bank_accounts';
  api.post(banks, access, add);
  api.put(`${banks}/:bank`, access, makeMain);
  api.put(`${banks}/:bank/documents`, withDocuments, prove);
});

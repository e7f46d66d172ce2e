/*
 * Serves the requests by which an account holder opens, fills in, submits, switches and deletes
 * the entities that are paid online. An entity lives in two places: a row of paymentAccounts says
 * whose it is and whether it is the main one, and the provider's account, found by
 * gateway_account_id, has its status, company and people. The usual path is create, then the
 * details of a company or a person, a bank account, and submit. Handlers for a single entity
 * resolve it through accountIn first. What changes the main entity, or switches payments on or
 * off, calls followMain after its own writes.
 */
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentGatewayStatus } from '@app/features/payments/api/payment-gateway-status';
import { PaymentAccountBusinessType } from '@app/features/payments/api/stripe-connect-account';
import { StripeConnectAccountStatus, isActiveAccountStatus } from '@app/features/payments/api/stripe-connect-account-status';
import type { Call } from '../../core/call';
import { listDocument } from '../../core/document';
import { forbidden, invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, maybe, optional, record, text } from '../../core/fields';
import { isRecord } from '../../core/query';
import { userTable } from '../../core/user';
import { isPaidByService, isSwitchedOff, merchants } from '../accounts/merchants';
import {
  type ProviderPerson,
  accountOf,
  changeAccount,
  closeAccount,
  missingFrom,
  openAccount,
  peopleOf,
  removePerson,
  submitAccount,
} from '../payment-provider/provider-accounts';
import { customerSources } from '../payments/customer-sources';
import { openSession } from '../payment-provider/onboarding-sessions';
import { access, withDocuments } from './access';
import { type AccountRow, accountIn, accountsOf, followMain, nameOf, paymentAccounts } from './accounts';
import { banksOf } from './bank-rows';
import { representativeOf, saveCompany, savePerson, tellEntity, tellPerson } from './entities';
import { forgetPayments, isAwaited } from './payouts';
import { companyFields, personFields, toldOfEntity } from './person-fields';

/**
 * No field is to blame in these cases, so the errors stay empty and the message has to say it all.
 */
const refuse = (message: string) => invalid({}, message);

/**
 * The status is read from the provider's account each time; the row itself isn't asked for one.
 */
const statusOf = (call: Call, { gateway_account_id }: AccountRow) => accountOf(call, gateway_account_id).status;

/** What the wizard has left behind before anything was entered. */
const isBlank = (call: Call, { gateway_account_id }: AccountRow): boolean =>
  !accountOf(call, gateway_account_id).company &&
  !peopleOf(call, gateway_account_id).length &&
  !banksOf(gateway_account_id, call.store).length;

/**
 * Payments and banks are found by the account's token, so they go before the account they hang on.
 * followMain comes last, when the deleted row can no longer be picked.
 */
function remove(call: Call, account: AccountRow): void {
  forgetPayments(call, account.gateway_account_id);
  for (const bank of banksOf(account.gateway_account_id, call.store)) call.removeWhole(customerSources, bank.customer_source_id);
  call.removeWhole(paymentAccounts, account.id);
  closeAccount(call, account.gateway_account_id);
  followMain(call, account.accountId);
}

/** Whoever got no answer asks once more, and is given the same account. */
function create(call: Call) {
  const { business_type } = call.body({ business_type: choice(Object.values(PaymentAccountBusinessType)) });
  const { accountId } = call.me;
  // The account's owner, not the member who is signed in: their email and verification are what
  // count below.
  const owner = call.store.find(userTable, accountId)!;
  if (!isPaidByService(accountId, call.store)) throw forbidden('You are paid by an account of your own at the payment provider.');
  if (isSwitchedOff({ userId: accountId, gateway: PaymentGateway.StripeConnect }, call.store)) {
    throw forbidden('Online payments are switched off at the moment.');
  }
  if (!owner.verified_at) throw forbidden('Identity Verification is required to access this feature. Please verify your account.');
  const blank = accountsOf(accountId, call.store).filter((account) => isBlank(call, account));
  // A blank account is reused only for the same business type. Asking for a company twice gives
  // one id; asking for an individual next removes the blank company and opens another account.
  const same = blank.find(({ gateway_account_id }) => accountOf(call, gateway_account_id).business_type === business_type);
  if (same) return tellCreated(call, same.gateway_account_id);
  blank.forEach((account) => remove(call, account));

  // Read again after the blank ones are gone. If the only account was blank there is no main one
  // now, and the new account becomes it.
  const [main] = accountsOf(accountId, call.store);
  // The first row is taken for the main entity. While that one is still unverified, a second
  // entity is refused.
  if (main && !isActiveAccountStatus(statusOf(call, main))) throw refuse('You can add another entity once the first one is active.');
  const { token } = openAccount(call, { email: owner.email, business_type });
  const tax = { tax_info_confirmed_at: null, paperless_consented_at: null };
  call.store.add(paymentAccounts, { accountId, gateway_account_id: token, is_main: !main, tax });
  followMain(call, accountId);
  return tellCreated(call, token);
}

/** Whoever represents one company is offered for the next one. */
function tellCreated({ me, store }: Call, id: string) {
  // An account without a representative adds nothing to the list, so the new one is passed over
  // and the first person found among the others is offered. With none at all the answer holds
  // null.
  const known = accountsOf(me.accountId, store).flatMap(({ gateway_account_id }) => representativeOf(gateway_account_id, store) ?? [])[0];
  return { id, meta: { representative: known ? tellPerson(known, store) : null } };
}

/** The wizard leaves names out that are those of the account. */
function saveIndividual(call: Call) {
  const { gateway_account_id: account, accountId } = accountIn(call);
  // The trade name belongs to the account and the rest to the person, so they are parted here and
  // saved separately.
  const { doing_business_as, ...sent } = call.body({ ...personFields, doing_business_as: maybe(text(128)) });
  const { firstName, lastName } = call.store.find(userTable, accountId)!;
  // Someone saved before is changed rather than added again, which keeps an account at one
  // individual however often the form is sent.
  const known = peopleOf(call, account).find(({ role }) => role === 'individual');
  savePerson(call, known ?? { account, role: 'individual' }, {
    ...sent,
    first_name: sent.first_name || firstName,
    last_name: sent.last_name || lastName,
  });
  // Left out means unchanged; any other value is passed on to the account.
  if (doing_business_as !== undefined) changeAccount(call, account, { doing_business_as });
  return tellEntity(account, call.store);
}

function saveRepresentative(call: Call): ReturnType<typeof tellPerson> {
  const { gateway_account_id: account, accountId } = accountIn(call);
  const sent = call.body(personFields);
  const known = representativeOf(account, call.store);
  // The person of another company of the same account, whose number is known.
  const before = accountsOf(accountId, call.store)
    .flatMap(({ gateway_account_id }) => peopleOf(call, gateway_account_id))
    .find(({ token }) => token === sent.id);
  // The search covers the caller's own accounts, so an id from elsewhere finds nobody and all
  // three stay undefined.
  const { is_rejected, asked, id_number_provided } = before ?? {};
  // A number that was sent wins. Without one, a person known from another company brings along
  // that theirs was provided, whether it was rejected and what was asked, but never the number
  // itself. In other cases null is passed, which keeps what is there: accounts.spec.ts sends a
  // first name alone the second time, and id_number_provided stays true.
  const person = savePerson(call, known ?? { account, role: 'representative' }, {
    ...sent,
    id_number:
      sent.id_number ?? (id_number_provided && !known?.id_number_provided ? { is_rejected: !!is_rejected, asked: asked ?? [] } : null),
  });
  return tellPerson(person, call.store);
}

function personIn(call: Call): ProviderPerson {
  // The token is looked for among the people of this one account, whatever their role. Somebody of
  // another account gives the same 404 as nobody.
  const person = peopleOf(call, accountIn(call).gateway_account_id).find(({ token }) => token === call.asked.params['person']);
  if (!person) throw notFound();
  return person;
}

function changePerson(call: Call) {
  // The present details go in next to the fields, as a request may hold no more than a phone.
  const person = personIn(call);
  return tellPerson(savePerson(call, person, call.body(personFields, tellPerson(person, call.store))), call.store);
}

/** Takes a whole entity as it was read, with what was entered. */
function verify(call: Call) {
  const { gateway_account_id: account } = accountIn(call);
  const { company, individual, doing_business_as } = call.body({
    ...toldOfEntity,
    doing_business_as: maybe(text(128)),
    company: optional(record(companyFields)),
    individual: optional(record(personFields)),
  });
  const { business_type } = accountOf(call, account);
  // Details of the wrong kind are passed over without an error: a company is saved only on a
  // company's account, an individual only where one exists already.
  if (company && business_type === PaymentAccountBusinessType.Company) saveCompany(call, account, company);
  const holder = peopleOf(call, account).find(({ role }) => role === 'individual');
  if (individual && holder) savePerson(call, holder, individual);
  if (doing_business_as !== undefined) changeAccount(call, account, { doing_business_as });
  // The answer is told from the store, so a status or requirements sent along with the entity
  // don't show up in it.
  return tellEntity(account, call.store);
}

function submit(call: Call) {
  const { gateway_account_id: token } = accountIn(call);
  // The bank is checked before the details, so whoever lacks both is told about the bank first.
  if (!banksOf(token, call.store).length) throw refuse('Please add a bank account first.');
  if (missingFrom(call, accountOf(call, token)).length) throw refuse('Some details are still missing. Please go back and complete them.');
  submitAccount(call, token);
  return tellEntity(token, call.store);
}

function makeMain(call: Call) {
  const account = accountIn(call);
  for (const { id, is_main } of accountsOf(account.accountId, call.store)) {
    // Touches only rows whose flag is wrong. With Maple as main and Oak asked for, Maple turns
    // false and Oak true; if Oak is main already, nothing is written. Either way one main entity
    // remains.
    if (is_main !== (id === account.id)) call.store.change(paymentAccounts, id, { is_main: !is_main });
  }
  followMain(call, account.accountId);
  return tellEntity(account.gateway_account_id, call.store);
}

function close(call: Call): void {
  const account = accountIn(call);
  const others = accountsOf(account.accountId, call.store).filter(({ id }) => id !== account.id);
  // The main entity can go only as the last one, otherwise the others would be left without a main
  // one.
  if (account.is_main && others.length) throw refuse('This is your main entity. Please make another one the main entity first.');
  // This and the next check come before remove, which deletes at once and asks nothing.
  if (statusOf(call, account) === StripeConnectAccountStatus.Pending) {
    throw refuse(`${nameOf(account, call.store)} is being verified. It can be deleted afterwards.`);
  }
  if (isAwaited(account, call.store)) {
    throw refuse(
      `Money is on its way to a bank account of ${nameOf(account, call.store)}. It can be deleted once that has arrived, or was refunded.`,
    );
  }
  remove(call, account);
}

function switchMain(call: Call, isOn: boolean): void {
  const { accountId } = call.me;
  const gateway = call.store.by(merchants, 'userId', accountId).find((row) => row.gateway === PaymentGateway.StripeConnect);
  const [main] = accountsOf(accountId, call.store);
  if (!gateway || !main) throw notFound();
  // Switching on doesn't claim that all is well: the row gets whatever status the main entity has
  // at the provider, which may be an inactive one.
  call.store.change(merchants, gateway.id, { status: isOn ? statusOf(call, main) : PaymentGatewayStatus.Deactivated });
  followMain(call, accountId);
}

export const paymentAccountRoutes = routes((api) => {
  const path = '/payments/stripe_connect/account';
  api.get(`/v2${path}`, access, (call) => listDocument(call, paymentAccounts, accountsOf(call.me.accountId, call.store)));
  api.post(path, access, create);
  api.post(`${path}/activate`, access, (call) => switchMain(call, true));
  api.delete(`${path}/activate`, access, (call) => switchMain(call, false));

  const item = `${path}/:account`;
  api.get(item, access, (call) => {
    const asked = call.query['with_meta'];
    // The person is added on request, by a query such as with_meta[representative]=1; a plain
    // with_meta=1 is no record and adds nothing.
    return tellEntity(accountIn(call).gateway_account_id, call.store, isRecord(asked) && !!asked['representative']);
  });
  api.delete(item, access, close);
  api.post(`${item}/individual`, access, saveIndividual);
  api.post(`${item}/business`, access, (call) => {
    const { gateway_account_id } = accountIn(call);
    saveCompany(call, gateway_account_id, call.body(companyFields));
    return tellEntity(gateway_account_id, call.store);
  });
  api.post(`${item}/verification`, withDocuments, verify);
  api.post(`${item}/submit`, access, submit);
  api.post(`${item}/make_main`, access, makeMain);
  api.post(`${item}/sessions`, access, (call) => ({ client_secret: openSession(call, accountIn(call).gateway_account_id) }));

  const representative = `${item}/business/representative`;
  api.get(representative, access, (call) => {
    const person = representativeOf(accountIn(call).gateway_account_id, call.store);
    // Without a representative the answer is an empty list, not a 404.
    return person ? tellPerson(person, call.store) : [];
  });
  api.post(representative, access, saveRepresentative);
  api.put(`${representative}/:person`, access, changePerson);

  const owners = `${item}/business/owners`;
  api.get(owners, access, (call) => {
    // The flag is read as a number: 1 lists everybody, while 0, a missing value or a word such as
    // true leaves the owners alone.
    const isAsked = ({ role }: ProviderPerson) => role === 'owners' || !!Number(call.query['with_representative']);
    return {
      data: peopleOf(call, accountIn(call).gateway_account_id)
        .filter(isAsked)
        .map((person) => tellPerson(person, call.store)),
    };
  });
  api.post(owners, access, (call) => {
    const account = accountIn(call).gateway_account_id;
    // No known person is looked up here, unlike for the representative, so each request adds
    // another owner.
    return tellPerson(savePerson(call, { account, role: 'owners' }, call.body(personFields)), call.store);
  });
  api.put(`${owners}/:person`, access, changePerson);
  api.post(`${owners}/:person/verification`, withDocuments, changePerson);
  api.delete(`${owners}/:person`, access, (call) => {
    const person = personIn(call);
    // personIn finds a representative under this path too, so the role has to be checked before
    // anyone is removed.
    if (person.role !== 'owners') throw refuse('Every company needs a representative.');
    removePerson(call, person);
  });
});

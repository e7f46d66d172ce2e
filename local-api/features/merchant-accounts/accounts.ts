/*
 * Joins the locally stored payment accounts to what the provider knows of them, and keeps the
 * owner's row in merchants in step with the main account. News from the provider enters at
 * accountNews, which sends a change event to the users of the account and hands over to
 * followMain. That one copies the status of the main account into merchants and queues
 * tellPaymentsJob, which reaches the listeners who belong to the account or may pay it. The store
 * holds ownership and the provider's id, so status, type and name are worked out at each reading.
 */
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentGatewayStatus } from '@app/features/payments/api/payment-gateway-status';
import { PaymentAccountMetaKey, type StripeConnectAccountRecord } from '@app/features/payments/api/stripe-connect-account';
import { type ChangedAccount, StripeConnectAccountEvent } from '@app/features/payments/api/stripe-connect-account-event';
import { isActiveAccountStatus } from '@app/features/payments/api/stripe-connect-account-status';
import type { Call } from '../../core/call';
import { callAs } from '../../core/call-as';
import { notFound } from '../../core/errors';
import { job, resource } from '../../core/feature';
import { listeners, userChannel } from '../../core/realtime';
import { onDemand, oneOf } from '../../core/rules';
import type { Row, Rows } from '../../core/store';
import { fullName, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { type MerchantRow, merchants, usualFees } from '../accounts/merchants';
import { tellAccount } from '../accounts/users';
import { clients } from '../contacts/clients';
import { accountOf, peopleOf } from '../payment-provider/provider-accounts';
import { accountListener } from '../payment-provider/provider-events.part';
import { banksOf, isBankVerified } from './bank-rows';

export interface AccountRow extends Row {
  /**
   * Also the id of the owner in the user table: nameOf looks the user up by it.
   */
  accountId: number;
  /**
   * The key to the provider's side, through accountOf, peopleOf and banksOf.
   */
  gateway_account_id: string;
  is_main: boolean;
  tax: { readonly tax_info_confirmed_at: string | null; readonly paperless_consented_at: string | null };
}

/** By their own clients: in Keystead banks are connected with the credentials of online banking, in Dormly by hand. */
const INSTANT = 'keystead';

/** Legal entities that are paid online. What the provider knows of them is asked there. */
export const paymentAccounts = resource<AccountRow, StripeConnectAccountRecord>({
  type: 'user_payment_account',
  section: 'payments',
  visible: ({ accountId }, { me }) => accountId === me.accountId,
  attributes: {
    name: (row, call) => nameOf(row, call.store),
    status: ({ gateway_account_id }, call) => accountOf(call, gateway_account_id).status,
    type: ({ gateway_account_id }, call) => accountOf(call, gateway_account_id).business_type,
    meta: onDemand(PaymentAccountMetaKey.SourcesCount, ({ gateway_account_id }, { store }) => ({
      sources_count: banksOf(gateway_account_id, store).length,
    })),
  },
  filters: { account_id: oneOf(({ gateway_account_id }) => gateway_account_id) },
  meta: {
    usage_stats: onDemand(PaymentAccountMetaKey.UsageStats, (found, call) => ({
      active_accounts: found.filter((row) => isActiveAccountStatus(accountOf(call, row.gateway_account_id).status)).length,
    })),
    unverified_sources_count: onDemand(
      PaymentAccountMetaKey.UnverifiedSourcesCount,
      (found, { store }) =>
        found.flatMap(({ gateway_account_id }) => banksOf(gateway_account_id, store)).filter((bank) => !isBankVerified(bank, store)).length,
    ),
    is_instant_verification_enabled: onDemand(
      PaymentAccountMetaKey.IsInstantVerificationEnabled,
      (_found, { me }) => me.organization === INSTANT,
    ),
  },
});

/**
 * A missing part becomes empty and the trim takes away the space left over, so null and "Reed"
 * give "Reed". Two nulls give an empty string, which nameOf passes over.
 */
const personName = ({ first_name, last_name }: { first_name: string | null; last_name: string | null }): string =>
  `${first_name ?? ''} ${last_name ?? ''}`.trim();

export function nameOf({ accountId, gateway_account_id }: AccountRow, store: Rows): string {
  const { company, doing_business_as } = accountOf({ store }, gateway_account_id);
  const [holder] = peopleOf({ store }, gateway_account_id).filter(({ role }) => role === 'individual');
  // Joined with || and not ??, so an empty name falls through to the next just as a missing one
  // does. The last resort needs the owner to be in the user table.
  return doing_business_as || company?.name || (holder && personName(holder)) || fullName(store.find(userTable, accountId)!);
}

/** The main one first. */
export const accountsOf = (accountId: number, store: Rows): readonly AccountRow[] =>
  [...store.by(paymentAccounts, 'accountId', accountId)].sort((one, other) => Number(other.is_main) - Number(one.is_main));

/** That of the address. */
export function accountIn({ me, store, asked }: Call): AccountRow {
  const account = store.by(paymentAccounts, 'gateway_account_id', asked.params['account'])[0];
  // An unknown id leaves account undefined, which differs from the caller's accountId too. Both
  // cases end in the same 404, so the answer does not tell whether somebody else has such an
  // account.
  if (account?.accountId !== me.accountId) throw notFound();
  return account;
}

/**
 * Statuses in merchants that followMain does not overwrite with the provider's.
 */
const DECIDED: readonly string[] = [PaymentGatewayStatus.Deactivated, PaymentGatewayStatus.NotAllowed];

/** The main account decides whether its owner can be paid online. What somebody has decided stays so. */
export function followMain(work: Work, accountId: number): void {
  const { store } = work;
  // The first after sorting: with none marked as main, it is the first stored, as the sort is
  // stable.
  const [main] = accountsOf(accountId, store);
  const known = store.by(merchants, 'userId', accountId).find(({ gateway }) => gateway === PaymentGateway.StripeConnect);
  const status = main && accountOf(work, main.gateway_account_id).status;
  // With neither an account nor a merchants row both sides are undefined, and nothing is changed.
  if (status !== known?.status) {
    // No status here means that known has one, since the two differ, so the row is there to be
    // removed.
    if (!status) store.remove(merchants, known!.id);
    else if (!known) {
      const row = { userId: accountId, gateway: PaymentGateway.StripeConnect, status, currencies: ['USD'], fees: usualFees };
      store.add<MerchantRow>(merchants, row);
    } else if (!DECIDED.includes(known.status)) store.change(merchants, known.id, { status });
  }
  // Outside the condition, so listeners are told even when the row in merchants needed no change.
  work.later(tellPaymentsJob, 0, accountId);
}

/** To the account's own pages, and to those of everybody who may owe it something. */
export const tellPaymentsJob = job('tell who can be paid online', (accountId: number, work) => {
  // The ids of the relations are compared with the accountId of each listener below. The set keeps
  // a payer with several client rows once.
  const payers = new Set(work.store.by(clients, 'accountId', accountId).map(({ relation_id }) => relation_id));
  for (const userId of listeners(work.data)) {
    const user = work.store.find(userTable, userId);
    // Listeners who are gone from the user table are passed over, as are those who neither belong
    // to the account nor pay it.
    if (!user || (user.accountId !== accountId && !payers.has(user.accountId))) continue;
    // Each listener gets a call in their own name and on the host of their own organization, such
    // as api.keystead.localhost, because what is told depends on who is asking.
    const call = callAs(work, { userId, host: `api.${user.organization}.localhost` });
    tellAccount(call, user);
    call.land();
  }
});

export const accountNews = accountListener((work: Work, gateway_account_id: string) => {
  // News of an account without a row here ends at once.
  const [account] = work.store.by(paymentAccounts, 'gateway_account_id', gateway_account_id);
  if (!account) return;
  const changed: ChangedAccount = { id: gateway_account_id, updated_at: work.now };
  for (const { id } of work.store.by(userTable, 'accountId', account.accountId)) {
    work.emit(userChannel(id), StripeConnectAccountEvent.Changed, changed);
  }
  // Runs for news of any of the owner's accounts. It reads the main one itself, so news of a
  // second account cannot put that one's status into merchants.
  followMain(work, account.accountId);
});

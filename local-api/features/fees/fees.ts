/*
 * Lets staff list the service's fees, collect or delete open ones, and see figures on bounced
 * payments. Every way to a fee leads through one function that keeps to the wanted accounts and to
 * owners the staff member looks after. Collecting and deleting share a second step that also
 * demands that the fee is unpaid. The statistics describe to the shared counting functions which
 * rows count, when and for whom.
 */
import { SupportPermission, StatisticsPermission } from '@app/back-office/shell/api/staff-permissions';
import { UserRole } from '@app/core/user/user-role';
import { TransactionAccount } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { OperationType, TransactionSchedule } from '@app/features/accounting/transaction/api/transaction-terms';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { readRange } from '../../core/query';
import { isWithin } from '../../core/time';
import { fullName } from '../../core/user';
import { accounts, serviceFees } from '../accounting/accounts';
import { figuresOf } from '../accounting/figures';
import { type PaymentRow, type TransactionRow, paymentTable, transactionTable } from '../accounting/rows';
import { hasStatus } from '../accounting/transactions';
import { isTaking, merchants } from '../accounts/merchants';
import { type Account, users } from '../accounts/users';
import { tellCharge } from '../disputes/dispute-news';
import { aboutLandlord, bookCharge, charge } from '../payment-provider/charge';
import { cardOf, nsfSettingsOf } from '../payment-settings/nsf-settings';
import { checkoutOf } from '../payments/checkout-rows';
import { primaryCardOf } from '../payments/customer-sources';
import { isListed } from '../staff-users/access';
import { looksAfter } from '../staff-users/looks-after';
import { type Countable, countBy, countOverTime } from '../statistics/counting';

/**
 * The names that the group parameter may have; any other gets a not found. Only the outstanding
 * group can be collected or deleted.
 */
const groups: Readonly<Record<string, readonly number[]>> = {
  nsf: [TransactionAccount.ExpenseNsfFee, TransactionAccount.IncomeNsfFee],
  outstanding: serviceFees,
};

/** The service's own, and nothing else of anybody's books. */
function feesOf(call: Call, wanted: readonly number[]): readonly TransactionRow[] {
  return wanted
    .flatMap((account) => call.store.by(transactionTable, 'account_id', account))
    .filter(({ accountId }) => {
      // Fees whose owner no longer exists drop out here, which is why the list can later read the
      // owner without a check.
      const owner = call.store.find(users, accountId);
      return !!owner && looksAfter(call, owner);
    });
}

function list(call: Call) {
  const { account_id, group, op_type, schedule, status, user_id } = call.query;
  // The page of figures has a period, the list of what is owed has none.
  const isAsked = isWithin(call.zone, readRange('date', call.query['date']));
  // Takes no value, one or several: nothing gives an empty list, "7" gives [7], and "7" with "8"
  // gives [7, 8].
  const chosen = [account_id ?? []].flat().map(Number);
  const all = groups[String(group)];
  if (!all) throw notFound();
  const isOurs = isListed(call);
  // Asked accounts can only narrow the group. An id from outside it is ignored, so the parameter
  // never opens other transactions.
  const found = feesOf(call, chosen.length ? all.filter((id) => chosen.includes(id)) : all)
    .filter(({ accountId }) => isOurs(call.store.find(users, accountId)!))
    .filter(({ date }) => isAsked(date))
    .filter((fee) => !status || hasStatus(fee, status, call))
    .filter(({ accountId }) => !user_id || accountId === Number(user_id))
    .filter(({ recurring_id }) => !schedule || (schedule === TransactionSchedule.Recurring) === !!recurring_id)
    // On a cash basis, what nobody has paid is not there yet.
    .filter((fee) => op_type !== OperationType.Cash || figuresOf(fee, call.store).paid > 0)
    .sort((one, other) => other.date.localeCompare(one.date) || other.id - one.id)
    .map((fee) => ({ fee, state: figuresOf(fee, call.store).status }))
    .map(({ fee: { account_id: account, accountId, amount, currency, date, id }, state }) => {
      const payer = call.store.find(users, accountId)!;
      return {
        amount,
        currency,
        date,
        id,
        status: state,
        account: call.store.find(accounts, account)!.name,
        payer: { id: payer.id, role: payer.role, name: fullName(payer) },
      };
    });
  return call.page(found);
}

/** A fee that is open. */
function feeIn(call: Call): TransactionRow {
  // Searches the staff member's own selection and not the whole table, so the fee of an owner they
  // don't look after is not found, just like an unknown id.
  const fee = feesOf(call, groups['outstanding']!).find(({ id }) => id === call.id);
  if (!fee) throw notFound();
  // The status is worked out afresh from the payments, so a fee that has been settled since the
  // list was loaded is refused.
  if (figuresOf(fee, call.store).status !== TransactionStatus.Unpaid) throw invalid({}, 'This fee is not open any more.');
  return fee;
}

/** From the card for bounced payments, else from the landlord's primary one. */
function collect(call: Call): void {
  const fee = feeIn(call);
  const { accountId, amount, currency } = fee;
  // The card of the settings goes first, and the primary one is used only if that lookup yields
  // nothing.
  const card = cardOf(accountId, nsfSettingsOf(accountId, call.store).card_id, call.store) ?? primaryCardOf(accountId, call.store);
  if (!card) throw invalid({}, 'This landlord has no card from which it could be collected.');
  const charged = charge(call, card, amount, currency);
  // Has to come before the booking: a failed charge must not be entered as a payment, and so the
  // fee stays open for another try.
  if (charged.status === PaymentStatus.Failed) throw invalid({}, aboutLandlord(charged.status_info));
  bookCharge(call, fee, card, charged);
  const what = [call.store.find(accounts, fee.account_id)!.name, fee.details].filter(Boolean).join(': ');
  // Told after the booking, with the status of the charge, which can't be Failed at this point.
  tellCharge(call, card, { accountId, amount, currency, invoice: fee, status: charged.status, what });
}

/**
 * Counts payments by their own date and owner, and only those whose online status is Failed.
 * Payments made offline have no online part and don't count.
 */
const bounced: Countable<PaymentRow> = {
  table: paymentTable,
  when: ({ date }) => date,
  accountId: ({ accountId }) => accountId,
  where: ({ online }) => online?.status === PaymentStatus.Failed,
};

/**
 * Leads from the payment's token to its checkout and on to the payer. If a link is missing, the
 * role is undefined.
 */
const payerOf = ({ online }: PaymentRow, { store }: Call) => store.find(users, checkoutOf(online?.token, store)?.payerId)?.role;

/** Who bears what a bounced payment costs, as it stood with the landlords that were there at the end of the asked time. */
function countPayerSettings(call: Call) {
  // Without an end in the query, today closes the period.
  const { to: end = call.today } = readRange('date', call.query['date']);
  const wasThere = isWithin(call.zone, { to: end });
  const landlords: Countable<Account> = {
    table: users,
    // Puts everybody who was there on the last day instead of the day they joined. For an end of
    // 30 June, a landlord from March counts on 30 June, though the period may have begun after
    // March.
    when: ({ created_at }) => (wasThere(created_at) ? end : null),
    accountId: ({ id }) => id,
    // Only landlords with a merchant that is taking payments matter, as others can't have one
    // bounce.
    where: ({ id }) => call.store.by(merchants, 'userId', id).some(isTaking),
  };
  return countBy(call, landlords, [UserRole.Landlord, UserRole.Tenant], ({ id }) => {
    const { responsible } = nsfSettingsOf(id, call.store);
    // Any other value of the setting becomes undefined, so it is not put down to either role.
    return responsible === UserRole.Landlord || responsible === UserRole.Tenant ? responsible : undefined;
  });
}

export const feeRoutes = routes((api) => {
  // Collecting and deleting need a stronger link to support work than reading: the list and the
  // figures go by the permission for statistics.
  const access = { staff: SupportPermission };
  const figures = { staff: StatisticsPermission };
  api.get('/admin/fees', figures, list);
  api.post('/admin/fees/:id/retry', access, collect);
  api.delete('/admin/fees/:id', access, (call) => call.removeWhole(transactionTable, feeIn(call).id));

  api.get('/admin/stats/activity/nsf', figures, (call) => ({ data: countOverTime(call, bounced, [{ label: 'Bounced payments' }]) }));
  // Every payer who isn't a landlord counts as a tenant, including one whose checkout or account
  // can't be found.
  api.get('/admin/nsf/stats/bounced_by_user_role', figures, (call) =>
    countBy(call, bounced, [UserRole.Landlord, UserRole.Tenant], (payment) =>
      payerOf(payment, call) === UserRole.Landlord ? UserRole.Landlord : UserRole.Tenant,
    ),
  );
  api.get('/admin/nsf/stats/payer_settings', figures, countPayerSettings);
});

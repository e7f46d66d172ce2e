import { UserRoleHelper } from '@app/core/user/user-role';
import type { AccountingSettings } from '@app/core/user/user';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { ActionRule, type ActionRuleResult } from '@app/features/payments/api/action-rule';
import type { Call } from '../../core/call';
import type { Rows } from '../../core/store';
import { HOME_ZONE, MILLISECONDS_PER_HOUR, dayIn, millisecondsOf, startOfDay } from '../../core/time';
import { type Clock, todayOf, userTable } from '../../core/user';
import { clients } from '../contacts/clients';
import { leases } from '../leases/leases';
import { isPending } from './figures';
import type { PaymentRow, TransactionRow } from './rows';

export const isManagementFee = ({ section }: Pick<TransactionRow, 'section'>): boolean =>
  section === TransactionAccountSection.ManagementFees;

/** The accounts on both sides of an invoice. Any of the payers may settle it. */
export function sidesOf(invoice: TransactionRow, store: Rows): { payers: number[]; receiver: number | null } {
  const { accountId, billed_by, category, client_ids } = invoice;
  const others = client_ids.flatMap((id) => store.find(clients, id)?.relation_id ?? []);
  return category === TransactionCategory.Expense || category === TransactionCategory.Refund
    ? { payers: [accountId], receiver: billed_by ?? others[0] ?? null }
    : { payers: others, receiver: accountId };
}

const settingsOf = (accountId: number, store: Rows): AccountingSettings =>
  (store.find(userTable, accountId)?.settings['accounting'] ?? {}) as AccountingSettings;

/** From tenants. */
export const takesParts = (accountId: number, store: Rows): boolean => !!settingsOf(accountId, store).partial_payments;

/** Landlords always may. Others as the receiver's settings say. */
function mayPayParts(invoice: TransactionRow, call: Call): boolean {
  if (UserRoleHelper.isLandlordStackRole(call.me.role)) return true;
  // Nobody looks at an application for a part of its fee.
  if (invoice.application_id) return false;
  const { store } = call;
  const settings = settingsOf(invoice.accountId, store);
  if (!settings.partial_payments || (invoice.is_latefee && settings.no_partial_payments_for_late_fees)) return false;
  const grace = store.find(leases, invoice.lease_id)?.late_fee_grace_period ?? settings.late_fee_grace_period ?? 0;
  return !settings.no_partial_payments_after_grace_period || todayOf(invoice.accountId, call) <= addDays(invoice.date, grace);
}

const allowIf = (isAllowed: boolean): ActionRuleResult => (isAllowed ? ActionRule.allow() : ActionRule.hide());

/** How an invoice can be paid online. */
export const onlineRules = (invoice: TransactionRow, call: Call) => ({
  can_partially_pay_online: allowIf(mayPayParts(invoice, call)),
  // Banks move no other currency.
  can_pay_bank: allowIf(invoice.currency === 'USD'),
  can_pay_card: allowIf(!isManagementFee(invoice)),
  // Landlords post it from the page of the recurrence.
  can_post_next_invoice: ActionRule.hide(),
});

/** A bank payment can be stopped until the morning after. */
export const mayCancel = (payment: PaymentRow, { store, time }: Clock): boolean => {
  const zone = store.find(userTable, payment.accountId)?.time_zone ?? HOME_ZONE;
  const madeAt = payment.online?.made_at;
  if (!isPending(payment) || !madeAt) return false;
  return time < millisecondsOf(startOfDay(zone, dayIn(zone, millisecondsOf(madeAt)), 1)) + MORNING;
};

const MORNING = 6 * MILLISECONDS_PER_HOUR;

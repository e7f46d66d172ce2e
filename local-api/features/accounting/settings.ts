import type { AccountingSettings } from '@app/core/user/user';
import { BlockedPaymentGroup } from '@app/features/payments/api/blocked-payment-method.helper';
import { routes } from '../../core/feature';
import { choice, optional, record, whole, yesNo } from '../../core/fields';
import { tellTeam, users } from '../accounts/users';
import { lateFeeSettings } from '../leases/lease-fields';
import { tellPaymentsJob } from '../merchant-accounts/accounts';
import { blockedByRole, changeDefaults } from '../payments/blocked-payments';

const ofPayments = {
  blocked_payments: optional(blockedByRole),
  partial_payments: optional(yesNo),
  no_partial_payments_for_late_fees: optional(yesNo),
  no_partial_payments_after_grace_period: optional(yesNo),
};

const accounting = record({
  recurring_notify_period: optional(whole(0, 30)),
  late_fee_settings: optional(lateFeeSettings),
  late_fee_grace_period: optional(whole(0, 28)),
  hide_late_fee_transaction_from_owner: optional(yesNo),
  ...ofPayments,
});

/** Those of the account owner, whoever of the team changes them. */
export const accountingSettings = routes((api) =>
  api.patch('/landlord/settings/accounting', (call) => {
    const { accounting: sent, group = BlockedPaymentGroup.Unset } = call.body(
      { accounting, group: optional(choice(Object.values(BlockedPaymentGroup))) },
      { accounting: {} },
    );
    for (const key of Object.keys(sent)) call.demand(Object.hasOwn(ofPayments, key) ? 'payments' : 'accounting_settings', 'edit');
    const { id, settings } = call.store.find(users, call.me.accountId)!;
    const blocked_payments = sent.blocked_payments && changeDefaults(id, sent.blocked_payments, group, call.store);
    const accountingNow = { ...(settings['accounting'] as AccountingSettings), ...sent, ...(blocked_payments && { blocked_payments }) };
    const changed = { ...settings, accounting: accountingNow };
    call.store.change(users, id, { settings: changed });
    if (blocked_payments) call.later(tellPaymentsJob, 0, id);
    tellTeam(call, id);
    return changed;
  }),
);

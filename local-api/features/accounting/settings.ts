import type { AccountingSettings } from '@app/core/user/user';
import { routes } from '../../core/feature';
import { optional, record, whole, yesNo } from '../../core/fields';
import { tellTeam, users } from '../accounts/users';
import { lateFeeSettings } from '../leases/lease-fields';

const partialPayments = {
  partial_payments: optional(yesNo),
  no_partial_payments_for_late_fees: optional(yesNo),
  no_partial_payments_after_grace_period: optional(yesNo),
};

const accounting = record({
  recurring_notify_period: optional(whole(0, 30)),
  late_fee_settings: optional(lateFeeSettings),
  late_fee_grace_period: optional(whole(0, 28)),
  hide_late_fee_transaction_from_owner: optional(yesNo),
  ...partialPayments,
});

/** Those of the account owner, whoever of the team changes them. */
export const accountingSettings = routes((api) =>
  api.patch('/landlord/settings/accounting', (call) => {
    const sent: AccountingSettings = call.body({ accounting }, { accounting: {} }).accounting;
    for (const key of Object.keys(sent)) call.demand(Object.hasOwn(partialPayments, key) ? 'payments' : 'accounting_settings', 'edit');
    const { id, settings } = call.store.find(users, call.me.accountId)!;
    const changed = { ...settings, accounting: { ...(settings['accounting'] as AccountingSettings), ...sent } };
    call.store.change(users, id, { settings: changed });
    tellTeam(call, id);
    return changed;
  }),
);

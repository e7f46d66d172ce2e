/*
 * Keeps the staff's decision on whether a landlord may change who bears the fees, and works out
 * the answer where there is none. The patch route writes at most one row for a landlord, and
 * isPayerLocked reads that row before it turns to the organization's policy and the account's
 * fraud status. The account view in suspending.ts asks the same function, so both follow one rule.
 */
import type { PayerSettingsRecord } from '@app/back-office/fraud/api/payer-settings';
import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { UserRole } from '@app/core/user/user-role';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { type BlockedPaymentMethodPolicy, isEditForbidden } from '@app/features/payments/api/blocked-payment-policy';
import { itemDocument } from '../../core/document';
import { invalid } from '../../core/errors';
import { type RowOf, goesWith, resource, routes } from '../../core/feature';
import { idOf, yesNo } from '../../core/fields';
import { sentAttributes } from '../../core/sent-attributes';
import type { Rows } from '../../core/store';
import { isStaff, userTable } from '../../core/user';
import { type Account, users } from '../accounts/users';
import { organizationNamed } from '../configuration/organizations';
import { customerIn } from '../staff-users/access';
import { trace } from '../staff-users/traces';

/** What staff have decided for one landlord. */
export const payerSettings = resource<RowOf<PayerSettingsRecord>, PayerSettingsRecord>({
  type: 'payer_settings',
  visible: (_row, { me }) => isStaff(me),
});
export const payerSettingsOfUser = goesWith(userTable, payerSettings, 'user_id');

/** Whether a landlord can't change who bears the fees. What staff have decided goes before the policy of the organization. */
export function isPayerLocked(store: Rows, { accountId }: Pick<Account, 'accountId'>): boolean {
  const [own] = store.by(payerSettings, 'user_id', accountId);
  // The test is for the row, not for its value. A row that says false still ends the search here,
  // so staff can open the settings of a landlord whom the policy would lock.
  if (own) return own.forbidden_edit_settings;
  // The account has to exist: a missing one throws here, as nothing is left to decide by.
  const { fraud_status, organization } = store.find(users, accountId)!;
  const policy = organizationNamed(store, organization)?.config.services?.online_payments?.blocked_payment_method;
  return isEditForbidden(policy as BlockedPaymentMethodPolicy | undefined, fraud_status);
}

export const payerSettingRoutes = routes((api) => {
  api.patch('/admin/payer_settings', { staff: SupportPermission }, (call) => {
    const sent = sentAttributes(call, payerSettings, { user_id: idOf('user'), forbidden_edit_settings: yesNo });
    const user = customerIn(call, sent.user_id);
    if (user.role !== UserRole.Landlord) throw invalid({}, 'Landlords alone have payer settings.');
    const [own] = call.store.by(payerSettings, 'user_id', user.id);
    // Changing the row that is there keeps one decision for each landlord. A second row would be
    // overlooked, since isPayerLocked takes just the first that it finds.
    const kept = own ? call.store.change(payerSettings, own.id, sent) : call.store.add(payerSettings, sent);
    const text = sent.forbidden_edit_settings ? 'the payer settings from open to locked' : 'the payer settings from locked to open';
    trace(call, user, TimelineAction.ChangedPart, { text });
    return itemDocument(call, payerSettings, kept);
  });
});

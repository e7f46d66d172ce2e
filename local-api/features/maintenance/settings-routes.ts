/*
 * Reads and changes the maintenance settings of an account under one path. They live in two
 * places: `days_before` in the settings of the account's user, everything else in a row of
 * `maintenanceSettings`. `told` joins the two for the answer, and `change` splits them again,
 * checks the assignee, writes, and ends with `told`, so that reading and changing answer in the
 * same shape.
 */
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { ReminderDayOffset } from '@app/features/maintenance/api/maintenance-recurring';
import {
  type MaintenanceSettings,
  type MaintenanceSettingsOwner,
  daysBeforeOf,
} from '@app/features/maintenance/settings/api/maintenance-settings';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { allOptional, choice, nullable, numbersOf, record, whole, yesNo } from '../../core/fields';
import { merge } from '../../core/merge';
import { tellTeam, users } from '../accounts/users';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { assignableIn, demandReader } from './default-assignees';
import { maintenanceSettings, settingsOf, usualSettings } from './settings';

const fields = allOptional({
  days_before: choice(numbersOf(ReminderDayOffset)),
  show_tenant: yesNo,
  show_tenant_email: yesNo,
  show_tenant_phone: yesNo,
  show_professional: yesNo,
  show_professional_email: yesNo,
  show_professional_phone: yesNo,
  create_threads_by_others: yesNo,
  should_be_reviewed: yesNo,
  auto_share_with_owners: yesNo,
  assignee: nullable(record({ id: whole(1, Infinity), type: choice(Object.values(AssigneeType)) })),
});

function told(call: Call): { owners: MaintenanceSettingsOwner[]; maintenance_requests: MaintenanceSettings } {
  const { me, store } = call;
  const held = settingsOf(store, me.accountId);
  const { assignee } = held;
  // Checked on each read: an assignee who can no longer be assigned is answered as null, while the
  // stored row keeps them.
  const isThere = !!assignee && !!assignableIn(call, me.accountId, { type: assignee.type, assignee_id: assignee.id });
  const owners = call
    .rowsBy(clients, 'accountId', me.accountId)
    .filter(({ role, archived_at }) => role === UserClientRole.Owner && !archived_at);
  // Copying only the keys of `usualSettings` keeps the row's own `id` and `accountId` out of the
  // answer. `assignee` must follow the spread, or the stored one would win.
  return {
    owners: owners.map((owner) => ({ id: owner.id, name: nameOf(owner), isConnected: owner.status === ContactStatus.Accepted })),
    maintenance_requests: {
      ...(Object.fromEntries(Object.keys(usualSettings).map((key) => [key, held[key as keyof typeof held]])) as typeof held),
      days_before: daysBeforeOf(store.find(users, me.accountId)?.settings),
      assignee: isThere ? assignee : null,
    },
  };
}

/** Every page of the team knows it. */
function keepDays(call: Call, days_before: ReminderDayOffset): void {
  const { me, store } = call;
  // Looked up by the account, so a change by a team member lands with the account owner and not
  // with the member.
  const { id, settings } = store.find(users, me.accountId)!;
  store.change(users, id, { settings: merge(settings, { reminder: { days_before } }) });
  tellTeam(call, id);
}

function change(call: Call) {
  const { me, store } = call;
  // `days_before` is taken out because the row written below has no such field.
  const { days_before, ...sent } = call.body(fields, {});
  const { assignee } = sent;
  // Null passes without a check, which is how the automatic assignee is cleared. Both checks come
  // before the first write, so a refused assignee leaves `days_before` as it was.
  if (assignee) {
    const assigned = { type: assignee.type, assignee_id: assignee.id };
    demandReader(call, assigned, 'assignee');
    if (!assignableIn(call, me.accountId, assigned)) throw invalid({ assignee: 'This assignee does not exist.' });
  }
  if (days_before !== undefined) keepDays(call, days_before);
  // An account has no row until its first change. That one stores the usual settings with what was
  // sent on top; later ones write just the fields sent.
  const [row] = store.by(maintenanceSettings, 'accountId', me.accountId);
  if (row) store.change(maintenanceSettings, row.id, sent);
  else store.add(maintenanceSettings, { ...usualSettings, ...sent, accountId: me.accountId });
  return told(call);
}

/** Those of the account owner, whoever of the team changes them. */
export const settingsRoutes = routes((api) => {
  const PATH = '/settings/maintenance_requests';
  const access = { section: 'requests', roles: [UserRole.Landlord, UserRole.LandlordAdmin] };
  api.get(PATH, access, told);
  api.patch(PATH, { ...access, action: 'edit' }, change);
});

import type { PermissionSection } from '@app/core/permissions/permission-section';
import { portalOf } from '@app/core/portals/portal';
import { UserRoleHelper } from '@app/core/user/user-role';
import {
  type NotificationGroupConfig,
  type NotificationSubGroupConfig,
  notificationConfigs,
} from '@app/features/account-settings/api/notification-config';
import { NotificationGroupKey as Key } from '@app/features/account-settings/api/notification-group-key';
import {
  type NotificationPreference,
  type NotificationPreferences,
  notificationActions,
} from '@app/features/account-settings/api/notification-preferences';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { type Kind, allOptional, choice, list, record, yesNo } from '../../core/fields';
import { merge } from '../../core/merge';
import { notificationTable } from '../../core/tables';
import type { User } from '../../core/user';

const groupsOf = ({ role }: User): readonly NotificationGroupConfig[] => {
  const portal = portalOf(role);
  return portal && portal !== 'staff' ? notificationConfigs[portal] : [];
};

type Subject = NotificationSubGroupConfig & { readonly isPart: boolean };

const subjectsOf = ({ subGroups, ...group }: NotificationGroupConfig): Subject[] =>
  subGroups?.map((each) => ({ ...each, isPart: true })) ?? [{ ...group, isPart: false }];

/** Until somebody says otherwise. */
function usual({ name, frequencies, isPart }: Subject): NotificationPreference {
  if (name === Key.Marketing) return { is_unsubscribed: false };
  const keys = Object.keys(frequencies ?? {});
  return {
    actions: { email: true, sms: name === Key.Security, push: true },
    ...(keys.length && { frequency: isPart ? [Number(keys[0])] : keys[0]! }),
  };
}

function preferencesOf({ me, store }: Call): NotificationPreferences {
  const [kept] = store.by(notificationTable, 'userId', me.id);
  const all = groupsOf(me).flatMap(subjectsOf);
  return Object.fromEntries(
    all.map((subject) => [subject.name, merge({ ...usual(subject) }, { ...kept?.preferences[subject.name] })]),
  ) as NotificationPreferences;
}

function fieldOf(subject: Subject): Kind {
  if (subject.name === Key.Marketing) return record(allOptional({ is_unsubscribed: yesNo }));
  const keys = Object.keys(subject.frequencies ?? {});
  return record(
    allOptional({
      actions: record(allOptional(Object.fromEntries(notificationActions.map((action) => [action, yesNo])))),
      ...(keys.length && { frequency: subject.isPart ? list(choice(keys.map(Number))) : choice(keys) }),
    }),
  );
}

/** A team member changes what they work with. Of messages, any right to write is enough. */
function demandRight(call: Call, { permission }: NotificationGroupConfig): void {
  if (!permission || !UserRoleHelper.isLandlordAdminRole(call.me.role)) return;
  const section: `${PermissionSection}` = permission.section;
  const actions = section === 'messages' ? ['edit_both', 'edit_personal', 'edit_main'] : [permission.action];
  if (!actions.some((action) => call.may(section, action))) call.demand(section, permission.action);
}

export const notificationRoutes = routes((api) => {
  api.get('/common/notifications', preferencesOf);

  api.patch('/common/notifications', (call) => {
    const { me, store } = call;
    const groups = groupsOf(me);
    const fields = Object.fromEntries(groups.flatMap(subjectsOf).map((subject) => [subject.name, fieldOf(subject)]));
    const sent = call.body(allOptional(fields), preferencesOf(call));
    for (const group of groups) if (subjectsOf(group).some(({ name }) => sent[name] !== undefined)) demandRight(call, group);
    const [kept] = store.by(notificationTable, 'userId', me.id);
    const preferences = merge(kept?.preferences ?? {}, sent) as NotificationPreferences;
    if (kept) store.change(notificationTable, kept.id, { preferences });
    else store.add(notificationTable, { userId: me.id, preferences });
    return preferencesOf(call);
  });
});

/*
 * Reads and changes the caller's notification preferences. The patch route builds the fields it
 * accepts from the caller's own groups through fieldOf, refuses subjects in groups the caller may
 * not switch, and merges the rest into the stored row. The answer comes from preferencesOf, read
 * again after the write.
 */
import { NotificationGroupKey as Key } from '@app/features/account-settings/api/notification-group-key';
import { type NotificationPreferences, notificationActions } from '@app/features/account-settings/api/notification-preferences';
import { routes } from '../../core/feature';
import { type Kind, allOptional, choice, list, record, yesNo } from '../../core/fields';
import { merge } from '../../core/merge';
import { type Switch, groupsOf, maySwitch, preferencesOf, switchesOf } from '../../core/preferences';
import { notificationTable } from '../../core/tables';

function fieldOf(subject: Switch): Kind {
  if (subject.name === Key.Marketing) return record(allOptional({ is_unsubscribed: yesNo }));
  // Object keys are strings, so a part has them turned into numbers and takes a list, such as [30,
  // 60]. Other subjects take a single key, such as 'weekly'. With no frequencies the field is left
  // out, since spreading 0 adds nothing.
  const keys = Object.keys(subject.frequencies ?? {});
  return record(
    allOptional({
      actions: record(allOptional(Object.fromEntries(notificationActions.map((action) => [action, yesNo])))),
      ...(keys.length && { frequency: subject.isPart ? list(choice(keys.map(Number))) : choice(keys) }),
    }),
  );
}

export const notificationRoutes = routes((api) => {
  api.get('/common/notifications', ({ me, store }) => preferencesOf(me, store));

  api.patch('/common/notifications', (call) => {
    const { me, store } = call;
    const groups = groupsOf(me);
    const fields = Object.fromEntries(groups.flatMap(switchesOf).map((subject) => [subject.name, fieldOf(subject)]));
    const sent = call.body(allOptional(fields), preferencesOf(me, store));
    const locked = groups.filter((group) => !maySwitch(me, group));
    // One locked subject refuses the whole change, before anything is stored.
    const refused = locked.find((group) => switchesOf(group).some(({ name }) => sent[name] !== undefined));
    if (refused) call.demand(refused.permission!.section, refused.permission!.action);
    const [kept] = store.by(notificationTable, 'userId', me.id);
    // Merged into the stored choices, not into the full preferences, so subjects that were never
    // changed stay out of the row.
    const preferences = merge(kept?.preferences ?? {}, sent) as NotificationPreferences;
    if (kept) store.change(notificationTable, kept.id, { preferences });
    else store.add(notificationTable, { userId: me.id, preferences });
    return preferencesOf(me, store);
  });
});

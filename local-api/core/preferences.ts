// Labels stand beside the switches.
import '@angular/localize/init';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { portalOf } from '@app/core/portals/portal';
import {
  type NotificationGroupConfig,
  type NotificationSubGroupConfig,
  notificationConfigs,
} from '@app/features/account-settings/api/notification-config';
import { NotificationGroupKey as Key } from '@app/features/account-settings/api/notification-group-key';
import type {
  NotificationAction,
  NotificationPreference,
  NotificationPreferences,
} from '@app/features/account-settings/api/notification-preferences';
import { DateTime } from 'luxon';
import { merge } from './merge';
import type { Rows } from './store';
import { notificationTable } from './tables';
import { type User, mayDo, userTable } from './user';

export const groupsOf = ({ role }: Pick<User, 'role'>): readonly NotificationGroupConfig[] => {
  const portal = portalOf(role);
  return portal && portal !== 'staff' ? notificationConfigs[portal] : [];
};

export type Switch = NotificationSubGroupConfig & Pick<NotificationGroupConfig, 'permission'> & { readonly isPart: boolean };

export const switchesOf = ({ subGroups, ...group }: NotificationGroupConfig): Switch[] =>
  subGroups?.map((each) => ({ ...each, permission: group.permission, isPart: true })) ?? [{ ...group, isPart: false }];

/** A team member hears of what they work with, and may turn that off. Of messages, any right to write is enough. */
export function maySwitch(user: User, { permission }: Pick<NotificationGroupConfig, 'permission'>): boolean {
  if (!permission) return true;
  const { section, action } = permission;
  const actions = section === PermissionSection.Messages ? ['edit_both', 'edit_personal', 'edit_main'] : [action];
  return actions.some((each) => mayDo(user, section, each));
}

/** Asked for with each e-mail. */
const switches = new Map(Object.values(notificationConfigs).map((groups) => [groups, groups.flatMap(switchesOf)]));
const switchesFor = (user: User): readonly Switch[] => switches.get(groupsOf(user)) ?? [];

/** What a switch is set to until somebody says otherwise. */
function usual({ name, frequencies, isPart, usualDays = [] }: Switch): NotificationPreference {
  if (name === Key.Marketing) return { is_unsubscribed: false };
  const keys = Object.keys(frequencies ?? {});
  return {
    actions: { email: true, sms: name === Key.Security, push: true },
    ...(keys.length && { frequency: isPart ? [...usualDays] : keys[0]! }),
  };
}

/** What somebody has chosen, and what is usual for the rest. */
export function preferencesOf(user: User, store: Rows): NotificationPreferences {
  return Object.fromEntries(switchesFor(user).map((each) => [each.name, chosenFor(user, each, store)]));
}

const chosenFor = ({ id }: User, known: Switch, store: Rows): NotificationPreference =>
  merge({ ...usual(known) }, { ...store.by(notificationTable, 'userId', id)[0]?.preferences[known.name] });

const switchFor = (user: User, about?: Key): Switch | undefined => switchesFor(user).find(({ name }) => name === about);

/** The switch is there, but they can't turn it. */
export function isLocked(user: User, about: Key): boolean {
  const known = switchFor(user, about);
  return !!known && !maySwitch(user, known);
}

/** Nothing where the page of their role has no such switch. */
function preferenceFor(user: User, about: Key | undefined, store: Rows): NotificationPreference | undefined {
  const known = switchFor(user, about);
  return known && chosenFor(user, known, store);
}

/** What an e-mail is about. */
export interface Subject {
  readonly about?: Key;
  /** How many days ahead the news is, where the days can be chosen. */
  readonly days?: number;
}

/**
 * The ways on which somebody hears of a subject. What the page of their role has no switch for comes by e-mail, what is locked there not at
 * all.
 */
export function waysTo(user: User, { about, days = 0 }: Subject, store: Rows): readonly NotificationAction[] {
  const known = switchFor(user, about);
  if (!known) return ['email'];
  if (!maySwitch(user, known)) return [];
  const chosen = chosenFor(user, known, store);
  if (Array.isArray(chosen.frequency) && !chosen.frequency.includes(days)) return [];
  // Offers are text messages, or nothing.
  if (!chosen.actions) return chosen.is_unsubscribed ? [] : ['sms'];
  return (Object.keys(chosen.actions) as NotificationAction[]).filter((way) => chosen.actions![way]);
}

/** The hour of all that comes each day, in the zone of the account. */
export const MORNING = 8;

/**
 * Until when it waits, in milliseconds: for the next morning, or for Monday's. Nothing for what comes at once, as do the news of that very
 * hour.
 */
export function waitOf(user: User, about: Key | undefined, store: Rows, time: number): number | undefined {
  const often = preferenceFor(user, about, store)?.frequency;
  if (often !== 'daily' && often !== 'weekly') return undefined;
  const now = DateTime.fromMillis(time, { zone: user.time_zone });
  const today = now.startOf('day').set({ hour: MORNING });
  const next = now.hour <= MORNING ? today : today.plus({ days: 1 });
  const due = next.plus({ days: often === 'weekly' ? (8 - next.weekday) % 7 : 0 });
  return due > now ? due.toMillis() : undefined;
}

/** Before which somebody of the account wants to be reminded. */
export const daysChosen = (accountId: number, about: Key, store: Rows): readonly number[] => [
  ...new Set(
    store.by(userTable, 'accountId', accountId).flatMap((user) => {
      const { frequency } = preferenceFor(user, about, store) ?? {};
      return Array.isArray(frequency) ? frequency : [];
    }),
  ),
];

/*
 * Records on which days users were present and answers the staff's statistics on active users and
 * on deleted accounts. Changes to sessions are turned into one row per user and month, with a bit
 * for each day, and the activity routes unpack these rows and count users per role in spans of
 * days. The figures on deleted accounts don't use presences: they take the users table for who
 * left and when, and the history for who deleted the account and why.
 */
import { StatisticsPermission } from '@app/back-office/shell/api/staff-permissions';
import { type ChartAnswer, ChartTimeUnit } from '@app/ui/display/chart/chart-data';
import { EntityKind } from '@app/core/model/entity-kind';
import { UserRole } from '@app/core/user/user-role';
import { AccountDeleteReason } from '@app/features/account-settings/api/account-delete-reason';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { cancelReasonI18n } from '@app/features/account-settings/cancel/cancel-variants';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import type { Call } from '../../core/call';
import { beforeLanding, goesWith, routes, table } from '../../core/feature';
import { readRange } from '../../core/query';
import type { Row } from '../../core/store';
import { sessionTable } from '../../core/tables';
import { HOME_ZONE, dayIn } from '../../core/time';
import { fullName, isStaff, userTable } from '../../core/user';
import { deletedAt } from '../accounts/deletion';
import { type Account, users } from '../accounts/users';
import { chosenOrganization } from '../staff-users/access';
import { type HistoryRow, history } from '../timeline/history';
import { type Countable, countBy, countOverTime, daysBetween, findCounted } from './counting';

const access = { staff: StatisticsPermission };

/** On which days of a month somebody was there. */
export interface PresenceRow extends Row {
  user_id: number;
  /** "yyyy-MM" */
  month: string;
  /** Bit by bit, from the first on. */
  days: number;
}

export const presences = table<PresenceRow>('presence');
export const presencesOfUser = goesWith(userTable, presences, 'user_id');

/** Each sign-in and each renewal says so; staff who work as somebody don't count. */
export const notedPresences = beforeLanding((work) => {
  // Goes on only for a session that still exists and whose token is new or has changed. Ended
  // sessions and other changes to a session are no sign of presence.
  for (const { id, staffId, token, userId } of work.changed(sessionTable)) {
    if (staffId || !work.store.find(sessionTable, id) || work.former(sessionTable, id)?.token === token) continue;
    const user = work.store.find(userTable, userId);
    if (!user || isStaff(user)) continue;
    const today = dayIn(HOME_ZONE, work.time);
    // For "2024-03-05" the month is "2024-03" and the bit is 1 << 4, which is 16. The 31st uses 1
    // << 30, which still fits a signed 32-bit number.
    const [month, bit] = [today.slice(0, 7), 1 << (Number(today.slice(8)) - 1)];
    const known = work.store.by(presences, 'user_id', userId).find((row) => row.month === month);
    // Keeps a single row per user and month. The row is changed only when the day's bit is not yet
    // set, so further sign-ins on the same day write nothing.
    if (!known) work.store.add(presences, { user_id: userId, month, days: bit });
    else if (!(known.days & bit)) work.store.change(presences, known.id, { days: known.days | bit });
  }
});

/**
 * The order matters: a role's index here is also its row in the counts and its place in the chart.
 */
const roles = [UserRole.Landlord, UserRole.Tenant, UserRole.Professional, UserRole.Owner];

/** A point of a chart, and the days that it stands for. */
interface Span {
  point: string;
  from: string;
  to: string;
}

/**
 * From the asked range, each makes the points of a chart. Days are compared as "yyyy-MM-dd" text,
 * both ends included.
 */
const SPANS: Record<string, (from: string, to: string) => Span[]> = {
  daily: (from, to) => daysBetween(from, to).map((day) => ({ point: day, from: day, to: day })),
  // Takes every seventh day as a start and cuts the last week at the end of the range. From
  // 2024-03-01 to 2024-03-10 this gives 03-01 to 03-07 and 03-08 to 03-10.
  weekly: (from, to) =>
    daysBetween(from, to)
      .filter((_, index) => index % 7 === 0)
      .map((day) => ({ point: day, from: day, to: [addDays(day, 6), to].sort()[0]! })),
  // The 31st serves as the upper bound of shorter months too, as it is only compared as text and
  // never parsed.
  monthly: (from, to) =>
    [...new Set(daysBetween(from, to).map((day) => day.slice(0, 7)))].map((month) => ({
      point: month,
      // Whole months, or the first one would look like the beginning of a rise.
      from: `${month}-01`,
      to: `${month}-31`,
    })),
  // A sliding window of 28 days that ends on the point: 2024-03-28 covers 2024-03-01 onwards. It
  // reaches back before the start of the range, so activeUsers reads presences of all months.
  days28: (from, to) => daysBetween(from, to).map((day) => ({ point: day, from: addDays(day, -27), to: day })),
};

/** How many users of each role were there on at least one day of each span. */
function activeUsers(call: Call, spans: readonly Span[]): ChartAnswer {
  const organization = chosenOrganization(call);
  const days = new Map<number, string[]>();
  for (const { days: bits, month, user_id } of call.store.all(presences)) {
    // Unpacks the bits into days: 17 is 16 + 1, hence the 1st and the 5th of the month.
    const found = Array.from({ length: 31 }, (_, index) => index)
      .filter((index) => bits & (1 << index))
      .map((index) => `${month}-${String(index + 1).padStart(2, '0')}`);
    days.set(user_id, [...(days.get(user_id) ?? []), ...found]);
  }
  const counts = roles.map(() => spans.map(() => 0));
  for (const [id, present] of days) {
    const user = call.store.find(userTable, id);
    // Leaves out users who are gone from the store, have no role or belong to another organization
    // than the chosen one.
    if (!user?.role || user.organization !== organization) continue;
    // Members of a team are there for the landlord.
    const role = roles.indexOf(user.role === UserRole.LandlordAdmin ? UserRole.Landlord : user.role);
    if (role < 0) continue;
    spans.forEach(({ from, to }, index) => {
      // Raises the count by one however many days of the span the user was there, so the figures
      // are users and not visits.
      if (present.some((day) => from <= day && day <= to)) counts[role]![index]!++;
    });
  }
  // A monthly point is "yyyy-MM", seven characters, and the others have ten. Without any spans the
  // chart counts as one of days.
  const isMonthly = spans[0]?.point.length === 7;
  // Date-only text is parsed as midnight UTC. Formatting it in a zone west of that would show the
  // day, or even the month, before.
  const format = new Intl.DateTimeFormat('en-US', {
    ...(isMonthly ? { month: 'short', year: 'numeric' } : { month: 'short', day: '2-digit' }),
    timeZone: 'UTC',
  });
  const points = spans.map(({ point }) => point);
  return {
    chart: [
      ['x', ...points],
      ['title', ...points.map((point) => format.format(new Date(point)))],
      ...roles.map((role, index) => [role, ...counts[index]!] as const),
    ],
    type: isMonthly ? ChartTimeUnit.Months : ChartTimeUnit.Days,
  };
}

/** With what was said about it. */
function farewellOf({ id }: Account, { store }: Call): HistoryRow | undefined {
  const told = store.by(history, 'entity_id', id);
  // Ids of other kinds of entities may be equal to the user's, so the kind is checked as well. The
  // last matching entry wins.
  return told.filter(({ action, entity_type }) => entity_type === EntityKind.User && action === TimelineAction.Deleted).at(-1);
}

const reasons = Object.values(AccountDeleteReason);

/** Staff write a reason of their own. */
function isByStaff(user: Account, call: Call): boolean {
  // Without a history entry there is no author, and the deletion counts as the user's own.
  const { author_id } = farewellOf(user, call) ?? {};
  return !!author_id && author_id !== user.id;
}

const BY_STAFF = 'Deleted by staff';

function reasonOf(user: Account, call: Call): string {
  if (isByStaff(user, call)) return BY_STAFF;
  // The stored text starts with the label of the reason and may go on in free words, so only its
  // beginning is compared. Text that matches no label counts as Other.
  const told = farewellOf(user, call)?.reason ?? '';
  return cancelReasonI18n[reasons.find((reason) => told.startsWith(cancelReasonI18n[reason])) ?? AccountDeleteReason.Other];
}

/**
 * A user without a value passes only when nothing is asked, since the query is always compared as
 * text.
 */
const isAsked = ({ query }: Call, key: string, value: string | undefined): boolean => ['', 'all', value].includes(String(query[key] ?? ''));
const roleOf = ({ role }: Account): string | undefined => (role === UserRole.LandlordAdmin ? UserRole.Landlord : role);

/** On the day on which nobody could bring them back any more. */
const goneUsers: Countable<Account> = {
  table: users,
  when: deletedAt,
  accountId: ({ id }) => id,
  asks: ['country', 'deletion_type', 'role'],
  where: (user, call) =>
    isAsked(call, 'role', roleOf(user)) &&
    isAsked(call, 'country', user.country) &&
    isAsked(call, 'deletion_type', isByStaff(user, call) ? 'staff' : 'user'),
};

export const peopleStatisticRoutes = routes((api) => {
  for (const [kind, spansOf] of Object.entries(SPANS)) {
    api.get(`/admin/stats/users_activity/${kind}`, access, (call) => {
      // Without dates the range is today and the 364 days before it, 365 in all.
      const { from = addDays(call.today, -364), to = call.today } = readRange('date', call.query['date']);
      return { data: activeUsers(call, spansOf(from, to)) };
    });
  }
  api.get('/admin/stats/recession/activity', access, (call) => ({ data: countOverTime(call, goneUsers, [{ label: 'Deleted accounts' }]) }));
  api.get('/admin/stats/recession/reasons', access, (call) =>
    countBy(call, goneUsers, [...reasons.map((reason) => cancelReasonI18n[reason]), BY_STAFF], (user) => reasonOf(user, call)),
  );
  // The reason is shown in full where staff wrote it, but cut down to its label where the user
  // gave it.
  api.get('/admin/stats/recession/list', access, (call) =>
    call.page(
      findCounted(call, goneUsers)
        .sort((one, other) => other.when.localeCompare(one.when))
        .map(({ row: user, when: deleted_at }) => ({
          id: user.id,
          name: fullName(user),
          email: user.email,
          role: user.role,
          country: user.country,
          reason: isByStaff(user, call) ? farewellOf(user, call)?.reason : reasonOf(user, call),
          created_at: user.created_at,
          deleted_at,
        })),
    ),
  );
});

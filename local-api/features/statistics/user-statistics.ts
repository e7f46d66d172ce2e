import { UserRole } from '@app/core/user/user-role';
import { type ChartAnswer, type ChartRow, ChartTimeUnit } from '@app/ui/display/chart/chart-data';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { readHost } from '../../core/host';
import { readRange } from '../../core/query';
import type { User } from '../../core/user';
import { users } from '../accounts/users';

const ROLES: [key: string, label: string, role: UserRole][] = [
  ['landlords', 'Landlords', UserRole.Landlord],
  ['tenants', 'Tenants', UserRole.Tenant],
  ['professionals', 'Professionals', UserRole.Professional],
  ['owners', 'Owners', UserRole.Owner],
];

/** How much of "yyyy-MM-dd" names a point, and how the point is written. */
const UNITS: Record<ChartTimeUnit, { length: number; title: Intl.DateTimeFormatOptions }> = {
  [ChartTimeUnit.Days]: { length: 10, title: { month: 'short', day: '2-digit' } },
  [ChartTimeUnit.Months]: { length: 7, title: { month: 'short', year: 'numeric' } },
  [ChartTimeUnit.Years]: { length: 4, title: { year: 'numeric' } },
};

const dayOf = ({ created_at }: User): string => created_at.slice(0, 10);

/** Who has registered in the asked time, with the chosen organization or else that of the page. */
function registrations(call: Call): { found: readonly User[]; from?: string; to?: string } {
  const { date, usa_only, organization = readHost(call.asked.host).organization! } = call.query;
  const { from, to } = readRange('date', date);
  const found = call
    .rows(users, { organization })
    .filter((user) => (!from || dayOf(user) >= from) && (!to || dayOf(user) <= to) && (usa_only !== '1' || user.country === 'US'));
  return { found, from, to };
}

function countByRole(call: Call): ChartAnswer {
  const { found } = registrations(call);
  return { chart: ROLES.map(([key, , role]): ChartRow => [key, found.filter((user) => user.role === role).length]) };
}

function countOverTime(call: Call): ChartAnswer {
  const { found, from = found.map(dayOf).sort()[0] ?? call.now.slice(0, 10), to = call.now.slice(0, 10) } = registrations(call);
  const days = daysBetween(from, to);
  const type = days.length <= 62 ? ChartTimeUnit.Days : days.length <= 1100 ? ChartTimeUnit.Months : ChartTimeUnit.Years;
  const { length, title } = UNITS[type];
  const points = [...new Set(days.map((day) => day.slice(0, length)))];
  const format = new Intl.DateTimeFormat('en-US', { ...title, timeZone: 'UTC' });
  const series = ROLES.map(([, label, role]): ChartRow => {
    const own = found.filter((user) => user.role === role).map((user) => dayOf(user).slice(0, length));
    return [label, ...points.map((point) => own.filter((other) => other === point).length)];
  });
  return { chart: [['x', ...points], ['title', ...points.map((point) => format.format(new Date(point)))], ...series], type };
}

function daysBetween(from: string, to: string): string[] {
  const day = 86_400_000;
  const count = Math.max(0, (Date.parse(to) - Date.parse(from)) / day + 1);
  return Array.from({ length: count }, (_, index) => new Date(Date.parse(from) + index * day).toISOString().slice(0, 10));
}

export const userStatisticRoutes = routes((api) => {
  api.get('/admin/stats/users', (call) => ({ data: countByRole(call) }));
  api.get('/admin/stats/activity/registration', (call) => ({ data: countOverTime(call) }));
});

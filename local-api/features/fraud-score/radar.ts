/*
 * Shows staff what links an account to others: its own sign-ins, those of accounts that share an
 * address, browser or card, and a report made on request. The activity is worked out anew for each
 * call, while the report is a stored row that goes from Processing to Generated. Asking for one
 * marks the row and schedules reportJob, which fills in the matches later. Other people pass
 * through isTold before they are shown, in the live lists and in the report alike.
 */
import { type AccountActivity, type SuspiciousMatch, SuspiciousReportStatus } from '@app/back-office/fraud/api/account-activity';
import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import type { Call } from '../../core/call';
import { goesWith, job, routes, table } from '../../core/feature';
import type { Row } from '../../core/store';
import type { Device } from '../../core/tables';
import { fullName, userTable } from '../../core/user';
import { type Account, users } from '../accounts/users';
import { isVisitor, visitorIn } from '../staff-users/access';
import { looksAfter } from '../staff-users/looks-after';
import { type SignIn, sharersOf, signInsOf } from './shared-traces';

const SHOWN = 50;
const MINUTES = 1;

/**
 * Empty parts are left out before joining: Chrome on Linux gives "Chrome, Linux", a device with a
 * browser alone gives "Chrome", and one with neither gives "Unknown".
 */
const nameOf = ({ os_family, ua_family }: Device): string => [ua_family, os_family].filter(Boolean).join(', ') || 'Unknown';
const tellPerson = (user: Account) => ({
  id: user.id,
  role: user.role!,
  name: fullName(user),
  email: user.email,
  fraud_status: user.fraud_status ?? null,
});
const tellTrace = ({ created_at, device }: SignIn) => ({ created_at, ip_address: device.ip, user_agent: nameOf(device) });

/** Made when staff ask for it, and kept as it was. */
interface ReportRow extends Row {
  readonly user_id: number;
  readonly status: SuspiciousReportStatus;
  readonly matches: readonly (Readonly<Pick<SuspiciousMatch, 'ip_address' | 'matched_by'>> & { readonly user_id: number })[];
}

export const suspiciousReports = table<ReportRow>('suspicious_report');
export const reportsOfUser = goesWith(userTable, suspiciousReports, 'user_id');

export const reportJob = job('look for shared traces', (userId: number, { store }) => {
  const [report] = store.by(suspiciousReports, 'user_id', userId);
  const user = store.find(users, userId);
  // The job runs later than it was asked for, so the row or the account may be gone by then, and
  // there is nothing to fill in.
  if (!report || !user) return;
  // Just the id of the other account is stored, so name, email and fraud status are read afresh
  // when the report is told. Whoever shares a card alone has no sign-ins here, hence the null
  // address.
  const matches = sharersOf(store, user).map(({ by, signIns: [latest], user: { id: user_id } }) => ({
    user_id,
    matched_by: [...by],
    ip_address: latest?.device.ip ?? null,
  }));
  store.change(suspiciousReports, report.id, { status: SuspiciousReportStatus.Generated, matches });
});

const isTold = (call: Call, user: Account): boolean => looksAfter(call, user) && isVisitor(call, user);

function tellReport(call: Call, { id }: Account): AccountActivity['suspicious_report'] {
  const [report] = call.store.by(suspiciousReports, 'user_id', id);
  // What the caller may see is decided at reading, not when the report was made: one stored report
  // can give two staff members different lists. Matches whose account no longer exists drop out as
  // well.
  const data = (report?.matches ?? []).flatMap(({ ip_address, matched_by, user_id }) => {
    const user = call.store.find(users, user_id);
    return user && isTold(call, user) ? [{ user: tellPerson(user), matched_by: [...matched_by], ip_address }] : [];
  });
  return { status: report?.status ?? SuspiciousReportStatus.Empty, data };
}

function activityOf(call: Call, user: Account): AccountActivity {
  const own = signInsOf(call.store, user);
  const byBrowser = new Map<string, Set<string>>();
  // Groups addresses by the shown name, not by the browser's key, so two browsers that are both
  // "Chrome, Linux" share one entry. The set keeps an address used ten times as one.
  for (const { device } of own) byBrowser.set(nameOf(device), (byBrowser.get(nameOf(device)) ?? new Set()).add(device.ip));
  const others = sharersOf(call.store, user).filter((sharer) => isTold(call, sharer.user));
  // Each sharer gives at most 50 sign-ins before the merge, and the merged list is cut to 50 again
  // after sorting. The first cut keeps the sort small, and the second one bounds the answer.
  return {
    auth_log: own.slice(0, SHOWN).map(tellTrace),
    suspicious_auth_log: others
      .flatMap(({ signIns, user: other }) => signIns.slice(0, SHOWN).map((signIn) => ({ signIn, other })))
      .sort((one, next) => next.signIn.created_at.localeCompare(one.signIn.created_at))
      .slice(0, SHOWN)
      .map(({ other, signIn }) => ({ ...tellTrace(signIn), user: tellPerson(other), event: signIn.event })),
    ips_by_ua: [...byBrowser].map(([user_agent, ips]) => ({ user_agent, ips: [...ips] })),
    suspicious_users: others.slice(0, SHOWN).map(({ signIns: [latest], user: other }) => ({
      user: tellPerson(other),
      device_family: latest?.device.is_app ? 'App' : null,
      os_family: latest?.device.os_family ?? null,
      ua_family: latest?.device.ua_family ?? null,
      ip_address: latest?.device.ip ?? null,
    })),
    suspicious_report: tellReport(call, user),
  };
}

export const radarRoutes = routes((api) => {
  const access = { staff: SupportPermission };
  api.get('/admin/fraud/radar/auth_activity/:id', access, (call) => activityOf(call, visitorIn(call)));

  api.post('/admin/fraud/radar/suspicious_report/:id', access, (call) => {
    const user = visitorIn(call);
    const [report] = call.store.by(suspiciousReports, 'user_id', user.id);
    const status = SuspiciousReportStatus.Processing;
    // Two who ask at once wait for the same one.
    if (report?.status !== status) call.later(reportJob, MINUTES, user.id);
    // Just the status changes, so the former matches stay readable until the job replaces them.
    if (report) call.store.change(suspiciousReports, report.id, { status });
    else call.store.add(suspiciousReports, { user_id: user.id, status, matches: [] });
    return activityOf(call, user);
  });
});

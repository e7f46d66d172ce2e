/*
 * Lets staff decide on identities and on the Provetta programme, with one PUT route for each entry
 * of two tables. An entry says when the decision is possible, what it changes, whether it takes a
 * reason and what the person is told. All routes go through run, which checks, decides, leaves a
 * trace, sends the mail if there is news and tells the team, in that order.
 */
import { VerificationPermission } from '@app/back-office/shell/api/staff-permissions';
import { declineReasonSlot } from '@app/back-office/verification/actions/verification-decline-message';
import type { UserRole } from '@app/core/user/user-role';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { VerificationRoute } from '@app/features/verification/api/verification-config';
import { verificationStatusI18n } from '@app/features/verification/api/verification-labels';
import { VerificationStatus } from '@app/features/verification/api/verification-status';
import { ProvettaStatus } from '@app/features/verification/provetta/api/provetta-status';
import { provettaStatusI18n } from '@app/features/verification/provetta/api/provetta-labels';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { type Account, tellTeam, users } from '../accounts/users';
import { customerIn } from '../staff-users/access';
import { reasonIn } from '../staff-users/reasons';
import { trace } from '../staff-users/traces';
import { decline, ignore, unverify, verify } from '../verification/identity-decisions';
import { changeProgramme, declineLicense, declineProgramme, orderReport, verifyProgramme } from '../verification/programme-decisions';
import { verificationOf } from '../verification/records';
import { attempts } from './attempts';
import { judged } from './cases';
import { hasValidLicense } from './licenses';

interface Decision {
  /** From which it is possible. */
  from: (user: Account, call: Call) => boolean;
  /**
   * The reason is an empty string for decisions that don't ask for one.
   */
  decide: (call: Call, user: Account, reason: string) => void;
  /** Who reads why: nobody else, if it is for the super role. */
  reason?: 'super' | 'told';
  /** For whoever waits for it. */
  news?: { readonly subject: string; readonly text: string; readonly link: string };
}

const among =
  (...statuses: VerificationStatus[]) =>
  (user: Account, call: Call): boolean =>
    statuses.includes(verificationOf(call, user).status);

const { Declined, Pending, Verified } = VerificationStatus;

/**
 * This covers every status but Verified, so a declined, expired or ignored identity can be
 * verified directly too.
 */
const isUnverified = (user: Account, call: Call): boolean => !among(Verified)(user, call);
/**
 * One error in any attempt is enough, whichever step it belongs to and even if a later attempt
 * went well.
 */
const hasFailed = (user: Account, { store }: Call): boolean =>
  store.by(attempts, 'user_id', user.id).some(({ error_code }) => !!error_code);

function declineWithReason(call: Call, user: Account, message: string): void {
  // A template whose slot is still in the text is refused before anything changes, as the person
  // would otherwise be mailed the placeholder.
  if (message.includes(declineReasonSlot)) throw invalid({ reason: `Please write the reason in place of “(${declineReasonSlot})”.` });
  decline(call, user, message);
}

const isVerified = {
  subject: 'Your identity is verified',
  text: 'Your profile shows it from now on.',
  link: VerificationRoute.Main,
};

/**
 * The keys become the last part of the route, so renaming one changes the address that clients
 * call.
 */
const identity: Record<string, Decision> = {
  verify: { from: isUnverified, decide: (call, user) => verify(call, user), news: isVerified },
  override: {
    // Narrower than verify: besides not being verified, the person must have failed an attempt,
    // and the record is marked as overridden.
    from: (user, call) => isUnverified(user, call) && hasFailed(user, call),
    decide: (call, user) => verify(call, user, { is_overridden: true }),
    news: isVerified,
  },
  decline: {
    from: among(Pending),
    decide: declineWithReason,
    reason: 'told',
    news: { subject: 'Your identity could not be verified', text: 'You can try it again.', link: VerificationRoute.Main },
  },
  ignore: { from: among(Pending, Declined), decide: (call, user) => ignore(call, user) },
  unverify: { from: among(Verified), decide: (call, user) => unverify(call, user), reason: 'super' },
};

/**
 * An account without a programme matches no status, so all decisions below are refused for it.
 */
const inProgramme =
  (...statuses: ProvettaStatus[]) =>
  ({ provetta }: Account): boolean =>
    !!provetta && statuses.includes(provetta.status);

const { LicenseUpdated, ReportOrdered, Requested } = ProvettaStatus;

/**
 * Keys may contain a slash: 'licenses/verify' is served at /admin/provetta/:id/licenses/verify.
 */
const programme: Record<string, Decision> = {
  order_report: { from: inProgramme(Requested), decide: orderReport },
  verify: {
    // An ordered report alone is not enough; the license must be valid at the moment of the
    // decision.
    from: (user, call) => inProgramme(ReportOrdered)(user) && hasValidLicense(user, call),
    decide: verifyProgramme,
    news: { subject: 'Your background check is done', text: 'All jobs around you are open to you.', link: MaintenanceRoute.Search },
  },
  decline: {
    from: inProgramme(ReportOrdered),
    decide: declineProgramme,
    reason: 'told',
    news: { subject: 'Your background check was declined', text: 'There you see what you can do.', link: VerificationRoute.Main },
  },
  unverify: {
    from: inProgramme(ProvettaStatus.Verified),
    // The end date is cleared along with the status, unlike in licenses/verify, which leaves
    // verified_until as it is.
    decide: (call, user) => changeProgramme(call, user, { status: ProvettaStatus.Unverified, verified_until: null, decline_reason: null }),
    reason: 'super',
  },
  'licenses/verify': {
    from: (user, call) => inProgramme(LicenseUpdated)(user) && hasValidLicense(user, call),
    decide: (call, user) =>
      // It goes on for as long as was paid.
      changeProgramme(call, user, { status: ProvettaStatus.Verified, decline_reason: null }),
    news: { subject: 'Your new license is confirmed', text: 'Jobs around you are open to you again.', link: MaintenanceRoute.Search },
  },
  'licenses/decline': {
    from: inProgramme(LicenseUpdated),
    decide: declineLicense,
    reason: 'told',
    news: { subject: 'Your license was declined', text: 'Please upload another one.', link: VerificationRoute.License },
  },
};

const statusOf = (call: Call, user: Account, isProgramme: boolean): string => {
  // The user is read again from the store, so that a call after the decision tells the new status
  // and not that of the object run has held since the start.
  const now = call.store.find(users, user.id)!;
  if (!isProgramme) return verificationStatusI18n[verificationOf(call, now).status];
  return now.provetta ? provettaStatusI18n[now.provetta.status] : '';
};

function run(call: Call, { decide, from, news, reason }: Decision, isProgramme: boolean): void {
  const user = customerIn(call);
  // Has to be read before decide, since both the refusal and the trace name the status the person
  // had until now.
  const before = statusOf(call, user, isProgramme);
  const { markup = '', plain } = reason ? reasonIn(call) : {};
  // Two staff members may have the same case open. Whoever comes second is told the present
  // status, and nothing has been written by then.
  if (!from(user, call)) {
    throw invalid({}, `This can’t be done any more. The status is “${before}” now.`);
  }
  decide(call, user, markup);
  // Any identity decision marks the person as judged. If they apply again, caseOf lists them under
  // Pending instead of NewRequests.
  if (!isProgramme) call.store.add(judged, { user_id: user.id });
  const subject = isProgramme ? 'the Provetta verification' : 'the identity verification';
  // The reason is added only if there is one, and is flagged when it is meant for the super role.
  trace(call, user, TimelineAction.ChangedPart, {
    text: `${subject} from ${before} to ${statusOf(call, user, isProgramme)}`,
    ...(plain && { reason: plain, ...(reason === 'super' && { isReasonForSuper: true }) }),
  });
  if (news) {
    // The reason stands on its own line above the news. In the mail, text comes after the spread
    // of news and so replaces the shorter one, while subject and link are kept. An entry with a
    // 'super' reason must have no news, because any reason given is quoted here.
    const text = [...(plain ? [`The reason: ${plain}`] : []), news.text].join('\n');
    call.mail({ to: user.email, ...news, text });
  }
  tellTeam(call, user.accountId);
}

/** Support may decline who somebody says to be, and nothing beyond that. */
const mayView = (role: UserRole | undefined) => VerificationPermission.view(role);
/**
 * Viewing is enough to manage here. Only the decline of an identity uses it; all other decisions
 * ask for the usual permission.
 */
const forAll = { staff: { view: mayView, manage: mayView } };

export const decisionRoutes = routes((api) => {
  const access = { staff: VerificationPermission };
  for (const [name, decision] of Object.entries(identity)) {
    api.put(`/admin/verification/:id/${name}`, name === 'decline' ? forAll : access, (call) => run(call, decision, false));
  }
  // The last argument makes run use the programme's labels and wording, and skip the judged row.
  for (const [name, decision] of Object.entries(programme)) {
    api.put(`/admin/provetta/:id/${name}`, access, (call) => run(call, decision, true));
  }
});

/*
 * Serves the routes of identity verification, takes in what the payment provider reports and ends
 * every night what has run out. A session opened for a step leaves its token in that step's row,
 * and the provider's later news find the row by that token. The nightly job covers both the
 * identity and the programme, and writes to those whose verification ended.
 */
import { UserRole } from '@app/core/user/user-role';
import { OnBoardingStatisticEntryName } from '@app/features/account-setup/api/on-boarding-statistic';
import {
  type SessionStep,
  VerificationSessionError,
  VerificationStep,
  type VerificationStripeStatus,
} from '@app/features/verification/api/verification-step';
import { VerificationRoute } from '@app/features/verification/api/verification-config';
import { ProvettaStatus } from '@app/features/verification/provetta/api/provetta-status';
import { repeatedJob, routes } from '../../core/feature';
import { choice } from '../../core/fields';
import { dayIn, millisecondsOf } from '../../core/time';
import { type User, isClosed, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { users } from '../accounts/users';
import { setupStep } from '../account-setup/setup-step.part';
import { openIdentity } from '../payment-provider/identity-sessions';
import { identityListener } from '../payment-provider/provider-events.part';
import { expire } from './identity-decisions';
import { announceStep, changeStep, identitySteps, tellSteps } from './identity-steps';
import { cancel, confirm, resend, send, tellPhone } from './phone';
import { expireLicense, expireProgramme } from './programme-decisions';
import { provettaPapers, verificationOf } from './records';
import { demandOpen, request } from './requesting';

/** An account is verified by its owner. */
const access = { roles: [UserRole.Landlord, UserRole.Owner, UserRole.Professional], isPersonal: 'account' } as const;
const { Address, Document, IdNumber } = VerificationStep;
/**
 * The phone step isn't among these: it is proved by a code, through the routes below.
 */
const sessionSteps: readonly SessionStep[] = [Document, Address, IdNumber];

export const verificationRoutes = routes((api) => {
  api.get('/verification/steps', access, (call) => tellSteps(call, call.me));
  api.post('/verification', access, (call) => {
    request(call);
    return verificationOf(call, call.me);
  });

  api.post('/verification/sessions', access, (call) => {
    const { type } = call.body({ type: choice(sessionSteps) });
    // Has to come before the session is opened, so that a refused step leaves none at the
    // provider.
    demandOpen(call, type);
    const { token, secret } = openIdentity(call, type);
    // Replaces the token of an earlier attempt, whose news then match no row and are dropped.
    changeStep(call, call.me.id, type, { session: token });
    return { client_secret: secret };
  });

  api.get('/verification/phone', access, tellPhone);
  api.post('/verification/phone', access, confirm);
  api.post('/verification/phone/send', access, send);
  api.post('/verification/phone/resend', access, resend);
  api.post('/verification/phone/cancel', access, cancel);
});

/** What the payment provider has found out. News of an older attempt come too late. */
export const identityNews = identityListener((work, { session, status, error }) => {
  const [row] = work.store.by(identitySteps, 'session', session);
  const user = work.store.find(userTable, row?.user_id);
  if (!row || !user) return;
  // Only data that doesn't match uses up an attempt. With two attempts on record, a mismatch makes
  // three; a declined consent leaves two.
  const hasFailed = error === VerificationSessionError.DataUnmatched;
  changeStep(work, user.id, row.step, {
    status: status as VerificationStripeStatus,
    error_code: error as VerificationSessionError | null,
    attempts: row.attempts + Number(hasFailed),
  });
  announceStep(work, user, row.step);
});

export const verificationStep = setupStep(
  OnBoardingStatisticEntryName.Verificaiton,
  ({ me, store }) => !!store.find(userTable, me.accountId)?.verified_at,
);

const jobs = 'the jobs around you are open to you again';

/** Nobody has decided it, so nobody else says it. */
function tellOver(work: Work, { id, email: to }: User, subject: string, text: string, link = VerificationRoute.Main): void {
  if (!isClosed(id, work.store)) work.mail({ to, subject, text, link });
}

/** Ends every night what has run out. */
export const expiryJob = repeatedJob('end verifications that have run out', 'nightly', (work) => {
  for (const user of work.store.all(userTable)) {
    // For somebody who isn't verified the end is null here, so they are passed over. Somebody
    // verified without a row gets an end worked out from `verified_at`.
    const { verified_until } = verificationOf(work, user);
    // An end that falls exactly on the present moment counts as run out.
    if (!verified_until || millisecondsOf(verified_until) > work.time) continue;
    expire(work, user);
    tellOver(work, user, 'Your identity is no longer verified', 'This holds for two years. Please verify it anew.');
  }
  for (const user of work.store.all(users)) {
    const { status, verified_until } = user.provetta ?? {};
    const license = work.store.by(provettaPapers, 'user_id', user.id)[0]?.license;
    // Both ways of expiring below change this status, so nobody is written to again the next
    // night.
    if (status !== ProvettaStatus.Verified) continue;
    // The end of the year goes before the license: if both have run out, only the first is
    // recorded and mailed. The license is compared by the day in the user's own time zone and
    // holds through its last day: one that ends on 2024-05-10 expires once it is 2024-05-11 there.
    if (verified_until && millisecondsOf(verified_until) <= work.time) {
      expireProgramme(work, user);
      tellOver(work, user, 'Your background check has run out', `It holds for a year. With a new one, ${jobs}.`);
    } else if (license && license.expire_date < dayIn(user.time_zone, work.time)) {
      expireLicense(work, user);
      const text = `Please upload the new one: once it is confirmed, ${jobs}.`;
      tellOver(work, user, 'Your license has run out', text, VerificationRoute.License);
    }
  }
});

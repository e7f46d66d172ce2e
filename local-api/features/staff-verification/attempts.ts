/*
 * Keeps one row for each identity session that a verification step has held, and tells staff about
 * them. Before changes land, keptAttempts copies the state of changed steps into the table, and
 * attemptsAt later reads it for one user and step. The session token links the steps, the attempts
 * and the provider's sessions, from which reportOf takes what the person has given.
 */
import type { IdentityAttempt, IdentityReport } from '@app/back-office/verification/api/staff-verification';
import { type SessionStep, VerificationStep, VerificationStripeStatus } from '@app/features/verification/api/verification-step';
import { beforeLanding, goesWith, table } from '../../core/feature';
import type { Row, Rows } from '../../core/store';
import { type User, userTable } from '../../core/user';
import { type IdentitySession, identitySessions } from '../payment-provider/identity-sessions';
import { type StepRow, identitySteps } from '../verification/identity-steps';

/** Of all attempts, also those whose step was begun anew. What they have collected stays with the payment provider. */
export interface AttemptRow extends Row, Pick<StepRow, 'error_code' | 'step' | 'user_id'> {
  readonly session: string;
  readonly status: VerificationStripeStatus;
  readonly created_at: string;
}

export const attempts = table<AttemptRow>('identity_attempt');
export const attemptsOfUser = goesWith(userTable, attempts, 'user_id');

const { Processing, RequiresInput } = VerificationStripeStatus;

export const keptAttempts = beforeLanding((work) => {
  for (const { error_code, session, status: told, step, user_id } of work.changed(identitySteps)) {
    if (!session) continue;
    // Looking the token up first keeps it to one row per session, however often the step changes.
    const [held] = work.store.by(attempts, 'session', session);
    // A new attempt begins with what the step has kept of the one before.
    const status = held ? (told ?? RequiresInput) : RequiresInput;
    // A new row also starts without an error, whatever the step still carries. A known row is
    // written only if its status or error differs, and a step without a status counts as
    // RequiresInput.
    if (!held) work.store.add(attempts, { user_id, step, session, status, error_code: null, created_at: work.now });
    else if (held.status !== status || held.error_code !== error_code) work.store.change(attempts, held.id, { status, error_code });
  }
});

/** The newest first. */
export function attemptsAt(store: Rows, user: User, step: SessionStep): IdentityAttempt[] {
  const found = store.by(attempts, 'user_id', user.id).filter((attempt) => attempt.step === step);
  // Rows created at the same time are ordered by id, the higher one first.
  return [...found]
    .sort((one, other) => other.created_at.localeCompare(one.created_at) || other.id - one.id)
    .map(({ created_at, error_code, session, status }) => ({
      stripe_id: session,
      status,
      created_at,
      error: error_code && { code: error_code },
      stripe_report: reportOf(store.by(identitySessions, 'token', session)[0], user),
    }));
}

/** Nothing until the provider has looked at it. */
function reportOf(session: IdentitySession | undefined, { country }: User): IdentityReport | null {
  const given = session?.given;
  if (!given || [Processing, RequiresInput].some((status) => status === session.status)) return null;
  if (session.type === VerificationStep.Document) return { document: { name: given['name'] ?? null } };
  // Only the last four characters are shown: '1234' gives '•••-••-1234'.
  if (session.type === VerificationStep.IdNumber) return given['last4'] ? { id_number: `•••-••-${given['last4'].slice(-4)}` } : null;
  if (!given['address']) return null;
  // 'line, unit, town, TX 12345' gives line1 'line', state 'TX' and postal_code '12345'; of what
  // is left, 'town' is the city and 'unit' becomes line2. If the last part doesn't look like a
  // state and code, both stay null and that part is taken as the city. The country comes from the
  // user, not from this text.
  const [line1 = '', ...rest] = given['address'].split(',').map((part) => part.trim());
  const [, state = null, postal_code = null] = /^([A-Z]{2}) +([\w -]+)$/.exec(rest.at(-1) ?? '') ?? [];
  const between = state ? rest.slice(0, -1) : rest;
  const city = between.at(-1) ?? null;
  return { address: { address: { country, line1, line2: between.slice(0, -1).join(', ') || null, city, state, postal_code } } };
}

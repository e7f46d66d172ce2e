import {
  type SessionStep,
  VerificationSessionError as Problem,
  VerificationStripeStatus as Status,
} from '@app/features/verification/api/verification-step';
import { job, table } from '../../core/feature';
import type { Row } from '../../core/store';
import type { Work } from '../../core/work';
import { newToken, refuse } from './provider';
import { identityListener } from './provider-events.part';

/** One attempt to prove something about a person. What was handed in stays here. */
export interface IdentitySession extends Row {
  token: string;
  /** Whoever has it may hand something in. */
  secret: string;
  type: SessionStep;
  status: `${Status}`;
  given: Readonly<Record<string, string>> | null;
}

export const identitySessions = table<IdentitySession>('provider_identity_session');

/** What whoever plays the person may choose. */
export const IDENTITY_ANSWERS = {
  pass: 'Passes',
  mismatch: "Doesn't match",
  slow: 'Takes a while',
  [Problem.ConsentDeclined]: 'No consent',
  [Problem.DeviceNotSupported]: 'Device not supported',
  [Problem.CountryNotSupported]: 'Country not supported',
} as const;

export type IdentityAnswer = keyof typeof IDENTITY_ANSWERS;

const [SOON, LATER] = [2 / 60, 20 / 60];

export const openIdentity = ({ store }: Work, type: SessionStep): IdentitySession =>
  store.add(identitySessions, { token: newToken('vs'), secret: newToken('vs_secret'), type, status: Status.RequiresInput, given: null });

/** One that still waits for the person. */
export function openedIdentity({ store }: Work, secret: string): IdentitySession {
  const session = store.by(identitySessions, 'secret', secret)[0];
  if (session?.status !== Status.RequiresInput) throw refuse('This check is over. Please close this window and start again.');
  return session;
}

export function answerIdentity(work: Work, session: IdentitySession, answer: IdentityAnswer, given: IdentitySession['given']): void {
  if (answer === 'pass' || answer === 'mismatch' || answer === 'slow') {
    work.store.change(identitySessions, session.id, { given });
    change(work, session, Status.Processing);
    const error = answer === 'mismatch' ? Problem.DataUnmatched : null;
    work.later(identityJob, answer === 'slow' ? LATER : SOON, { id: session.id, error });
  } else {
    change(work, session, Status.Canceled, answer);
  }
}

export const identityJob = job('look at papers', ({ id, error }: { id: number; error: Problem | null }, work) => {
  const session = work.store.find(identitySessions, id);
  if (session?.status === Status.Processing) change(work, session, error ? Status.RequiresInput : Status.Verified, error);
});

function change(work: Work, { id, token }: IdentitySession, status: Status, error: Problem | null = null): void {
  // An attempt that has failed is over: the next one has a session of its own.
  work.store.change(identitySessions, id, { status: error ? Status.Canceled : status });
  for (const { hear } of work.registry.of(identityListener)) hear(work, { session: token, status, error });
}

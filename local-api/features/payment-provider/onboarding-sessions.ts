import { table } from '../../core/feature';
import type { Row } from '../../core/store';
import { MILLISECONDS_PER_HOUR } from '../../core/time';
import type { Work } from '../../core/work';
import { newToken, refuse } from './provider';

/** Lets whoever has the secret complete an account on a page of the provider's own. */
interface OnboardingSession extends Row {
  secret: string;
  account: string;
  until: number;
}

const onboardingSessions = table<OnboardingSession>('provider_onboarding_session');

export function openSession({ store, time }: Work, account: string): string {
  return store.add(onboardingSessions, { secret: newToken('accs_secret'), account, until: time + MILLISECONDS_PER_HOUR }).secret;
}

/** The account for which it was opened. */
export function sessionAccount({ store, time }: Work, secret: string): string {
  const session = store.by(onboardingSessions, 'secret', secret)[0];
  if (!session || session.until < time) throw refuse('This session is over. Please close this window and open it again.');
  return session.account;
}

import type { Call } from './call';
import { forbidden } from './errors';
import type { Work } from './work';

const reasons = {
  account: 'Only they can prove who they are, say who signs in and how, or end their account.',
  connection: 'Only they can connect their account with other people and services.',
  signature: 'Only they can sign.',
  money: 'Only they can do this: it pays, refunds, or says where money goes.',
};

/** What nobody does in the name of somebody else. */
export type Personal = keyof typeof reasons;

/** Refuses staff who are signed in as a user. For what is personal only at times; routes say it by `isPersonal`. */
export function demandOneself(work: Work & Partial<Pick<Call, 'session'>>, what: Personal): void {
  if (work.session?.staffId) throw forbidden(`You are signed in as this user. ${reasons[what]}`);
}

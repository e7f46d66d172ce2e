/*
 * Checks the rules by which another entity may be added, how the main account is found, and when a
 * field counts as due. The helpers are pure functions, so small literal objects are enough and
 * nothing is injected.
 */
import { SectionVisibility } from './section-visibility';
import { isDue } from './stripe-connect-account';
import { StripeConnectAccountStatus } from './stripe-connect-account-status';
import { StripeConnectAccountHelper } from './stripe-connect-account.helper';

const { Enabled, Pending, Verified } = StripeConnectAccountStatus;
/**
 * Builds just the two properties that the helper reads; an account is not the main one unless the
 * test says so.
 */
const account = (status: StripeConnectAccountStatus, is_main = false) => ({ status, is_main });

// In the second case the verified account is the main one but stands second, which proves that the
// place in the list decides, not is_main.
it.each([
  ['nobody has one yet', [], true, SectionVisibility.NotVerified],
  [
    'the first is being verified, whatever the others are',
    [account(Pending), account(Verified, true)],
    true,
    SectionVisibility.NotVerified,
  ],
  ['details of the first are needed', [account(Enabled)], true, SectionVisibility.Shown],
  ['a member may not edit payments', [account(Enabled)], false, SectionVisibility.NoPermission],
])('offers another entity or not when %s', (_when, list, mayEdit, verdict) => {
  expect(StripeConnectAccountHelper.canAddNewEntity({ list }, mayEdit)).toBe(verdict);
});

it('takes the main account, or the first one', () => {
  const accounts = [account(Verified), account(Enabled, true)];
  expect(StripeConnectAccountHelper.getMainAccount(accounts)).toBe(accounts[1]);
  expect(StripeConnectAccountHelper.getMainAccount([accounts[0]!])).toBe(accounts[0]);
  expect(StripeConnectAccountHelper.getMainAccount([])).toBeUndefined();
});

// "individual.dob" is due through "individual.dob.day". "individual.phone_2" is not due through
// "individual.phone", since the due key must equal the field or go on from it after a dot.
it.each([
  ['individual.dob', true],
  ['individual.phone', true],
  ['individual.phone_2', false],
  ['company.phone', false],
])('a field is due with its parts: %s → %s', (field, due) => {
  expect(isDue({ eventually_due: ['individual.dob.day', 'individual.phone'] }, field)).toBe(due);
});

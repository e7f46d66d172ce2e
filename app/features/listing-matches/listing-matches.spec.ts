/*
 * Tests the premium leads page as a landlord uses it, through a screen opened on a local host, and
 * the wording of room counts on its own. `open` signs in a named account and returns the screen
 * with two helpers, which the tests combine with harnesses for menus, choices and confirmations.
 * The accounts differ in homes, verification and permissions, and each test picks the one whose
 * situation it needs.
 */
import { localHost } from '@app/core/testing/local-host';
import type { User } from '@app/core/user/user';
import { Bathrooms, Bedrooms } from '@app/features/properties/api/unit-terms';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from './listing-matches.lazy-states';
import { getRoomsCount } from './rooms-count';

const hosts = [
  ...[
    'applications',
    'calendar',
    'contacts',
    'exports',
    'files',
    'leads',
    'leases',
    'listings',
    'messenger',
    'on-boarding',
    'listing-matches',
  ],
  ...['properties', 'renter-profiles', 'screenings', 'tasks', 'team', 'timeline'],
];

/**
 * Separates the viewport width, which goes to the screen, from the remaining changes, which go to
 * the host along with the account.
 */
async function open(account: string, { width, ...changes }: { width?: number; permissions?: User['permissions'] } = {}) {
  const screen = await openScreen('/premium_leads', { feature, width, host: await localHost(hosts, account, changes) });
  // Looks for the button inside the card marked with the renter's name, since several cards can
  // have one with the same label.
  const invite = async (name: string) =>
    (await screen.get(ButtonHarness.with({ ancestor: `[data-test="${name}"]`, name: 'Invite to Apply' }))).click();
  const names = () => screen.texts('[data-test=renter-name]');
  return { screen, invite, names };
}

// An upper bound above the lower one reads as "2+", equal bounds as "2", and a sole upper bound as
// the plain number. A studio is written as a word, also with the plus.
it.each<[text: string, min: Bedrooms | null, max: Bedrooms | null]>([
  ['2', Bedrooms.Two, Bedrooms.Two],
  ['2+', Bedrooms.Two, Bedrooms.Four],
  ['3', null, Bedrooms.Three],
  ['Studio+', Bedrooms.Studio, null],
  ['any', null, null],
])('writes a wish for bedrooms as "%s"', (text, min, max) => {
  expect(getRoomsCount('bedrooms', min, max)).toBe(text);
});

// Half steps have to survive formatting, so 1.5 without an upper bound becomes "1.5+".
it('has bathrooms by halves', () => {
  expect(getRoomsCount('bathrooms', Bathrooms.OnePointFive, null)).toBe('1.5+');
});

// Covers both branches of inviting in one go: the first renter suits two homes and gets the
// dialog, the second suits one and gets the confirmation.
it('asks for which of several homes a renter is invited, and names the address of a single one', async () => {
  const { screen, invite, names } = await open('pm');
  expect(await names()).toEqual(['Ethan Brooks', 'Camille Durand']);
  expect(await screen.texts('[data-test="Ethan Brooks"] [data-test=property-name]')).toEqual([
    'Harbor Tower, Unit 11B',
    'Harbor Tower, Unit 12B',
  ]);

  await invite('Ethan Brooks');
  await screen.click('Invite');
  // Submitting without a choice must not send anything, which shows that the required validator
  // holds the request back.
  expect(screen.sent('POST /landlord/listings/14/nestora/1/invite')).toEqual([]);
  await (await screen.get(ChoiceGroupHarness)).choose('Harbor Tower, Unit 12B');
  await screen.click('Invite');
  // The invited renter is gone without any further step in the test, so the list has been loaded
  // again after the invitation.
  expect(await names()).toEqual(['Camille Durand']);
  expect(await screen.notices()).toEqual([expect.stringContaining('The invitation to apply has been sent.')]);

  await invite('Camille Durand');
  const question = await screen.get(ConfirmHarness);
  expect(await question.getText()).toContain('to apply for 410 Maple Street, Austin, TX 78704');
  await question.confirm();
  // With the last renter invited the list is empty, but homes are still on the market, hence this
  // text and not the one about listing a home.
  expect(await screen.texts('placeholder-title')).toEqual(['Nobody fits yet']);
});

it('has no second way to invite on phones, where the menu has it', async () => {
  const { screen } = await open('pm', { width: 375 });
  // Neither the card's own invitation link nor the names of the homes are rendered at this width.
  expect(await screen.texts('[data-test=invite], [data-test=property-name]')).toEqual([]);
  const menu = await screen.get(MenuHarness.with({ ancestor: '[data-test="Ethan Brooks"]' }));
  expect(await menu.entries()).toEqual(['Invite to apply', 'View profile', 'Ignore']);
});

// This account has a listed count of 0, which changes the title of the empty list and adds the
// link to the listings.
it('leads to the listings when no home is on the market, and says who is shown renters', async () => {
  const { screen } = await open('merchant');
  expect(await screen.texts('placeholder-title, [data-test=banner-title], [data-test=to-listings]')).toEqual([
    'No home is on the market',
    'Go to listings',
  ]);
  expect(await screen.texts('[data-test=verification-banner]')).toHaveLength(1);
});

it('leaves the invitation to those who may see the homes', async () => {
  // Grants leads alone and nothing for listings, so the matches arrive without properties. The
  // right to create is included, so the refusal can't come from a missing right to invite.
  const { screen } = await open('member', { permissions: [{ section: 'leads', actions: { view: true, create: true } }] });
  expect(await screen.texts('[data-test="Jonas Weber"] card-footer')).toEqual(['You can’t see the homes that fit.']);
});

/*
 * Checks a renter's list against a local host: the next step named on each card, when messages are
 * offered, a fee and a report due together, and the invitations. Some tests also send requests to
 * the host directly, to prepare an application or to change an invitation behind the screen's
 * back.
 */
import { HttpRequest } from '@angular/common/http';
import { localHost } from '@app/core/testing/local-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { ApplicationInvitationApiConfig } from '../api/application-invitation.api';
import { ApplicationRoute } from '../api/application-route';
import { feature } from '../applications.lazy-states';

const features = [
  'accounting',
  'applications',
  'contacts',
  'documents',
  'files',
  'listings',
  'merchant-accounts',
  'messenger',
  'payments',
  'properties',
  'screenings',
];

const open = async () => openScreen(ApplicationRoute.List, { feature, host: await localHost(features, 'tenant') });

it('says of each application what is to be done next', async () => {
  const screen = await open();
  const cards = await screen.texts('application-list-card');
  // Finds a card by its home, so these checks do not depend on the order of the cards.
  const of = (home: string) => cards.find((text) => text.includes(home));
  expect(of('Foundry Lofts')).toMatch(/Will be deleted on .*Draft.*Continue application/);
  expect(of('Cedar Row')).toMatch(/Submitted.*Pay application fee/);
  // Its landlord takes no payments online.
  expect(of('Station Loft')).toMatch(/Please pay the landlord the fee of \$35\.00 directly.*View application/);
  // The counterpart to the cards above: with no fee due and no draft to finish, neither is
  // mentioned.
  expect(of('Maple Court')).not.toMatch(/fee|Continue/);
  // As many as the tenant's home page tells of.
  expect(cards.filter((text) => /A screening report waits for you.*Continue/.test(text))).toHaveLength(3);
});

it('offers no messages about what a landlord has ordered for an address, until its owner has agreed', async () => {
  const host = await localHost(features, 'tenant');
  // Lets the local host answer and then replaces the value in the JSON text, which reaches every
  // record at whatever depth it is nested.
  const answer: typeof host.answer = async (request) =>
    JSON.parse(JSON.stringify(await host.answer(request)).replaceAll('"user_id":4', '"user_id":null'));
  const screen = await openScreen(ApplicationRoute.List, { feature, host: { ...host, answer } });
  // Waits for loaded cards first. Without this, the missing button below could simply mean that
  // nothing has been drawn yet.
  expect(await screen.texts('[data-test=status]')).toContain('Submitted');
  expect(document.querySelector('[data-test=card-messages]')).toBeNull();
});

it('lets a renter pay the fee and go on with the report while both are due', async () => {
  const host = await localHost(features, 'tenant');
  // Goes past the screen, so the application is ready before the list is opened.
  const send = (method: 'PATCH' | 'POST' | 'PUT', path: string, body: object | null = null) =>
    host.answer(new HttpRequest<object | null>(method, `http://api.test${path}`, body));
  const { application_id: id } = (await send('POST', '/applications/apply', { listing_id: 12 })) as { application_id: number };
  await send('PATCH', `/applications/${id}`, { data: { type: 'application', id, attributes: { preferred_move_in_date: '2030-05-01' } } });
  await send('PUT', `/applications/${id}/submission`);

  const screen = await openScreen(ApplicationRoute.List, { feature, host });
  // The list is sorted by -created_at, so the application just made is the first card.
  expect((await screen.texts('application-list-card'))[0]).toMatch(/A screening report waits for you.*Pay application fee/);
  expect(document.querySelector('[data-test=screening]')!.getAttribute('href')).toMatch(/^\/screening\/\d+\/wizard$/);
});

it('shows invitations two at a time, and none that is gone', async () => {
  const host = await localHost(features, 'tenant');
  const screen = await openScreen(ApplicationRoute.List, { feature, host });
  const homes = () => screen.texts('application-invitation-card strong');
  // The newest first.
  expect(await homes()).toEqual(['Harbor Tower, Unit 18B', 'Harbor Tower, Unit 14B']);
  // Two are shown at first, four after one click and five after the second, so the last step
  // brings only one.
  for (const _ of [1, 2]) await screen.click('Show more');
  expect((await homes()).length).toBe(5);

  const [ignore] = await screen.all(ButtonHarness.with({ name: 'Ignore' }));
  await ignore!.click();
  await screen.click('Delete');
  expect(await homes()).not.toContain('Harbor Tower, Unit 18B');
  // Four are left rather than two: loading again after the deletion keeps what Show more had
  // already opened.
  expect((await homes()).length).toBe(4);

  // In another tab.
  await host.answer(new HttpRequest('PUT', `http://api.test${ApplicationInvitationApiConfig.DECLINE(14)}`, null));
  // The card is still on the screen although the host has declined its invitation, so the click
  // runs into the error.
  const [apply] = await screen.all(ButtonHarness.with({ name: 'Apply' }));
  await apply!.click();
  // The failed acceptance tells the renter why, makes the card emit ignore and so brings the list
  // from four to three, without leaving the page.
  expect([await screen.notices(), (await homes()).length, screen.url]).toEqual([
    ['This invitation is no longer valid.'],
    3,
    '/applications',
  ]);
});

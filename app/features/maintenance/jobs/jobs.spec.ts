/*
 * Tests the bidding on jobs from both sides, mostly by opening whole screens against a local host
 * and using them through harnesses. Two tests call the helpers directly with small objects. The
 * others sign in as `pm` for the landlord or `pro` for the service pro, act on the page, and then
 * check texts, requests or the address. `expect.poll` is used where a change reaches the page only
 * some time after the click.
 */
import type { HttpRequest } from '@angular/common/http';
import { localHost } from '@app/core/testing/local-host';
import { documentOf } from '@app/core/testing/played-host';
import { UserClientRole } from '@app/core/user/user-role';
import { ProvettaStatus } from '@app/features/verification/provetta/api/provetta-status';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { DatePickerHarness } from '@app/ui/forms/dates/testing/date-picker.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../maintenance.lazy-states';
import { MaintenanceBidHelper, MaintenanceBidDataState as State } from './api/maintenance-bid.helper';
import { biddingState } from './landlord/maintenance-view-bidding.component';

/**
 * One flat list of names, given to each local host that the tests start.
 */
const features = [
  ...['maintenance', 'properties', 'contacts', 'equipment', 'leases', 'messenger', 'files', 'team'],
  ...['accounting', 'inspections', 'calendar', 'timeline'],
];
/**
 * `path` is appended to `/maintenance`, so it may begin with a slash or with a query, as in
 * `?search=Roof+leaks`. `changes` adjusts who is signed in, for example `{ provetta: null }`.
 */
const open = async (path: string, who: string, changes = {}) =>
  openScreen(`/maintenance${path}`, { feature, host: await localHost(features, who, changes) });

// The rows cover the order of the checks in `getDataState`. In the first row the programme is
// fulfilled, but the missing verification is looked at before it, so the result is
// `VerifiedBusiness` and not something about the programme.
it.each([
  [false, true, false, State.VerifiedBusiness],
  [true, false, false, State.ProvettaBusiness],
  [true, true, false, State.Business],
  [false, true, true, State.Verified],
  [true, false, true, State.Provetta],
  [true, true, true, State.Ready],
])(
  'a service pro who is verified: %s, in the programme: %s, with a profile: %s, is "%4$s"',
  (isVerified, isInProgramme, is_inited, state) => {
    // The helper only asks whether `verified_at` is set, so the date itself doesn't matter.
    const verification = { verified_at: isVerified ? '2026-01-01 00:00:00' : null };
    const provetta = isInProgramme ? { status: ProvettaStatus.Verified } : null;
    expect(MaintenanceBidHelper.getDataState({ verification, provetta, settings: { website: { is_inited } } })).toBe(state);
  },
);

// Four requests, each with more than the one before: no bid gives `not_create`, an empty list
// `pending`, one entry `has_bids`. The last still has that entry, yet its assignee wins and gives
// `assigned`.
it('whoever is assigned hides the bids that there were', () => {
  const bid = { bid_requests: [{}] };
  const assignee = { item: { role: UserClientRole.Professional } };
  const states = [{}, { bid: { bid_requests: [] } }, { bid }, { bid, assignee }].map((request) => biddingState(request as never));
  expect(states).toEqual(['not_create', 'pending', 'has_bids', 'assigned']);
});

it('a landlord posts a request, waits, and takes it back', async () => {
  const screen = await open('/1206/view', 'pm');
  await screen.click('Post a job');
  // A date far ahead stays valid under the `min="today"` of the date picker, whenever the test
  // runs.
  await (await screen.get(DatePickerHarness.with({ label: 'Due date' }))).setDate('12/31/2099');
  await (await screen.get(ChoiceGroupHarness.with({ name: 'size' }))).choose('Average - Est. 2-3 hr');
  await screen.click('Post job');
  expect(await screen.notices()).toEqual(['The bid request has been posted successfully']);
  // The pattern leaves the day open and checks only the wording and the form of the date, because
  // the expiry is worked out from the time of creation.
  expect(await screen.texts('[data-test=bidding-size], [data-test=bidding-expires]')).toEqual([
    expect.stringMatching(/^Offered to service pros until \w+ \d+, \d{4}/),
    'Average - Est. 2-3 hr',
  ]);
  await screen.click('Cancel request');
  await (await screen.get(ConfirmHarness)).confirm();
  // The button to post a job returns once the bid has been taken out of the request, which shows
  // that the cancelling has reached the store.
  await expect.poll(() => screen.texts('[data-test=post-job]')).toHaveLength(1);
});

it('a landlord hires one of those who have bid', async () => {
  const screen = await open('/1226/view', 'pm');
  expect(await screen.texts('bid-request-card [data-test=price]')).toEqual(['$180.00 in total', '$45.00 per hour']);
  // `:last-child` picks the second card, the one at $45.00 per hour; the agreed price at the end
  // has to match it.
  const menu = await screen.get(MenuHarness.with({ ancestor: 'bid-request-card:last-child' }));
  expect(await menu.entries()).toEqual(['Hire', 'Send a question', 'Ignore']);
  await menu.choose('Hire');
  await (await screen.get(ConfirmHarness)).confirm();
  await expect.poll(() => screen.texts('[data-test=bidding-assigned-title]')).toEqual(['Service Pro Assigned']);
  expect(await screen.texts('maintenance-assignee-card [data-test=full-name]')).toEqual(['Theo Marlowe']);
  expect(await screen.texts('[data-test=agreed-price]')).toEqual(['$45.00 per hour']);
});

it('a landlord is asked before a new status ends the job, and keeps the bids after stepping back', async () => {
  const screen = await open('?search=Roof+leaks', 'pm');
  const menu = await screen.get(MenuHarness.with({ ancestor: '[data-test="Roof leaks above the stairs"]' }));
  await menu.choose('Change status');
  await (await screen.get(SelectHarness.with({ label: 'Status' }))).choose('In progress');
  await screen.click('Change');
  await (await screen.get(ConfirmHarness)).decline();
  // Declining must leave no trace: no PATCH was sent, and the card still shows its old status.
  expect(screen.sent('PATCH /maintenances/1226')).toEqual([]);
  expect(await screen.texts('card e-status')).toEqual(['New']);
});

/**
 * Does nothing, so that code which creates a `ResizeObserver` can run here without ever being told
 * a size. It has to be a class because it is called with `new`.
 */
const observer = class {
  observe() {}
  disconnect() {}
};

it('a service pro finds a job, asks for it at a price, and takes that back', async () => {
  vi.stubGlobal('ResizeObserver', observer);
  const screen = await open('/search?sort=old_first&id=1', 'pro');
  // A function and not a value, so that `expect.poll` reads the page afresh at each try.
  const title = () => screen.texts('[data-test=maintenance-title]');
  await expect.poll(title).toEqual(['Kitchen drain is slow']);
  // The first click opens the form and the second submits it while it is empty, which brings up
  // the error checked below.
  await screen.click('Request job');
  await screen.click('Request job');
  const amount = await screen.get(InputHarness.with({ label: 'Amount, total' }));
  expect(await amount.errorText()).toBe('Required field');
  await (await screen.get(ChoiceGroupHarness.with({ name: 'price_type' }))).choose('Per hour');
  // The label follows the price type, so the input has to be looked up again under its new name.
  await (await screen.get(InputHarness.with({ label: 'Amount, per/hour' }))).setValue('45');
  await screen.click('Request job');
  await expect.poll(() => screen.texts('[data-test=offer]')).toEqual(['$45.00 per hour']);
  // The card in the list must change along with the open job, not just the page of the job itself.
  await expect.poll(() => screen.texts('maintenance-bid-card.is-selected e-status')).toEqual(['Requested']);
  await screen.click('Cancel request');
  await (await screen.get(ConfirmHarness)).confirm();
  await expect.poll(() => screen.texts('[data-test=request-job]')).toHaveLength(1);
});

// With `provetta` set to null, this service pro sees a job only because of the offer on it. Once
// that is taken back, the view has to close.
it('leads back to the list who takes back an offer, and is offered no jobs any more', async () => {
  vi.stubGlobal('ResizeObserver', observer);
  const screen = await open('/search?id=30', 'pro', { provetta: null });
  await screen.click('Cancel request');
  await (await screen.get(ConfirmHarness)).confirm();
  await expect.poll(() => screen.texts('maintenance-bid-view')).toEqual([]);
});

it('leads whoever is hired on to the request, from the page of its job', async () => {
  vi.stubGlobal('ResizeObserver', observer);
  const host = await localHost(features, 'pro');
  // Lets the local host answer first and then changes only the meta record among the included
  // ones, adding `hired_request_id: 7`. The other records pass through as they are, so the page
  // gets a complete job.
  const job = async (request: HttpRequest<unknown>) => {
    const { included, ...rest } = (await host.answer(request)) as { included: { type: string; attributes: object }[] };
    const hired = { hired_request_id: 7 };
    const told = included.map((each) =>
      each.type === 'maintenance_request_bid_meta' ? { ...each, attributes: { ...each.attributes, ...hired } } : each,
    );
    return { ...rest, included: told };
  };
  // Replaces the answer of this one route; the number in it must match the `id` in the address
  // opened below.
  const answers = { 'GET /maintenance_requests/bids/30': job };
  const screen = await openScreen('/maintenance/search?id=30', { feature, host, answers });
  await expect.poll(() => screen.texts('[data-test=hired]')).toEqual([expect.stringContaining('You are hired')]);
  expect(await screen.texts('[data-test=request-job], [data-test=cancel-request]')).toEqual([]);
  await screen.click('Open the request');
  // The 7 comes from `hired_request_id`, not from the job, whose id is 30.
  expect(screen.url).toBe('/maintenance/7/view');
});

it('tells a service pro what is missing, in place of jobs on which they have not bid', async () => {
  const screen = await open('/search', 'pro', { provetta: null });
  expect(await screen.texts('maintenance-bid-banner')).toEqual(['Run a Background check report to get access to all available jobs.']);
  // Both cards left in the list are jobs with a bid of their own, hence the same status twice.
  expect(await screen.texts('maintenance-bid-card e-status')).toEqual(['Requested', 'Requested']);
});

// Only the list of jobs is answered with an empty document, so the placeholder is caused by that
// alone and not by a missing profile.
it('leads a service pro who finds no jobs to where they work', async () => {
  const screen = await openScreen('/maintenance/search', {
    feature,
    host: await localHost(features, 'pro'),
    answers: { 'GET /maintenance_requests/bids': documentOf([]) },
  });
  expect(await screen.texts('list-rows placeholder')).toEqual([
    expect.stringContaining('Add more Zip codes of your service area to extend the search'),
  ]);
  expect(document.querySelector('[data-test=action-button]')!.getAttribute('href')).toBe('/settings/business/job_preferences');
});

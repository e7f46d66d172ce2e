/*
 * Runs the moderation screens against a local host made of named parts, and checks the attention
 * rule for reviews on its own. Each screen test builds its host first, opens a URL with the states
 * of its feature, acts as staff would, and then reads the text of the cells or the status. The
 * bare component imports load those modules up front, although the states import them lazily.
 */
import { localHost } from '@app/core/testing/local-host';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { ReviewStatus } from './api/review';
import { reviewAttention } from './api/review-attention';
import './flagged/flagged-listing-list.component';
import './flagged/flagged-profile-list.component';
import { flaggedStates, reviewStates } from './moderation.states';
import './reviews/review-list.component';
import './reviews/review-view.component';

const { New, Published } = ReviewStatus;
/**
 * The two parties differ in one field: the empty object has no delete_started_at, the other has.
 */
const [here, leaving] = [{}, { delete_started_at: '2026-12-01 10:00:00' }];
const at = (hour: string) => `2026-12-20T${hour}:00.000Z`;

// Now is fixed at 10:00 on the next day. So 11:30 is 22.5 hours ago and gets no mark, while 09:30
// is 24.5 hours ago and does. The last three rows wait just as long, which shows that a deleted
// account is told before the waiting time.
it.each([
  [New, here, here, '11:30', null],
  [New, here, here, '09:30', 'Long waiting time'],
  [Published, here, here, '09:30', null],
  [New, leaving, here, '09:30', 'Landlord deleted'],
  [New, here, leaving, '09:30', 'Service Pro deleted'],
  [New, leaving, leaving, '09:30', 'Service Pro and Landlord deleted account'],
])('marks a review that needs attention: %s, %j, %j, since %s', (status, reviewer, reviewee, since, expected) => {
  expect(reviewAttention({ status, reviewer, reviewee, created_at: at(since) }, '2026-12-21T10:00:00.000Z')).toBe(expected);
});

it('tells of a deactivated profile why it is', async () => {
  const host = await localHost(
    ['contacts', 'counters', 'maintenance', 'moderation', 'renter-profiles', 'staff-users', 'timeline'],
    'support',
  );
  const screen = await openScreen('/security/flagged/renter_profiles', { feature: { states: { staff: flaggedStates.states } }, host });
  await (await screen.get(MenuHarness.with({ ancestor: 'column-table' }))).choose('Deactivate');
  await screen.click('Confirm');
  await screen.goTo('/security/flagged/renter_profiles?status=deactivated');
  expect(await screen.texts('td.detail')).toContainEqual(expect.stringMatching(/^Deactivated: Your public profile has been rejected/));
});

it('tells the whole reason for which a listing was declined', async () => {
  const host = await localHost(['counters', 'listings', 'moderation', 'properties', 'files', 'staff-users', 'timeline'], 'support');
  const screen = await openScreen('/security/flagged/listings?status=2', { feature: { states: { staff: flaggedStates.states } }, host });
  // The pattern is anchored at both ends, so a reason that is cut short fails even if it begins
  // correctly.
  expect(await screen.texts('td.detail')).toContainEqual(expect.stringMatching(/^Declined: The pictures .* send the listing in again\.$/));
});

it('leads from the list to a review, and publishes it', async () => {
  const host = await localHost(['contacts', 'counters', 'maintenance', 'moderation', 'staff-users', 'timeline'], 'support');
  const screen = await openScreen('/reviews?search=Tuesday', { feature: { states: { staff: reviewStates.states } }, host });
  await screen.click('Marcus Reed');
  expect(screen.url).toBe('/reviews/11');
  await screen.click('Publish');
  // The first click opens the question, and this one answers it: both buttons are called Publish.
  await screen.click('Publish');
  expect(await screen.texts('article [data-test=status]')).toEqual(['Published']);
});

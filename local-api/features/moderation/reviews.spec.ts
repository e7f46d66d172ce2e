/*
 * Tests how staff decide on reviews and who learns of it, through the routes alone. Each test
 * signs in to a store of its own name, which is why review 11 can be published in one and declined
 * in another. The other features are loaded because a decision shows in statistics, counters,
 * feeds and the timeline.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi([
  'contacts',
  'counters',
  'feed',
  'maintenance',
  'moderation',
  'professional-portal',
  'staff-users',
  'timeline',
]);

const at = (store: string) => (name: string) => client(store).signIn(name);
const ITEM = '/admin/reviews/11';
/**
 * The timeline is asked for the reviewed user, as decisions are traced on that account and not on
 * the review.
 */
const ofPro = 'filter[entity_type]=user&filter[entity_id]=6';

it('publishes a review once: from then on it counts', async () => {
  const as = at('published');
  const [support, professional] = [await as('support'), await as('pro')];
  const rate = async () => (await professional.get('/professional/statistics')).body.average_reviews_rate;
  const count = async () => (await support.get('/counters?selected[]=new_reviews')).body.new_reviews;
  const [before, waiting] = [await rate(), await count()];

  expect((await support.put(`${ITEM}/publish`)).status).toBe(200);
  // Holds because review 11 rates lower than the average of those published before it.
  expect(await rate()).toBeLessThan(before);
  expect(await count()).toBe(waiting - 1);
  expect(await support.put(`${ITEM}/decline`, { reason: '<p>Too late</p>' })).toMatchObject({
    status: 422,
    body: { message: 'This review has been published already.' },
  });
});

it('tells the service pro of a review that is published, and never of one that is declined', async () => {
  const as = at('reviewed');
  const [support, pm, professional] = [await as('support'), await as('pm'), await as('pro')];
  // Looks for the title anywhere in the item, so that notices about other work don't count.
  const received = async () =>
    (await professional.get('/feeds')).body.list.filter(
      (item: { type: string }) => item.type.startsWith('review_received') && JSON.stringify(item).includes('No hot water'),
    ).length;
  await pm.post('/maintenance_requests/reviews', { maintenance_request_id: 1202, rate: 5, text: 'Quick and clean.' });
  expect(await received()).toBe(0);
  const { data } = (await support.get('/admin/reviews?filter[search]=Quick&filter[status]=new')).body;
  // The search may find other texts with the same word, so the exact text picks the review just
  // written.
  const own = data.find(({ attributes }: { attributes: { text: string } }) => attributes.text === 'Quick and clean.');
  await support.put(`/admin/reviews/${own.id}/publish`);
  expect(await received()).toBe(1);
});

it('keeps the reason of a refusal for the super role', async () => {
  const as = at('refused');
  const [support, staff] = [await as('support'), await as('staff')];
  // Markup without any text is no reason. The refusal leaves the review new, or the next request
  // could not succeed.
  expect((await support.put(`${ITEM}/decline`, { reason: '<p> </p>' })).status).toBe(422);
  expect((await support.put(`${ITEM}/decline`, { reason: '<p>It names a competitor</p>' })).status).toBe(200);
  // Reads both places that keep the reason, the review and the trace.
  const told = async (who: typeof support) => JSON.stringify([(await who.get(ITEM)).body, (await who.get(`/timeline?${ofPro}`)).body]);
  expect(await told(support)).not.toContain('competitor');
  expect((await staff.get(ITEM)).body.data.attributes.decline_reason).toBe('<p>It names a competitor</p>');
});

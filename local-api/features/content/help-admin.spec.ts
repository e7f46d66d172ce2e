/*
 * Runs the help administration through its HTTP routes, signed in as support staff and, for the
 * order of answers, as a landlord too. The tests rely on particular categories, answers and titles
 * being in the test data.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi(['content', 'contacts', 'documents', 'feed', 'files', 'reports', 'staff-users', 'support']);

it('puts answers in order, where users read them too', async () => {
  const host = 'api.t1.keystead.localhost';
  const [support, landlord] = [await client(host).signIn('support'), await client(host).signIn('landlord')];
  const idsOf = async () => (await support.get('/admin/faq/category/2/items')).body.list.map(({ id }: { id: number }) => id);
  const [first, second, ...others] = await idsOf();
  // Swaps the first two and sends the remaining ids along, so that each answer gets a new
  // position.
  await support.put('/admin/faq/sortable', { ids: [second, first, ...others] });
  expect((await idsOf()).slice(0, 2)).toEqual([second, first]);
  // The landlord reads through another route, which shows that the order is stored with the
  // answers and not just in the staff list.
  expect((await landlord.get('/faq/articles?category_id=2')).body.list[0].id).toBe(second);
});

it('changes what was sent of an answer, and nothing that somebody else has changed since', async () => {
  const support = await client('t2').signIn('support');
  const before = (await support.get('/admin/faq/193')).body;
  const { status, body } = await support.put('/admin/faq/193', {
    text: '<p>Answers</p>',
    articles: [401, 193, 401],
    updated_at: before.updated_at,
  });
  // Of 401, 193 and 401 only one 401 remains: the repeat is dropped, and 193 is the answer itself.
  // The title wasn't sent and stays.
  expect([status, body]).toMatchObject([200, { title: before.title, text: '<p>Answers</p>', articles: [401] }]);
  // The first change gave the answer a new updated_at, so the earlier one is now out of date and
  // is refused as a conflict.
  expect((await support.put('/admin/faq/193', { text: '<p>Older</p>', updated_at: before.updated_at })).status).toBe(409);
  await support.delete('/admin/faq/401');
  // Deleting 401 has to clear the link to it here as well.
  expect((await support.get('/admin/faq/193')).body.articles).toEqual([]);
});

it('offers the answers of a section alone to be linked', async () => {
  const support = await client().signIn('support');
  const titlesOf = async (section: number) =>
    (await support.get(`/admin/faq/articles?parent_id=${section}`)).body.list.map(({ title }: { title: string }) => title);
  expect(await titlesOf(1)).toContain('How do I invite a colleague?');
  expect(await titlesOf(4)).not.toContain('How do I invite a colleague?');
});

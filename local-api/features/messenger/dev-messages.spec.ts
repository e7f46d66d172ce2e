/*
 * Tests the page for writing as somebody else, and the way from an address book entry to its
 * conversation.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi(['messenger', 'contacts', 'properties', 'leases', 'files']);

it('lets the page write as anybody who takes part, and shows texts as text', async () => {
  const visitor = client();
  visitor.token = (await visitor.post('/dev/messages', { user_id: 2 })).body.access_token;
  // This is what the page's script makes of a typed script tag: it replaces the opening bracket
  // and leaves the closing one. The page has to show it escaped once, never as a tag.
  const { body } = await visitor.post('/messenger/threads/1/messages', { body: '&lt;script>alert(1)&lt;/script>"', files: [] });
  expect(body.sender.owner.id).toBe(2);
  const page = (await visitor.get('/dev/messages')).body;
  expect(page).toContain('&lt;script&gt;alert(1)&lt;/script&gt;&quot;');
  expect(page).not.toContain('<script>alert(1)');
});

it('tells the address books of landlords and service pros which conversation belongs to a contact', async () => {
  const [pm, pro] = [await client().signIn('pm'), await client().signIn('pro')];
  const { data } = (await pm.get('/contacts?filter[search]=Ethan&filter[roles][]=tenant&include=thread')).body;
  expect(data[0].relationships.thread.data).toMatchObject({ id: '1' });
  const { list } = (await pro.get('/professional/contacts?search=Olivia')).body;
  // The id from the address book must work as clientId, which ties both answers to one thread.
  const threads = (await pro.get(`/messenger/threads?channel=client&clientId=${list[0].id}`)).body.data;
  expect(list[0].thread).toEqual({ id: threads[0].id });
});

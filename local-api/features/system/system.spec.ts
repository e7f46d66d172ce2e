/*
 * Runs the staff routes for categories, feature flags, events and domain requests through a test
 * client, and often checks the result from the landlord's side. One client serves the whole file,
 * and each test signs in the roles it needs, on a host it names or on the default one. Within a
 * test the steps build on what earlier ones have stored, so their order matters.
 */
import { TransactionAccount, TransactionAccountType } from '@app/features/accounting/transaction/api/transaction-account';
import { FileOther } from '@app/ui/services/media/file-other';
import { testApi } from '../../testing/test-api';

/**
 * More than the system feature is listed, because the tests read its effects through the routes of
 * other features.
 */
const client = await testApi(['system', 'accounting', 'maintenance', 'websites', 'feed', 'staff-users', 'leases', 'counters', 'files']);

const expense = { tab: 'transaction', type: TransactionAccountType.Expense };

it('gives a new account to the forms of its main category, and puts another in its place when it goes', async () => {
  const host = 'api.s1.keystead.localhost';
  const [staff, landlord] = [await client(host).signIn('devops'), await client(host).signIn('landlord')];
  const parent_id = TransactionAccount.ExpenseGeneralProperty;
  expect((await staff.post('/admin/categories', { ...expense, parent_id, name: 'Gutters' })).status).toBe(200);
  const offered = (await landlord.get('/landlord/transactions/accounts?section[]=property_expense')).body.list;
  // The landlord's form lists accounts as key and value, so the key is the id of the account just
  // created.
  const { key: id } = offered.find(({ value }: { value: string }) => value === 'Gutters');

  const removal = (main_category_id: number) => ({ ...expense, id, method_map: 'remove', map: [{ main_category_id }] });
  // The account cannot replace itself: its branch contains the target.
  expect((await staff.post('/admin/categories/remove', removal(id))).status).toBe(422);
  // An income account is not among the expense nodes, so no target is found.
  expect((await staff.post('/admin/categories/remove', removal(TransactionAccount.IncomeRent))).status).toBe(422);
  // A shared expense account outside the branch is accepted, and the new one then disappears from
  // the form.
  expect((await staff.post('/admin/categories/remove', removal(TransactionAccount.ExpenseOther))).status).toBe(200);
  const left = (await landlord.get('/landlord/transactions/accounts?section[]=property_expense')).body.list;
  expect(left.map(({ key }: { key: number }) => key)).not.toContain(id);
});

it('keeps what the service itself works with, and what another organization may not change', async () => {
  const staff = await client().signIn('devops');
  const map = [{ main_category_id: TransactionAccount.ExpenseOther }];
  // This account is one of the fixed numbers, so it is refused although the target in map would be
  // a valid one.
  const sent = { ...expense, id: TransactionAccount.ExpenseGeneralSoftware, method_map: 'remove', map };
  expect((await staff.post('/admin/categories/remove', sent)).status).toBe(422);
  // The same role on the host of another organization is turned away, whatever it sends.
  const elsewhere = await client('api.dormly.localhost').signIn('devops');
  expect((await elsewhere.post('/admin/categories', { ...expense, name: 'Fences' })).status).toBe(403);
});

it('proposes the accounts that are associated with a category, or with the one above it', async () => {
  const host = 'api.s2.keystead.localhost';
  const [staff, landlord] = [await client(host).signIn('devops'), await client(host).signIn('landlord')];
  const map = [{ main_category_id: TransactionAccount.ExpenseOther }, { main_category_id: TransactionAccount.IncomeOther }];
  // One expense and one income account, as associate demands. They are linked to category 9, while
  // the question below is about 129.
  expect((await staff.post('/admin/categories/associate', { tab: 'maintenance', id: 9, method_map: 'associate', map })).status).toBe(200);
  // Below "Sink".
  const { list } = (await landlord.get('/landlord/workorders/category_associations?category_id=129&type=TransactionAccount')).body;
  expect(list.map(({ id }: { id: number }) => id)).toEqual([TransactionAccount.ExpenseOther, TransactionAccount.IncomeOther]);
});

it('switches a feature for those whom staff name, and for nobody else', async () => {
  const host = 'api.s3.keystead.localhost';
  const [staff, landlord, pm] = [
    await client(host).signIn('devops'),
    await client(host).signIn('landlord'),
    await client(host).signIn('pm'),
  ];
  const flags = (await staff.get('/admin/feature_flags')).body.list as { id: number; type: string }[];
  const { id } = flags.find(({ type }) => type === 'inspections')!;
  const custom = { group_type: 'custom', for_linked_users: true };
  // A custom group without addresses is refused, which also leaves the flag as it was for the next
  // request.
  expect((await staff.patch(`/admin/feature_flags/${id}`, custom)).body.errors).toHaveProperty('user_emails');
  // The capital letter is deliberate: the address has to match the landlord's account regardless
  // of case.
  await staff.patch(`/admin/feature_flags/${id}`, { ...custom, user_emails: ['Landlord@demo.test'] });
  const isOn = async (who: typeof pm) => {
    const options = (await who.get('/auth/user/options')).body as { option: string; feature_flag_forbidden?: boolean }[];
    // A missing feature_flag_forbidden counts as switched on, since the negation turns undefined
    // into true.
    return !options.find(({ option }) => option === 'inspections')!.feature_flag_forbidden;
  };
  expect([await isOn(landlord), await isOn(pm)]).toEqual([true, false]);
});

it('always leaves somebody who is told of an event', async () => {
  const staff = await client().signIn('devops');
  // Event 1 is seeded without a person, so emptying its addresses would leave nobody.
  expect((await staff.put('/admin/events/1', { emails: [] })).body.errors).toHaveProperty('emails');
  const [{ id: user_id }] = (await staff.get('/admin/events/admins')).body;
  // The same empty list is accepted once a colleague is named in the same request.
  expect((await staff.put('/admin/events/1', { emails: [], user_id })).body).toMatchObject({ emails: [], user_id });
});

it('decides on a domain step by step, once, and tells the landlord', async () => {
  const host = 'api.s4.keystead.localhost';
  const staff = await client(host).signIn('devops');
  // The only one that waits is of the other brand.
  const listed = async (more = '') => (await staff.get(`/domain_requests?filter[status]=submitted&include=user${more}`)).body.data;
  const counted = async (more = '') => (await staff.get(`/counters?selected[]=new_domain_requests${more}`)).body.new_domain_requests;
  // Without an organization, both the list and the counter leave the waiting request out. Asking
  // for the other brand brings it up in both.
  expect([await listed(), await counted()]).toEqual([[], 0]);
  const [{ id }] = await listed('&filter[organization]=dormly');
  expect(await counted('&organization=dormly')).toBe(1);
  const statuses = [];
  // The requests run one after another, as each answer depends on the state before it: activating
  // needs a verified domain (422, then 200), a second verify is refused (422), and activating then
  // succeeds (200).
  for (const step of ['activate', 'verify', 'verify', 'activate'])
    statuses.push((await staff.put(`/domain_requests/${id}/${step}`)).status);
  expect(statuses).toEqual([422, 200, 422, 200]);
  // Support gets 403 and not 422, although the request has already been decided: the role is what
  // counts here.
  expect((await (await client(host).signIn('support')).put(`/domain_requests/${id}/reject`)).status).toBe(403);
});

it('lets a new main category stand before "Other", with a picture that runs nothing', async () => {
  const host = 'api.s4.keystead.localhost';
  const [staff, landlord] = [await client(host).signIn('devops'), await client(host).signIn('landlord')];
  const offered = async () => {
    const { data } = (await landlord.get('/workorders/categories')).body as {
      data: { id: string; attributes: { name: string; parent_id: number | null; picture: string | null } }[];
    };
    return data.filter(({ attributes }) => attributes.parent_id === null);
  };
  await staff.post('/admin/categories', { tab: 'maintenance', name: 'Gates' });
  // Second from the end, because makeRoom gives a new category the position of "Other" and moves
  // that one back.
  const added = (await offered()).at(-2)!;
  expect([added.attributes.name, (await offered()).at(-1)!.attributes.name]).toEqual(['Gates', 'Other']);

  const upload = (by: typeof staff, name: string, content: string) => {
    const body = new FormData();
    body.set('file', new File([content], name));
    return by.post(`/files?type=${FileOther.CategoryPicture}`, body);
  };
  // The script is there on purpose. The upload is accepted with it, and the headers checked
  // further down keep a browser from running it.
  const drawing = '<?xml version="1.0"?><svg xmlns="http://www.w3.org/2000/svg"><script>alert(1)</script></svg>';
  // The landlord fails on permission. The staff file fails on its content, although its name ends
  // in .svg.
  const refused = [await upload(landlord, 'gate.svg', drawing), await upload(staff, 'gate.svg', '<html></html>')];
  expect(refused.map(({ status }) => status)).toEqual([403, 422]);
  const { body: avatar } = await upload(staff, 'gate.svg', drawing);
  const renamed = { tab: 'maintenance', name: 'Gates & doors', avatar };
  expect((await staff.put(`/admin/categories/${added.id}`, renamed)).status).toBe(200);
  // Still second from the end: renaming does not touch the position.
  const { name, picture } = (await offered()).at(-2)!.attributes;
  expect(name).toBe('Gates & doors');
  // The picture is a full address. Its scheme and host are cut off, so that the test client can
  // ask for the path on its own host.
  const { headers } = await client(host).get(picture!.replace(/^http:\/\/[^/]+/, ''));
  expect(headers).toMatchObject({
    'content-type': 'image/svg+xml',
    'content-security-policy': expect.stringMatching(/default-src 'none'.*sandbox/),
  });

  // A colleague who may change categories takes it away, and nobody else.
  const removed = [];
  // The one who succeeds comes last, since the file is gone after that.
  for (const who of ['landlord', 'support', 'staff']) {
    removed.push((await (await client(host).signIn(who)).delete(`/files/token/${(avatar as { token: string }).token}`)).status);
  }
  expect(removed).toEqual([404, 403, 200]);
  // Deleting the file by its token also clears the picture of the category.
  expect((await offered()).at(-2)!.attributes.picture).toBeNull();
});

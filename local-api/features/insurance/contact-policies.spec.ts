/*
 * Checks the policies that landlords write down for their contacts, from the request to what
 * tenants see of them. One valid policy is the base, and each case changes only what it is about.
 * Further tests cover who may change or remove a policy, and how one without a lease shows up for
 * each lease of its contact.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi(['insurance', 'leases', 'contacts', 'feed', 'properties', 'agreements', 'payments', 'payment-provider']);
const path = '/contacts/insurances';
const CLAIRE = 244;
const ETHAN = 211;
/** A home of his. */
const LOFT = 90_011;

/**
 * Without an id the key drops out of the JSON, which is the form for adding; a change passes the
 * id.
 */
const document = (attributes: object, id?: string) => ({ data: { type: 'contact_insurance', id, attributes } });
const policy = { contact_id: CLAIRE, policy_number: 'HCM-77' };

it.each([
  ['no number', { policy_number: null }, 'policy_number'],
  ['a number of two characters', { policy_number: '12' }, 'policy_number'],
  ['an address that runs code', { company_website: 'javascript:alert(1)' }, 'company_website'],
  ['an end before its beginning', { effective_date: '2026-05-02', expiration_date: '2026-05-01' }, 'expiration_date'],
])('refuses a policy with %s', async (_what, changes, field) => {
  const pm = await client().signIn('pm');
  const { status, body } = await pm.post(path, document({ ...policy, ...changes }));
  // Comparing status and field name together shows that the refusal is for the broken field and
  // not for something else.
  expect([status, JSON.stringify(body).includes(field)]).toEqual([422, true]);
});

it('lets landlords keep policies of their tenants, and leaves those alone that tenants have written', async () => {
  const pm = await client().signIn('pm');
  const { data } = (await pm.post(path, document(policy))).body;
  expect(data.attributes).toMatchObject({ policy_number: 'HCM-77', company_name: null });
  // Only the details are sent, so the number that comes back proves that fields left out keep
  // their value.
  const changed = await pm.patch(`${path}/${data.id}`, document({ details: 'By the year' }, data.id));
  expect(changed.body.data.attributes).toMatchObject({ policy_number: 'HCM-77', details: 'By the year' });
  // For this user the policy does not exist, hence 404 and no refusal. The delete that follows
  // shows that it was still there.
  expect((await (await client().signIn('landlord')).delete(`${path}/${data.id}`)).status).toBe(404);
  expect((await pm.delete(`${path}/${data.id}`)).status).toBe(200);

  const noted = (await pm.post(path, document({ ...policy, contact_id: ETHAN }))).body.data;
  const tenant = await client().signIn('tenant');
  const told = (await tenant.get(`/tenant/rentals/${LOFT}/insurance`)).body as { id: number; can_edit: boolean }[];
  expect(told.find(({ id }) => id === Number(noted.id))).toMatchObject({ can_edit: false, effective_date: null });
  // Removed so that the list below starts with the policy the tenant has written.
  await pm.delete(`${path}/${noted.id}`);

  const [own] = (await pm.get(`${path}?filter[contact_id]=${ETHAN}`)).body.data;
  // The landlord has the right role but not the right policy, which gives 422; the tenant fails on
  // the role already, which gives 403.
  expect((await pm.delete(`${path}/${own.id}`)).status).toBe(422);
  expect((await (await client().signIn('tenant')).delete(`${path}/${own.id}`)).status).toBe(403);
});

it('shows a lease and its renewal the same policies, also those for no lease, and asks for no others', async () => {
  const OAK_HOUSE = 10_101;
  const api = client('api.renewed.keystead.localhost');
  const pm = await api.signIn('pm');
  // Added without a lease, so it has to turn up under both the old lease and the renewed one.
  await pm.post(path, document({ ...policy, contact_id: ETHAN }));
  const rent = { is_zero: true };
  const renewed = await pm.put(`/landlord/leases/${OAK_HOUSE}/renew`, { lease_transactions: { rent, deposits: [], additional: [] } });
  const numbers = async (lease: number) => {
    const { data } = (await pm.get(`${path}?filter[contact_id]=${ETHAN}&filter[lease_id]=${lease}`)).body;
    // Sorted, so that the order of the list does not matter.
    return data.map(({ attributes }: { attributes: { policy_number: string } }) => attributes.policy_number).sort();
  };
  expect([await numbers(OAK_HOUSE), await numbers(renewed.body.id)]).toEqual([
    ['HCM-20418', 'HCM-77'],
    ['HCM-20418', 'HCM-77'],
  ]);
  const mails: { to: string; subject: string }[] = (await pm.get('/dev/mail')).body;
  // The roommate is the only one asked for insurance; the tenant whose policies carry over gets no
  // such mail.
  expect(mails.filter(({ subject }) => subject === 'Insurance required').map(({ to }) => to)).toEqual(['roommate@demo.test']);
});

/*
 * Drives the contacts API through a test client and checks its answers: lists and filters, forms,
 * rights, archiving, deletion, connections and merged edits. Tests that change data ask for a
 * client by a name of their own, while those without a name only read or send what is refused.
 * Clients of the same name work on the same data, which is how one test plays both sides of a
 * connection. In the connection tests the order of calls matters, since mails, feed entries and
 * the clock carry over from step to step.
 */
import { ImageType } from '@app/ui/services/media/image-type';
import sharp from 'sharp';
import { ContactErrorCode } from '@app/features/contacts/contact/api/contact-error-code';
import { ContactEvent } from '@app/features/contacts/contact/api/contact-event';
import { DataFolder } from '../../core/data';
import { hear } from '../../testing/listen';
import { type TestClient, testApi } from '../../testing/test-api';

/**
 * Held in a variable because the test of answers in the feed takes the data of its own client name
 * from it, to hear which events are sent.
 */
const data = new DataFolder();
const client = await testApi(
  ['contacts', 'feed', 'files', 'imports', 'leases', 'multi-accounts', 'properties', 'on-boarding', 'search', 'counters'],
  [],
  data,
);
const PERSON = { firstName: 'Ada', lastName: 'Wolf' };

/**
 * The query is appended to a filter that is already there, so it has to be empty or begin with an
 * ampersand.
 */
const find = async (by: TestClient, query: string) => (await by.get(`/contacts?filter[roles][]=tenant${query}`)).body;
const nameOf = ({ attributes }: { attributes: { name: string } }) => attributes.name;
/**
 * Takes the first mail in the list that went to this address. If there is none, reading its link
 * throws, and the test fails here and not at an expectation.
 */
const linkOf = async (by: TestClient, to: string): Promise<URL> =>
  // Whoever has an account is written to as they have entered it.
  new URL((await by.get('/dev/mail')).body.find((mail: { to: string }) => mail.to.toLowerCase() === to.toLowerCase()).link);

// The counts depend on each other: 46 current and 2 archived tenants make 48, and 43 who live
// somewhere and 3 who do not make 46. A change to the demo data has to keep these sums. In the
// case with two houses, the chosen units narrow only the house they are in, and the other one
// counts in full.
it.each([
  ['nothing else', '', 46],
  ['archived ones', '&filter[contact_type]=archived', 2],
  ['all of them', '&filter[contact_type]=all', 48],
  ['whoever lives somewhere', '&filter[tenant_contact_type]=moved_in', 43],
  ['whoever lives nowhere', '&filter[tenant_contact_type]=no_lease', 3],
  ['who lives in a house now', '&filter[tenant_contact_type]=moved_in&filter[lease][property_id][]=122', 0],
  ['who has ever lived there', '&filter[lease][property_id][]=122', 1],
  [
    'two flats of one house, and all of another',
    '&filter[lease][property_id][]=102&filter[lease][property_id][]=106&filter[lease][unit_id][]=10201&filter[lease][unit_id][]=10202',
    7,
  ],
  ['ends within 30 days', '&filter[tenant_contact_type]=moved_in&filter[lease][expires_in]=30_days', 10],
  ['a future lease', '&filter[lease][status][]=1', 3],
  ['connected', '&filter[statuses][]=2', 2],
  ['a name', '&filter[search]=brooks', 2],
  ['a home', '&filter[search]=Harbor+Tower,+Unit+1C', 1],
  ['a phone as lists write it', '&filter[search]=512+555+0221', 1],
])('finds tenants by %s', async (_what, query, count) => {
  // Compares the total of the pagination and not the length of the list, which may be only one
  // page of it.
  expect((await find(await client().signIn('pm'), query)).meta.pagination.total).toBe(count);
});

// The first two cases belong together: main category 150 finds three pros, and naming services 153
// and 157 as well leaves two of them. The last case types only the beginning of a service's name.
it.each([
  ['a main category', 'category_id=150', ['Green Gate Gardens', 'Kenji Mori', 'Safe Harbor Locks']],
  [
    'some of its services',
    'category_id=150&filter[subcategory_id][]=153&filter[subcategory_id][]=157',
    ['Kenji Mori', 'Safe Harbor Locks'],
  ],
  ['what is in no list', 'category_id=37', ['Piano Tuning by Ida']],
  ['the name of a service', 'search=Home+services+/+Elect', ['Kenji Mori']],
])('finds service pros by %s', async (_what, query, names) => {
  // Only the first equals sign is replaced, as replace does with a plain string. So
  // "category_id=150&filter[subcategory_id][]=153" becomes
  // "filter[category_id]=150&filter[subcategory_id][]=153", and whatever follows the first pair
  // has to be written out in full.
  const { body } = await (
    await client().signIn('landlord')
  ).get(`/contacts?filter[roles][]=professional&filter[${query.replace('=', ']=')}`);
  // The order is checked too, and the expected names are in alphabetical order.
  expect(body.data.map(nameOf)).toEqual(names);
});

// The same number 150 is a valid filter in the list above, but not a valid category of a single
// contact.
it('takes no main category for what a service pro works in', async () => {
  const { status, body } = await (await client().signIn('landlord')).post('/landlord/professionals', { ...PERSON, category: 150 });
  expect([status, Object.keys(body.errors)]).toEqual([422, ['category']]);
});

// Property 102 exists and 9 does not. The error key ends in 1 because it gives the place of the
// bad value in the list, counted from 0.
it('names the value of a filter that is gone', async () => {
  const { body, status } = await (
    await client().signIn('pm')
  ).get('/contacts?filter[lease][property_id][]=102&filter[lease][property_id][]=9');
  expect([status, Object.keys(body.errors)]).toEqual([422, ['filter.lease.property_id.1']]);
});

// The search term goes into the filter of the counts, not into that of the properties. Still, only
// the one house with a match comes back, with 2 tenants counted.
it('counts the tenants of each property as the filter narrows them, and leaves out the others', async () => {
  const pm = await client().signIn('pm');
  const filter = 'filter[with_counts_filters][tenants]';
  const { data, included } = (
    await pm.get(`/property?filter[with_counts][]=tenants&${filter}[roles][]=tenant&${filter}[search]=dawson&include=meta`)
  ).body;
  expect([data.map(nameOf), included[0].attributes.tenants_count]).toEqual([['Bluebonnet House'], 2]);
});

// The expected fields are in the order in which the answer lists its errors, not in the order
// sent: address2 is sent before zip, yet comes after it. The values lie just past a limit, such as
// a unit of 31 characters or a sixth pet.
it.each([
  ['a person without a last name', { firstName: 'Ada' }, ['lastName']],
  ['a company without a name', { ...PERSON, isCompany: true }, ['company']],
  [
    'a wrong phone number of an emergency contact',
    { ...PERSON, emergency_contacts: [{ name: 'Eve', email: 'eve@new.test', phone: '12' }] },
    ['emergency_contacts.0.phone'],
  ],
  ['too long a unit and too short a code', { ...PERSON, address2: 'x'.repeat(31), zip: '787' }, ['zip', 'address2']],
  ['a sixth pet', { ...PERSON, pets: Array.from({ length: 6 }, () => ({ type: 1, name: 'Rex' })) }, ['pets']],
])('adds no tenant with %s', async (_what, sent, fields) => {
  const { status, body } = await (await client().signIn('landlord')).post('/landlord/tenants', sent);
  expect([status, Object.keys(body.errors)]).toEqual([422, fields]);
});

// Once an emergency contact is sent at all, its name, email and phone are each required, and a
// relationship alone gives three errors.
it('adds no owner whose emergency contact can not be reached', async () => {
  const sent = { ...PERSON, emergency_contact: { relationship: 'Sister' } };
  const { status, body } = await (await client().signIn('pm')).post('/landlord/owners', sent);
  expect([status, Object.keys(body.errors)]).toEqual([422, ['name', 'email', 'phone'].map((key) => `emergency_contact.${key}`)]);
});

it('keeps what a change leaves out, and what no form may set', async () => {
  const pm = await client('change').signIn('pm');
  const loaded = (await pm.get('/landlord/tenants/213')).body;
  // Sends the whole loaded record back, as a form would, with one real change and several fields
  // that are not the form's to set. The request still succeeds, and the answer shows the old
  // values of status, archived_at and relation_id.
  const sent = { ...loaded, city: 'Austin', status: 2, archived_at: 'now', relation_id: 1, meta: {} };
  expect((await pm.put('/landlord/tenants/213', sent)).body).toMatchObject({
    city: 'Austin',
    status: 1,
    archived_at: null,
    relation_id: null,
  });
  // Sends the last name alone. The first name and the city from the change before must survive, so
  // this has to come second.
  expect((await pm.put('/landlord/tenants/213', { lastName: 'Ruiz' })).body).toMatchObject({ name: 'Sofia Ruiz', city: 'Austin' });
});

it('leaves the address of a connected tenant alone, also among several', async () => {
  const pm = await client().signIn('pm');
  const refused = await pm.put('/landlord/tenants/211', { email: 'other@new.test' });
  expect(refused).toMatchObject({ status: 422, body: { code: ContactErrorCode.NoPossibilityToChangeEmail } });
  // The allowed change comes first on purpose of the check below: 253 must still have no email
  // afterwards, which shows that one refused entry stops the whole list.
  const tenants = [
    { id: 253, email: 'theo@new.test' },
    { id: 211, email: 'other@new.test' },
  ];
  // The path is given as an array because the key itself contains dots. As a plain string,
  // toHaveProperty would look for nested objects.
  expect((await pm.put('/landlord/tenants/email/update', { tenants })).body.errors).toHaveProperty(['tenants.1.email']);
  expect((await pm.get('/landlord/tenants/253')).body.email).toBeNull();
});

it('archives nobody who lives somewhere, or is about to', async () => {
  const pm = await client('archive').signIn('pm');
  expect((await pm.post('/landlord/tenants/213/archive')).status).toBe(422);
  // A start in 2098 keeps the lease in the future, so the tenant does not live there yet but is
  // about to.
  const home = { property_id: 107, unit_id: 10_701, rent_from: '2098-01-01', residents: [{ user_client_id: 253 }] };
  const { id } = (await pm.post('/landlord/leases/resident', home)).body;
  await pm.put(`/landlord/leases/${id}/activate`);
  expect((await pm.post('/landlord/tenants/253/archive')).body.message).toMatch(/^Lease #\d+ is about to begin with this tenant\./);
  // Only the upcoming lease stood in the way: once it is deleted, the same request succeeds.
  await pm.delete(`/landlord/leases/${id}`);
  expect((await pm.post('/landlord/tenants/253/archive')).status).toBe(200);
  // Two tenants were archived from the start, as the count of 2 in the filter cases shows, and
  // Theo Blake is the third.
  expect((await find(pm, '&filter[contact_type]=archived')).data.map(nameOf)).toEqual(['Laura Bishop', 'Quentin Marsh', 'Theo Blake']);
});

it('deletes a tenant with the leases on which nobody else stands, and the home is free', async () => {
  const pm = await client('delete').signIn('pm');
  const isRented = async (unit: number) => (await pm.get(`/units/${unit}`)).body.data.attributes.is_rented;
  await pm.delete('/landlord/tenants/212');
  await pm.delete('/landlord/tenants/213');
  // Both units are checked after both deletions: 10101 is still rented because somebody else
  // stands on its lease, while 10201 has become free.
  expect([await isRented(10101), await isRented(10201)]).toEqual([true, false]);
  expect((await pm.get('/leases?filter[contact_id]=211&include=roommates.contact')).body.data[0].relationships.roommates.data).toHaveLength(
    1,
  );
});

// Two kinds of refusal: a record outside the caller's account, or of another role than the path
// names, is answered with 404 as if it did not exist. A missing right gives 403.
it.each([
  ['another landlord', 'landlord', 'GET', '/landlord/tenants/211', 404],
  ['another landlord by the address of all contacts', 'landlord', 'GET', '/contacts/211', 404],
  ['an owner by the address of tenants', 'pm', 'GET', '/landlord/tenants/201', 404],
  ['a team member who may only look', 'member', 'DELETE', '/landlord/tenants/101', 403],
  ['a team member without a right to leases', 'assistant', 'GET', '/leases', 403],
  ['a tenant', 'tenant', 'POST', '/landlord/tenants', 403],
])('refuses %s', async (_who, name, method, path, status) => {
  expect((await (await client().signIn(name)).ask(method, path)).status).toBe(status);
});

it('is found by the search, and counted', async () => {
  const assistant = await client().signIn('assistant');
  const found = (await assistant.get('/landlord/search?q=petrova&limit=5')).body.list;
  expect(found).toMatchObject([{ type: 'contacts', system_type: 'tenant', title: 'Elena Petrova' }]);
  // The same 46 as in the unfiltered list of tenants, so the 2 archived ones are not counted.
  expect((await assistant.get('/counters?selected=module_tenant_contacts')).body).toEqual({ module_tenant_contacts: 46 });
});

describe('connections', () => {
  // POST asks for a connection for the first time, and PUT sends a reminder.
  const request = (by: TestClient, id: number, method = 'POST') => by.ask(method, '/landlord/connections/request', { id });

  it('are made by whoever opens an account, once the address is confirmed', async () => {
    const pm = await client('invite').signIn('pm');
    // Contact 253 starts without an email, so there is nowhere to send a request until the next
    // step enters one.
    expect((await request(pm, 253)).body.code).toBe(ContactErrorCode.NoAccessWithoutEmail);
    await pm.put('/landlord/tenants/email/update', { tenants: [{ id: 253, email: 'theo@new.test' }] });
    expect((await request(pm, 253)).body).toEqual({ id: 253, status: 1 });
    const link = await linkOf(pm, 'theo@new.test');
    // Nobody has an account at this address yet, so the link leads to the signup.
    expect(link.pathname).toBe('/signup');

    const theo = client('invite');
    const password = { password: 'Demo-1234', password_confirmation: 'Demo-1234' };
    // The new account uses another address than the invited one. The token in the link ties the
    // two together, not the email.
    const form = { ...PERSON, ...password, role: 'tenant', email: 'blake@new.test', agree_with_terms: true };
    await theo.post('/auth/signup', { ...form, invite_token: link.searchParams.get('invite_token') });
    // Signing up is not enough: the contact stays at status 1 until the code from the mail has
    // been sent back.
    expect((await pm.get('/landlord/connections/253')).body.status).toBe(1);
    // The newest mail comes first in the list, so the code is in the first subject although an
    // invitation was mailed before it.
    const confirmation_code = /\d{6}/.exec((await theo.get('/dev/mail')).body[0].subject)![0];
    await theo.post('/auth/verify', { email: form.email, confirmation_code });
    expect((await pm.get('/landlord/tenants/253')).body).toMatchObject({
      status: 2,
      email: 'blake@new.test',
      relation_id: expect.any(Number),
    });

    await pm.delete('/landlord/connections/253');
    // Logs in after the connection has ended, to show that a login with the same account does not
    // bring it back.
    await theo.post('/auth/login', { email: form.email, password: password.password, fingerprint: 'x' });
    expect((await pm.get('/landlord/tenants/253')).body).toMatchObject({ status: 0, relation_id: null });
  });

  it('keep the link of the first e-mail when somebody is reminded', async () => {
    const pm = await client('reminded').signIn('pm');
    await pm.put('/landlord/tenants/email/update', { tenants: [{ id: 253, email: 'theo@new.test' }] });
    await request(pm, 253);
    const first = await linkOf(pm, 'theo@new.test');
    // One minute more than the hour that has to pass before a reminder is accepted.
    await pm.post('/dev/clock', { minutes: 61 });
    await pm.signIn('pm');
    expect((await request(pm, 253, 'PUT')).status).toBe(200);
    // The token of the first mail still works after the reminder, so either mail can be used.
    expect((await pm.get(`/auth/info/invite?token=${first.searchParams.get('invite_token')}`)).body.allow_role).toBe('tenant');
    // Whoever has read a wrong address' mail is out once it is corrected.
    await pm.put('/landlord/tenants/email/update', { tenants: [{ id: 253, email: 'theodor@new.test' }] });
    await request(pm, 253);
    expect((await pm.get(`/auth/info/invite?token=${first.searchParams.get('invite_token')}`)).status).toBe(404);
  });

  /** The newest request in somebody's feed. */
  const reply = async (by: TestClient, body: object) => by.put(`/feeds/${(await by.get('/feeds')).body.list[0].id}`, body);

  it('are answered in the feed by whoever has an account, and asked for again after an hour', async () => {
    const pm = await client('answer').signIn('pm');
    const { id } = (await pm.post('/landlord/tenants', { ...PERSON, email: 'Renter@demo.test' })).body;
    await request(pm, id);
    // The address belongs to an account that can be a tenant, so the mail leads to the feed and
    // not to the signup.
    expect((await linkOf(pm, 'Renter@demo.test')).pathname).toBe('/feed');
    const tenant = await client('answer').signIn('renter');
    // Place 0 is the newest request. One that has been replaced stays in the list and is marked by
    // deleted_at.
    const isOpen = async (place: number) => !(await tenant.get('/feeds')).body.list[place].details.deleted_at;
    expect(await isOpen(0)).toBe(true);
    expect((await request(pm, id, 'PUT')).body.code).toBe(ContactErrorCode.NoAccessRecentlyRequested);
    await pm.post('/dev/clock', { minutes: 61 });
    await pm.signIn('pm');
    expect((await pm.get(`/landlord/tenants/${id}`)).body.canResendInvite).toBe(true);
    await request(pm, id, 'PUT');
    await tenant.signIn('renter');
    // The reminder has put a new request on top and closed the one before it, so only one can be
    // answered.
    expect([await isOpen(0), await isOpen(1)]).toEqual([true, false]);

    // Listening has to begin before the reply, or the event would be missed.
    const heard = hear(data.get('answer'), pm);
    expect((await reply(tenant, { action: 'decline_connection' })).status).toBe(200);
    expect(heard).toContainEqual({ event: ContactEvent.ConnectionChanged, data: { id } });
    // A request takes one answer: after the decline it can not be accepted any more, and the
    // status stays 3.
    expect((await reply(tenant, { action: 'accept_connection' })).status).toBe(422);
    expect((await pm.get(`/landlord/connections/${id}`)).body.status).toBe(3);
  });

  it('are made by whoever adds an account of the role that was asked for, at another address', async () => {
    // Returns the link from the mail together with a function that loads the contact anew on each
    // call, so the same contact can be checked before and after a step.
    const invite = async (name: string) => {
      const by = await client('role').signIn(name);
      const { id } = (await by.post('/landlord/tenants', { ...PERSON, email: 'Owner@demo.test' })).body;
      expect((await request(by, id)).body).toEqual({ id, status: 1 });
      return { link: await linkOf(by, 'Owner@demo.test'), answer: async () => (await by.get(`/landlord/tenants/${id}`)).body };
    };
    const { link, answer } = await invite('pm');
    // The address has an account, but not one of the role asked for, so the link leads to the
    // login with the email filled in.
    expect([link.pathname, link.searchParams.get('email')]).toEqual(['/login', 'Owner@demo.test']);

    const owner = await client('role').signIn('owner');
    const password = { password: 'Demo-1234', password_confirmation: 'Demo-1234' };
    const form = { ...PERSON, ...password, role: 'tenant', agree_with_terms: true };
    expect((await owner.post('/auth/multi-accounts/signup', { ...form, email: 'owner@demo.test' })).status).toBe(422);
    // A mistyped address takes nothing along.
    const mistyped = { ...form, email: 'rent@new.test', invite_token: link.searchParams.get('invite_token') };
    // This signup succeeds but is never confirmed, so the invitation is still open for the account
    // that the owner adds next.
    expect((await client('role').post('/auth/signup', mistyped)).status).toBe(200);
    await owner.post('/auth/multi-accounts/signup', { ...form, email: 'rents@new.test' });
    const confirmation_code = /\d{6}/.exec((await owner.get('/dev/mail')).body[0].subject)![0];
    await owner.post('/auth/multi-accounts/verify', { email: 'rents@new.test', confirmation_code });
    expect(await answer()).toMatchObject({ status: 2, email: 'rents@new.test' });

    // Whoever asks next finds that account behind the first one, which answers for it.
    const next = await invite('landlord');
    // An account that was added earlier is not connected by itself: the second landlord waits at
    // status 1 until the request is accepted.
    expect((await next.answer()).status).toBe(1);
    const added = client('role');
    // The account was made during this test, so the token is fetched with its email and password
    // and set by hand.
    added.token = (await added.post('/auth/login', { email: 'rents@new.test', password: 'Demo-1234', fingerprint: 'x' })).body.access_token;
    await reply(added, { action: 'accept_connection' });
    expect(await next.answer()).toMatchObject({ status: 2, email: 'rents@new.test' });
  });

  it('are refused with oneself', async () => {
    const pm = await client('self').signIn('pm');
    // Written with capitals, unlike the account's own address, so the comparison has to ignore
    // case.
    const { id } = (await pm.post('/landlord/tenants', { ...PERSON, email: 'PM@demo.test' })).body;
    expect(await request(pm, id)).toMatchObject({ status: 422, body: { message: 'This is your own email address.' } });
  });

  it('begin in either address book, with one contact on both sides', async () => {
    const pro = await client('ask').signIn('pro');
    // Prepares two different starts: the landlord loses the contact altogether, while the manager
    // keeps theirs and only loses the connection.
    await (await client('ask').signIn('landlord')).delete('/landlord/professionals/400');
    await (await client('ask').signIn('pm')).delete('/landlord/connections/205');
    for (const name of ['landlord', 'pm']) {
      await pro.post('/contacts/invite', { email: `${name}@demo.test` });
      const by = await client('ask').signIn(name);
      // Here 205 is a status, not the contact of that number above. It asks for a confirmation,
      // and the same reply is then sent again with is_confirmed.
      const isKnown = (await reply(by, { action: 'send_invite' })).status === 205;
      if (isKnown) await reply(by, { action: 'send_invite', is_confirmed: '1' });
      expect((await reply(by, { action: 'send_invite' })).status).toBe(422);
      expect(await reply(pro, { action: 'accept_connection' })).toMatchObject({ status: 200 });
      const { body } = await by.get('/contacts?filter[category_id]=200&filter[search]=moreno');
      // An array in toMatchObject has to match in length as well, so a second contact for the same
      // pro would fail here.
      expect(body.data).toMatchObject([{ attributes: { status: 2, relation_id: 6 } }]);
    }
  });
});

it('merges what two people change in one contact', async () => {
  const pm = await client('merged').signIn('pm');
  const change = (changes: object) => pm.put('/landlord/tenants/211', changes);
  const { pets, vehicles } = (await pm.get('/landlord/tenants/211')).body;
  // The keys under added are places in the list as this editor saw it. Both this change and the
  // next add a phone at place 0, as two people would who loaded the same record.
  await change({ firstName: 'Ann', more_phones: { added: { 0: '12125550144' } }, pets: { added: { 1: { type: 2, name: 'Miso' } } } });
  const { body } = await change({
    more_phones: { added: { 0: '12125550145' } },
    pets: { changed: { 0: { id: pets[0].id, name: 'Rex' } } },
    vehicles: { removed: [vehicles[0].id] },
  });
  // Nothing is overwritten: the first phone lands in phone_2 and the second moves on to phone_3.
  // The name and the new pet of the first change also survive the second one.
  expect(body).toMatchObject({
    firstName: 'Ann',
    phone_2: '12125550144',
    phone_3: '12125550145',
    pets: [{ ...pets[0], name: 'Rex' }, { name: 'Miso' }],
    vehicles: vehicles.slice(1),
  });
  // The main phone and two more make 3, so a fourth is refused, and the error names phone_2.
  const refused = await change({ more_phones: { added: { 0: '12125550146' } } });
  expect([refused.status, refused.body.errors]).toEqual([422, { phone_2: [expect.stringContaining('3 phones at most')] }]);
});

it('takes records back as it has given them, with the photo of a pet that moves up, and one that the search shows', async () => {
  const pm = await client('pets').signIn('pm');
  const image = await sharp({ create: { width: 9, height: 6, channels: 3, background: '#41a541' } })
    .png()
    .toBuffer();
  const body = new FormData();
  body.set('file', new File([new Uint8Array(image)], 'miso.png'));
  const upload = async (type: ImageType) => (await pm.post(`/files?type=${type}`, body)).body;
  const avatar = await upload(ImageType.TenantProfilePets);
  const pets = [
    { type: 1, name: 'Rex' },
    { type: 2, name: 'Miso', avatar },
  ];
  expect((await pm.put('/landlord/tenants/215', { pets })).status).toBe(200);
  const loaded = (await pm.get('/landlord/tenants/215/edit')).body;
  // Without Rex, Miso moves from place 1 to place 0 and must bring the photo along.
  const kept = (await pm.put('/landlord/tenants/215', { ...loaded, pets: loaded.pets.slice(1) })).body.pets;
  expect(kept).toMatchObject([{ name: 'Miso', avatar: { name: 'miso.png' } }]);
  expect((await pm.put('/landlord/tenants/215', { avatar: await upload(ImageType.ClientAva) })).status).toBe(200);
  const [found] = (await pm.get('/landlord/search?q=priya&limit=1')).body.list;
  expect(found).toMatchObject({ relation_id: 215, relation_item: { avatar: { name: 'miso.png' } } });
  // The new pet takes the place where Miso stood, but comes without a photo and must not inherit
  // the old one.
  expect((await pm.put('/landlord/tenants/215', { pets: [{ type: 1, name: 'Rex' }] })).body.pets[0].avatar).toBeNull();
});

/*
 * Runs the application decisions end to end through the API, as a landlord and as a renter, and
 * checks what each side reads afterwards. Every test starts with open, which signs both in on a
 * host of its own and returns readers for status, allowed rules and mail. The steps within a test
 * build on each other, so their order matters. Application 120 is the usual subject; others serve
 * where different starting data is needed.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { testApi } from '../../testing/test-api';

const client = await testApi([
  ...['accounting', 'applications', 'contacts', 'documents', 'files', 'leases', 'listings', 'merchant-accounts', 'messenger'],
  ...['payment-provider', 'payments', 'properties', 'screenings', 'timeline'],
]);

/**
 * Gives each call of open a host of its own, d1, d2 and so on, so tests that change the same
 * application don't see one another's changes.
 */
let stores = 0;

/** Ethan Brooks has handed in an application with Marcus Reed. */
async function open() {
  const host = `api.d${++stores}.keystead.localhost`;
  const [pm, tenant] = await Promise.all(['pm', 'tenant'].map((name) => client(host).signIn(name)));
  const id = 120;
  const path = `/landlord/applications/${id}`;
  const read = async (who = pm!) => (await who.get(`/applications/${id}?include=rules,meta`)).body;
  const status = async () => (await read()).data.attributes.status;
  // Yields the sorted names of allowed rules only; hidden and forbidden ones both drop out.
  const rules = async (who = pm!) => {
    const { included } = await read(who);
    const found = included.find(({ type }: { type: string }) => type === 'application_rules').attributes;
    return Object.keys(found)
      .filter((rule) => found[rule].allowed)
      .sort();
  };
  const mails = async () => (await pm!.get('/dev/mail')).body as { to: string; subject: string; text: string }[];
  return { host, id, path, pm: pm!, tenant: tenant!, read, status, rules, mails };
}

it('lets a landlord decide once, and tells the applicant', async () => {
  const { path, pm, status, rules, tenant } = await open();
  expect(await rules()).toContain('approve');
  // None of the landlord's decisions is allowed to the renter, because may compares the account.
  expect(await rules(tenant)).toEqual(['delete', 'update', 'update_answers']);
  // The empty reason fails before anything is decided, which leaves the application open for the
  // next line.
  expect((await pm.post(`${path}/decline`, { decision: '' })).status).toBe(422);
  expect((await pm.post(`${path}/decline`, { decision: 'Too late' })).status).toBe(200);
  expect((await pm.post(`${path}/approve`, { action_type: 'only_this' })).status).toBe(403);
  expect(await status()).toBe('declined');
  expect(await rules()).toEqual(['archive', 'delete']);
  await pm.post(`${path}/archive`, {});
  expect(await rules()).toEqual(['delete', 'unarchive']);
  // Archiving had put declined into former_status, and that is what comes back.
  await pm.delete(`${path}/archive`);
  expect(await status()).toBe('declined');
});

it('asks for information, and takes every change there for the answer', async () => {
  const { id, path, pm, tenant, read, status, mails } = await open();
  const sections = [
    { type: 'pets', details: 'Do you have a dog?' },
    { type: 'applicant', details: 'Who are you?' },
  ];
  expect((await pm.post(`${path}/request_information`, { sections, attachments: { pay_stubs_files: true } })).status).toBe(200);
  const { information_request, customization } = (await read(tenant)).data.attributes;
  expect(customization.attachments.fields.pay_stubs).toEqual({ required: true });
  expect(await status()).toBe('info_requested');
  const complete = `/applications/information_requests/${information_request.id}/complete`;
  expect((await pm.put(complete, { sections: ['pets'] })).status).toBe(404);
  // One of two sections is answered, so the status has to stay.
  await tenant.put(complete, { sections: ['pets'] });
  expect(await status()).toBe('info_requested');
  const { included } = (await tenant.get(`/applications/${id}?include=profile`)).body;
  const profile = included.find(({ type }: { type: string }) => type === 'renter_profile');
  // The second answer is given by editing the profile, without a call to complete. A change in a
  // profile counts as the Applicant section, the last one open, and the status moves on.
  await tenant.patch(`/renter_profiles/${profile.id}`, { data: { ...profile, attributes: { about: 'I play the piano.' } } });
  expect(await status()).toBe('updated');
  const { list } = (await pm.get(`/timeline?entity_id=${id}&entity_type=${EntityKind.Application}`)).body;
  // The list is exact and newest first: completing pets leaves no entry of its own.
  expect(list.map(({ action_text }: { action_text: string }) => action_text)).toEqual([
    '<b>Ethan Brooks</b> changed the status to <b>Updated</b>',
    '<b>Ethan Brooks</b> changed <b>Applicant</b>',
    '<b>Marcus Reed</b> changed the status to <b>Pending</b>',
  ]);
  const asked = (await mails()).find(({ subject }) => subject.startsWith('More information'))!;
  expect(asked.text.split('\n')).toEqual([
    'Reed Property Management asks for more information about your application:',
    'Pets: Do you have a dog?',
    'Applicant: Who are you?',
  ]);
});

it('leaves a renter’s answers and signature to the renter, and remembers what else a landlord changes', async () => {
  const { id, pm, tenant } = await open();
  const given = { answers: [] };
  const path = `/applications/${id}`;
  expect((await pm.put(`${path}/answers`, given)).status).toBe(403);
  expect((await pm.put(`${path}/signature`, { initials: 'EB', is_draw: false, confirm_name: 'Ethan Brooks' })).status).toBe(403);
  expect((await tenant.put(`${path}/answers`, given)).status).toBe(200);
  // The move-in date is the one field of the application row that changedSections counts as
  // Applicant, so the newest entry names that section.
  await pm.patch(path, { data: { type: 'application', id: String(id), attributes: { preferred_move_in_date: '2031-05-01' } } });
  const [last] = (await pm.get(`/timeline?entity_id=${id}&entity_type=${EntityKind.Application}`)).body.list;
  expect(last.action_text).toBe('<b>Marcus Reed</b> changed <b>Applicant</b>');
});

it('shows a section that was asked for, though the template hides it, and an answer that there is nothing', async () => {
  const { id, path, pm, tenant } = await open();
  const sections = [{ type: 'vehicles', details: 'Do you have a car?' }];
  const read = async (of: number) => (await pm.get(`/applications/${of}`)).body.data.attributes;
  // Without this check the test could pass on a section that was shown all along.
  expect((await read(212)).customization.vehicles.shown).toBe(false);
  await pm.post('/landlord/applications/212/request_information', { sections });
  expect((await read(212)).customization.vehicles.shown).toBe(true);

  await pm.post(`${path}/request_information`, { sections });
  const request = (await read(id)).information_request.id;
  // The renter completes the section without adding a vehicle, and told_nothing records that there
  // is none.
  await tenant.put(`/applications/information_requests/${request}/complete`, { sections: ['vehicles'] });
  expect((await read(id)).told_nothing).toEqual(['vehicles']);
});

it('asks for one fee, which is as before once it is cancelled', async () => {
  const { path, pm, status, tenant, read } = await open();
  // The least amount is 1, so 0.5 is refused and no fee is set; the first request in the loop must
  // still succeed.
  expect((await pm.post(`${path}/request_fee`, { fee_amount: 0.5 })).body.errors).toHaveProperty('fee_amount');
  // The second request is refused because the application then has its fee_amount.
  for (const code of [200, 403]) expect((await pm.post(`${path}/request_fee`, { fee_amount: 35 })).status).toBe(code);
  const { included } = await read(tenant);
  expect(included.find(({ type }: { type: string }) => type === 'application_meta').attributes.should_pay_fee).toBe(true);
  await pm.delete(`${path}/request_fee`);
  expect(await status()).toBe('submitted');
});

it('waits for a fee and for an answer at once, and for neither once it has decided', async () => {
  const { path, pm, status, rules, tenant, read } = await open();
  await pm.post(`${path}/request_information`, { sections: [{ type: 'pets', details: 'Do you have a dog?' }] });
  // The fee takes over the status from info_requested, yet the renter may still update what was
  // asked for.
  await pm.post(`${path}/request_fee`, { fee_amount: 35 });
  expect(await rules(tenant)).toContain('update');
  // Accepting doesn't settle the fee. It is still owed, so it can be cancelled, and since the
  // status is no longer fee_requested, cancelling leaves accepted in place.
  await pm.post(`${path}/accept`, {});
  expect(await rules()).toContain('cancel_request_fee');
  await pm.delete(`${path}/request_fee`);
  expect(await status()).toBe('accepted');
  await pm.post(`${path}/decline`, { decision: 'Too late' });
  expect((await read(tenant)).data.attributes.information_request).toBeNull();
});

const [UNPAID, PAID, REFUNDED, VOID] = [0, 1, 4, 9];

// Each row gives the steps, the status expected at the end and the balance, which is 0 if left
// out. An undefined status means that the fee has vanished from both lists. An unpaid fee goes
// when the application is declined or archived, and returns when it is restored; a paid one stays.
// After 20 of 35 the balance is 15, but declining then closes the fee as paid with 0.
it.each<[steps: string, status: number | undefined, balance?: number]>([
  ['decline', undefined],
  ['archive', undefined],
  ['archive, restore', UNPAID, 35],
  ['pay, decline', PAID],
  ['pay, decline, refund', REFUNDED],
  ['pay, refund, decline', REFUNDED],
  ['pay, archive, refund', REFUNDED],
  ['pay, refund, archive', REFUNDED],
  ['pay, archive, restore', PAID],
  ['pay, decline, archive, restore, refund', REFUNDED],
  ['pay, refund, archive, restore', UNPAID, 35],
  ['pay a part, decline', PAID],
  ['pay a part, archive, restore', 2, 15],
  ['pay a part, cancel the fee', PAID],
  ['pay, decline, delete the payment', VOID],
])('both sides read the same of a fee after: %s', async (steps, status, balance = 0) => {
  const { path, pm, tenant } = await open();
  await pm.post(`${path}/request_fee`, { fee_amount: 35 });
  // Finds the fee by its amount, so 35 must not be used by another transaction that the search
  // returns.
  const fees = async (who = pm) =>
    (await who.get('/transactions?take=100&filter[search]=Application')).body.data.filter(
      ({ attributes }: { attributes: { amount: number } }) => attributes.amount === 35,
    );
  const [{ id: fee }] = await fees();
  // Set by pay and read by the refund and delete steps, which therefore have to come after it in a
  // row.
  let payment = 0;
  const pay = async (amount: number) => {
    const payments = [{ transaction_id: Number(fee), date: '2026-01-05', amount, method: 2 }];
    const paid = await pm.post('/landlord/transactions/payments', { payments });
    payment = paid.body[0].id;
    return paid;
  };
  // Functions rather than promises, so that nothing is sent until the loop below calls the step.
  const step: Record<string, () => Promise<{ status: number }>> = {
    decline: () => pm.post(`${path}/decline`, { decision: 'Too late' }),
    archive: () => pm.post(`${path}/archive`, {}),
    restore: () => pm.delete(`${path}/archive`),
    pay: () => pay(35),
    'pay a part': () => pay(20),
    refund: () => pm.post(`/common/transactions/payments/${payment}/refund`, { amount: 35, method: 2 }),
    'cancel the fee': () => pm.delete(`${path}/request_fee`),
    'delete the payment': () => pm.delete(`/landlord/transactions/payments/${payment}`),
  };
  // One after another, as each step builds on the one before. The name is compared along with the
  // code so that a failure tells which step it was.
  for (const each of steps.split(', ')) expect([each, (await step[each]!()).status]).toEqual([each, 200]);
  const told = async (who = pm) => (await fees(who)).map(({ attributes }: { attributes: object }) => attributes);
  const expected = status === undefined ? [] : [expect.objectContaining({ status, balance })];
  expect([await told(), await told(tenant)]).toEqual([expected, expected]);
});

it('is restored without its fee, once the home is gone for which it was asked', async () => {
  const { pm } = await open();
  const path = '/landlord/applications/212';
  await pm.post(`${path}/request_fee`, { fee_amount: 40 });
  await pm.post(`${path}/archive`, {});
  // The property goes while the application is archived with fee_requested as its former status.
  // Restoring finds no property_id and falls back to submitted.
  expect((await pm.delete('/property/107')).status).toBe(200);
  expect((await pm.delete(`${path}/archive`)).status).toBe(200);
  expect((await pm.get('/applications/212')).body.data.attributes.status).toBe('submitted');
});

it('tells of a driving licence no more than its end', async () => {
  const { pm } = await open();
  const [profile] = (await pm.get('/applications/200?include=profile')).body.included;
  expect(profile.attributes.driver_license_number).toBe('7830');
});

it('invites each address once', async () => {
  const { pm, mails } = await open();
  const { data } = (await pm.get('/units?filter[listed]=1&take=50&include=listing')).body;
  const listing = (await pm.get('/landlord/listings/filter?enable_receive_online=1')).body.list[0];
  expect(data.length).toBeGreaterThan(0);
  // Two spellings of one address and a second address: three entries, two mails, both in lower
  // case.
  const emails = ['Ann@mail.test', 'ann@mail.test', 'bob@mail.test'];
  expect((await pm.post('/landlord/applications/invitations', { listing_id: listing.key, emails })).status).toBe(200);
  expect(
    (await mails())
      .filter(({ subject }) => subject.startsWith('You are invited'))
      .map(({ to }) => to)
      .sort(),
  ).toEqual(['ann@mail.test', 'bob@mail.test']);
  expect((await pm.post('/landlord/applications/invitations', { listing_id: listing.key, emails: ['nobody'] })).body.errors).toHaveProperty(
    'emails.0',
  );
});

it('moves those in who are approved, until a lease has come of it', async () => {
  const { pm } = await open();
  const path = '/landlord/applications/203';
  const rules = async () => (await pm.get('/applications/203?include=rules')).body.included[0].attributes;
  // Takes in the person who applied along with 203, so two people are approved and moved in.
  const all = { action_type: 'with_applicants' };
  for (const [decision, code] of [
    ['move_in', 403],
    ['approve', 200],
    ['move_in', 200],
  ] as const) {
    expect((await pm.post(`${path}/${decision}`, all)).status).toBe(code);
  }
  // Having moved in doesn't end it: the step stays allowed until a lease exists.
  expect((await rules()).move_in.allowed).toBe(true);

  const { data, included } = (await pm.get('/applications/203?include=landlordTenant,applicants,unit')).body;
  // The tenant of 203 comes as a userClient, the one who applied along in landlordTenant; flatMap
  // drops whatever else is included.
  const tenants = included.flatMap(({ type, id, attributes }: { type: string; id: string; attributes: { landlordTenant: number } }) =>
    type === 'userClient' ? Number(id) : type === 'application_applicant' ? attributes.landlordTenant : [],
  );
  expect(tenants).toHaveLength(2);
  const { property_id, unit_id } = data.attributes;
  // The lease names 203 alone, with both tenants in resident_ids. So 203 is barred by the
  // application_id, and 204 by its tenant among the roommates.
  const lease = { property_id, unit_id, residents: [], resident_ids: tenants, rent_from: '2031-01-01', application_id: 203 };
  const made = await pm.post('/landlord/leases/resident', lease);
  expect([made.status, made.body]).toEqual([200, { id: expect.any(Number) }]);
  expect((await rules()).move_in.allowed).toBe(false);
  const beside = (await pm.get('/applications/204?include=applicants')).body.included[0].attributes;
  expect(beside.rules).toMatchObject({ view: { allowed: true }, move_in: { allowed: false } });
  expect((await pm.get(`/applications?filter[contact_id]=${tenants[0]}`)).body.data.map(({ id }: { id: string }) => id)).toEqual(['203']);
});

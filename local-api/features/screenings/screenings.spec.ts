import { MINUTES_PER_DAY } from '../../core/time';
import { testApi } from '../../testing/test-api';

const client = await testApi([
  'screenings',
  'screening-bureaus',
  'applications',
  'listings',
  'properties',
  'documents',
  'files',
  'payments',
  'accounting',
  'contacts',
  'payment-provider',
  'merchant-accounts',
  'leases',
  'leads',
  'team',
  'geocode',
]);

let stores = 0;

const address = { street_address: '9 Creek Road', city: 'Austin', state: 'TX', zip: '78704', country: 'US' };
const renter = {
  first_name: 'Ethan',
  last_name: 'Brooks',
  dob: '1991-04-17',
  phone: '12125550104',
  ssn: '987-65-4321',
  address,
  employment_status: 'employed',
  monthly_income: 4650,
};
const order = {
  package_type: 'trans_union_taz_works_full_essential',
  payment_responsible: 'tenant',
  applicant: { first_name: 'Ethan', last_name: 'Brooks', email: 'tenant@demo.test' },
  customer: { first_name: 'Olivia', last_name: 'Bennett', phone: '12125550101', address },
  property: { address, currency: 'USD', rent: 1500 },
};

/** A store of its own, with a landlord, the renter, and a home to be ordered for. */
async function open(more: object = {}) {
  const host = `api.s${++stores}.keystead.localhost`;
  const [landlord, tenant] = await Promise.all(['landlord', 'tenant'].map((name) => client(host).signIn(name)));
  const { body } = await landlord!.get('/units?filter[q]=Garden');
  const unit_id = Number(body.data[0].id);
  const ordered = await landlord!.post('/screenings', { ...order, property: { ...order.property, unit_id }, ...more });
  const id = ordered.body.id as number;
  const read = async (who = landlord!) => (await who.get(`/screenings/${id}?include=rules,meta`)).body;
  const status = async () => (await read()).data.attributes.status;
  const pay = async (who: typeof landlord) => {
    const { body: checkout } = await who!.post('/transactions/checkout', { product: { key: 'trans_union', item_id: id } });
    const path = `/payments/stripe_product/checkout/${checkout.token}`;
    const card = { key: checkout.meta.key, name: 'Anybody', last4: '4242', exp_month: 12, exp_year: 2090 };
    const { body: method } = await who!.post('/dev/payments/methods', card);
    await who!.post(`${path}/authorize`, { payment_method: method.id });
    return who!.post(`${path}/capture`, { invoice_id: Number(checkout.invoice.id) });
  };
  /** Nobody's session lasts that long. */
  const later = async (minutes: number) => {
    await landlord!.post('/dev/clock', { minutes });
    await Promise.all([landlord!.signIn('landlord'), tenant!.signIn('tenant')]);
  };
  const bureau = async () =>
    (await landlord!.get('/dev/screening')).body.find((each: { screening_id: number }) => each.screening_id === id);
  const answers = async () => ({ answers: (await bureau()).questions.map(({ right }: { right: string }) => ({ choice_key: right })) });
  const money = async () => (await landlord!.get('/dev/payments')).body[0];
  return { host, landlord: landlord!, tenant: tenant!, id, ordered, read, status, pay, later, bureau, answers, money };
}

it('grows while the bureaus look, is read for thirty days, and keeps no social security number', async () => {
  const { landlord, tenant, id, read, status, pay, later, answers, money } = await open();
  const submitted = await tenant.put(`/screenings/${id}/submit`, { applicant: renter, is_terms_accepted: true });
  expect(submitted.body.data.attributes).toMatchObject({ status: 1, is_awaiting_renter_identity_verification: false });
  expect((await pay(tenant)).status).toBe(200);
  expect((await money()).taken).toBe(50);
  expect((await tenant.get(`/screenings/${id}/verification`)).body).toMatchObject({ seconds_left: 0, attempts_left: 3 });
  const { questions } = (await tenant.post(`/screenings/${id}/verification`)).body;
  expect(questions).toHaveLength(4);
  expect(JSON.stringify(questions)).not.toContain('right');
  expect((await tenant.put(`/screenings/${id}/verification`, await answers())).body).toEqual({ result: 'passed' });
  expect(await status()).toBe(2);
  await later(10);
  expect(await status()).toBe(15);
  await later(2 * MINUTES_PER_DAY + 60);
  const { data, included } = await read();
  expect(data.attributes.status).toBe(4);
  const mails: { to: string; subject: string; link: string }[] = (await landlord.get('/dev/mail')).body;
  const told = mails.filter(({ link, subject }) => subject.endsWith('is ready') && link.endsWith(`/screening/${id}`));
  expect(told.map(({ to }) => to).sort()).toEqual(['landlord@demo.test', 'tenant@demo.test']);
  expect(data.attributes.taz_works_reports.map(({ type }: { type: string }) => type)).toEqual([
    'national_criminal',
    'county_criminal',
    'county_criminal',
  ]);
  expect(data.attributes.trans_union_eviction_report.Records).toHaveLength(3);
  expect(included).toContainEqual(expect.objectContaining({ attributes: { reported: { credit_score: 548, criminal_records: 5 } } }));
  const all = JSON.stringify([data, (await landlord.get('/dev/log')).body, (await landlord.get('/dev/screening')).body]);
  expect(all).toContain('XXX-XX-4321');
  expect(all).not.toMatch(/987-?65-?4321/);
  expect((await landlord.get(`/screenings/${id}/print?file_url=1`)).status).toBe(200);
  await later(30 * MINUTES_PER_DAY);
  expect((await read()).data.attributes).toMatchObject({ status: 4, trans_union_credit_report: null, taz_works_reports: null });
});

it('takes the landlord’s money when the report is there, and lets go of it otherwise', async () => {
  const paid = { payment_responsible: 'landlord' };
  const { tenant, id, pay, landlord, money, status, later } = await open(paid);
  expect((await tenant.get(`/screenings/${id}`)).status).toBe(404);
  expect((await landlord.get(`/screenings/${id}`)).status).toBe(404);
  expect((await pay(landlord)).status).toBe(200);
  expect(await money()).toMatchObject({ status: 'requires_capture', taken: 0 });
  expect((await landlord.post('/transactions/checkout', { product: { key: 'trans_union', item_id: id } })).status).toBe(422);
  await later(2 * 60);
  expect((await money()).status).toBe('requires_capture');
  await later(3 * MINUTES_PER_DAY);
  expect([await status(), (await money()).status]).toEqual([14, 'canceled']);

  const other = await open(paid);
  await other.pay(other.landlord);
  const unknown = { ...renter, ssn: '987654322' };
  await other.tenant.put(`/screenings/${other.id}/submit`, { applicant: unknown, is_terms_accepted: true });
  expect(await other.status()).toBe(2);
  await other.later(4 * MINUTES_PER_DAY);
  expect([await other.status(), (await other.money()).taken]).toEqual([4, 50]);
});

it('gives three tries to say who it is, by its own clock', async () => {
  const { tenant, id, later, status, bureau, landlord, pay } = await open();
  const path = `/screenings/${id}/verification`;
  await tenant.put(`/screenings/${id}/submit`, { applicant: renter, is_terms_accepted: true });
  expect((await tenant.post(path)).status).toBe(404);
  await pay(tenant);
  const wrong = { answers: Array.from({ length: 4 }, () => ({ choice_key: '9' })) };
  const first = (await tenant.post(path)).body;
  expect((await tenant.post(path)).body.questions).toEqual(first.questions);
  await later(6);
  expect((await tenant.put(path, wrong)).body).toEqual({ result: 'timeout' });
  await tenant.post(path);
  expect((await tenant.put(path, wrong)).body).toEqual({ result: 'incorrect' });
  expect((await tenant.post(path)).body.attempts_left).toBe(0);
  await later(6);
  expect(await status()).toBe(6);
  expect((await tenant.put(path, wrong)).body).toEqual({ result: 'blocked' });
  const desk = `/dev/screening/${(await bureau()).id}`;
  await landlord.post(`${desk}/identify`, {});
  expect(await status()).toBe(2);
  await landlord.post(`${desk}/end`, { status: 6 });
  await later(2 * 60);
  expect(await status()).toBe(6);
  await later(3 * MINUTES_PER_DAY);
  expect(await status()).toBe(14);
});

it.each([
  ['nobody has agreed', { is_terms_accepted: false }, 'is_terms_accepted'],
  ['the applicant is a child', { applicant: { ...renter, dob: `${new Date().getFullYear() - 9}-01-01` } }, 'applicant.dob'],
  ['a digit is missing', { applicant: { ...renter, ssn: '98765432' } }, 'applicant.ssn'],
  ['the ZIP code lies elsewhere', { applicant: { ...renter, address: { ...address, zip: '80202' } } }, 'applicant.address.zip'],
])('tells no bureau while %s', async (_why, more, field) => {
  const { tenant, id, bureau } = await open();
  const { status, body } = await tenant.put(`/screenings/${id}/submit`, { applicant: renter, is_terms_accepted: true, ...more });
  expect([status, Object.keys(body.errors)]).toEqual([422, [field]]);
  expect(await bureau()).toBeUndefined();
});

it.each([
  ['Texas', 200],
  ['Oklahoma', 422],
])('takes an address in Austin, %s: %i', async (state, status) => {
  const { ordered } = await open({ customer: { ...order.customer, address: { ...address, state } } });
  expect(ordered.status).toBe(status);
});

it('runs out after three days, and the applicant reads what to do then', async () => {
  const { landlord, later, status } = await open();
  await later(3 * MINUTES_PER_DAY + 60);
  expect(await status()).toBe(14);
  const subject = expect.stringMatching(/^The screening request of Olivia Bennett has run out: .*Garden/);
  expect((await landlord.get('/dev/mail')).body).toContainEqual(
    expect.objectContaining({ to: 'tenant@demo.test', subject, text: expect.stringContaining('ask Olivia Bennett to request it again') }),
  );
});

it('is nobody else’s business', async () => {
  const { host, id, landlord, tenant } = await open();
  for (const name of ['pm', 'roommate', 'staff']) {
    expect([name, (await (await client(host).signIn(name)).get(`/screenings/${id}`)).status]).toEqual([name, 404]);
  }
  expect((await tenant.post(`/screenings/${id}/cancel`)).status).toBe(403);
  expect((await tenant.post(`/screenings/${id}/decline`)).body.data.attributes.status).toBe(13);
  expect((await landlord.post(`/screenings/${id}/cancel`)).status).toBe(403);
});

it('tells nothing of the account at a typed address before its owner has agreed', async () => {
  const applicant = { first_name: 'Any', last_name: 'Body', email: 'renter@demo.test' };
  const { host, landlord, id, ordered } = await open({ applicant });
  const application = `/applications/${ordered.body.application_id}`;
  expect((await landlord.put(`${application}/thread`)).status).toBe(404);
  expect((await landlord.post(`/landlord${application}/request_fee`, { fee_amount: 20 })).status).toBe(403);
  await landlord.post(`/landlord${application}/approve`, { action_type: 'only_this' });
  const lead = async () => (await landlord.get('/leads?filter[search]=renter@demo.test')).body.data[0]?.attributes.name;
  const contact = async () => (await landlord.get(`${application}?include=landlordTenant`)).body.included[0].attributes.name;
  expect([await lead(), await contact()]).toEqual([undefined, 'Any Body']);
  const jonah = await client(host).signIn('renter');
  await jonah.post(`/screenings/${id}/decline`);
  const again = await landlord.post('/screenings', { ...order, applicant, application_id: ordered.body.application_id });
  await jonah.put(`/screenings/${again.body.id}/submit`, { applicant: renter, is_terms_accepted: true });
  expect(await lead()).toBe('Jonah Pike');
});

it('lets nobody answer for the applicant, whose list keeps nothing of a report that was declined', async () => {
  const { landlord, tenant, id, ordered } = await open();
  const application = `/applications/${ordered.body.application_id}`;
  expect((await landlord.put(`${application}/answers`, { answers: [] })).status).toBe(403);
  const list = async () =>
    (await tenant.get('/applications?sort=-created_at')).body.data.map((listed: { id: string }) => Number(listed.id));
  expect(await list()).toContain(ordered.body.application_id);
  await tenant.post(`/screenings/${id}/decline`);
  expect(await list()).not.toContain(ordered.body.application_id);
  expect((await tenant.get(application)).status).toBe(200);
});

it('orders for somebody new once, however often the checkout is left', async () => {
  const { landlord, id, ordered } = await open({ payment_responsible: 'landlord' });
  const { body: home } = await landlord.get(`/applications/${ordered.body.application_id}?include=unit`);
  const unit_id = Number(home.data.relationships.unit.data.id);
  const again = { ...order, payment_responsible: 'landlord', property: { ...order.property, unit_id } };
  await landlord.post('/screenings', again);
  expect((await landlord.get(`/applications/${ordered.body.application_id}`)).status).toBe(404);
  expect((await landlord.post('/transactions/checkout', { product: { key: 'trans_union', item_id: id } })).status).toBe(404);
});

it('is paid by nobody of the team who may not order one', async () => {
  const { host, landlord, id } = await open({ payment_responsible: 'landlord' });
  const may = (section: string) => ({ section, actions: { view: true, create: true, edit: true } });
  const checkoutBy = async (...sections: string[]) => {
    await landlord.patch('/dev/accounts', { email: 'member@demo.test', permissions: sections.map(may) });
    const member = await client(host).signIn('member');
    return (await member.post('/transactions/checkout', { product: { key: 'trans_union', item_id: id } })).status;
  };
  expect([await checkoutBy('accounting'), await checkoutBy('accounting', 'applications')]).toEqual([404, 200]);
});

it('goes with its application, and lets go of the money', async () => {
  const { landlord, id, ordered, pay, money } = await open({ payment_responsible: 'landlord' });
  await pay(landlord);
  await landlord.post(`/landlord/applications/${ordered.body.application_id}/archive`);
  expect((await landlord.delete(`/applications/${ordered.body.application_id}`)).status).toBe(200);
  expect((await landlord.get(`/screenings/${id}`)).status).toBe(404);
  expect((await money()).status).toBe('canceled');
});

it('is paid back to a renter who withdraws because the bureau can’t tell who they are', async () => {
  const { tenant, id, ordered, pay, money, status } = await open();
  const application = `/applications/${ordered.body.application_id}`;
  expect((await tenant.get(application)).body.data.attributes).toMatchObject({ fee_amount: null, signature_required: false });
  await tenant.put(`/screenings/${id}/submit`, { applicant: renter, is_terms_accepted: true });
  await pay(tenant);
  for (let tries = 0; tries < 3; tries++) {
    await tenant.post(`/screenings/${id}/verification`);
    await tenant.put(`/screenings/${id}/verification`, { answers: Array.from({ length: 4 }, () => ({ choice_key: '9' })) });
  }
  expect([await status(), (await tenant.delete(application)).status]).toEqual([6, 200]);
  expect((await money()).given_back).toBe(50);
});

it('isn’t taken from a landlord who has paid for it: its renter withdraws the application once it has expired', async () => {
  const { landlord, tenant, id, ordered, pay, later, status } = await open({ payment_responsible: 'landlord' });
  const withdraw = async () => [await status(), (await tenant.delete(`/applications/${ordered.body.application_id}`)).status];
  await pay(landlord);
  await tenant.put(`/screenings/${id}/submit`, { applicant: { ...renter, ssn: '987654322' }, is_terms_accepted: true });
  expect(await withdraw()).toEqual([2, 403]);
  await later(4 * MINUTES_PER_DAY);
  expect(await withdraw()).toEqual([4, 403]);
  await later(31 * MINUTES_PER_DAY);
  expect(await withdraw()).toEqual([4, 200]);
  const told = (await landlord.get('/dev/mail')).body.find(({ subject }: { subject: string }) => subject.includes('has withdrawn'));
  expect(told).toMatchObject({ to: 'landlord@demo.test', subject: expect.stringContaining('Ethan Brooks has withdrawn an application: ') });
});

it.each([
  ['was declined', ['decline'], 200],
  ['was archived', ['archive'], 403],
  ['has moved in', ['approve', 'move_in'], 200],
])('asks nobody who %s to agree or to pay', async (_how, decisions, mayOrder) => {
  const { landlord, tenant, id, ordered, pay, money, status } = await open();
  await tenant.put(`/screenings/${id}/submit`, { applicant: renter, is_terms_accepted: true });
  await pay(tenant);
  const path = `/landlord/applications/${ordered.body.application_id}`;
  for (const each of decisions) {
    const body = each === 'decline' ? { decision: 'Somebody was quicker' } : each === 'archive' ? {} : { action_type: 'only_this' };
    expect((await landlord.post(`${path}/${each}`, body)).status).toBe(200);
  }
  expect([await status(), (await money()).given_back]).toEqual([12, 50]);
  const again = await landlord.post('/screenings', { ...order, application_id: ordered.body.application_id });
  expect(again.status).toBe(mayOrder);
});

it('leads whoever has no account yet to one, and to what the landlord has written about them', async () => {
  const email = 'nora@new.test';
  const { host, landlord, id, ordered } = await open({ applicant: { ...order.applicant, email } });
  const mail = (await landlord.get('/dev/mail')).body.find(({ to }: { to: string }) => to === email);
  expect(new URL(mail.link)).toMatchObject({ pathname: '/signup', search: `?role=tenant&email=nora%40new.test&screening_id=${id}` });
  const nora = client(host);
  const secret = { password: 'Demo-1234', password_confirmation: 'Demo-1234', agree_with_terms: true };
  await nora.post('/auth/signup', { firstName: 'Nora', lastName: 'New', role: 'tenant', email, ...secret });
  const [confirmation_code] = /\d{6}/.exec((await landlord.get('/dev/mail')).body[0].subject)!;
  nora.token = (await nora.post('/auth/verify', { email, confirmation_code })).body.access_token;
  const { included } = (await nora.get(`/screenings/${id}?include=application,application.profile`)).body;
  expect(included.map(({ type }: { type: string }) => type).sort()).toEqual(['application', 'renter_profile']);
  expect((await nora.delete(`/applications/${ordered.body.application_id}`)).status).toBe(403);
});

it('tells no bureau for a landlord who is gone, and takes no money', async () => {
  const { landlord, tenant, id, pay, bureau } = await open();
  const submit = () => tenant.put(`/screenings/${id}/submit`, { applicant: renter, is_terms_accepted: true });
  const suspend = (is_suspended: boolean) => landlord.patch('/dev/accounts', { email: 'landlord@demo.test', is_suspended });
  await suspend(true);
  expect([(await submit()).status, await bureau()]).toEqual([422, undefined]);
  await suspend(false);
  await submit();
  await suspend(true);
  expect((await tenant.post('/transactions/checkout', { product: { key: 'trans_union', item_id: id } })).status).toBe(422);
  await suspend(false);
  expect((await pay(tenant)).status).toBe(200);
});

it.each([
  ['is suspended', { is_suspended: true }],
  ['belongs to another brand', { organization: 'dormly' }],
])('asks nobody for a report whose account %s, since they could not agree', async (_how, changes) => {
  const { landlord } = await open();
  const { applicant } = order;
  expect((await landlord.post('/screenings/validate', { applicant })).status).toBe(200);
  await landlord.patch('/dev/accounts', { email: applicant.email, ...changes });
  const unit_id = Number((await landlord.get('/units?filter[q]=Garden')).body.data[0].id);
  const message = expect.stringContaining(`Nobody can sign in here with ${applicant.email}.`);
  expect((await landlord.post('/screenings/validate', { applicant })).body).toMatchObject({ message });
  const ordered = await landlord.post('/screenings', { ...order, property: { ...order.property, unit_id } });
  expect(ordered.body).toMatchObject({ message });
});

/*
 * Checks lease agreements from sending to the signed paper, through requests made as landlord and
 * tenants. Two helpers carry most tests: one sends agreements as the property manager, the other
 * reads the pending one as a tenant and signs it. Around them the tests cover refusals,
 * cancelling, sign-up by invitation, attached files, and what is left to each side when a lease is
 * deleted. Mails and the clock are reached through routes under `/dev`.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { DocumentElementKey, DocumentElementType } from '@app/features/documents/template/api/document-element';
import { DocumentSourceType } from '@app/features/documents/template/api/document-template';
import { SignatureStatus } from '@app/features/leases/api/lease-agreement';
import { testApi } from '../../testing/test-api';

const features = [
  ...['agreements', 'leases', 'accounting', 'contacts', 'properties', 'inspections', 'equipment', 'documents', 'files'],
  ...['file-manager', 'timeline'],
];
const client = await testApi(features);

/** Oak House, of Ethan and Naomi Brooks. */
const LEASE = 10_101;
const [ETHAN, NAOMI] = [211, 212];

/**
 * The token ties a value that is sent in to its field, and is the key under which errors come
 * back.
 */
const field = (token: string, field_key: DocumentElementKey, assignee_id: number) => ({
  token,
  type: DocumentElementType.Custom,
  field_key,
  assignee_id,
});

/**
 * Only `pets` has to be filled in by hand. The text carries one placeholder the lease can answer
 * and one it can't, so both outcomes show.
 */
const agreement = {
  name: 'House rules',
  source_type: DocumentSourceType.TextEditor,
  content:
    '<p>The rent is <span class="h-card" key="rent_amount">Rent amount</span>, the pet rent <span class="h-card" key="pet_rent">Pet rent</span>.</p>',
  elements: [
    field('pets', DocumentElementKey.TextBox, ETHAN),
    field('his', DocumentElementKey.Signature, ETHAN),
    field('hers', DocumentElementKey.Signature, NAOMI),
    field('day', DocumentElementKey.DateSigned, ETHAN),
  ],
};

/**
 * Gives back the response rather than checking it, so refusals can be tested with it too.
 */
const send = async (signers = [ETHAN, NAOMI], agreements: object[] = [agreement], lease = LEASE) =>
  (await client().signIn('pm')).put(`/leases/agreements/${lease}`, { agreements, signers });

/**
 * Does what a tenant's screen does: reads the agreements, picks the first pending one and signs
 * it. The response is spread into the result, so `status` and `body` belong to the first attempt.
 */
async function sign(account: string, elements: object[] = [{ token: 'pets', prefilled_value: 'Two cats' }], lease = LEASE) {
  const path = `/tenant/rentals/${lease}`;
  const tenant = await client().signIn(account);
  const sent = (await tenant.get(`${path}/agreements`)).body.find((each: { status: string }) => each.status === SignatureStatus.Pending);
  const signature = { initials: 'BR', is_draw: false, confirm_name: 'Brooks' };
  // Repeats the very same request, with the id and `updated_at` read at the start. After the
  // landlord has sent something new, it therefore stands for a tenant with an outdated screen.
  const again = () => tenant.post(`${path}/sign`, { agreements: [{ id: sent.id, updated_at: sent.updated_at, elements }], signature });
  return { sent, again, ...(await again()) };
}

it('is signed by everybody as it was sent, and becomes one paper then', async () => {
  expect((await send()).status).toBe(200);
  // With no elements the text box of Ethan stays empty, and the error is filed under its token.
  const refused = await sign('tenant', []);
  expect([refused.status, refused.body.errors]).toEqual([422, { pets: ['Required field'] }]);
  // What isn't known is a line to write on.
  expect(refused.sent.content).toBe(`<p>The rent is $3,100.00, the pet rent ${'_'.repeat(25)}.</p>`);

  // The second value is meant for Naomi's field. Signing still succeeds, and the value must not
  // turn up in the agreement, which is checked further down.
  const first = await sign('tenant', [
    { token: 'pets', prefilled_value: 'Two cats' },
    { token: 'hers', prefilled_value: 'forged' },
  ]);
  expect(first.body.roommates).toMatchObject([{ signature: { file_url: expect.any(String) } }, { signature: null }]);
  // Ethan can't sign a second time, although the agreement is still waiting for Naomi.
  expect((await first.again()).status).toBe(422);

  // Naomi sends no values: the one text box is Ethan's, so nothing is required of her.
  const hers = await sign('roommate', []);
  expect(hers.status).toBe(200);
  // The last field is Ethan's date. It is filled by the time Naomi reads it, because his signer
  // row has its day by then.
  expect(hers.sent.elements.at(-1)).toMatchObject({ field_key: DocumentElementKey.DateSigned, prefilled_value: expect.any(String) });
  const pm = await client().signIn('pm');
  const { data, included } = (await pm.get(`/leases/agreements?filter[lease_id]=${LEASE}&include=signed_file`)).body;
  expect(data).toMatchObject([{ attributes: { status: SignatureStatus.Signed, elements: [{ prefilled_value: 'Two cats' }, {}, {}, {}] } }]);
  // Index 2 is `hers`, the field Ethan tried to fill.
  expect(data[0].attributes.elements[2].prefilled_value).toBeUndefined();
  expect(included).toMatchObject([{ attributes: { name: 'House rules.pdf' } }]);
  // Nothing is pending any more, so there is nothing to cancel.
  expect((await pm.delete(`/leases/agreements/${LEASE}`)).status).toBe(422);
});

it('brings whoever has no account through the sign-up to what is to be signed, also without the link', async () => {
  // Julia Novak was invited before.
  const [lease, email] = [10_301, 'julia.novak@mail.test'];
  // 219 is the contact that belongs to the email address above.
  expect((await send([219], [agreement], lease)).status).toBe(200);
  const julia = client();
  // The first mail in the list is taken as the latest, here and for the confirmation code below.
  const [mail] = (await julia.get('/dev/mail')).body;
  const link = new URL(mail.link);
  // The sign-up link carries the path of the agreement, so that she gets there after signing up.
  expect([mail.to, link.pathname, link.searchParams.get('dashboardUrl')]).toEqual([email, '/signup', `/rentals/${lease}/agreement`]);

  const password = { password: 'Demo-1234', password_confirmation: 'Demo-1234' };
  await julia.post('/auth/signup', { firstName: 'Julia', lastName: 'Novak', role: 'tenant', email, agree_with_terms: true, ...password });
  const confirmation_code = /\d{6}/.exec((await julia.get('/dev/mail')).body[0].subject)![0];
  julia.token = (await julia.post('/auth/verify', { email, confirmation_code })).body.access_token;
  // The link was read but not opened, so she gets to the agreement by signing up with the invited
  // address alone.
  expect((await julia.get(`/tenant/rentals/${lease}/agreements`)).body).toMatchObject([{ name: 'House rules' }]);
});

it('is signed by nobody who hasn’t read what the landlord wants now', async () => {
  await send();
  // This attempt has to fail. A signature that went through would make the landlord's next sending
  // be refused.
  const { again, status } = await sign('tenant', []);
  expect(status).toBe(422);
  await send([ETHAN], [{ ...agreement, elements: [] }]);
  // The first sending was replaced, so its id and `updated_at` no longer match: a conflict, not a
  // wrong entry.
  expect((await again()).status).toBe(409);
  const pm = await client().signIn('pm');
  expect((await pm.delete(`/leases/agreements/${LEASE}`)).status).toBe(200);
  // After cancelling, the same request gets a message of its own instead of the one about a
  // conflict.
  expect((await again()).body.message).toContain('taken these agreements back');
});

it('keeps what somebody has signed until the landlord cancels it', async () => {
  await send();
  expect((await sign('tenant')).status).toBe(200);
  // One of two signatures is enough to stop a new sending, since the agreement is still pending.
  expect((await send()).body.message).toContain('Cancel those first');
  const roommate = await client().signIn('roommate');
  // Both routes ask for a landlord's role, so even a tenant who lives there is turned away with
  // 403.
  const tried = [
    roommate.delete(`/leases/agreements/${LEASE}`),
    roommate.put(`/leases/agreements/${LEASE}`, { agreements: [agreement], signers: [] }),
  ];
  expect((await Promise.all(tried)).map(({ status }) => status)).toEqual([403, 403]);
  const pm = await client().signIn('pm');
  // Leaves Naomi out of the residents, which is refused while her signature is still awaited.
  const moveOut = () => pm.put(`/landlord/leases/${LEASE}/resident`, { resident_ids: [ETHAN] });
  expect((await moveOut()).body.errors).toHaveProperty('resident_ids');
  expect((await pm.delete(`/leases/agreements/${LEASE}`)).status).toBe(200);
  const mails = (await pm.get('/dev/mail')).body.filter(({ subject }: { subject: string }) => subject.endsWith('was cancelled'));
  // Cancelling writes one mail to each of the two signers, hence the first two. Only Ethan had
  // signed, so only his mentions a lost signature. The map makes the order of the mails
  // irrelevant.
  const told = mails.slice(0, 2).map(({ to, text }: { to: string; text: string }) => [to, text.includes('Your signature was deleted')]);
  expect(new Map(told)).toEqual(
    new Map([
      ['tenant@demo.test', true],
      ['roommate@demo.test', false],
    ]),
  );
  // Cancelling has removed the signer rows, so a new sending finds no signature in its way.
  expect((await send()).status).toBe(200);
});

// Sending gives the signer row copies of the landlord's pictures. Taking the agreements back
// removes that row, and the settings must still have their own.
it('leaves the landlord the signature that was given to agreements which are taken back', async () => {
  const pm = await client().signIn('pm');
  await pm.post('/landlord/settings/signature', { initials: 'MR', is_draw: false, confirm_name: 'Marcus Reed' });
  const signed = [{ ...agreement, is_default_signature_enabled: true }];
  expect((await pm.put(`/leases/agreements/${LEASE}`, { agreements: signed, signers: [ETHAN] })).status).toBe(200);
  expect((await pm.delete(`/leases/agreements/${LEASE}`)).status).toBe(200);
  expect((await pm.get('/landlord/settings/signature')).body).toMatchObject({ initials: { base_name: 'MR' } });
});

it('keeps its PDF when it is sent once more', async () => {
  const pm = await client().signIn('pm');
  const { list } = (await pm.get('/landlord/documents?type=agreement_tenant&take=50')).body;
  const templates = await Promise.all(list.map(async ({ id }: { id: number }) => (await pm.get(`/landlord/documents/${id}`)).body));
  // Any template with a PDF will do; its file is what gets sent first.
  const { uploaded_file } = templates.find((template) => template.uploaded_file);
  const pdf = { name: 'House rules', source_type: DocumentSourceType.UploadedFile };
  const sentFile = async () => (await pm.get(`/leases/agreements?filter[lease_id]=${LEASE}&include=uploaded_file`)).body.included[0];
  await pm.put(`/leases/agreements/${LEASE}`, { agreements: [{ ...pdf, uploaded_file }], signers: [] });
  const { token } = (await sentFile()).attributes;
  // The second sending names just the token of the file that hangs on the first agreement. That
  // agreement is removed in the same request, so this works only if the new one has its file
  // before the old one goes.
  await pm.put(`/leases/agreements/${LEASE}`, { agreements: [{ ...pdf, uploaded_file: { token } }], signers: [] });
  expect((await sentFile()).attributes.name).toBe(uploaded_file.name);
});

// In order: an empty list of agreements, a contact who isn't on this lease, and eleven agreements
// where ten are allowed.
it.each([
  ['nobody’s agreements', [ETHAN], [], 422],
  ['a signature of somebody else', [213], [agreement], 422],
  ['more than ten', [ETHAN], Array.from({ length: 11 }, () => agreement), 422],
])('refuses %s', async (_what, signers, agreements, status) => expect((await send(signers, agreements)).status).toBe(status));

it('belongs to the landlord and those who live there', async () => {
  // A landlord who doesn't own the lease gets 404 instead of 403, as if it didn't exist.
  expect(
    (await (await client().signIn('landlord')).put(`/leases/agreements/${LEASE}`, { agreements: [agreement], signers: [] })).status,
  ).toBe(404);
  expect((await (await client().signIn('tenant')).get('/tenant/rentals/10702')).status).toBe(404);
});

it('is a paper at once where nobody has to sign, without the signatures that others were given', async () => {
  // Leaves a signed agreement and a signer row with a signature on the lease. The paper shared
  // next must not pick that signature up.
  await send([ETHAN]);
  await sign('tenant');
  const pm = await client().signIn('pm');
  expect((await send([], [{ ...agreement, name: 'Shared' }])).status).toBe(200);
  const { data, included } = (await pm.get(`/leases/agreements?filter[lease_id]=${LEASE}&include=signed_file`)).body;
  // The signed agreement is kept, so the shared one is looked for at the end of the list. Having
  // no status is what marks it as something nobody signs.
  expect(data.at(-1).attributes.status).toBeNull();
  expect(included.at(-1).attributes.name).toBe('Shared.pdf');
  expect((await (await client().signIn('roommate')).get('/files?filter[search]=Shared.pdf')).body.data).toHaveLength(1);
});

it('leaves both sides a paper that nobody changes, and the tenants theirs when the lease is deleted', async () => {
  const pm = await client().signIn('pm');
  const residents = [ETHAN, NAOMI].map((user_client_id) => ({ user_client_id }));
  const lease = (await pm.post('/landlord/leases/resident', { property_id: 107, unit_id: 10701, residents })).body.id;
  await pm.put(`/landlord/leases/${lease}/activate`);
  // A template's files are sent along with the agreement, to see what becomes of attachments as
  // well.
  const { files: attached } = (await pm.get('/landlord/documents/101')).body;
  await send([ETHAN], [{ ...agreement, name: 'Garden', files: attached }], lease);
  // While the agreement is pending, the request to empty the shared files is refused as a whole.
  expect((await pm.put(`/landlord/leases/${lease}/attachments`, { files_shared: [] })).status).toBe(422);
  await sign('tenant', undefined, lease);

  // The search runs under the given account, so the same name can give a different count for each
  // side.
  const filesOf = async (account: string, name = 'Garden.pdf') => {
    const found = (await (await client().signIn(account)).get(`/files?filter[search]=${name}&include=rules`)).body;
    return { tokens: found.data.map(({ attributes }: { attributes: { token: string } }) => attributes.token), rules: found.included };
  };
  for (const account of ['pm', 'tenant', 'roommate']) {
    const { tokens, rules } = await filesOf(account);
    // The account is part of what is compared, so that a failure tells whose files were wrong.
    expect([account, tokens.length, rules]).toMatchObject([account, 1, [{ attributes: { destroy: { allowed: false } } }]]);
    expect((await (await client().signIn(account)).delete(`/files/token/${tokens[0]}`)).status).toBe(403);
  }
  // Once it is signed the same request succeeds, yet the paper and the file sent with it are still
  // listed.
  const { files } = (await pm.put(`/landlord/leases/${lease}/attachments`, { files_shared: [] })).body;
  expect(files).toMatchObject([{ name: 'Garden.pdf', cannot_remove: true }, { name: attached[0].name }]);
  const { list } = (await pm.get(`/timeline?entity_type=${EntityKind.Lease}&entity_id=${lease}`)).body;
  // The newest entries come first: the signature, then the message with its paper.
  expect(list.slice(0, 2)).toMatchObject([{ action: TimelineAction.Signed }, { message_data: { file: { name: 'Garden.pdf' } } }]);

  expect((await pm.delete(`/landlord/leases/${lease}`)).status).toBe(200);
  const left = await Promise.all(['pm', 'tenant', 'roommate'].map(async (account) => (await filesOf(account)).tokens.length));
  // The landlord's copy goes with the lease, while each tenant keeps one.
  expect(left).toEqual([0, 1, 1]);
  // The name goes into a query string, so it is encoded. It shows that the attached file stays
  // with the tenant too.
  expect((await filesOf('tenant', encodeURIComponent(attached[0].name))).tokens).toHaveLength(1);
});

it('stands in the demonstration with its paper, once it is signed', async () => {
  const pm = await client().signIn('pm');
  // Moves the clock past the time at which the seeded printing job is due; the paper comes from
  // that job.
  await pm.post('/dev/clock', { minutes: 1 });
  const { included } = (await pm.get('/leases/agreements?filter[lease_id]=11701&include=signed_file')).body;
  expect(included).toMatchObject([{ attributes: { name: 'Care of the garden.pdf' } }]);
});

it('keeps whoever has to sign among the contacts until it is signed or cancelled', async () => {
  const pm = await client().signIn('pm');
  await send();
  // Called twice, before and after cancelling: what held Naomi back was her open signature.
  const remove = () => pm.delete(`/landlord/tenants/${NAOMI}`);
  expect((await remove()).status).toBe(422);
  await pm.delete(`/leases/agreements/${LEASE}`);
  expect((await remove()).status).toBe(200);
});

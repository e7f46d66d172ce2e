/*
 * Runs notices through the API from both sides: sending, signing, mailing, refusing, and what is
 * left after a message, lease or contact is deleted. send posts a notice, and conversation and
 * told read back how it appears in the messenger. Most of the tests work on the seeded data plus
 * one extra lease.
 */
import { DocumentAssigneeType, DocumentElementKey, DocumentElementType } from '@app/features/documents/template/api/document-element';
import { DocumentSourceType } from '@app/features/documents/template/api/document-template';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { MessengerEvent } from '@app/features/messenger/api/message';
import { SignatureStatus } from '@app/features/leases/api/lease-agreement';
import { DataFolder } from '../../core/data';
import { seeds } from '../../core/feature';
import { hear } from '../../testing/listen';
import { testApi } from '../../testing/test-api';
import { leaseRoommates, leases } from '../leases/leases';

const features = [
  ...[
    'accounting',
    'agreements',
    'contacts',
    'counters',
    'documents',
    'equipment',
    'file-manager',
    'files',
    'inspections',
    'leases',
    'messenger',
  ],
  ...['notices', 'properties', 'timeline'],
];
/** Ethan Brooks, as Olivia Bennett knows him. */
const ETHAN = 101;
/** A second one of his, for which no money is held. */
const LEASE = 99_000;
/**
 * A copy of lease 101 under its own id, which the first test can delete while the seeded one
 * stays.
 */
const lease = seeds(leases, [LEASE, LEASE], (seeded) => [{ ...seeded.by(leases, 'id', 101)[0]!, id: LEASE }]);
/**
 * The copied lease needs a roommate row of its own, as the one it is taken from still points to
 * lease 101.
 */
const roommate = seeds(leaseRoommates, [LEASE, LEASE], (seeded) => [
  { ...seeded.by(leaseRoommates, 'lease_id', 101)[0]!, id: LEASE, lease_id: LEASE },
]);

const data = new DataFolder();
const client = await testApi(features, [lease, roommate], data);

const field = (token: string, field_key: DocumentElementKey) => ({
  token,
  type: DocumentElementType.Custom,
  field_key,
  assignee_id: ETHAN,
});
const pets = field('pets', DocumentElementKey.TextBox);

/**
 * The signature field names no contact, only the receiver's role, and becomes the tenant's when
 * the notice is sent. The span is a placeholder that sending replaces with the tenant's name.
 */
const document = {
  name: 'Pets',
  source_type: DocumentSourceType.TextEditor,
  content: '<p>Dear <span class="h-card" key="tenant_full_name">Tenant full name</span></p>',
  elements: [pets, { ...field('his', DocumentElementKey.Signature), assignee_id: null, assignee_type: DocumentAssigneeType.Receiver }],
};

/**
 * What is passed in more replaces the defaults, so a test names just what differs. The whole
 * response comes back, since some tests want the status and others the body.
 */
const send = async (more: object = {}, account = 'landlord') =>
  (await client().signIn(account)).post('/landlord/notices', { tenant_id: ETHAN, lease_id: LEASE, document, files: [], ...more });

/** The conversation that ends with it. */
async function conversation(account: string) {
  const user = await client().signIn(account);
  // The landlord finds the thread in the "tenant" channel, the tenant finds it under "chat".
  const { data } = (await user.get(`/messenger/threads?channel=${account === 'landlord' ? 'tenant' : 'chat'}`)).body;
  // Looks at the last message only, so a notice followed by another message would not be found.
  return data.find(({ last_message }: { last_message: { notice: object | null } | null }) => last_message?.notice);
}

const told = async (account: string) => (await conversation(account)).last_message.notice;

it('stands in the conversation, is signed once by whoever has read it, and is kept by both sides', async () => {
  const ethan = await client().signIn('tenant');
  await ethan.get('/counters?selected=module_messages');
  const heard = hear(data.get('main'), ethan);
  const { body: sent } = await send();
  expect(sent).toMatchObject({ content: '<p>Dear Ethan Brooks</p>', status: SignatureStatus.Pending, file: null });
  expect(await told('tenant')).toMatchObject({ id: sent.id, status: 'pending', file: null });
  // Polled, since the events may come in after the request is answered. Their order is checked
  // too: the message, then the counters.
  await expect.poll(() => heard.map(({ event }) => event)).toEqual([MessengerEvent.MessageCreated, SocketEvent.UpdateUserCounters]);

  const { updated_at } = (await ethan.get(`/tenant/notices/${sent.id}`)).body;
  const signature = { initials: 'EB', is_draw: false, confirm_name: 'Ethan Brooks' };
  // Sends the updated_at that was read above unless told otherwise, so one call can pretend to
  // have read an outdated version.
  const sign = (prefilled_value: string, version = updated_at) =>
    ethan.post(`/tenant/notices/${sent.id}/sign`, { updated_at: version, elements: [{ token: pets.token, prefilled_value }], signature });
  // Errors are keyed by the token of the field. Neither this refusal nor the 409 below uses the
  // notice up, as the third attempt still signs it.
  expect((await sign('')).body.errors).toEqual({ pets: ['Required field'] });
  expect((await sign('A cat', 'before')).status).toBe(409);
  expect((await sign('A cat')).body).toMatchObject({ status: SignatureStatus.Signed, file: { name: 'Pets.pdf' } });
  // A second signature is refused with 422, even though it sends the same version as the one that
  // succeeded.
  expect((await sign('A dog')).status).toBe(422);

  const { id, token } = (await told('landlord')).file;
  const landlord = await client().signIn('landlord');
  // Tokens of the lease's files that can't be removed. The others become empty lists, which
  // flatMap drops.
  const papers = async () => {
    const { included } = (await landlord.get(`/leases/${LEASE}?include=files`)).body;
    const files = included.map(({ attributes }: { attributes: { cannot_remove: boolean; token: string } }) => attributes);
    return files.flatMap((file: { cannot_remove: boolean; token: string }) => (file.cannot_remove ? file.token : []));
  };
  expect(await papers()).toEqual([token]);
  // Sharing the signed paper as an ordinary attachment must neither list it twice nor make it
  // removable.
  await landlord.put(`/landlord/leases/${LEASE}/attachments`, { files_shared: [{ id }] });
  expect(await papers()).toEqual([token]);
  expect((await landlord.post('/files/bulk_delete', { tokens: [token] })).status).toBe(403);

  expect((await landlord.delete(`/landlord/leases/${LEASE}`)).status).toBe(200);
  // Without its lease the landlord no longer sees the notice, while the tenant still does as its
  // receiver. The checks below expect the same of the file.
  expect((await landlord.get(`/landlord/notices/${sent.id}`)).status).toBe(404);
  expect((await told('landlord')).file).toBeNull();
  expect((await told('tenant')).file).toMatchObject({ token });
  expect((await ethan.get('/files')).body.data.map((file: { attributes: object }) => file.attributes)).toContainEqual(
    expect.objectContaining({ token }),
  );
});

it('can’t be signed any more once its message was deleted for everyone', async () => {
  // Goes with lease 101, as the first test deletes LEASE.
  const { id } = (await send({ lease_id: 101 })).body;
  const [landlord, ethan] = [await client().signIn('landlord'), await client().signIn('tenant')];
  const { id: thread, last_message } = await conversation('landlord');
  // Readable before the deletion, which shows that the 404 below comes from deleting the message.
  expect((await ethan.get(`/tenant/notices/${id}`)).status).toBe(200);
  expect((await landlord.delete(`/messenger/threads/${thread}/messages/${last_message.id}/everyone`)).status).toBe(200);
  expect((await ethan.get(`/tenant/notices/${id}`)).status).toBe(404);
});

it('goes by e-mail to whoever is not connected', async () => {
  const pm = await client().signIn('pm');
  const { email } = (await pm.get('/landlord/tenants/214')).body;
  const { body } = await pm.post('/landlord/notices', { tenant_id: 214, lease_id: 10_202, document, files: [] });
  // The document has a signature field, but without a connected account nobody is asked to sign:
  // the status stays null and the paper is made at once.
  expect(body).toMatchObject({ status: null, file: { name: 'Pets.pdf' } });
  const [mail] = (await pm.get('/dev/mail')).body;
  expect(mail).toMatchObject({ to: email, attachments: [{ name: 'Pets.pdf' }] });
});

// The rows stop at different checks in sending: the tenant on the lease, the landlord's access to
// the lease, the address, and the landlord's own signature. The second one changes nothing in the
// body, only who sends it.
it.each([
  ['to somebody who does not live there', { tenant_id: 102, lease_id: 101 }, 'landlord', 422],
  ['about a lease of somebody else', {}, 'pm', 404],
  ['to somebody without an address', { tenant_id: 106, lease_id: 502 }, 'landlord', 422],
  [
    'with a signature that the landlord has not given yet',
    { lease_id: 101, document: { ...document, is_default_signature_enabled: true } },
    'landlord',
    422,
  ],
])('is not sent %s', async (_which, more, account, status) => expect((await send(more, account)).status).toBe(status));

it('is nobody else’s', async () => {
  const roommate = await client().signIn('roommate');
  // Notice 3 is the seeded one that waits for a signature. Its message, 191, carries one picture,
  // hence the single file below.
  expect((await roommate.get('/tenant/notices/3')).status).toBe(404);
  expect((await (await client().signIn('tenant')).get('/tenant/notices/3')).body).toMatchObject({ message: { files: [{}] } });
});

it('is signed by its tenant, also once the landlord has deleted the contact', async () => {
  // Works under a name of its own, so the deleted lease and contact don't disturb the other tests.
  const [pm, naomi] = [await client('deleted').signIn('pm'), await client('deleted').signIn('roommate')];
  const [OTHER, NAOMI, OAK_HOUSE] = [211, 212, 10_101];
  const signature = { initials: 'NB', is_draw: false, confirm_name: 'Naomi Brooks' };
  // Keeps just the signature field, so signing below can send an empty list of elements.
  const { body: notice } = await pm.post('/landlord/notices', {
    tenant_id: NAOMI,
    lease_id: OAK_HOUSE,
    document: { ...document, elements: [document.elements[1]] },
    files: [],
  });
  expect(notice).toMatchObject({ status: SignatureStatus.Pending });
  // Else she would still be needed there.
  await pm.delete(`/leases/agreements/${OAK_HOUSE}`);
  // Has to succeed, or the name and address below would still come from the contact instead of the
  // tenant's account.
  expect((await pm.delete(`/landlord/tenants/${NAOMI}`)).status).toBe(200);
  const { tenant, updated_at } = (await naomi.get(`/tenant/notices/${notice.id}`)).body;
  expect(tenant).toMatchObject({ name: 'Naomi Brooks', email: 'roommate@demo.test' });
  const answer = await naomi.post(`/tenant/notices/${notice.id}/sign`, { updated_at, elements: [], signature });
  expect([answer.status, answer.body.status]).toEqual([200, SignatureStatus.Signed]);
  // The link leads through contact 211, the other one on this lease, as 212 is gone by now.
  expect((await pm.get('/dev/mail')).body[0]).toMatchObject({
    subject: 'Naomi Brooks has signed the notice: Pets',
    link: expect.stringContaining(`/${OTHER}/leases/${OAK_HOUSE}`),
  });
});

/*
 * Drives the file routes as several signed-in users and checks what each may list, count, delete,
 * pack and upload. One API is started for all tests, with two extra seeds: a roommate and a signed
 * report. Tests that change data do so at t1 to t4, while the others use the default client and
 * leave its data as it was. Most go through the list helper, which joins files to their rules, and
 * compare tokens or the about text.
 */
import { get } from 'node:http';
import type { Readable } from 'node:stream';
import { buffer } from 'node:stream/consumers';
import { unzipSync } from 'fflate';
import type { ListedFile } from '@app/features/documents/api/listed-file';
import { MessengerEvent } from '@app/features/messenger/api/message';
import { FileOther } from '@app/ui/services/media/file-other';
import { ImageType } from '@app/ui/services/media/image-type';
import { DataFolder } from '../../core/data';
import { seeds } from '../../core/feature';
import { hear } from '../../testing/listen';
import { type TestClient, testApi } from '../../testing/test-api';
import { placeOf } from '../files/row-files';
import { files } from '../files/stored-files';
import { leaseRoommates } from '../leases/leases';

const data = new DataFolder();
/**
 * Split at the spaces below, so each name must stay a single word as the API knows it.
 */
const features =
  'accounting applications contacts content documents exports file-manager files inspections leases listings maintenance messenger';

/** Ethan has moved into a home whose inspection is signed. */
const roommate = seeds(leaseRoommates, [99_000, 99_000], (seeded) => {
  // Copies his roommate row of lease 10101 to lease 10201 under a new id. He keeps the first lease
  // as well, and all other columns are the same.
  const [ethan] = seeded.by(leaseRoommates, 'lease_id', 10101);
  return [{ ...ethan!, id: 99_000, lease_id: 10201 }];
});
/**
 * Sent by account 2 and held by an inspection item, so the tenant can get to see it only through
 * the rule for signed documents, not as its sender.
 */
const report = seeds(files, [99_000, 99_000], (seeded) => {
  const pdf = { name: 'Report.pdf', ext: 'pdf', media: 'application/pdf', content: 'notice.pdf', size: 9000, type: FileOther.DocumentFile };
  const held = { owner: { type: 'inspection_item', id: 2 }, place: placeOf('inspection_item', 2, 'report'), position: 0 };
  return [{ ...pdf, ...held, id: 99_000, token: 'report', accountId: 2, created_at: seeded.time(-9) }];
});

/**
 * Top-level await: the API is up before the first test is run, and its port and data are shared by
 * all of them.
 */
const client = await testApi([...features.split(' '), 'payments', 'properties', 'team', 'timeline'], [roommate, report], data);

/**
 * Asks for up to 500 files at once, so tokens aren't missed on a second page. The total comes from
 * the pagination and isn't bound by that.
 */
const list = async (user: TestClient, query = '') => {
  const { body } = await user.get(`/files?take=500&include=rules${query}`);
  // An answer without data, such as a refusal, becomes an empty list with an undefined total
  // instead of an exception.
  const found: (ListedFile & { may: ListedFile['rules'] })[] = (body.data ?? []).map(
    ({ id, attributes }: { id: string; attributes: object }) => {
      // The rules arrive apart from the files and carry the id of their file, so type and id
      // together find the right ones.
      const rules = body.included.find((each: { type: string; id: string }) => each.type === 'file_rules' && each.id === id);
      return { id, ...attributes, may: rules.attributes };
    },
  );
  return { files: found, total: body.meta?.pagination.total };
};
const tokensOf = (files: readonly { token: string }[]) => files.map(({ token }) => token);
const form = (name: string, content: string) => {
  const body = new FormData();
  body.set('file', new File([content], name));
  return body;
};

const view = { view: true, create: false, edit: false, delete: false };
/**
 * Gives the right to view each named section and nothing more.
 */
const rights = (...sections: string[]) => sections.map((section) => ({ section, actions: view }));

// Each row holds the permissions, the tokens that must all be listed, and the tokens of which none
// may be. The first row expects no token, so there the hidden one and the totals do the checking.
it.each([
  ['nothing without the right to it', rights('properties'), [], ['house-102-0']],
  ['pictures of properties, and no papers', rights('file_manager', 'properties'), ['house-102-0', 'meter-readings'], ['lease-10101-files']],
  ['papers of leases, and no pictures', rights('file_manager', 'leases'), ['lease-10101-files'], ['house-102-0', 'meter-readings']],
])('shows a team member %s', async (_what, permissions, shown, hidden) => {
  // All three rows sign in at t1 and overwrite the permissions of the same assistant, so no row
  // depends on the one before.
  const assistant = await client('t1').signIn('assistant');
  await assistant.patch('/dev/accounts', { email: 'assistant@demo.test', permissions });
  const { files, total = 0 } = await list(assistant);
  const found = tokensOf(files);
  expect([shown.every((token) => found.includes(token)), hidden.some((token) => found.includes(token))]).toEqual([true, false]);
  const { all, images, documents, videos } = (await assistant.get('/files/statistics')).body;
  // Statistics and list must agree. Without the right neither gives a total, and both sides fall
  // back to 0.
  expect(all?.total ?? 0).toBe(total);
  if (all) expect(images.total + documents.total + videos.total).toBe(total);
});

it('shows others what they have sent and what was signed, and landlords what was added to their records', async () => {
  const [tenant, pm, landlord] = await Promise.all(['tenant', 'pm', 'landlord'].map((name) => client().signIn(name)));
  const sent = (await list(tenant!)).files;
  // Files that account 4 didn't send are picked out, and the signed report must be the only one
  // left.
  expect([sent.length > 1, tokensOf(sent.filter(({ sender_id }) => sender_id !== 4))]).toEqual([true, ['report']]);
  // The PM sees what the tenant sent but may neither change nor delete it, as only the sender may.
  const [theirs] = (await list(pm!)).files.filter(({ sender_id }) => sender_id === 4);
  expect([tokensOf(sent).includes(theirs!.token), theirs!.may]).toEqual([
    true,
    { update: { allowed: false }, destroy: { allowed: false } },
  ]);
  expect(tokensOf((await list(landlord!)).files)).not.toContain('house-102-0');
  // One file that can't be deleted stops the whole request with 403, so the PM's own picture must
  // still be listed at the end. The landlord gets 404 for the same picture, because it isn't
  // listed for them at all.
  expect((await pm!.post('/files/bulk_delete', { tokens: ['house-102-0', theirs!.token] })).status).toBe(403);
  expect((await landlord!.post('/files/bulk_delete', { tokens: ['house-102-0'] })).status).toBe(404);
  expect(tokensOf((await list(pm!)).files)).toContain('house-102-0');
});

it('leaves out the pictures of what staff have published', async () => {
  const found = tokensOf((await list(await client().signIn('landlord'))).files);
  // The length is checked too, as an empty list would also have no content pictures.
  expect([found.length > 0, found.filter((token) => token.startsWith('content-'))]).toEqual([true, []]);
});

it('keeps what was signed, and the PDF of a template', async () => {
  const { files } = await list(await client().signIn('pm'));
  // Gives true for each file of the type that may not be deleted.
  const keptOf = (wanted: number) => files.filter(({ type }) => type === wanted).map(({ may }) => !may.destroy.allowed);
  expect(keptOf(FileOther.DocumentUploadedPdf)).toEqual([true, true, true]);
  // The set compares kinds of answers, not their number: some inspection photos are kept and
  // others can go.
  expect(new Set(keptOf(ImageType.InspectionRecordPhoto))).toEqual(new Set([true, false]));
});

it('agrees with conversations about their attachments', async () => {
  const host = 'api.t2.keystead.localhost';
  const pm = await client(host).signIn('pm');
  const attachments = async () => tokensOf((await list(pm)).files.filter(({ type }) => type === FileOther.Message));
  // Takes two different attachments: the first is archived for this user alone, the second deleted
  // through the file manager.
  const [hidden, deleted] = (await list(pm)).files.filter(({ type }) => type === FileOther.Message);
  await pm.post(`/messenger/file/${hidden!.id}/archive`, { for_everyone: false });
  expect(await attachments()).not.toContain(hidden!.token);

  // Listening has to start before the delete, or its event would be missed.
  const heard = hear(data.get('t2'), pm);
  await pm.post('/files/bulk_delete', { tokens: [deleted!.token] });
  expect(heard.map(({ event }) => event)).toContain(MessengerEvent.MessageUpdated);
});

it('counts at each property what its filter finds there', async () => {
  const pm = await client().signIn('pm');
  // Starts in the middle of a parameter name, so that the same condition can follow the filter of
  // the counts and the filter of the list.
  const images = '[content_type][content_groups][]=raster_image';
  const { data: found, included } = (
    await pm.get(
      `/property?take=100&include=meta&filter[display]=all&filter[with_counts][]=files&filter[with_counts_filters][files]${images}`,
    )
  ).body;
  // The counts come as included records under the id of their property, hence the lookup by id.
  const counts = new Map(included.map(({ id, attributes }: { id: string; attributes: object }) => [id, attributes]));
  for (const { id } of found.slice(0, 5)) {
    // The count made for all properties at once must equal the total of a list that is filtered by
    // this one property.
    const { total } = await list(pm, `&filter[property_id][]=${id}&filter${images}`);
    expect(counts.get(id)).toMatchObject({ files_count: total });
  }
  const sheets = await list(pm, '&filter[content_type][content_groups][]=spreadsheet&filter[property_id][]=102');
  expect(tokensOf(sheets.files)).toEqual(['meter-readings']);
});

it('packs several into one archive, also those of the same name', async () => {
  const host = 'api.t3.keystead.localhost';
  const pm = await client(host).signIn('pm');
  const heard = hear(data.get('t3'), pm);
  // The first two pictures are both called Front.jpg, which makes the archive number the second.
  const { body } = await pm.post('/files/export', { tokens: ['house-102-0', 'house-103-0', 'meter-readings'], is_owner_agreement: false });
  expect(body.export).toMatchObject({ exportable: { name: 'files', ext: 'zip', in_progress: true } });
  await pm.post('/dev/clock', { minutes: 0 });
  // The post answers while the export is still in progress, so this tries again until the last
  // event heard is the finished export.
  await vi.waitFor(() => expect(heard.at(-1)?.event).toContain('ExportCreated'));
  const { export: made } = heard.at(-1)!.data as { export: { id: number; exportable: { file: { file_url: string } } } };
  expect(made.id).toBe(body.export.id);
  const { pathname, search } = new URL(made.exportable.file.file_url);
  // Connects to the local port and sends the host as a header, so the host name in the URL needn't
  // resolve. The promise gives the response as a stream, which is then read to its end.
  const answer = await new Promise<Readable>((resolve) => get({ port: pm.port, headers: { host }, path: pathname + search }, resolve));
  const content = unzipSync(await buffer(answer));
  // The entries keep the order of the tokens.
  expect(Object.keys(content)).toEqual(['Front.jpg', 'Front (2).jpg', 'Meter readings.xlsx']);
});

it('refuses uploads while the storage is full, and takes them again once there is room', async () => {
  const merchant = await client('t4').signIn('merchant');
  // 600,000 letters are 600,000 bytes, more than the 467,600 that the eleven plans leave free.
  const upload = () => merchant.post('/files?type=10', form('notes.txt', 'a'.repeat(600_000)));
  // 11 files of 9,490,000 bytes are 104,390,000 of 104,857,600, or 99.55%.
  expect((await merchant.get('/files/statistics')).body.all).toMatchObject({ total: 11, percent: '99.55%' });
  const refused = await upload();
  expect([refused.status, refused.body.errors.file]).toEqual([422, ['Your file storage is full. Remove some of your items.']]);
  // Without one plan 94,900,000 bytes are in use, so the upload brings them to 95,500,000 and
  // fits.
  await merchant.post('/files/bulk_delete', { tokens: ['plan-0'] });
  expect((await merchant.get('/files/statistics')).body.all.total).toBe(10);
  expect((await upload()).status).toBe(200);
});

it('tells the home and the record of each file', async () => {
  const { files: found } = await list(await client().signIn('pm'), '&filter[search]=Quote');
  // The place, a dot between spaces, then the name of the request: the form in which aboutOf joins
  // them.
  expect(found.every(({ about }) => /^.+ · Request: .+$/.test(about))).toBe(true);
});

it('finds files at their home, and those of no home together', async () => {
  const landlord = await client().signIn('landlord');
  // Home 0 stands for files that are in no home.
  const found = async (home: number) => (await list(landlord, `&filter[property_id][]=${home}`)).files.map(({ about }) => about);
  expect(await found(1)).toContain('Linden House · Keys');
  const elsewhere = await found(0);
  expect(elsewhere).toContain('Ethan Brooks');
  // Files at a contact have no place before the name, so no house may turn up among them.
  expect(elsewhere.filter((about) => about.includes('House'))).toEqual([]);
});

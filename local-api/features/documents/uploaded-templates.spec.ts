import { expect, it } from 'vitest';
import { FileOther } from '@app/ui/services/media/file-other';
import { print } from '../../core/pdf';
import { testApi } from '../../testing/test-api';

const client = await testApi(['documents', 'files']);
const PATH = '/landlord/documents';
const pdf = (protection: object = {}) => print({ content: 'Lease', ...protection }, '');

async function upload(content: Uint8Array, type = FileOther.DocumentUploadedPdf) {
  const pm = await client().signIn('pm');
  const body = new FormData();
  body.set('file', new File([new Uint8Array(content)], 'Lease.pdf'));
  return { pm, ...(await pm.post(`/files?type=${type}`, body)) };
}

const template = (uploaded_file: unknown) => ({
  group: { name: 'Lease', type: 'agreement_tenant' },
  source_type: 'uploaded_file',
  uploaded_file,
  elements: [
    { token: 'a', type: 'custom', field_key: 'signature', page_number: 1, x_position: 10, y_position: 90, width: 135, height: 40.5 },
  ],
});

it.each([
  ['a PDF that asks for a password', pdf({ userPassword: 'secret' }), 'locked with a password'],
  ['what only begins like a PDF', Buffer.from('%PDF-1.7 and nothing else'), 'damaged'],
])('refuses %s, in words', async (_what, content, words) => {
  const { status, body } = await upload(await content);
  expect([status, body.errors.file[0]]).toEqual([422, expect.stringContaining(words)]);
});

it('takes a PDF that opens without a password, though it may not be changed, and fills it in', async () => {
  const { pm, body: file } = await upload(await pdf({ ownerPassword: 'secret', permissions: { modifying: false } }));
  const { status, body } = await pm.post('/documents/preview', template(file));
  expect([status, String(body).slice(0, 5)]).toEqual([200, '%PDF-']);
});

it('keeps the file and the fields of a template, which lists leave out', async () => {
  const { pm, body: file } = await upload(await pdf());
  const { body: made } = await pm.post(PATH, template(file));
  expect(made).toMatchObject({ source_type: 'uploaded_file', uploaded_file: { token: file.token }, elements: [{ y_position: 90 }] });
  const { body: renamed } = await pm.put(`${PATH}/${made.id}`, { group: { name: 'New lease' }, updated_at: made.updated_at });
  expect(renamed).toMatchObject({ uploaded_file: { token: file.token }, elements: [{ token: 'a' }] });
  const [row] = (await pm.get(PATH)).body.list;
  expect([row.id, row.elements]).toEqual([made.id, undefined]);
});

it('lets nobody delete the file of a template alone', async () => {
  const { pm, body: file } = await upload(await pdf());
  const { body: made } = await pm.post(PATH, template(file));
  expect((await pm.delete(`/files/token/${file.token}`)).status).toBe(403);
  expect((await pm.get(`${PATH}/${made.id}`)).body).toMatchObject({ uploaded_file: { token: file.token } });
});

it.each([
  ['without a file', undefined],
  ['with a file of another kind', FileOther.DocumentFile],
])('refuses a template %s', async (_what, type) => {
  const { pm, body: file } = await upload(await pdf(), type);
  const { status, body } = await pm.post(PATH, template(type && file));
  expect([status, Object.keys(body.errors)]).toEqual([422, ['uploaded_file']]);
});

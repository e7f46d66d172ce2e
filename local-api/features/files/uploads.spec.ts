import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { get } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buffer } from 'node:stream/consumers';
import sharp from 'sharp';
import type { StoredFile } from '@app/core/model/stored-file';
import { FileOther } from '@app/ui/services/media/file-other';
import { ImageType } from '@app/ui/services/media/image-type';
import { VideoType } from '@app/ui/services/media/video-type';
import type { Call } from '../../core/call';
import { DataFolder } from '../../core/data';
import { resource, routes } from '../../core/feature';
import { text } from '../../core/fields';
import type { Row } from '../../core/store';
import { MINUTES_PER_DAY } from '../../core/time';
import { testApi } from '../../testing/test-api';
import { fileSent, filesSent, rowFiles } from './row-files';

interface Note extends Row {
  accountId: number;
  title: string;
}

const noteFiles = rowFiles('note');
const notes = resource<Note, never>({
  type: 'note',
  visible: (note: Note, { me }: Call) => note.accountId === me.accountId,
  relations: { avatar: noteFiles.one('avatar'), gallery: noteFiles.many('gallery') },
} as never);
const noteRoutes = routes((api) => {
  const save = (call: Call, note: Note) => {
    const { avatar, gallery } = call.body({ title: text(50), avatar: fileSent, gallery: filesSent });
    noteFiles.keep(call, note.id, { avatar, gallery });
    return { id: note.id };
  };
  api.post('/notes', (call) => save(call, call.store.add(notes, { accountId: call.me.accountId, title: 'Roof' })));
  api.put('/notes/:id', (call) => save(call, call.row(notes)));
  api.get('/notes/:id', (call) => call.record(notes, call.row(notes), ['avatar', 'gallery'] as never));
  api.delete('/notes/:id', (call) => call.store.remove(notes, call.id));
});

const client = await testApi(['files'], [notes, noteRoutes]);
const landlord = await client().signIn('landlord');
const other = await client().signIn('pm');

const pathOf = (address: string): string => address.replace(/^http:\/\/[^/]+/, '');

function form(name: string, content: string | Buffer): FormData {
  const body = new FormData();
  body.set('file', new File([new Uint8Array(Buffer.from(content))], name));
  return body;
}

/** As a phone writes it: lying on its side, and with the place. The left half is red. */
const photo = await sharp({ create: { width: 800, height: 600, channels: 3, background: '#00f' } })
  .composite([{ input: { create: { width: 400, height: 600, channels: 3, background: '#f00' } }, left: 0, top: 0 }])
  .withExif({ IFD3: { GPSLatitude: '51/1 30/1 0/1', GPSLatitudeRef: 'N' } })
  .withMetadata({ orientation: 6 })
  .jpeg()
  .toBuffer();

/** Says of itself that it has 110 megapixels. */
const huge = Buffer.from(photo);
huge.writeUInt32BE((11_000 << 16) + 10_000, huge.indexOf(Buffer.of(0xff, 0xc0)) + 5);

async function upload(name = 'photo.jpg', content: string | Buffer = photo, type: number = ImageType.PropertyAva): Promise<StoredFile> {
  const { status, body } = await landlord.post(`/files?type=${type}`, form(name, content));
  expect([status, body.message]).toEqual([200, undefined]);
  return body;
}

const download = (address: string): Promise<Buffer> =>
  new Promise((resolve, reject) => {
    const { port, host } = landlord;
    get({ port, path: pathOf(address), headers: { host } }, (answer) => resolve(buffer(answer))).on('error', reject);
  });

it('turns a photo upright, forgets where it was taken, and keeps it in all sizes', async () => {
  const { sizes, ext, is_image, sender_id } = await upload();
  expect({ ext, is_image, sender_id }).toEqual({ ext: 'jpg', is_image: true, sender_id: 1 });
  expect(sizes!['original']).toMatchObject({ width: 600, height: 800 });
  expect(sizes!['preview']).toMatchObject({ width: 600, height: 400 });
  const { width, height, exif, orientation } = await sharp(await download(sizes!['original']!.url)).metadata();
  expect({ width, height, exif, orientation }).toEqual({ width: 600, height: 800 });
});

it('cuts a picture where the user has cut it', async () => {
  const { token, sizes } = await upload();
  // The lower half was the right one.
  const area = { x: 0, y: 420, x2: 540, y2: 780 };
  const sent = { ...area, w: 540, h: 360, size: 'preview', siblings: ['tiny'] };
  const { body } = await landlord.ask('PUT', `/files/crop/${token}`, sent);
  expect(body.crop_area).toEqual({ preview: area, tiny: area });
  expect(body.sizes.preview.url).not.toBe(sizes!['preview']!.url);
  const { channels } = await sharp(await download(body.sizes.preview.url)).stats();
  expect(channels.map(({ mean }) => Math.round(mean / 255))).toEqual([0, 0, 1]);
  const empty = await landlord.ask('PUT', `/files/crop/${token}`, { ...sent, x2: 0 });
  expect(empty.status).toBe(422);
});

it.each([
  ['a program with the name of a picture', 'cat.jpg', 'MZ\x90\0\x03', ImageType.PropertyAva, 422, /^cat\.jpg is none of these kinds/],
  ['a broken picture', 'cat.jpg', photo.subarray(0, 300), ImageType.PropertyAva, 422, /^cat\.jpg is damaged/],
  ['a huge picture', 'sky.jpg', huge, ImageType.PropertyAva, 422, /^sky\.jpg is too large/],
  ['a document where a picture belongs', 'plan.pdf', '%PDF-1.7', ImageType.PropertyAva, 422, /none of these kinds/],
  ['a text that says it is a PDF', 'plan.pdf', '<script>', FileOther.PropertyFile, 422, /none of these kinds/],
  ['what is too large', 'plan.pdf', `%PDF-${' '.repeat(10 * 1024 * 1024)}`, FileOther.PropertyFile, 413, undefined],
  ['a type that nobody knows', 'plan.pdf', '%PDF-1.7', 9999, 501, undefined],
])('refuses %s', async (_what, name, content, type, expected, reason) => {
  const { status, body } = await landlord.post(`/files?type=${type}`, form(name, content));
  expect(status).toBe(expected);
  if (reason) expect(body.errors.file[0]).toMatch(reason);
});

it('takes the name of a file for a text, and never for a path', async () => {
  const { name, file_url } = await upload('../../etc/House "rules".txt', 'No noise', FileOther.PropertyFile);
  expect(name).toBe('House "rules".txt');
  const { headers } = await client().get(pathOf(file_url));
  expect(headers['content-disposition']).toBe(`attachment; filename*=UTF-8''House%20%22rules%22.txt`);
});

it('opens an address with its proof alone, and for a day', async () => {
  const { body } = await (
    await client('t9').signIn('landlord')
  ).post(`/files?type=${FileOther.PropertyFile}`, form('plan.pdf', '%PDF-1.7'));
  const visitor = client('t9');
  const path = pathOf(body.file_url);
  expect((await visitor.get(path)).body).toBe('%PDF-1.7');
  expect((await visitor.get(path.replace(/\?.*/, ''))).status).toBe(404);
  expect((await visitor.get(path.replace(/until=\d+/, 'until=9999999999'))).status).toBe(404);
  await visitor.post('/dev/clock', { minutes: 2 * MINUTES_PER_DAY });
  expect((await visitor.get(path)).status).toBe(404);
});

it('lets nobody else change, delete or use a file', async () => {
  const { id, token } = await upload();
  const answers = [
    await other.ask('PUT', `/files/${id}`, { base_name: 'mine' }),
    await other.ask('PUT', `/files/crop/${token}`, { x: 0, y: 0, x2: 9, y2: 9, w: 9, h: 9, size: 'tiny' }),
    await other.ask('PUT', '/files/sorting', { ids: [id] }),
    await other.delete(`/files/token/${token}`),
    await other.post('/notes', { title: 'Roof', avatar: { id, token } }),
  ];
  expect(answers.map(({ status }) => status)).toEqual([404, 404, 404, 404, 422]);
  expect((await landlord.delete(`/files/token/${token}`)).status).toBe(200);
});

it('keeps the files that a form names with its row, in their order', async () => {
  const [one, two, three] = [await upload('1.jpg'), await upload('2.jpg'), await upload('3.jpg')];
  const { id } = (await landlord.post('/notes', { title: 'Roof', avatar: one, gallery: [three, two] })).body;
  const read = async () => {
    const { avatar, gallery } = (await landlord.get(`/notes/${id}`)).body;
    return [avatar?.name, gallery.map(({ name }: StoredFile) => name)];
  };
  expect(await read()).toEqual(['1.jpg', ['3.jpg', '2.jpg']]);

  await landlord.ask('PUT', '/files/sorting', { ids: [two.id, three.id] });
  expect(await read()).toEqual(['1.jpg', ['2.jpg', '3.jpg']]);

  // A field that isn't sent stays; a file that is no longer named is gone.
  await landlord.ask('PUT', `/notes/${id}`, { title: 'Roof', avatar: null, gallery: [three] });
  await landlord.ask('PUT', `/notes/${id}`, { title: 'Roof' });
  expect(await read()).toEqual([undefined, ['3.jpg']]);
  expect((await client().get(pathOf(two.file_url))).status).toBe(404);

  await landlord.delete(`/notes/${id}`);
  expect((await client().get(pathOf(three.file_url))).status).toBe(404);
});

it('leaves nothing of a deleted file on the disk, unless another record has a copy', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'files-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const run = async () => (await testApi(['files'], [notes, noteRoutes], new DataFolder(folder)))().signIn('landlord');
  const kept = () => readdirSync(join(folder, 'main')).length;

  const before = await run();
  const add = async (avatar: StoredFile) => `/notes/${(await before.post('/notes', { title: 'Roof', avatar })).body.id}`;
  const { body } = await before.post(`/files?type=${ImageType.PropertyAva}`, form('photo.jpg', photo));
  const [one, other] = [await add(body), await add(body)];
  const all = kept();
  await before.delete(one);
  await before.put(`/files/crop/${(await before.get(other)).body.avatar.token}`, { x: 0, y: 0, x2: 9, y2: 9, w: 9, h: 9, size: 'tiny' });
  expect(kept()).toBe(all + 1);
  await before.post('/dev/clock', { minutes: 0 });
  expect(kept()).toBe(all);
  await before.delete(other);

  // The process has ended before it came to that.
  const after = await run();
  expect(kept()).toBe(all);
  await after.post('/dev/clock', { minutes: 0 });
  expect(kept()).toBe(0);
});

it.each([
  ['whole', ['ftyp', 'moov', 'mdat'], 'finished'],
  ['cut off', ['ftyp', 'mdat'], 'failed'],
])('says what has become of a video that is %s, and serves its parts', async (_which, boxes, state) => {
  const content = Buffer.concat(boxes.map((name) => Buffer.concat([Buffer.from([0, 0, 0, 16]), Buffer.from(`${name}01234567`)])));
  const { file_url, processing, token } = await upload('leak.mp4', content, VideoType.Workorder);
  expect(processing).toBe('in_progress');
  const part = await client().ask('GET', pathOf(file_url), undefined, { range: 'bytes=4-7' });
  expect([part.status, part.body, part.headers['content-range']]).toEqual([206, 'ftyp', `bytes 4-7/${content.length}`]);
  expect((await client().ask('GET', pathOf(file_url), undefined, { range: 'bytes=900-' })).status).toBe(416);

  await landlord.post('/dev/clock', { minutes: 1 });
  const { body } = await landlord.post('/notes', { title: 'Leak', avatar: token });
  expect((await landlord.get(`/notes/${body.id}`)).body.avatar.processing).toBe(state);
});

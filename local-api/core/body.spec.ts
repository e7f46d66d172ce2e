/*
 * Sends forms and JSON to a route that echoes what `call.body` has made of them, and so checks
 * `readBody` from the raw body to the checked fields. The tests share one client and two files,
 * and the echo stores nothing, so their order is free.
 */
import { objectToFormData } from '@app/ui/forms/model/object-to-form-data';
import { testApi } from '../testing/test-api';
import { routes } from './feature';
import { anything } from './fields';

const fields = { name: anything, owner: anything, rooms: anything, prices: anything, files: anything };
/**
 * JSON would show a `File` as `{}`, so its name stands for it in the answer.
 */
const parts = [
  routes((api) =>
    api.post('/echo', { open: true }, (call) =>
      JSON.parse(JSON.stringify(call.body(fields), (_key, value) => (value instanceof File ? value.name : value))),
    ),
  ),
];
const client = await testApi([], parts);
const [plan, photo] = ['plan.pdf', 'photo.png'].map((name) => new File([name], name));

it('reads a form as the client has written it, files included', async () => {
  // Keys that count up from 0 make `rooms` a list; `prices` stays a record because its first key
  // is 7.
  const sent = { name: 'Oak', owner: { phones: ['1', '2'] }, rooms: [{ photos: [photo, plan] }, { photos: [photo] }], prices: { 7: '5' } };
  expect((await client().post('/echo', objectToFormData(sent))).body).toEqual({
    name: 'Oak',
    owner: { phones: ['1', '2'] },
    rooms: [{ photos: ['photo.png', 'plan.pdf'] }, { photos: ['photo.png'] }],
    prices: { 7: '5' },
  });
});

it('reads files of one name as a list', async () => {
  const form = new FormData();
  for (const file of [plan!, photo!, plan!]) form.append('files', file);
  expect((await client().post('/echo', form)).body).toEqual({ files: ['plan.pdf', 'photo.png', 'plan.pdf'] });
});

it.each([
  ['application/json', 100_000, (levels: number) => `{"name":${'['.repeat(levels)}${']'.repeat(levels)}}`],
  ['application/x-www-form-urlencoded', 8000, (levels: number) => `name${'[a]'.repeat(levels)}=1`],
])('refuses a body of %s with %d levels', async (type, levels, write) => {
  const status = async (body: string) => (await client().ask('POST', '/echo', body, { 'content-type': type })).status;
  // With the record around them, 20 nestings make 21 levels, within the 100 that `guarded` lets
  // pass.
  expect([await status(write(20)), await status(write(levels))]).toEqual([200, 400]);
});

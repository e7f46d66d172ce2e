/*
 * Tests uploads and their addresses through the API, from the request to the answer. All uploads
 * here carry a `parent_id`, so `store` hands them to `keepTextPicture`, and `serve` finds them
 * through `textPicture`. Each test signs in its own clients; the last one also starts the API
 * twice on one folder, to see what outlives a restart.
 */
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { DataFolder } from '../../core/data';
import { testApi } from '../../testing/test-api';
import { users } from '../accounts/users';
import { fileOwner } from './file-owner.part';

/**
 * Type 7 belongs to rows of users here. Type 8 has no owner, which is why an upload of it gets 501
 * below.
 */
const client = await testApi(['files'], [fileOwner(users, [7])]);
const PATH = '/files?type=100&parent_id=999999999';

/**
 * The name and type say PNG whatever the content is, so a test that sees `image/gif` proves that
 * the bytes decide.
 */
function form(content: string): FormData {
  const body = new FormData();
  body.set('file', new File([content], 'plan.png', { type: 'image/png' }));
  return body;
}

it('shows a stored picture to everybody who knows its address', async () => {
  const { status, body } = await (await client().signIn('staff')).post(PATH, form('GIF89a and the rest'));
  expect(status).toBe(200);

  const shown = await client().get(new URL(body.file_url).pathname);
  expect(shown.body).toBe('GIF89a and the rest');
  expect(shown.headers).toMatchObject({ 'content-type': 'image/gif', 'x-content-type-options': 'nosniff' });
});

it('shows a file of a row by an address that is as good as the rights of the user who got it', async () => {
  const landlord = await client().signIn('landlord');
  expect((await landlord.post('/files?type=7&parent_id=2', form('GIF89a'))).status).toBe(404);
  expect((await landlord.post('/files?type=8&parent_id=3', form('GIF89a'))).status).toBe(501);
  // The rights are in the query of the address: the same path without it gets 404.
  const { pathname, search } = new URL((await landlord.post('/files?type=7&parent_id=3', form('GIF89a'))).body.file_url);
  expect((await client().get(pathname + search)).body).toBe('GIF89a');
  expect((await client().get(pathname)).status).toBe(404);

  // The address stays the same and only the account of a user changes, yet it stops working:
  // rights are looked at on each request, not just when the address is made.
  await landlord.patch('/dev/accounts', { email: 'member@demo.test', accountId: 3 });
  expect((await client().get(pathname + search)).status).toBe(404);
});

// A browser keeps what an element has shown for the script that cuts the picture later.
it('answers alike whoever asks for a file', async () => {
  const { body } = await (await client().signIn('staff')).post(PATH, form('GIF89a'));
  const { pathname } = new URL(body.file_url);
  // No origin, the app's own and a foreign one: the header has to be the same for all three, since
  // a browser may reuse one kept answer for another request.
  for (const origin of [undefined, 'http://app.keystead.localhost', 'http://elsewhere.test']) {
    const { status, headers } = await client().ask('GET', pathname, undefined, origin ? { origin } : {});
    expect([status, headers['access-control-allow-origin']]).toEqual([200, 'http://app.keystead.localhost']);
  }
});

it('refuses whatever could run in a browser, whatever it says it is', async () => {
  const staff = await client().signIn('staff');
  for (const content of ['<svg xmlns="http://www.w3.org/2000/svg" onload="alert(1)"/>', '<script>alert(1)</script>']) {
    const { status, body } = await staff.post(PATH, form(content));
    expect([status, body.message]).toEqual([422, 'plan.png is no picture of the kinds JPG, PNG, GIF or WebP.']);
  }
  expect((await client().post(PATH, form('GIF89a'))).status).toBe(401);
});

it('keeps pictures beside the rows of their own store, until it starts over', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'files-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  // A new API on the same folder stands for a restart: what it still knows can only come from the
  // disk.
  const run = () => testApi(['files'], [], new DataFolder(folder));

  const before = await run();
  const { body } = await (await before('api.t1.keystead.localhost').signIn('staff')).post(PATH, form('GIF89a'));
  const { pathname } = new URL(body.file_url);
  expect(readdirSync(folder)).toContain('t1');

  const after = await run();
  // The first part of the host after "api" chooses the store, so t2 must not find what t1 keeps.
  const [own, other] = ['t1', 't2'].map((name) => after(`api.${name}.keystead.localhost`));
  expect((await own!.get(pathname)).body).toBe('GIF89a');
  expect((await other!.get(pathname)).status).toBe(404);

  // Somebody has tidied up by hand.
  rmSync(join(folder, 't1', readdirSync(join(folder, 't1'))[0]!));
  expect((await own!.get(pathname)).status).toBe(404);
  // Starting over takes the store's folder away too, not just what is in it.
  await own!.delete('/dev/store');
  expect(readdirSync(folder)).toEqual([]);
});

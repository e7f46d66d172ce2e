/*
 * These tests check that a store survives in its file from one run of the application to the next,
 * also when the file is old, damaged, unwritable or cut short by a kill. A run is played by a new
 * API over a new `DataFolder` on the same temporary folder, so whatever the second one knows it
 * has read from disk. Between runs the tests tamper with the file by hand, relying on its form: a
 * first line for the store, then a line for each change. The last test uses real processes, since
 * nothing less can be killed halfway.
 */
import { spawn } from 'node:child_process';
import {
  existsSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  readdirSync,
  rmSync,
  rmdirSync,
  statSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { testApi } from '../testing/test-api';
import { DataFolder } from './data';
import { job, routes, seeds, table } from './feature';
import { Registry } from './registry';
import type { Row } from './store';

interface Bell extends Row {
  tone: string;
}

const bells = table<Bell>('bell');
const bellSeeds = (...ids: number[]) => seeds(bells, () => ids.map((id) => ({ id, tone: 'c' })));
/**
 * Its tone differs from that of seeds and of posted bells, so a list shows which rows the job has
 * added.
 */
const ring = job('ring', (_payload: null, { store }) => void store.add(bells, { tone: 'e' }));
const bellRoutes = routes((api) => {
  api.get('/bells', { open: true }, ({ store }) => store.all(bells).map(({ id, tone }) => `${id} ${tone}`));
  api.post('/bells/later', { open: true }, (call) => call.later(ring, 0, null));
  api.post('/bells', { open: true }, ({ store }) => store.add(bells, { tone: 'd' }));
  api.delete('/bells/:id', { open: true }, ({ store, id }) => store.remove(bells, id));
});

function newFolder(): string {
  const folder = mkdtempSync(join(tmpdir(), 'store-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  return folder;
}

/** A run of the application: whatever it has answered is there in the next one. */
const run = async (folder: string, ...ids: number[]) =>
  (await testApi([], [ring, bellRoutes, bellSeeds(...ids)], new DataFolder(folder)))('api.t1.keystead.localhost');

it('keeps what was changed, forks and sign-ins for the next run, and takes newer seeds', async () => {
  const folder = newFolder();
  const before = await run(folder, 1, 2);
  await before.signIn('tenant');
  await before.post('/bells');
  await before.delete('/bells/2');
  expect(readdirSync(folder)).toEqual(['t1.json']);

  const after = await run(folder, 1, 2, 3);
  // Bell 2 stays deleted although it is seeded again, while the new seed 3 appears.
  expect((await after.get('/bells')).body).toEqual(['1 c', '3 c', expect.stringMatching(/^\d{6} d$/)]);
  after.token = before.token;
  expect((await after.get('/auth/user')).body.user.email).toBe('tenant@demo.test');
});

it('goes on with a store that an earlier version has kept, and leaves out what was cut off', async () => {
  const folder = newFolder();
  const file = join(folder, 't1.json');
  // The null hides the seeded bell 1.
  const changes = { bell: { 1: null, 100_001: { id: 100_001, tone: 'é' } } };
  writeFileSync(file, JSON.stringify({ name: 't1', startedAt: Date.now(), clock: 0, secret: 'secret', lastId: 100_001, changes }));
  await (await run(folder, 1)).post('/bells');
  expect((await (await run(folder, 1)).get('/bells')).body).toEqual(['100001 é', '100002 d']);

  // Cuts into the last line, which is then skipped when read. The number 100002 is lost with it
  // and given out again below; that bell survives because a new line begins with its own line
  // break and doesn't stick to the torn one.
  writeFileSync(file, readFileSync(file).subarray(0, -5));
  const after = await run(folder, 1);
  expect((await after.get('/bells')).body).toEqual(['100001 é']);
  await after.post('/bells');
  expect((await (await run(folder, 1)).get('/bells')).body).toEqual(['100001 é', '100002 d']);
});

it('says that some of its file can not be read, and goes on with the rest', async () => {
  const report = vi.spyOn(console, 'error').mockReturnValue();
  onTestFinished(() => report.mockRestore());
  const folder = newFolder();
  const before = await run(folder, 1);
  for (let count = 0; count < 4; count++) await before.post('/bells');
  const file = join(folder, 't1.json');
  const lines = readFileSync(file, 'utf8').split('\n');
  // Four posts have left a first line and four changes. The second change becomes zero bytes, and
  // the third loses `{"clock":`, so neither can be parsed; the first and the fourth remain.
  writeFileSync(file, [...lines.slice(0, 2), '\0'.repeat(50), lines[3]!.slice(9), lines[4]].join('\n'));
  expect((await (await run(folder, 1)).get('/bells')).body).toEqual(['1 c', '100001 d', '100004 d']);
  expect(report.mock.calls).toEqual([[expect.stringMatching(/t1\.json that can't be read: 2\./)]]);
});

it('refuses what can not be kept, and goes on once it can', async () => {
  const report = vi.spyOn(console, 'error').mockReturnValue();
  onTestFinished(() => report.mockRestore());
  const folder = newFolder();
  const client = await run(folder, 1);
  const add = async () => (await client.post('/bells')).status;
  const passTime = async () => (await client.post('/dev/clock', { minutes: 0 })).status;
  expect([await add(), (await client.post('/bells/later')).status]).toEqual([200, 200]);
  const file = join(folder, 't1.json');
  rmSync(file);
  // A folder in the file's place exists, so the file isn't begun anew, and adding a line to it
  // fails.
  mkdirSync(file);
  // Still two bells: the refused one mustn't show up in memory either. The waiting job can't even
  // plan its next try, so moving the clock fails too.
  expect([await add(), await passTime(), (await client.get('/bells')).body.length]).toEqual([500, 500, 2]);

  rmdirSync(file);
  // With the file gone, the next change writes the whole store again from memory, including the
  // job that was waiting, which now adds the "e".
  expect([await add(), await passTime()]).toEqual([200, 200]);
  expect((await (await run(folder, 1)).get('/bells')).body.map((bell: string) => bell.at(-1))).toEqual(['c', 'd', 'd', 'e']);
});

it.skipIf(!existsSync('/dev/full'))('says that the disk is full', async () => {
  const report = vi.spyOn(console, 'error').mockReturnValue();
  onTestFinished(() => report.mockRestore());
  const folder = newFolder();
  const client = await run(folder);
  // Opens the store before the link is there, for reading `/dev/full` gives zeros without end.
  await client.get('/bells');
  symlinkSync('/dev/full', join(folder, 't1.json'));
  const { status, body } = await client.post('/bells');
  expect([status, body.message]).toEqual([500, 'Nothing can be saved just now: the disk is full.']);
});

it('has whatever was said to be kept when its process is killed, also while the file is written anew', async () => {
  const folder = newFolder();
  const file = join(folder, 'main.json');
  const isWritten = () => existsSync(`${file}.new`);
  const script = join(import.meta.dirname, '../testing/endless-work.ts');
  /** Gives the last page that it has told. */
  const writeUntil = async (isTime: () => boolean): Promise<number> => {
    const writer = spawn(process.execPath, ['--import', 'tsx', script, folder]);
    let told = '';
    for await (const piece of writer.stdout) {
      told += piece;
      if (isTime()) writer.kill('SIGKILL');
    }
    // What follows the last line break may be half a number, so the last whole line is the one
    // before it.
    return Number(told.split('\n').at(-2));
  };

  let former = 0;
  const isReplaced = () => former !== statSync(file).ino;
  // Kills the writer while the new file lies beside the old one, then once the new one has taken
  // its place, which shows in another inode, and at last on its first output.
  for (const isTime of [isWritten, isReplaced, () => true]) {
    const told = await writeUntil(isTime);
    former = statSync(file).ino;
    const registry = new Registry([], new DataFolder(folder));
    const pages = registry.storeOf(registry.folder.get('main')).all({ type: 'page' });
    const ids = pages.map(({ id }) => id);
    // More may be kept than was told, as a page is written before it is announced, but never less.
    expect(ids.at(-1)).toBeGreaterThanOrEqual(told);
    // Each page points to the next and the last to none, so a change that spans two rows must be
    // there as a whole or not at all.
    expect(pages).toMatchObject(ids.map((id, index) => ({ id, next: ids[index + 1] ?? null })));
    // Numbers begin at 100001, so as many rows as the last number is above 100000 means that none
    // is missing.
    expect(ids).toHaveLength(ids.at(-1)! - 100_000);
  }
});

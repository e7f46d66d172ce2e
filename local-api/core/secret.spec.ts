/*
 * Checks the masks that clients see and the sealing of stored text. The mask cases call pure
 * functions; the last case writes through an API over a temporary folder, starts a second one
 * there, then reads the raw file.
 */
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { testApi } from '../testing/test-api';
import { DataFolder } from './data';
import { routes, table } from './feature';
import { text } from './fields';
import { seal, secretKey, taxpayerNumber, unseal } from './secret';
import type { Row } from './store';

describe('A secret', () => {
  const ssn = '123-45-6789';

  it('leaves masked', () => {
    expect(taxpayerNumber.masked(ssn)).toBe('***-**-6789');
    // Digits before the last four characters become stars and dashes stay: "12-345" turns into
    // "**-***", then "6789" follows.
    expect(taxpayerNumber.masked('12-3456789')).toBe('**-***6789');
    expect(secretKey.masked('key-of-any-length')).toBe('*'.repeat(32));
    expect(secretKey.masked(undefined)).toBeNull();
  });

  // Only the exact mask keeps the stored number: "000-00-6789" ends alike but differs from
  // "***-**-6789", so it replaces it.
  it.each([
    ['stays when its mask comes back', '***-**-6789', ssn],
    ['is replaced by another one', '987-65-4321', '987-65-4321'],
    ['is replaced by one with the same end', '000-00-6789', '000-00-6789'],
    ['can be taken away', '', null],
  ])('%s', (_, sent, kept) => expect(taxpayerNumber.kept(sent, ssn)).toBe(kept));

  it('is in no file of a store, and known in the next run', async () => {
    const safes = table<Row & { code: string }>('safe');
    const safeRoutes = routes((api) => {
      api.get('/safes', (call) => call.store.all(safes).map(({ code }) => unseal(call, code)));
      api.post('/safes', (call) => {
        const { code } = call.body({ code: text(20) });
        call.store.add(safes, { code: seal(call, code) });
        return { code };
      });
    });
    const folder = mkdtempSync(join(tmpdir(), 'store-'));
    onTestFinished(() => rmSync(folder, { recursive: true }));
    const run = async () => (await testApi([], [safeRoutes], new DataFolder(folder)))('api.t1.keystead.localhost').signIn('pm');
    const first = await run();
    // Key and body are the same both times, so the second send gets the kept answer and adds no
    // row.
    const send = () => first.ask('POST', '/safes', { code: 'Ünder-the-mat' }, { 'idempotency-key': 'a' });
    expect([(await send()).body, (await send()).body]).toEqual([{ code: 'Ünder-the-mat' }, { code: 'Ünder-the-mat' }]);
    expect((await (await run()).get('/safes')).body).toEqual(['Ünder-the-mat']);
    const file = readFileSync(join(folder, 't1.json'), 'utf8');
    // The table's name proves that rows were written. The kept answer holds the code too, so it
    // must be sealed as well.
    expect([file.includes('safe'), file.includes('the-mat')]).toEqual([true, false]);
  });
});

import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { Worker } from 'node:worker_threads';
import { readPages } from '../../testing/read-pages';
import type { ReportColumn } from './report.part';
import { drawReport } from './report-pdf';

async function draw(columns: readonly ReportColumn[], row: readonly (string | number)[]) {
  const tables = [{ currency: 'USD', rows: Array.from({ length: 30 }, () => row) }];
  const content = await drawReport({ title: 'Rent roll', facts: [], dayPattern: 'MM/dd/yyyy', columns, tables }, () => undefined);
  const { width, height, words } = (await readPages(content))[0]!;
  return { width, height, words: words.flatMap(({ text }) => text.split(/\s+/)) };
}

it('keeps each word whole, however many columns there are: the page grows in its shape', async () => {
  const [title, cell] = ['Forwarding', 'Whitfield-Castellanos, grace@example.test'];
  const columns = Array.from({ length: 14 }, (_, index): ReportColumn => (index % 5 ? { title } : { title: 'Balance', kind: 'money' }));
  const wide = await draw(
    columns,
    columns.map(({ kind }) => (kind ? 1234567.5 : cell)),
  );
  expect(wide.words).toEqual(expect.arrayContaining([title, 'grace@example.test', '$1,234,567.50']));
  expect(new Set(wide.words.filter((word) => /^[a-z]{1,3}$/.test(word)))).toEqual(new Set());
  expect(wide.width).toBeGreaterThan(792);
  expect(wide.width / wide.height).toBeCloseTo(792 / 612, 2);
  expect(await draw(columns.slice(0, 3), [1, cell, cell])).toMatchObject({ width: 612, height: 792 });
});

// A thread has 500 MB. Ten years of books, some 60,000 lines, took far more.
it('forgets the pages that it has drawn, so that thousands fit into memory', async () => {
  const columns: readonly ReportColumn[] = [{ title: 'Invoice' }, { title: 'Paid', kind: 'money' }, { title: 'Balance', kind: 'money' }];
  const rows = Array.from({ length: 5000 }, (_, index) => [`#${index}`, index / 100, index * 1000.01]);
  const report = { title: 'Statement', facts: [], dayPattern: 'MM/dd/yyyy', columns, tables: [{ currency: 'USD', rows }] };
  const beside = join(import.meta.dirname, '../../core/beside-thread.mjs');
  const thread = new Worker(beside, { execArgv: [], resourceLimits: { maxOldGenerationSizeMb: 70 } });
  const drawn = new Promise((resolve, reject) => {
    thread.on('message', ({ result }) => result && resolve(result)).on('error', reject);
  });
  const file = pathToFileURL(join(import.meta.dirname, 'report-pdf.ts')).href;
  thread.postMessage({ file, name: 'draw', given: [report], isTelling: true });
  await expect(drawn).resolves.toBeInstanceOf(Uint8Array);
  await thread.terminate();
});

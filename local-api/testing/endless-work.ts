import { setImmediate } from 'node:timers/promises';
import { DataFolder } from '../core/data';
import { table } from '../core/feature';
import { Registry } from '../core/registry';
import type { Row } from '../core/store';
import { Work } from '../core/work';

/** Each knows the one after it. */
interface Page extends Row {
  readonly text: string;
  readonly next: number | null;
}

const pages = table<Page>('page');

// A process to be killed: writes page after page into the store of a folder, and tells the number of each once it is kept.
const registry = new Registry([], new DataFolder(process.argv[2]));
for (;;) {
  const work = new Work(registry, registry.folder.get('main'));
  const before = work.store.all(pages).at(-1);
  const { id } = work.store.add(pages, { text: 'Once upon a time. '.repeat(5000), next: null });
  if (before) work.store.change(pages, before.id, { next: id });
  work.land();
  process.stdout.write(`${id}\n`);
  await setImmediate();
}

/*
 * Checks that failures after an answer do no harm, and that long work doesn't hold up short work.
 */
import { failLaterBeside, work, workBeside } from '../testing/slow-work';

it.each([
  ['a busy', 50],
  ['an idle', 0],
])('outlives what fails after the answer, on %s host', async (_host, milliseconds) => {
  const busy = setInterval(() => work(milliseconds));
  const answers = Promise.all([failLaterBeside(), failLaterBeside(), failLaterBeside()]);
  expect(await answers.finally(() => clearInterval(busy))).toEqual(['done', 'done', 'done']);
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(await workBeside(1)).toBe(1);
});

// Numbers are noted as they finish: in a single lane, 3000 would come first.
it('does the work of others while some of it takes long', async () => {
  const finished: number[] = [];
  await Promise.all([3000, 3000, 1, 2, 3].map(async (milliseconds) => finished.push(await workBeside(milliseconds))));
  expect(finished).toEqual([1, 2, 3, 3000, 3000]);
});

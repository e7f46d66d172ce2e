import { failLaterBeside, workBeside } from '../testing/slow-work';

it('does the work of others while some of it takes long', async () => {
  const finished: number[] = [];
  await Promise.all([3000, 3000, 1, 2, 3].map(async (milliseconds) => finished.push(await workBeside(milliseconds))));
  expect(finished).toEqual([1, 2, 3, 3000, 3000]);
});

it('outlives what fails after the answer', async () => {
  expect(await failLaterBeside()).toBe('done');
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(await workBeside(1)).toBe(1);
});

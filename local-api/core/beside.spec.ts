import { workBeside } from '../testing/slow-work';

it('does the work of others while some of it takes long', async () => {
  const finished: number[] = [];
  await Promise.all([3000, 3000, 1, 2, 3].map(async (milliseconds) => finished.push(await workBeside(milliseconds))));
  expect(finished).toEqual([1, 2, 3, 3000, 3000]);
});

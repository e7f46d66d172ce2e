import { DataFolder } from './data';
import { createApi } from './api';
import { loadParts } from './load-parts';

// Two seeds that take one id, or an address that is there twice, would end "npm start", and no test with some features sees them.
it('starts with all features at once', async () => {
  const problems = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  await createApi(await loadParts((file) => import(file)), new DataFolder());
  expect(problems.mock.calls).toEqual([]);
}, 30_000);

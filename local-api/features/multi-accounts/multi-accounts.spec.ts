import { testApi } from '../../testing/test-api';

const client = await testApi(['multi-accounts']);

it('shows each account of a group the others, and lets go of one that is unlinked', async () => {
  const main = await client().signIn('landlord');
  const linked = await client().signIn('owner');
  const list = async (user: typeof main) =>
    (await user.get('/auth/multi-accounts')).body.map(({ id, meta }: { id: number; meta: object }) => [id, meta]);
  const [isMain, isLinked] = [{ is_main_account: true }, { is_main_account: false }];

  expect(await list(main)).toEqual([5, 6].map((id) => [id, isLinked]));
  expect(await list(linked)).toEqual([
    [1, isMain],
    [6, isLinked],
  ]);

  expect((await linked.delete('/auth/multi-accounts/1')).status).toBe(404);
  expect((await (await client().signIn('pm')).delete('/auth/multi-accounts/5')).status).toBe(404);
  expect((await main.delete('/auth/multi-accounts/5')).status).toBe(200);
  expect(await list(main)).toEqual([[6, isLinked]]);
  expect(await list(linked)).toEqual([]);
});

/*
 * Checks that filtering properties by owner keeps homes without a balance, even when the balance
 * is requested along with them.
 */
import { expect, it } from 'vitest';
import { testApi } from '../../testing/test-api';

const client = await testApi(['properties', 'contacts', 'files', 'team', 'accounting', 'leases']);

it('tells of all homes of an owner, also of those without any money yet', async () => {
  const pm = await client('homes').signIn('pm');
  const { data } = (await pm.get('/property?filter[owner]=201&filter[display]=all&filter[with_meta]=owner_balance_amount')).body;
  // The order counts too: toEqual fails if the names come back otherwise.
  expect(data.map(({ attributes }: { attributes: { name: string } }) => attributes.name)).toEqual([
    'Fairview House',
    'Maple Court',
    'Oak House',
  ]);
});

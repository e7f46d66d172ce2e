import { documentOf } from '@app/core/testing/played-host';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../properties.lazy-states';

it.each([
  ['pm', '201'],
  ['landlord', undefined],
] as const)('lets a %s find properties by their owner: %s', async (user, owner) => {
  const screen = await openScreen('/property?owner_id=201', { feature, user, answers: { 'GET /properties': documentOf([]) } });
  const [asked] = screen.sent('GET /properties') as Record<string, string>[];
  expect(asked!['filter[owner_id]']).toBe(owner);
});

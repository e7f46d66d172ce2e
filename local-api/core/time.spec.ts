import { testApi } from '../testing/test-api';
import { routes } from './feature';

it("gives a team member the day of the account owner's zone", async () => {
  vi.useFakeTimers({ now: new Date('2026-05-04T03:00:00Z'), toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const client = await testApi([], [routes((api) => api.get('/today', (call) => ({ today: call.today })))]);
  const [landlord, member] = [await client().signIn('landlord'), await client().signIn('member')];
  const days = async () => [(await landlord.get('/today')).body.today, (await member.get('/today')).body.today];

  expect(await days()).toEqual(['2026-05-03', '2026-05-03']);
  await landlord.patch('/common/account', { time_zone: 'Asia/Tokyo' });
  expect(await days()).toEqual(['2026-05-04', '2026-05-04']);
});

import { testApi } from '../testing/test-api';
import { routes } from './feature';
import { dayOf } from './time';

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

it('tells every moment with its zone, and leaves alone what somebody has typed', async () => {
  const moment = '2026-05-04 03:00:00';
  const post = { created_at: moment, title: moment, comments: [{ last_viewed_at: null, posted_until: moment }], start_date: '2026-05-04' };
  const client = await testApi([], [routes((api) => api.get('/post', () => post))]);
  expect((await (await client().signIn('landlord')).get('/post')).body).toEqual({
    ...post,
    created_at: '2026-05-04T03:00:00.000Z',
    comments: [{ last_viewed_at: null, posted_until: '2026-05-04T03:00:00.000Z' }],
  });
});

it.each([
  ['a moment of the evening', 'America/New_York', '2026-05-04 00:53:00', '2026-05-03'],
  ['a moment of the morning', 'Asia/Tokyo', '2026-05-03 22:10:00', '2026-05-04'],
  ['a day', 'America/New_York', '2026-05-04', '2026-05-04'],
])('puts %s on the day that the calendar there shows', (_what, zone, when, day) => {
  expect(dayOf(zone, when)).toBe(day);
});

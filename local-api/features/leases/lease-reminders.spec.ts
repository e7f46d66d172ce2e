import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { routes } from '../../core/feature';
import { HOME_ZONE, MINUTES_PER_DAY, dayIn } from '../../core/time';
import { testApi } from '../../testing/test-api';
import { leases } from './leases';

const ending = addDays(dayIn(HOME_ZONE, Date.now()), 62);
const client = await testApi(
  ['leases', 'feed', 'contacts', 'properties', 'accounting', 'files', 'account-settings'],
  [routes((api) => api.post('/end/:id', (call) => void call.store.change(leases, call.id, { rent_to: ending })))],
);

it('reminds of the end of a lease on the days that somebody has chosen, and on no others', async () => {
  const pm = await client().signIn('pm');
  await pm.patch('/common/notifications', { lease_expired: { frequency: [60] } });
  await pm.post('/end/10101');
  await pm.post('/dev/clock', { minutes: 34 * MINUTES_PER_DAY });
  const mails: { text: string }[] = (await pm.get('/dev/mail')).body;
  const told = mails.flatMap(({ text }) => /#1101 for .* (in \d+ days|today)/.exec(text)?.[1] ?? []);
  expect(told).toEqual(['in 60 days']);
});

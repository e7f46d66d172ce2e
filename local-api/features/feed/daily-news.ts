import { DateTime } from 'luxon';
import { callAs } from '../../core/call-as';
import { goesWith, repeatedJob, table } from '../../core/feature';
import { MORNING } from '../../core/preferences';
import type { Row } from '../../core/store';
import { dayIn } from '../../core/time';
import { userTable } from '../../core/user';
import { dailyNews } from './daily-news.part';

/** On which day an account was last told what the morning brings. */
const mornings = table<Row & { user_id: number; day: string }>('feed_morning');
export const morningsOfUser = goesWith(userTable, mornings, 'user_id');

/** Every hour, since each account has its morning at its own time. The first one comes tomorrow. */
export const dailyNewsJob = repeatedJob('tell what the morning brings', 'hourly', (work) => {
  const hours = new Map<string, number>();
  const hourIn = (zone: string): number => {
    if (!hours.has(zone)) hours.set(zone, DateTime.fromMillis(work.time, { zone }).hour);
    return hours.get(zone)!;
  };
  work.each(work.store.all(userTable), ({ id, accountId, is_deleted, time_zone: zone }) => {
    if (id !== accountId || is_deleted) return;
    const [last] = work.store.by(mornings, 'user_id', id);
    if (last && (hourIn(zone) < MORNING || last.day === dayIn(zone, work.time))) return;
    const call = callAs(work, { userId: id, host: '' });
    if (last) {
      call.store.change(mornings, last.id, { day: call.today });
      for (const { tell } of call.registry.of(dailyNews)) tell(call);
    } else call.store.add(mornings, { user_id: id, day: call.today });
    call.land();
  });
});

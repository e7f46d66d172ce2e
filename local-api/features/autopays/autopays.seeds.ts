import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { inMonth, nextDate } from '@app/features/accounting/recurring/api/recurrence-dates';
import { AutopayDueDayOption } from '@app/features/rentals/api/autopay';
import { seeds } from '../../core/feature';
import { autopayTable, recurringTable } from '../accounting/rows';

const ETHAN = 4;
const OAK_HOUSE = 10_101;
/** Which pays all of it, and on time. */
const HIS_BANK = 4;

/** Of Oak House, for the next three rents. */
export const autopaySeeds = seeds(autopayTable, (seeded) => {
  const rent = seeded.find(recurringTable, OAK_HOUSE);
  if (!rent) return [];
  const today = seeded.day();
  let end_date = inMonth(today, 1);
  for (let month = 0; month < 3; month++) end_date = nextDate(end_date, 1, RecurrenceFrequency.Frequency1month);
  return [
    {
      id: 1,
      accountId: rent.accountId,
      payerId: ETHAN,
      recurring_id: rent.id,
      amount: rent.amount,
      owed: rent.amount,
      source_id: HIS_BANK,
      days_before_due: AutopayDueDayOption.AutopayOnDueDay,
      end_date,
      is_enabled: true,
      done_until: today,
      created_at: seeded.time(-3),
    },
  ];
});

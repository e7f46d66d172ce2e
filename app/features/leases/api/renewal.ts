import { type NextInvoice, type Schedule, addDays, dueWithin, following } from '@app/features/accounting/recurring/api/recurrence-dates';

/**
 * Where two terms meet, no invoice is skipped and none comes twice: the first of the new lease is the one that the old lease, which ends
 * on its last day, no longer brings.
 */
export function firstInvoiceAfter(term: { from: string; to: string }, next: NextInvoice, schedule: Schedule): string {
  let invoice = next;
  while (dueWithin(term, invoice, schedule.period)) invoice = following(invoice, schedule);
  const firstDay = addDays(term.to, 1);
  return invoice.date > firstDay ? invoice.date : firstDay;
}

/** The day behind which the next lease begins. One that goes on from month to month ends today. */
export const lastDayOf = ({ move_out_date, rent_to }: { move_out_date: string | null; rent_to: string | null }, today: string): string =>
  [move_out_date, rent_to].filter((day) => day !== null).sort()[0] ?? today;

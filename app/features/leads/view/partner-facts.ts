/*
 * Turns the message a partner site has passed on into the labelled facts that a lead's page can
 * show. The small helpers above the exported function word a date, a pair of values or a pet, and
 * the function puts them into a list of fixed order. Whatever was not told comes out empty and is
 * dropped at the end.
 */
import { toDateTime } from '@app/ui/services/dates/date-time';
import type { Fact } from '@app/ui/patterns/view/facts.component';
import type { PartnerMessage } from '../api/partner-message';

/**
 * An absent date becomes an empty text rather than an invalid date, so the final filter removes
 * its fact.
 */
const day = (date: string | null | undefined): string => (date ? toDateTime(date).format('EEEE, MMM do') : '');

/**
 * Leaves out null, undefined and empty text, so that no separator dangles: '' and 'TX' give "TX".
 * A zero stays.
 */
const joined = (parts: readonly unknown[], by: string): string => parts.filter((part) => part != null && part !== '').join(by);

const petOf = ({ type, weight }: { type: string; weight: number }): string =>
  weight === 1 ? $localize`${type}:pet:, 1 pound` : $localize`${type}:pet:, ${weight}:weight: pounds`;

/** All that somebody has told a partner site. Strangers have typed it. */
export function partnerFacts(message: PartnerMessage): Fact[] {
  const { credit_score_max, credit_score_min, income = '', moving_from_city, moving_from_state } = message;
  const told: Fact[] = [
    { label: $localize`Preferred move in date`, value: day(message.moving_date ?? message.move_in_date), test: 'move-in' },
    { label: $localize`Moving from`, value: joined([moving_from_city, moving_from_state], ', ') },
    { label: $localize`Reason`, value: message.reason_for_moving },
    { label: $localize`About me`, value: message.introduction },
    // Some sites send words.
    {
      label: $localize`Yearly income`,
      value: /^\d+$/.test(income) ? `$${Number(income).toLocaleString('en-US')}` : income,
      isStrong: true,
    },
    { label: $localize`Credit score`, value: joined([credit_score_min, credit_score_max], ' – ') },
    { label: $localize`Message`, value: message.message ?? message.comments, isWide: true, test: 'message' },
    { label: $localize`Pets details`, value: message.pet_details?.map(petOf).join('; '), isWide: true, test: 'pets' },
  ];
  // Undefined and empty values go here, which is why the entries above need no checks of their
  // own.
  return told.filter(({ value }) => value);
}

import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { nextDate } from '@app/features/accounting/recurring/api/recurrence-dates';
import { LeaseType } from '@app/features/leases/api/lease';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import type { Sent } from '../../core/fields';
import { properties, units } from '../properties/properties';
import type { residentFields } from './lease-fields';
import { type LeaseRow, leases } from './leases';

type SentTerms = Partial<
  Sent<Pick<typeof residentFields, 'lease_type' | 'rent_from' | 'rent_to' | 'convert_type_after_end' | 'roommate_invoicing_type'>>
>;
type Terms = Pick<LeaseRow, 'lease_type' | 'rent_from' | 'rent_to' | 'convert_type_after_end' | 'roommate_invoicing_type'>;

/** The wizard asks for them step by step: until then they are those that forms begin with. */
export function termsOf(sent: SentTerms, known: Terms): Terms {
  const lease_type = sent.lease_type ?? known.lease_type;
  const rent_from = sent.rent_from ?? known.rent_from;
  const same = { lease_type, rent_from, roommate_invoicing_type: sent.roommate_invoicing_type ?? known.roommate_invoicing_type };
  if (lease_type === LeaseType.MonthToMonth) return { ...same, rent_to: null, convert_type_after_end: 0 };
  const rent_to = sent.rent_to ?? known.rent_to ?? nextDate(rent_from, null, RecurrenceFrequency.Frequency1year);
  if (rent_to <= rent_from) throw invalid({ rent_to: 'The lease must end after it begins.' });
  return { ...same, rent_to, convert_type_after_end: Number(sent.convert_type_after_end ?? known.convert_type_after_end) };
}

/** The next one that nobody has. */
export const nextNumber = ({ store, me }: Call): string =>
  String(Math.max(1000, ...store.by(leases, 'accountId', me.accountId).map(({ name }) => (/^\d{1,9}$/.test(name) ? Number(name) : 0))) + 1);

export function demandHome({ store }: Call, property_id: number, unit_id: number): void {
  if (store.find(units, unit_id)?.property_id !== property_id) throw invalid({ unit_id: 'This unit belongs to another property.' });
}

export function demandInUse({ store }: Call, property_id: number): void {
  if (store.find(properties, property_id)?.archived_at) throw invalid({}, 'This property is archived. Restore it first.');
}

const nobody = { relation: null, birthday: null, email: null, phone: null };

export const occupantsOf = (sent: Sent<typeof residentFields>['additional_occupants']): LeaseRow['additional_occupants'] =>
  (sent ?? []).map((occupant) => ({ ...nobody, ...occupant }));

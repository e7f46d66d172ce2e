/*
 * Rules for what a client may send in each section of records, put together from small helpers for
 * lines, amounts, addresses and persons. The keys do more than check input: `recordRoutes` also
 * builds the empty record from them, so a field added here turns up as null in new records unless
 * a default is set there. The `satisfies` at the end makes the compiler demand an entry for each
 * profile section while keeping the exact types.
 */
import { PetType } from '@app/features/applications/api/pet-type';
import type { ProfileSection } from '@app/features/applications/api/record-section';
import { IncomeType } from '@app/features/applications/api/renter-profile';
import { VehicleType } from '@app/features/applications/api/vehicle-type';
import { emergencyContactLimits } from '@app/features/contacts/contact/api/contact-form-limits';
import { choice, date, type Fields, maybe, number, numbersOf, optional, record, richText, text, whole, yesNo } from '../../core/fields';
import { email, phone } from '../contacts/contact-fields';
import { fileSent } from '../files/row-files';

/**
 * `most` is the greatest length; 24 for a zip, for example, and 1000 for a formatted address.
 */
const line = (most: number) => maybe(text(most));
/**
 * Amounts start at zero, so an income of -1 is refused. The upper bound still lies within the
 * integers that a JavaScript number holds exactly.
 */
const amount = maybe(number(0, 999_999_999_999_999));
/**
 * One nested record, used by incomes and residences alike. Errors inside it carry a path such as
 * `address.zip`.
 */
const address = maybe(
  record({
    street_address: line(255),
    city: line(255),
    state: line(64),
    zip: line(24),
    country: line(64),
    county: line(255),
    formatted_address: line(1000),
  }),
);

/**
 * Shared by emergency contacts and references, so a changed limit here touches both.
 */
const person = {
  name: line(emergencyContactLimits.name),
  email: maybe(email(emergencyContactLimits.email)),
  phone: maybe(phone),
  relationship: line(emergencyContactLimits.relationship),
};

/** What may be written in the records of a renter’s profile. */
export const recordFields = {
  emergency_contacts: { ...person, details: maybe(richText(emergencyContactLimits.details)) },
  references: { ...person, years: maybe(whole(1, 99)) },
  incomes: {
    type: choice(Object.values(IncomeType)),
    is_current: optional(yesNo),
    start_date: maybe(date),
    end_date: maybe(date),
    name: line(127),
    position: line(127),
    income: amount,
    office: line(24),
    address,
    work_phone: maybe(phone),
    supervisor_name: line(128),
    supervisor_email: maybe(email(64)),
    supervisor_phone: maybe(phone),
  },
  residences: {
    address,
    no_manager: optional(yesNo),
    no_manager_explain: line(127),
    is_current: optional(yesNo),
    move_in_date: maybe(date),
    move_out_date: maybe(date),
    month_payment: amount,
    manager_name: line(128),
    email: maybe(email(128)),
    phone: maybe(phone),
  },
  pets: { type: maybe(choice(numbersOf(PetType))), name: line(64), weight: maybe(number(0, 100_000)), breed: line(32), avatar: fileSent },
  vehicles: {
    type: maybe(choice(numbersOf(VehicleType))),
    make: line(64),
    model: line(64),
    year: maybe(whole(1800, 2200)),
    color: line(64),
    license: line(64),
    license_state: line(64),
  },
} satisfies Record<ProfileSection, Fields>;

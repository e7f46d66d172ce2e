/*
 * Turns the records of a profile into labelled facts, and facts into HTML for print. For each kind
 * of record one function picks the values and words their labels, with day and money shaping dates
 * and amounts. They may hand over empty values freely, since facts leaves those out. A caller
 * finds the right function in printedRecords by the name of the section.
 */
import { petTypeI18n, vehicleTypeI18n } from '@app/features/applications/api/belongings-labels';
import { incomeTypeI18n } from '@app/features/applications/api/income-labels';
import type { ProfileSection } from '@app/features/applications/api/record-section';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { EmergencyContactRow, IncomeRow, PetRow, ProfileRecordRow, ReferenceRow, ResidenceRow, VehicleRow } from './profiles';

type Fact = readonly [label: string, value: string | number | null | undefined];

/**
 * A day without a time is parsed as midnight UTC, so it has to be written in UTC as well:
 * 2024-03-05 gives Mar 5, 2024, while a zone west of it would give Mar 4.
 */
const days = new Intl.DateTimeFormat('en-US', { dateStyle: 'medium', timeZone: 'UTC' });
/**
 * The first ten characters are the day, also of a longer timestamp. Null and an empty string come
 * back as they are.
 */
export const day = (value: string | null): string | null => value && days.format(Date.parse(value.slice(0, 10)));
/**
 * An amount of 0 is printed, as $0.00 in US dollars; only null has no text.
 */
export const money = (amount: number | null, currency: string): string | null =>
  amount === null ? null : new Intl.NumberFormat('en-US', { style: 'currency', currency }).format(amount);

/** What nobody has told has no line. */
export function facts(all: readonly Fact[]): string {
  // A weight of 0 keeps its line. Escaping comes before the line breaks are replaced, or the break
  // tags would be escaped too and show up as text.
  const lines = all
    .filter(([, value]) => value != null && value !== '')
    .map(([label, value]) => `<strong>${escapeHtml(label)}:</strong> ${escapeHtml(String(value)).replaceAll('\n', '<br>')}`);
  return `<p>${lines.join('<br>') || 'Nothing was told.'}</p>`;
}

/**
 * All take the currency, so that they can be called alike, though only residences and incomes use
 * it.
 */
type Write<Record> = (record: Record, currency: string) => Fact[];

const pet: Write<PetRow> = ({ breed, name, type, weight }) => [
  ['Name', name],
  ['Type', type && petTypeI18n[type]],
  ['Breed', breed],
  ['Weight lb', weight],
];

/**
 * Make and model share a line: one alone stands without a stray space, and with neither the empty
 * string drops the line.
 */
const vehicle: Write<VehicleRow> = ({ color, license, license_state, make, model, type, year }) => [
  ['Type', type && vehicleTypeI18n[type]],
  ['Make and model', [make, model].filter(Boolean).join(' ')],
  ['Year', year],
  ['Color', color],
  ['License', license],
  ['Registered in', license_state],
];

/**
 * Own home shows the explanation if there is one, "Yes" if there is none, and has no line where
 * no_manager isn't set.
 */
const residence: Write<ResidenceRow> = (home, currency) => [
  ['Address', home.address?.formatted_address],
  ['Move-in date', day(home.move_in_date)],
  ['Move-out date', day(home.move_out_date)],
  ['Monthly payment', money(home.month_payment, currency)],
  ['Own home', home.no_manager ? home.no_manager_explain || 'Yes' : null],
  ['Landlord or manager', home.manager_name],
  ['Email', home.email],
  ['Phone', home.phone],
];

const income: Write<IncomeRow> = (job, currency) => [
  ['Type', incomeTypeI18n[job.type]],
  ['Name', job.name],
  ['Position', job.position],
  ['Monthly income', money(job.income, currency)],
  ['Start date', day(job.start_date)],
  ['End date', day(job.end_date)],
  ['Company address', job.address?.formatted_address],
  ['Office number', job.office],
  ['Work phone', job.work_phone],
  ['Supervisor', job.supervisor_name],
  ['Supervisor’s email', job.supervisor_email],
  ['Supervisor’s phone', job.supervisor_phone],
];

/**
 * The details are not among these facts, which would escape their markup. The caller appends them
 * itself.
 */
const emergencyContact: Write<EmergencyContactRow> = ({ email, name, phone, relationship }) => [
  ['Name', name],
  ['Relationship', relationship],
  ['Email', email],
  ['Phone', phone],
];

const reference: Write<ReferenceRow> = ({ email, name, phone, relationship, years }) => [
  ['Name', name],
  ['Relationship', relationship],
  ['Years known', years],
  ['Email', email],
  ['Phone', phone],
];

/** Each section writes records of its own. */
export const printedRecords = {
  pets: pet,
  vehicles: vehicle,
  residences: residence,
  incomes: income,
  emergency_contacts: emergencyContact,
  references: reference,
} as Record<ProfileSection, unknown> as Readonly<Record<ProfileSection, Write<ProfileRecordRow>>>;

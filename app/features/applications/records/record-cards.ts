/*
 * Turns the records of an application into one common card shape, so that a list can show any
 * section without knowing its fields. The table at the end has one function per section; it takes
 * the record, its zero-based position and the formatters for dates, amounts and states. The
 * functions are pure and share the small helpers above them for joining text, contact lines and
 * income titles. Missing values are mostly passed on as null or empty, while most titles fall back
 * to a numbered name.
 */
import { UserNamePipe } from '@app/core/user/user-name.pipe';
import { call, mail } from '@app/features/contacts/contact/shared/view/contact-facts';
import type { AvatarItem } from '@app/ui/display/avatar/avatar.component';
import { PhoneMaskPipe } from '@app/ui/forms/phone/phone-mask.pipe';
import type { Fact } from '@app/ui/patterns/view/facts.component';
import { petTypeI18n, vehicleTypeI18n } from '../api/belongings-labels';
import { incomeTypeI18n } from '../api/income-labels';
import { coApplicantStatus, isCoApplicant } from '../api/co-applicant';
import type { RecordOf, RecordSection } from '../api/record-section';
import { type Income, IncomeTypeHelper } from '../api/renter-profile';

/** How a record looks in its line, and what stands below once that is open. */
export interface RecordCard {
  /**
   * Null is possible because a pet's name is passed through without a numbered fallback.
   */
  title: string | null;
  /** Beside the title. */
  addition?: string | null;
  subtitle?: string | number | null;
  /** In its place on a closed line: once it is open, the facts say so. */
  summary?: string;
  /** What kind it is. */
  note?: string | null;
  /** Of a history, or of somebody who applies as well. */
  status?: string;
  icon: string;
  picture?: AvatarItem | null;
  /** Large, beside the facts. */
  photo?: RecordOf<'pets'>['avatar'];
  /**
   * In display order. A fact that does not apply to the record stays in the list with isShown set
   * to false instead of being removed.
   */
  facts: Fact[];
  /** With markup. */
  details?: string | null;
}

/** As the user has dates, amounts and states written. */
export interface Written {
  /**
   * All three formatters accept null, so the cards hand over stored values without checking them
   * first.
   */
  day: (value: string | null) => string | null;
  amount: (value: number | null) => string | null;
  state: (value: string | null) => string | null;
}

/**
 * Drops whatever is falsy, so gaps leave no double spaces: a make without a model gives just the
 * make. With no parts left the result is an empty string, which lets callers fall back with ||. A
 * number 0 would be dropped as well.
 */
const joined = (...parts: (string | number | null | undefined)[]): string => parts.filter(Boolean).join(' ');

const presentStatus = (isCurrent: boolean): string => (isCurrent ? 'current' : 'previous');

/**
 * The phone is masked only if there is one. With both present the result is "email · phone"; with
 * one missing there is no separator, and with neither it is an empty string.
 */
const reach = ({ email, phone }: { email: string | null; phone: string | null }): string =>
  [email, phone && PhoneMaskPipe.transform(phone)].filter(Boolean).join(' · ');

/** "Manager at Acme". Where nobody has said so, records are counted as they are shown. */
export function incomeTitle({ name, position, type }: Pick<Income, 'name' | 'position' | 'type'>, index: number): string {
  // The index starts at zero and the shown count at one, so index 1 reads "Employment 2".
  const counted = $localize`Employment ${index + 1}`;
  // Income that is not from a job has no position to show, so its name stands alone, and an empty
  // name gives the counted title.
  if (!IncomeTypeHelper.isEmployed(type)) return name || counted;
  // For a job at index 1 without a position but with the name Acme, the lead is "Employment 2" and
  // the title "Employment 2 at Acme". Without a name the lead is the whole title.
  const lead = position || counted;
  return name ? $localize`${lead} at ${name}` : lead;
}

/**
 * The mapped type pairs each key with the record type of its own section, so a section added to
 * RecordSection fails to compile until it has a card here.
 */
export const recordCards: {
  readonly [Section in RecordSection]: (record: RecordOf<Section>, index: number, written: Written) => RecordCard;
} = {
  additional_occupants: (applicant, _index, { day }) => {
    const { profile, relation } = applicant;
    const name = UserNamePipe.getName(profile.name);
    // Decides whether the card has a status at all: spreading false below adds no key, so an
    // occupant who is not applying gets none.
    const isApplying = isCoApplicant(applicant);
    // In the picture, name comes after the spread profile so that the formatted name replaces the
    // profile's own.
    return {
      icon: 'ri-user-line',
      picture: { ...profile, name },
      title: name,
      summary: reach(profile),
      ...(isApplying && { status: coApplicantStatus(applicant) }),
      facts: [
        { label: $localize`Date of birth`, value: day(profile.birthday), test: 'date-of-birth' },
        { label: $localize`Relationship`, value: relation, test: 'relationship' },
        mail($localize`Email`, profile.email),
        call($localize`Phone number`, profile.phone),
      ],
    };
  },
  // One avatar feeds both the small picture and the large photo. Without it the picture is null
  // too, instead of an object holding only a name. The type is checked before the label lookup
  // because it may be unset.
  pets: ({ avatar, breed, name, type, weight }) => ({
    icon: 'ri-baidu-line',
    picture: avatar && { name, avatar },
    photo: avatar,
    title: name,
    subtitle: breed,
    note: type && petTypeI18n[type],
    facts: [{ label: $localize`Weight lb`, value: weight, test: 'pet-weight' }],
  }),
  // The title uses || because joined returns an empty string, not null, when make and model are
  // both missing; the first such vehicle becomes "Vehicle 1".
  vehicles: ({ color, license, license_state, make, model, type, year }, index, { state }) => ({
    icon: 'ri-car-line',
    title: joined(make, model) || $localize`Vehicle ${index + 1}`,
    addition: color,
    subtitle: year,
    note: type && vehicleTypeI18n[type],
    facts: [
      { label: $localize`Registered in`, value: state(license_state), test: 'vehicle-registered-in' },
      { label: $localize`License`, value: license, test: 'vehicle-licence' },
    ],
  }),
  residences: (residence, index, { amount, day }) => {
    // A residence may have no address. The empty object then leaves all four parts undefined,
    // which leads to the numbered title and an empty subtitle.
    const { street_address, city, state, zip } = residence.address ?? {};
    const { is_current, no_manager } = residence;
    // With city Austin, state TX and zip 78701 the subtitle is "Austin, TX 78701"; without the
    // city it is "TX 78701". The no_manager flag switches between two sets of facts: either the
    // own-home line, reading "Yes" if no explanation was given, or the manager's name, email and
    // phone. For the latter two isShown follows the spread, so it overrides any value the helper
    // sets.
    return {
      icon: 'ri-home-4-line',
      title: street_address || $localize`Residence ${index + 1}`,
      subtitle: [city, joined(state, zip)].filter(Boolean).join(', '),
      status: presentStatus(is_current),
      facts: [
        { label: $localize`Move-in date`, value: day(residence.move_in_date), test: 'move-in-date' },
        { label: $localize`Move-out date`, value: day(residence.move_out_date), test: 'move-out-date' },
        { label: $localize`Monthly payment`, value: amount(residence.month_payment), test: 'month-payment' },
        {
          label: $localize`Own home`,
          value: residence.no_manager_explain || $localize`Yes`,
          isShown: no_manager,
          test: 'no-manager-explain',
        },
        { label: $localize`Landlord or manager`, value: residence.manager_name, isShown: !no_manager, test: 'manager-name' },
        { ...mail($localize`Email`, residence.email), isShown: !no_manager },
        { ...call($localize`Phone number`, residence.phone), isShown: !no_manager },
      ],
    };
  },
  incomes: (income, index, { amount, day }) => {
    const { is_current, type } = income;
    // Governs the icon, the status and the job-only facts, using the same check as incomeTitle, so
    // these cannot disagree about one record.
    const isJob = IncomeTypeHelper.isEmployed(type);
    // Returns a copy of the fact that is shown only for a job. Monthly income is left unwrapped
    // because it applies to other income as well.
    const ofJob = (fact: Fact): Fact => ({ ...fact, isShown: isJob });
    return {
      icon: isJob ? 'ri-briefcase-line' : 'ri-money-dollar-circle-line',
      title: incomeTitle(income, index),
      subtitle: incomeTypeI18n[type],
      ...(isJob && { status: presentStatus(is_current) }),
      facts: [
        { label: $localize`Monthly income`, value: amount(income.income), test: 'income' },
        ofJob({ label: $localize`Start date`, value: day(income.start_date), test: 'start-date' }),
        ofJob({ label: $localize`End date`, value: day(income.end_date), test: 'end-date' }),
        ofJob({ label: $localize`Company address`, value: income.address?.formatted_address, test: 'address' }),
        ofJob({ label: $localize`Office number`, value: income.office, test: 'office' }),
        ofJob(call($localize`Work phone`, income.work_phone)),
        ofJob({ label: $localize`Supervisor`, value: income.supervisor_name, test: 'supervisor-name' }),
        ofJob(mail($localize`Supervisor’s email`, income.supervisor_email)),
        ofJob(call($localize`Supervisor’s phone`, income.supervisor_phone)),
      ],
    };
  },
  // The rest object still holds email and phone, which reach reads for the closed line and the
  // facts repeat once it is open. Details are kept apart from the facts because they carry markup.
  emergency_contacts: ({ details, name, relationship, ...contact }, index) => ({
    icon: 'ri-user-heart-line',
    title: name || $localize`Emergency contact ${index + 1}`,
    summary: reach(contact),
    facts: [
      { label: $localize`Relationship`, value: relationship, test: 'relationship' },
      mail($localize`Email`, contact.email),
      call($localize`Phone number`, contact.phone),
    ],
    details,
  }),
  // Unlike an emergency contact, a reference has no details but does have the years known, passed
  // on as stored.
  references: ({ name, relationship, years, ...contact }, index) => ({
    icon: 'ri-user-star-line',
    title: name || $localize`Reference ${index + 1}`,
    summary: reach(contact),
    facts: [
      { label: $localize`Relationship`, value: relationship, test: 'relationship' },
      { label: $localize`Years known`, value: years, test: 'years' },
      mail($localize`Email`, contact.email),
      call($localize`Phone number`, contact.phone),
    ],
  }),
};

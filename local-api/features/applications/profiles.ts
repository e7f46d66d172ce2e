/*
 * Declares the resources for a renter's profile and for the records that hang below it, and the
 * helpers that find them from an application. Each record points to its profile by `profile_id`,
 * and each profile to its application by `application_id`. Visibility climbs the same path: a
 * record asks its profile, and the profile asks its application. `recordSections` ties section
 * names to resources, so that `recordsIn` here and the routes for records can work by name.
 */
import type { ProfileSection } from '@app/features/applications/api/record-section';
import {
  type EmergencyContactRecord,
  type IncomeRecord,
  type PetRecord,
  type ReferenceRecord,
  type RenterProfileRecord,
  type ResidenceRecord,
  type VehicleRecord,
  monthlyIncome,
} from '@app/features/applications/api/renter-profile';
import type { Call } from '../../core/call';
import { type Resource, type RowOf, resource } from '../../core/feature';
import type { Row, Rows } from '../../core/store';
import { rowFiles } from '../files/row-files';
import { applications } from './applications';

/**
 * The link that `visible` follows upwards and `profileOf` follows downwards.
 */
export interface ProfileRow extends RowOf<RenterProfileRecord> {
  application_id: number;
}

interface OfProfile {
  readonly profile_id: number;
}

export type EmergencyContactRow = RowOf<EmergencyContactRecord> & OfProfile;
export type ReferenceRow = RowOf<ReferenceRecord> & OfProfile;
export type IncomeRow = RowOf<IncomeRecord> & OfProfile;
export type ResidenceRow = RowOf<ResidenceRecord> & OfProfile;
export type PetRow = RowOf<PetRecord> & OfProfile;
export type VehicleRow = RowOf<VehicleRecord> & OfProfile;

export const profileFiles = rowFiles('renter_profile');
export const petFiles = rowFiles('pet');

/** Whoever may read the application may read whom it tells of. */
const visible = ({ profile_id }: Row & OfProfile, call: Call): boolean => {
  // `profiles` is declared further down, which works because this runs only on a call, after the
  // module has loaded. A record whose profile cannot be found counts as not visible instead of
  // failing.
  const profile = call.store.find(profiles, profile_id);
  return !!profile && call.sees(profiles, profile);
};
/**
 * Shared by the record resources: the bare key is marked hidden, and `relations` names the profile
 * it points to.
 */
const hidden = { profile_id: true } as const;
const relations = { profile: { of: 'renter_profile', one: 'profile_id' } } as const;

export const emergencyContacts = resource<EmergencyContactRow, EmergencyContactRecord>({
  type: 'emergency_contact',
  visible,
  hidden,
  relations,
});
export const references = resource<ReferenceRow, ReferenceRecord>({ type: 'reference', visible, hidden, relations });
export const incomes = resource<IncomeRow, IncomeRecord>({ type: 'income', visible, hidden, relations });
export const residences = resource<ResidenceRow, ResidenceRecord>({ type: 'residence', visible, hidden, relations });
export const vehicles = resource<VehicleRow, VehicleRecord>({ type: 'vehicle', visible, hidden, relations });
/**
 * Pets differ from the other records by their avatar, which comes from `petFiles` and is not a
 * field of the row.
 */
export const pets = resource<PetRow, PetRecord>({
  type: 'pet',
  visible,
  hidden,
  relations: { ...relations, avatar: petFiles.one('avatar') },
});

/**
 * Worked out from the income rows at each call, so no stored total has to follow when an income is
 * added, changed or removed.
 */
export const incomeOf = (profileId: number, store: Rows): number => monthlyIncome(store.by(incomes, 'profile_id', profileId));

/**
 * Of the driver's license number, the attributes show the last four characters: 02517830 becomes
 * 7830, and a missing number becomes null. The stored row keeps the full value, so code that reads
 * rows directly still sees it.
 */
export const profiles = resource<ProfileRow, RenterProfileRecord>({
  type: 'renter_profile',
  visible: ({ application_id }, call) => {
    const application = call.store.find(applications, application_id);
    return !!application && call.sees(applications, application);
  },
  hidden: { application_id: true },
  attributes: { driver_license_number: ({ driver_license_number }) => driver_license_number?.slice(-4) ?? null },
  relations: {
    avatar: profileFiles.one('avatar'),
    emergency_contacts: { of: 'emergency_contact', by: 'profile_id' },
    references: { of: 'reference', by: 'profile_id' },
    incomes: { of: 'income', by: 'profile_id' },
    residences: { of: 'residence', by: 'profile_id' },
    pets: { of: 'pet', by: 'profile_id' },
    vehicles: { of: 'vehicle', by: 'profile_id' },
    meta: {
      of: 'renter_profile_meta',
      attributes: {
        // Uses the store of the running call, so the figure fits the incomes at that moment.
        income: ({ id }, { store }) => incomeOf(id, store),
      },
    },
  },
});

export type ProfileRecordRow = Row & OfProfile;

interface RecordSection {
  readonly section: ProfileSection;
  readonly resource: Resource<ProfileRecordRow>;
}

/**
 * A section left out here gets no routes from the loop in `recordRoutes`, and `recordsIn` answers
 * an empty list for it.
 */
export const recordSections: readonly RecordSection[] = [
  { section: 'emergency_contacts', resource: emergencyContacts },
  { section: 'references', resource: references },
  { section: 'incomes', resource: incomes },
  { section: 'residences', resource: residences },
  { section: 'pets', resource: pets },
  { section: 'vehicles', resource: vehicles },
];

/**
 * Takes the first profile that points to the application. The `!` rests on the rule that each
 * application passed in has one.
 */
export const profileOf = ({ id }: Row, { store }: Pick<Call, 'store'>): ProfileRow => store.by(profiles, 'application_id', id)[0]!;

/** Those of one section. Occupants have applications of their own. */
export function recordsIn(application: Row, section: string, { store }: Pick<Call, 'store'>): readonly Row[] {
  // Occupants are found among the applications themselves, by the root they share, so they need no
  // entry in `recordSections`.
  if (section === 'additional_occupants') return store.by(applications, 'root_id', application.id);
  const found = recordSections.find((each) => each.section === section);
  // An unknown section name gives an empty list, and the profile is not even looked up.
  return found ? store.by(found.resource, 'profile_id', profileOf(application, { store }).id) : [];
}

export const keepAvatar = profileFiles.keep;
export const avatarOf = profileFiles.one('avatar').made;

import { type ApplicationCustomization, isSectionShown } from '@app/features/applications/api/customization';
import type { Call } from '../../core/call';
import { goesWith, table } from '../../core/feature';
import type { Row } from '../../core/store';
import { type User, userTable } from '../../core/user';
import type { ApplicationRow } from './applications';
import { type ProfileRow, pets, petFiles, profileFiles, profileOf, profiles, recordSections } from './profiles';

/** What a renter has told before. Each application begins with it, and it follows each that is submitted: no landlord reads it. */
interface OwnProfile extends Omit<ProfileRow, 'application_id'> {
  application_id: null;
  owner_id: number;
}

/** They stand beside those of applications: pets, incomes and pictures belong to either, by its id. */
export const ownProfiles = table<OwnProfile>('renter_profile');

export const ownProfileGoes = goesWith(userTable, ownProfiles, 'owner_id');

/** Whoever reads one of them changes nothing of the other, pictures included. */
function copyRecords(call: Call, from: Row, to: Row): void {
  const { store } = call;
  for (const { resource } of recordSections) {
    for (const { id } of store.by(resource, 'profile_id', to.id)) call.removeWhole(resource, id);
    for (const { id, ...record } of store.by(resource, 'profile_id', from.id)) {
      const copy = store.add(resource, { ...record, profile_id: to.id });
      if (resource === pets) petFiles.keep(call, copy.id, { avatar: petFiles.find(call, id, 'avatar') });
    }
  }
  profileFiles.keep(call, to.id, { avatar: profileFiles.find(call, from.id, 'avatar') });
}

const toldIn = ({
  name,
  birthday,
  email,
  phone,
  about,
  employments_explain,
  residences_explain,
  driver_license_number,
  driver_license_state,
}: Omit<ProfileRow, 'application_id'>) => ({
  name,
  birthday,
  email,
  phone,
  about,
  employments_explain,
  residences_explain,
  driver_license_number,
  driver_license_state,
});

const ownOf = ({ store }: Call, { id }: User): OwnProfile | undefined => store.by(ownProfiles, 'owner_id', id)[0];

/** Without an earlier application, what the account says. */
export function fillIn(call: Call, application: ApplicationRow, applicant: User): void {
  const { store } = call;
  const profile = profileOf(application, call);
  const own = ownOf(call, applicant);
  const { firstName: first, lastName: last, email, phone } = applicant;
  store.change(profiles, profile.id, own ? toldIn(own) : { name: { ...profile.name, first, last }, email, phone: phone || profile.phone });
  if (own) copyRecords(call, own, profile);
}

/** The landlord gets none of the records that nobody has asked for. */
export function handIn(call: Call, application: ApplicationRow): void {
  const { me, store } = call;
  const profile = profileOf(application, call);
  const known = ownOf(call, me);
  const told = toldIn(profile);
  const own = known
    ? store.change(ownProfiles, known.id, told)
    : store.add(ownProfiles, { ...told, ssn: null, application_id: null, owner_id: me.id });
  copyRecords(call, profile, own);
  for (const { resource, section } of recordSections) {
    if (isSectionShown(application.customization as ApplicationCustomization, section)) continue;
    for (const { id } of store.by(resource, 'profile_id', profile.id)) call.removeWhole(resource, id);
  }
}

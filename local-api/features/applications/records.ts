/*
 * Builds the create, change and remove routes for each section of a renter's profile from one loop
 * over `recordSections`. Every write first finds the application behind the profile and asks
 * whether it may still be changed. Creating and changing then go through `check`, which returns
 * the values to store, while a pet's photo is kept apart through `petFiles`.
 */
import { type ApplicationCustomization, pointlessFields } from '@app/features/applications/api/customization';
import { ApplicationLimitConfig, type ProfileSection } from '@app/features/applications/api/record-section';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { type Fields, optional, whole } from '../../core/fields';
import type { Writes } from '../../core/routes';
import type { Row } from '../../core/store';
import type { FileRow } from '../files/stored-files';
import { demandOrder } from '../properties/home-records';
import { demandChange } from './application-routes';
import { type ApplicationRow, applications } from './applications';
import { REQUIRED, lackingIn } from './missing';
import { type ProfileRecordRow, petFiles, profiles, recordSections } from './profiles';
import { recordFields } from './record-fields';

/** The days on which a record begins and ends. */
const days = { incomes: ['start_date', 'end_date'], residences: ['move_in_date', 'move_out_date'] } as const;

/**
 * What a new record starts with where null would not do; fields not named here start as null.
 */
const otherwise: Values = { is_current: true, no_manager: false };

type Values = Readonly<Record<string, unknown>>;

const applicationOf = (call: Call, profileId: number): ApplicationRow =>
  call.row(applications, call.row(profiles, profileId).application_id);

/** What makes no sense for the record goes, and what the landlord asks for must be there. */
function check(call: Call, section: ProfileSection, profileId: number, record: Values, before?: Values): Values {
  const application = applicationOf(call, profileId);
  // Comes before the checks of the content, so whoever may not change the application learns
  // nothing about its fields.
  demandChange(application, call);
  // A nested path is cut to its first part: `address.city` clears the whole `address`.
  const pointless = pointlessFields(section, record).map((field) => [field.split('.')[0]!, null]);
  const row: Values = { ...record, ...Object.fromEntries(pointless) };
  // Looks at the row after the clearing, so the landlord's demands are held against what would
  // really be stored.
  const lacking = lackingIn(application.customization as ApplicationCustomization, section, row);
  if (lacking.length) throw invalid(Object.fromEntries(lacking.map((field) => [field, REQUIRED])));
  if (section === 'incomes' || section === 'residences') {
    const [first, last] = days[section];
    const daysOf = (values: Values) => [values[first] as string, values[last] as string] as const;
    // On a change the former days go along for comparison; on creation there are none. An error is
    // reported on the later of the two fields.
    demandOrder(daysOf(row), before && daysOf(before), last);
  }
  // The photo had to be present for the check of required fields, but it is no column of the
  // record.
  const { avatar: _photo, ...values } = row;
  return values;
}

export const recordRoutes = routes((api) => {
  for (const { section, resource } of recordSections) {
    const own: Fields = recordFields[section];
    const empty = Object.fromEntries(Object.keys(own).map((field) => [field, otherwise[field] ?? null]));
    const most = ApplicationLimitConfig.SECTION[section];
    // Only pets have an `avatar` among their fields; for other sections this passes undefined.
    const keepPhoto = (call: Call, { id }: Row, { avatar }: { avatar?: unknown }) => petFiles.keep(call, id, { avatar: avatar as FileRow });
    const writes: Writes<ProfileRecordRow, Fields> = {
      fields: { ...own, profile_id: optional(whole(1, 1e9)) },
      create: ({ profile_id, ...sent }, call) => {
        const id = Number(profile_id);
        // Sent values lie over the empty record, so each field has a value even if the client left
        // it out.
        const values = check(call, section, id, { ...empty, ...sent });
        // With a limit of 5 and 5 records held, the sixth is refused.
        if (call.store.by(resource, 'profile_id', id).length >= most) throw invalid({}, `There can be ${most} at most.`);
        const made = call.store.add(resource, { ...values, profile_id: id });
        // The photo needs the id of the new row, so it follows the adding.
        keepPhoto(call, made, sent);
        return made;
      },
      // A `profile_id` in the request is dropped, so a record cannot move to another profile.
      change: (row, { profile_id: _kept, ...sent }, call) => {
        const avatar = petFiles.one('avatar').made(row, call);
        // The held photo counts as present unless the request sends another, so a required photo
        // need not be sent again. The copy of the row keeps the former days as they were.
        const values = check(call, section, row.profile_id, { avatar, ...row, ...sent }, { ...row });
        keepPhoto(call, row, sent);
        return call.store.change(resource, row.id, values);
      },
      remove: ({ id, profile_id }, call) => {
        // Removing counts as a change of the application and is refused under the same conditions.
        demandChange(applicationOf(call, profile_id), call);
        call.removeWhole(resource, id);
      },
    };
    api.resource(`/renter_profiles/${section}`, resource, writes, { section: applications.section });
  }
});

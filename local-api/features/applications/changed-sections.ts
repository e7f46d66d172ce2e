/*
 * Works out, from the rows a piece of work has changed, which sections of which applications are
 * affected. Four passes look at profile records, profiles, applications and files, and each hands
 * an application id and a section to note, which collects them in one map. A set per application
 * keeps a section from counting twice.
 */
import { ApplicationSectionType, attachmentTypes } from '@app/features/applications/api/information-request';
import type { Work } from '../../core/work';
import { files } from '../files/stored-files';
import { applications, standsAlone } from './applications';
import { profiles, recordSections } from './profiles';

/** What this work changes in applications, wherever it is kept: the sections of each. */
export function changedSections(work: Work): Map<number, Set<ApplicationSectionType>> {
  const { store } = work;
  const changed = new Map<number, Set<ApplicationSectionType>>();
  const note = (id: number | null | undefined, section: ApplicationSectionType) => {
    const application = store.find(applications, id);
    if (!application) return;
    // Changes to an application that doesn't stand alone count for its root, whatever the section:
    // a pet of 204 under root 203 is noted as AdditionalOccupants of 203.
    const [of, part] = standsAlone(application) ? [id!, section] : [application.root_id!, ApplicationSectionType.AdditionalOccupants];
    changed.set(of, (changed.get(of) ?? new Set()).add(part));
  };
  for (const { section, resource } of recordSections) {
    for (const { profile_id } of work.changed(resource)) {
      note(store.find(profiles, profile_id)?.application_id, section as ApplicationSectionType);
    }
  }
  for (const { id, application_id, ssn } of work.changed(profiles)) {
    // The end of the number comes with a screening.
    if (work.former(profiles, id)?.ssn === ssn) note(application_id, ApplicationSectionType.Applicant);
  }
  for (const { id, root_id, preferred_move_in_date, status, user_id } of work.changed(applications)) {
    const former = work.former(applications, id);
    // Whoever applies too changes what is their own.
    if (!former || (!user_id && former.status === status)) note(root_id, ApplicationSectionType.AdditionalOccupants);
    // A new row has no former one, so even a date of null differs from undefined and Applicant is
    // noted too.
    if (former?.preferred_move_in_date !== preferred_move_in_date) note(id, ApplicationSectionType.Applicant);
  }
  for (const { owner, place } of work.changed(files)) {
    const isAttachment = owner?.type === applications.type && attachmentTypes.some((type) => place?.endsWith(type));
    if (isAttachment) note(owner.id, ApplicationSectionType.Attachments);
  }
  return changed;
}

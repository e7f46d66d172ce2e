import { ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import { beforeLanding, job } from '../../core/feature';
import { MILLISECONDS_PER_DAY, MINUTES_PER_DAY, millisecondsOf, toServerTime } from '../../core/time';
import type { Work } from '../../core/work';
import { type ApplicationRow, applications } from './applications';
import { forgetFee } from './fee';
import { profiles, recordSections } from './profiles';

const DAYS = 5;

/** Rows of the seeds hold moments in another form. */
const changedAt = ({ updated_at }: ApplicationRow): number => millisecondsOf(updated_at.slice(0, 19));

const endOf = (application: ApplicationRow): number => changedAt(application) + DAYS * MILLISECONDS_PER_DAY;

/** Landlords keep theirs. */
const isEnding = ({ status, user_id }: ApplicationRow): boolean => !!user_id && ApplicationStatusHelper.isDraft(status);

export const deletionOf = (application: ApplicationRow): string | null => (isEnding(application) ? toServerTime(endOf(application)) : null);

/** Its files go with it, and what they hold as soon as no copy is left. */
export function removeApplication(work: Work, application: ApplicationRow): void {
  forgetFee(work, application);
  work.removeWhole(applications, application.id);
}

/** Some days after the last change. */
export const draftEnding = job<{ id: number }>('delete a draft', ({ id }, work) => {
  const application = work.store.find(applications, id);
  if (!application || !isEnding(application)) return;
  const left = endOf(application) - work.time;
  if (left > 0) work.later(draftEnding, left / 60_000, { id });
  else removeApplication(work, application);
});

export const endLater = (work: Work, { id }: ApplicationRow): void => work.later(draftEnding, DAYS * MINUTES_PER_DAY, { id });

/** Whatever is written down in a draft is a change of it, wherever it is kept. */
export const writtenDrafts = beforeLanding((work) => {
  const { store } = work;
  const written = [
    ...work.changed(profiles),
    ...recordSections.flatMap(({ resource }) => work.changed(resource)).flatMap(({ profile_id }) => store.find(profiles, profile_id) ?? []),
  ];
  for (const id of new Set(written.map(({ application_id }) => application_id))) {
    const application = store.find(applications, id);
    const isStamped = store.changes.get(applications.type)?.has(id);
    if (application && !isStamped) store.change(applications, id, { updated_at: work.stamp(application.updated_at) });
  }
});

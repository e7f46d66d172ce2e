/*
 * Shows applications in the global search and keeps their history on the timeline. The search
 * entry is built from the profile, the status and the home. The two remember functions compare
 * each changed row with its former state in the same piece of work: one writes down what was
 * altered after handing in, the other each new status.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { applicationStatusIconBadge } from '@app/features/applications/api/application-labels';
import { applicationSectionI18n } from '@app/features/applications/api/information-request-labels';
import { ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import { GlobalSearchType } from '@app/shell/search/global-search';
import type { Work } from '../../core/work';
import { homeOf } from '../properties/properties';
import { searched } from '../search/searched.part';
import { remember } from '../timeline/history';
import { timeline } from '../timeline/timeline.part';
import { applications, standsAlone } from './applications';
import { changedSections } from './changed-sections';
import { profileOf } from './profiles';

export const applicationSearch = searched(applications, GlobalSearchType.Applications, (application, call) => {
  const { name } = profileOf(application, call);
  const title = [name.first, name.last].filter(Boolean).join(' ') || name.company;
  // Without any name there is nothing to list, and somebody added to another application has no
  // entry of their own.
  if (!title || !standsAlone(application)) return undefined;
  const home = application.property_id && homeOf(application, call.store);
  const description = [applicationStatusIconBadge[application.status].text, home].filter(Boolean).join(', ');
  return { system_type: ApplicationStatusHelper.isDraft(application.status) ? 'draft' : 'application', title, description };
});

export const applicationTimeline = timeline(EntityKind.Application, applications);

/** What is changed once it was handed in, whoever does it. */
export function rememberChanges(work: Work): void {
  const tell = (id: number, text: string) => remember(work, EntityKind.Application, id, TimelineAction.ChangedPart, { text });
  for (const [id, sections] of changedSections(work)) {
    if (isHandedIn(work, id)) tell(id, [...sections].map((section) => applicationSectionI18n[section]).join(', '));
  }
  for (const { id, unit_id, root_id } of work.changed(applications)) {
    // A home is noted only on the first application, not once more for each person added to it.
    // The `!` holds because isHandedIn has already found the former row.
    if (!root_id && isHandedIn(work, id) && work.former(applications, id)!.unit_id !== unit_id) tell(id, 'Property');
  }
}

/**
 * Goes by the status before this work. If a draft is filled in and submitted in one go, the former
 * status is still a draft, so no changed part is noted, only the step. New rows and deleted ones
 * don't count either.
 */
function isHandedIn(work: Work, id: number): boolean {
  const former = work.former(applications, id);
  return !!former && !!work.store.find(applications, id) && !ApplicationStatusHelper.isDraft(former.status);
}

/** Each step of it, whoever has taken it. */
export function rememberSteps(work: Work): void {
  for (const { id, status } of work.changed(applications)) {
    // An application that starts out beyond the draft has no former status, so its first one is
    // noted too.
    if (ApplicationStatusHelper.isDraft(status) || work.former(applications, id)?.status === status) continue;
    remember(work, EntityKind.Application, id, TimelineAction.ChangedStatus, { text: applicationStatusIconBadge[status].text });
  }
}

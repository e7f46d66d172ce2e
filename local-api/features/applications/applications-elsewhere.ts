import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { applicationStatusIconBadge } from '@app/features/applications/api/application-labels';
import { ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import { GlobalSearchType } from '@app/shell/search/global-search';
import type { Work } from '../../core/work';
import { homeOf } from '../listings/listings';
import { searched } from '../search/searched.part';
import { remember } from '../timeline/history';
import { timeline } from '../timeline/timeline.part';
import { applications, standsAlone } from './applications';
import { profileOf } from './profiles';

export const applicationSearch = searched(applications, GlobalSearchType.Applications, (application, call) => {
  const { name } = profileOf(application, call);
  const title = [name.first, name.last].filter(Boolean).join(' ') || name.company;
  if (!title || !standsAlone(application)) return undefined;
  const home = application.property_id && homeOf(application, call.store);
  const description = [applicationStatusIconBadge[application.status].text, home].filter(Boolean).join(', ');
  return { system_type: ApplicationStatusHelper.isDraft(application.status) ? 'draft' : 'application', title, description };
});

export const applicationTimeline = timeline(EntityKind.Application, applications);

/** Each step of it, whoever has taken it. */
export function rememberSteps(work: Work): void {
  for (const { id, status } of work.changed(applications)) {
    if (ApplicationStatusHelper.isDraft(status) || work.former(applications, id)?.status === status) continue;
    remember(work, EntityKind.Application, id, TimelineAction.ChangedStatus, { text: applicationStatusIconBadge[status].text });
  }
}

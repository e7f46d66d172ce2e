import { type Portal, portalOf } from '@app/core/portals/portal';
import { NotificationGroupKey as Key } from '@app/features/account-settings/api/notification-group-key';
import { maintenanceStatusI18n } from '@app/features/maintenance/api/maintenance-labels';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { MaintenanceStatus } from '@app/features/maintenance/api/maintenance-terms';
import type { Call } from '../../core/call';
import { userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { changesOf } from '../feed/changes';
import { mailNews } from '../feed/feed';
import { feedNews } from '../feed/feed-news.part';
import { homeFor } from '../feed/hidden-names';
import { accountName } from '../feed/texts';
import { homeOf } from '../properties/properties';
import { actorFor } from './request-news';
import { numberAt, requests } from './requests';

const { Archived, InReview, Resolved } = MaintenanceStatus;

/** Steps of which this role reads nothing under the bell. Owners hear of what they have to decide. */
function switchFor(portal: Portal | undefined, isNew: boolean, status: MaintenanceStatus | undefined): Key | undefined {
  if (portal === 'owner') return undefined;
  if (isNew) return portal === 'tenant' ? Key.MaintenanceNewRequest : undefined;
  if (!status || status === Archived || (status === InReview && portal === 'landlord')) return undefined;
  if (status !== Resolved) return Key.MaintenanceStatusChanges;
  return portal === 'professional' ? Key.MaintenanceRequestResolved : undefined;
}

export const requestMails = feedNews((work: Work & Partial<Pick<Call, 'user'>>) => {
  const { store } = work;
  for (const { now, before } of changesOf(work, requests)) {
    const { accounts, author_id, id, landlord_id, place, property_id, status, title } = now;
    const changed = before && before.status !== status ? status : undefined;
    for (const accountId of accounts) {
      const isNew = !before?.accounts.includes(accountId);
      const about = switchFor(portalOf(store.find(userTable, accountId)?.role), isNew, changed);
      if (!about || (accountId === author_id && isNew)) continue;
      const by = isNew ? accountName(landlord_id ?? author_id, store) : actorFor(accountId, work);
      mailNews(work, { accountId, section: 'workorders', property_id }, about, (reader) => ({
        subject: `${isNew ? 'New maintenance request' : maintenanceStatusI18n[status]}: ${title}`,
        text: [
          `Request #${id}${by && `, ${isNew ? 'from' : 'changed by'} ${by}`}`,
          property_id ? homeFor(reader, homeOf(now, store), '') : place?.name,
        ]
          .filter(Boolean)
          .join('\n'),
        link: MaintenanceRoute.View(numberAt(now, accountId)),
      }));
    }
  }
});

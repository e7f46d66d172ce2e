import { ConnectionStatus } from '@app/core/model/connection-status';
import { connectionStatusI18n } from '@app/core/model/connection-status-i18n';
import type { FilterField } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { contactTypeI18n } from '../api/contact-labels';
import { ContactStatus } from '../api/contact-status';
import { ContactType } from '../api/contact-type';

/** For the key `contact_type` of a list: its label is that of the role, followed by " type". */
export const contactTypeFilterElement = (label = $localize`Type`): FilterField => ({
  label,
  options: transMapper(contactTypeI18n),
  default: ContactType.Active,
  neutral: ContactType.Active,
  archived: ContactType.Archived,
});

/** For the key `statuses`. */
export const connectionFilterElement: FilterField = {
  label: $localize`Connection`,
  options: transMapper(connectionStatusI18n),
  suggested: ConnectionStatus.Connected,
};

/** What the host calls them. */
export const connectionStatuses: Record<ConnectionStatus, ContactStatus[]> = {
  [ConnectionStatus.Connected]: [ContactStatus.Accepted],
  [ConnectionStatus.NotConnected]: [ContactStatus.Draft, ContactStatus.Pending, ContactStatus.Declined, ContactStatus.Closed],
};

/*
 * Defines the filters of the owner list and their types. The one `ownerListFilter` serves both the
 * route, which takes its address and parameters from it, and the list page, which loads by it.
 */
import type { ConnectionStatus } from '@app/core/model/connection-status';
import { UserClientRole } from '@app/core/user/user-role';
import { userClientRoleI18n } from '@app/core/user/user-role-i18n';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { UserClientRecord } from '../../contact/api/user-client';
import { connectionFilterElement, contactTypeFilterElement } from '../../contact/shared/contact-filter-elements';
import { OwnerType } from '../api/owner-agreement';
import { agreementStatusI18n, ownerTypeI18n } from '../api/owner-labels';

/** Owners by what the page asks of them. */
export interface ListedOwnerRecord extends Pick<UserClientRecord, 'type' | 'attributes' | 'sorts'> {
  /**
   * Picks the filters this page offers from those of all contacts. `statuses` is typed anew, as
   * the page holds a connection status that the list translates when it loads.
   */
  filters: Pick<
    UserClientRecord['filters'],
    'contact_type' | 'assigned_property_id' | 'owner_contact_type' | 'owner_agreement_status' | 'search'
  > & { statuses: ConnectionStatus };
}

/**
 * A suggested value is not applied by itself: the first load goes without it, and it is sent once
 * the user opens the filter and applies it. The options of the choices come from the label maps,
 * so a new label there becomes a new option here.
 */
export const ownerListFilter = new ListFilter<ListedOwnerRecord>({
  contact_type: contactTypeFilterElement($localize`${userClientRoleI18n[UserClientRole.Owner]}:role: type`),
  assigned_property_id: { label: $localize`Assigned property`, isMultiple: true },
  owner_contact_type: { label: $localize`Agreement`, options: transMapper(ownerTypeI18n), suggested: OwnerType.WithAgreement },
  owner_agreement_status: { label: $localize`Agreement status`, options: transMapper(agreementStatusI18n), isMultiple: true },
  statuses: { ...connectionFilterElement, isAlwaysVisible: false },
});

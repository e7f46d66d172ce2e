/*
 * Defines the filters of the service pro list: their labels, options and dependencies, in one
 * ListFilter object. The route states take their address pattern and parameters from it, so a
 * filter added here also reaches the address of the list.
 */
import type { ConnectionStatus } from '@app/core/model/connection-status';
import { UserClientRole } from '@app/core/user/user-role';
import { userClientRoleI18n } from '@app/core/user/user-role-i18n';
import { ProfessionalCategoriesService } from '@app/features/professional-categories/api/professional-categories.service';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import type { UserClientRecord } from '../../contact/api/user-client';
import { connectionFilterElement, contactTypeFilterElement } from '../../contact/shared/contact-filter-elements';

/** Service pros by what the page asks of them. */
export interface ListedProfessionalRecord extends Pick<UserClientRecord, 'type' | 'attributes' | 'sorts'> {
  filters: Pick<UserClientRecord['filters'], 'contact_type' | 'category_id' | 'subcategory_id' | 'search'> & { statuses: ConnectionStatus };
}

/**
 * The main categories are read once, when this module loads, and the service is made with new
 * because no injector is at hand there. Naming subcategory_id as dependent ties the chosen
 * services to their category.
 */
export const professionalListFilter = new ListFilter<ListedProfessionalRecord>({
  contact_type: contactTypeFilterElement($localize`${userClientRoleI18n[UserClientRole.Professional]}:role: type`),
  category_id: {
    label: $localize`Category & Sub-category`,
    options: new ProfessionalCategoriesService().getMainCategoryOptions(),
    dependentKeys: ['subcategory_id'],
  },
  subcategory_id: { isMultiple: true },
  statuses: connectionFilterElement,
});

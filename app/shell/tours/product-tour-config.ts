import { NavigationMainGroup } from '@app/core/portals/navigation';
import { ProductTourKey } from './product-tour';

export interface ProductTourStep {
  key: ProductTourKey;
  /** Of the navigation: it has to be open for the step. */
  group?: NavigationMainGroup;
  /** Where the entry leads that the step explains. */
  route?: string;
}

/** The landlord's tour: through the header, then into the sidebar. */
export const PRODUCT_TOUR_CONFIG: readonly ProductTourStep[] = [
  { key: ProductTourKey.MenuSwitcher },
  { key: ProductTourKey.Notifications },
  { key: ProductTourKey.GlobalSearch },
  { key: ProductTourKey.Messenger },
  { key: ProductTourKey.ResourceCenter },
  { key: ProductTourKey.Account },
  { key: ProductTourKey.Owners, group: NavigationMainGroup.Contacts, route: '/users/owners' },
  { key: ProductTourKey.ManagementTools, group: NavigationMainGroup.Accounting, route: '/management_tools' },
  { key: ProductTourKey.Forms, group: NavigationMainGroup.Documents, route: '/documents/system' },
];

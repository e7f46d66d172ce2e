import { NavigationMainGroup } from '../landlord/landlord-navigation';
import { ProductTourKey } from './product-tour';

export interface ProductTourStep {
  key: ProductTourKey;
  /** Of the navigation: it has to be open for the step. */
  group?: NavigationMainGroup;
}

/** The landlord's tour: through the header, then into the sidebar. */
export const PRODUCT_TOUR_CONFIG: readonly ProductTourStep[] = [
  { key: ProductTourKey.MenuSwitcher },
  { key: ProductTourKey.Notifications },
  { key: ProductTourKey.GlobalSearch },
  { key: ProductTourKey.Messenger },
  { key: ProductTourKey.ResourceCenter },
  { key: ProductTourKey.Account },
  { key: ProductTourKey.Owners, group: NavigationMainGroup.Contacts },
  { key: ProductTourKey.ManagementTools, group: NavigationMainGroup.Accounting },
  { key: ProductTourKey.Forms, group: NavigationMainGroup.Documents },
];

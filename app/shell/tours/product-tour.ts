export enum ProductTourStatus {
  Skipped = 'skipped',
  Finished = 'finished',
  Started = 'started',
  Required = 'required',
}

/** How far a user has come. New users have no such record yet. */
export interface ProductTour {
  id: number | string;
  status: ProductTourStatus;
  passed_steps: ProductTourKey[];
  last_step: ProductTourKey | null;
  finished_at: string | null;
}

/** What the tour explains. */
export enum ProductTourKey {
  MenuSwitcher = 'menu_switcher',
  Notifications = 'notifications',
  GlobalSearch = 'global_search',
  Messenger = 'messenger',
  ResourceCenter = 'resource_center',
  Account = 'account',
  Owners = 'owners',
  ManagementTools = 'management_tools',
  Forms = 'forms',
}

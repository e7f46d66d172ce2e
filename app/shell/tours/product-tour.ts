/*
 * Describes the user's progress as it is kept on the server, and names the steps of the tour. It
 * also adds the record to the type of the user, where `ensureRecord()` looks for it first.
 */
import type { Model } from '@app/core/http/api-record';

/**
 * The values are sent to the server as they stand.
 */
export enum ProductTourStatus {
  Skipped = 'skipped',
  Finished = 'finished',
  Started = 'started',
  Required = 'required',
}

/** How far a user has come. */
export interface ProductTourRecord {
  type: 'product_tour';
  attributes: {
    status: ProductTourStatus;
    passed_steps: ProductTourKey[];
    last_step: ProductTourKey | null;
    finished_at: string | null;
  };
}

export type ProductTour = Model<ProductTourRecord, number | string>;

declare module '@app/core/user/user' {
  interface UserAttributes {
    /** New users have none yet. */
    product_tour?: ProductTour | null;
  }
}

/** What the tour explains. */
export enum ProductTourKey {
  /**
   * Templates use these values for the `key` of an item.
   */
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

import type { Model } from '@app/core/http/api-record';

/** How deep a category lies in the tree. */
export enum MaintenanceCategory {
  First = 1,
  Second = 2,
  Third = 3,
  Fourth = 4,
}

export interface MaintenanceCategoryRecord {
  type: 'maintenance_request_category';
  attributes: {
    name: string;
    level: MaintenanceCategory;
    /** None for a main category. */
    parent_id: number | null;
    /** Among those of the same parent. */
    position: number;
  };
}

export type MaintenanceCategoryItem = Model<MaintenanceCategoryRecord, number>;

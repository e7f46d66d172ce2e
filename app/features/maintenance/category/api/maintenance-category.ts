import type { Model } from '@app/core/http/api-record';

/** How deep a category lies. */
export enum MaintenanceCategory {
  First = 1,
  Second = 2,
  /** Issues. */
  Third = 3,
  /** Sub-issues. */
  Fourth = 4,
}

/** What is wrong: a request names the narrowest that fits. */
export interface MaintenanceCategoryRecord {
  type: 'maintenance_request_category';
  attributes: {
    name: string;
    level: MaintenanceCategory;
    parent_id: number | null;
    /** Among those with the same parent. */
    position: number;
    /** The address of one that staff have chosen. */
    picture: string | null;
  };
}

export type MaintenanceCategoryItem = Model<MaintenanceCategoryRecord, number>;

export enum MaintenanceMainCategory {
  Plumbing = 1,
  Appliances = 2,
  Household = 3,
  Outdoors = 4,
  Electrical = 5,
  HouseExterior = 6,
  /** Of old requests. Nobody can choose it any more. */
  Other = 7,
}

/** The application brings pictures of these, by their numbers. */
export const isDrawnCategory = (id: number): boolean => id in MaintenanceMainCategory && id !== MaintenanceMainCategory.Other;

// Those below them that screens and the table of equipment know by name.

export enum MaintenancePlumbingCategory {
  Toilet = 8,
  Sink = 9,
  Leak = 10,
  ShowerTub = 11,
  Sprinklers = 12,
  Other = 13,
}

export enum MaintenanceApplianceCategory {
  Refrigerator = 14,
  Dishwasher = 15,
  HeatingCooling = 16,
  LaundryVendor = 17,
  OvenStove = 18,
  WaterHeater = 19,
  Other = 20,
}

export enum MaintenanceHouseholdCategory {
  DoorsWindows = 21,
  Flooring = 22,
  WallsCabinets = 23,
  Cleaning = 24,
  PestControl = 25,
  Other = 26,
  Ceiling = 590,
}

export enum MaintenanceOutdoorsCategory {
  Landscaping = 27,
  FencingRoof = 28,
  Pool = 29,
  GarbageRubbish = 30,
  PorchWalkways = 31,
  Parking = 32,
  Other = 588,
}

export enum MaintenanceElectricalCategory {
  Lights = 33,
  Outlets = 34,
  CeilingFan = 35,
  Communication = 36,
  Other = 587,
}

export enum MaintenanceExteriorCategory {
  RoofGutters = 37,
  SidingExterior = 38,
  ACCondenser = 39,
  Concrete = 40,
  DoorsWindows = 41,
  Other = 586,
}

/** Of what a home is inspected: `in` by the tenant, `out` by the landlord. */
export enum InspectionType {
  In = 'in',
  Out = 'out',
}

export enum InspectionStatus {
  Pending = 'pending',
  /** It is signed, and stays as it is. */
  Ready = 'ready',
  /** Nobody has signed it in time. */
  Expired = 'expired',
}

export enum InspectionCondition {
  Good = 'good',
  Fair = 'fair',
  Damaged = 'damaged',
}

/** What is looked at in a room. */
export enum InspectionRecordType {
  Balconies = 'balconies',
  BaseboardsMoldings = 'baseboards_moldings',
  CabinetsDrawers = 'cabinets_drawers',
  Doors = 'doors',
  ExternalDoorsAndLocks = 'external_doors_and_locks',
  FencesGates = 'fences_gates',
  FloorCovering = 'floor_covering',
  Furniture = 'furniture',
  LightFixtures = 'light_fixtures',
  LightFixturesLamps = 'light_fixtures_lamps',
  Mirror = 'mirror',
  OutsideLights = 'outside_lights',
  Refrigerator = 'refrigerator',
  ShowerAndTub = 'shower_and_tub',
  SinkAndFaucet = 'sink_and_faucet',
  SinkGarbageDisposalFaucet = 'sink_garbage_disposal_faucet',
  StoveOvenRangeHoodBroilerPansBurners = 'stove_oven_range_hood_broiler_pans_burners',
  Toilet = 'toilet',
  WallsAndCeiling = 'walls_and_ceiling',
  Water = 'water',
  Windows = 'windows',
  YardPatioDeck = 'yard_patio_deck',
  Other = 'other',
}

export class InspectionLimits {
  static readonly DESCRIPTION = 500;
  static readonly TITLE = 255;
  /** Of one record. */
  static readonly PHOTOS = 10;
  /** In days, for a move-in inspection. */
  static readonly TIME = 10;
}

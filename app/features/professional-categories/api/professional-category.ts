/** What service pros work in, as the host numbers it. No number stands for two things, not even among the services below. */
export enum ProfessionalCategory {
  /**
   * Lies between two of its own services, 101 and 103, so a category can't be worked out from a
   * range of numbers.
   */
  Cleaning = 102,
  GeneralProviders = 39,
  HandymanRepairs = 120,
  HomeServices = 150,
  LandlordServices = 170,
  Plumbing = 200,
  /**
   * Has no services below it and is chosen as it is.
   */
  Other = 37,
}

/**
 * Skips 102, which is the category itself. The numbers have gaps, so don't count on them being
 * consecutive.
 */
export enum ProfessionalCleaning {
  CarpetCleaning = 101,
  CommercialCleaningServices = 103,
  DeclutterAndOrganizing = 104,
  DebrisRemoval = 105,
  ExiteriorSurface = 106,
  HouseCleaning = 107,
  SteamCleaning = 108,
  WindowCleaning = 109,
  Other = 112,
}

/**
 * Follows its category, 120.
 */
export enum ProfessionalHandymanRepair {
  FlooringContractors = 121,
  GeneralContractor = 122,
  GuttersAndDrainage = 123,
  HomeInspections = 124,
  Masonry = 125,
  PaintingAndDrywall = 126,
  RepairsAndEquipment = 127,
  RoofingContractors = 128,
  Other = 129,
}

export enum ProfessionalHomeService {
  ApplianceRepair = 151,
  CabinetsAndRefinishing = 152,
  Electricians = 153,
  HeatingAndAC = 154,
  Landscaping = 155,
  LawnMowing = 156,
  Locksmith = 157,
  ApplianceInstallation = 158,
  PestControl = 159,
  SecurityCamerasSurveillance = 160,
  SnowRemoval = 161,
  /**
   * Each enum has an Other with a number of its own; this one is 162, not 37.
   */
  Other = 162,
}

export enum ProfessionalLandlordService {
  Eviction = 171,
  LeasingAgent = 172,
  PropertyManagementServices = 173,
  Realtor = 174,
  Other = 175,
}

/**
 * Runs from 201, as 200 is the category.
 */
export enum ProfessionalPlumbing {
  PlumbersAndLeakDetection = 201,
  PoolServices = 202,
  SolarHeating = 203,
  SprinklerAndSewer = 204,
  WaterConditioning = 205,
  Other = 206,
}

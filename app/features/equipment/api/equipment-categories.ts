/** Their ids and those of all sub-categories are one row of numbers: a piece of equipment holds the narrowest that fits. */
export enum EquipmentMainCategory {
  Appliance = 1,
  Exterior = 2,
  Household = 3,
  Pool = 4,
  Yard = 5,
  /** Has no sub-categories. */
  Other = 6,
}

/**
 * Ids run on across the enums, with 14, 49, 74 and 79 unused, and must stay unique among them all:
 * mainCategoryOf returns the first main category whose list holds the id.
 */
export enum EquipmentApplianceCategory {
  ACCondenser = 7,
  AirConditioner = 8,
  AirIoniser = 9,
  Boiler = 10,
  ClothesDryer = 11,
  Dishwasher = 12,
  ElectricWaterBoiler = 13,
  Oven = 15,
  GarbageDisposal = 16,
  Generator = 17,
  HeaterFurnace = 18,
  WaterHeater = 19,
  MicrowaveOven = 20,
  OvenRange = 21,
  RadiatorHeating = 22,
  Refrigerator = 23,
  Stove = 24,
  Television = 25,
  ToasterBlender = 26,
  VacuumCleaner = 27,
  VendingMachine = 28,
  WashingMachine = 29,
  WaterFilter = 30,
  WaterSoftener = 31,
  Other = 32,
  /**
   * From here on the ids leave the block above: 80, 83 and 86 are appliances, while 81 belongs to
   * the pool and 84 to the household. A main category can therefore be found by membership only,
   * not by comparing ranges.
   */
  ExhaustHood = 80,
  ApplianceInternetModem = 83,
  WasherDryerHookups = 86,
}

export enum EquipmentExteriorCategory {
  ElectricMeter = 33,
  GarageDoor = 34,
  GasMeter = 35,
  Gutters = 36,
  Lockbox = 37,
  Plumbing = 38,
  Roof = 39,
  Siding = 40,
  Structures = 41,
  WaterMeter = 42,
  Other = 43,
  ElectricFence = 69,
  MotionSensors = 71,
  ExteriorSecurityCameras = 73,
}

export enum EquipmentHouseholdCategory {
  AlarmSystem = 44,
  Bed = 45,
  Blinds = 46,
  CabinetFurniture = 47,
  CarbonMonoxideDetector = 48,
  FireSprinklers = 50,
  ChimneyFireplace = 51,
  LightsPlugsFans = 52,
  SmokeDetector = 53,
  Thermostat = 54,
  Toilet = 55,
  Other = 56,
  Flooring = 67,
  Doors = 68,
  HouseholdSecurityCameras = 75,
  AlarmKeyPad = 76,
  FireHose = 77,
  FireExtinguisher = 78,
  HouseholdInternetModem = 84,
  CctvCameras = 85,
}

export enum EquipmentPoolCategory {
  HotTubSpa = 57,
  PoolFilters = 58,
  Pump = 59,
  PumpHouse = 60,
  Other = 61,
  PoolGateLockKeypad = 70,
  PanicButtonEmergencyPhone = 72,
  PressurePump = 81,
  WaterTransferPump = 82,
}

export enum EquipmentYardCategory {
  FenceGate = 62,
  IrrigationSprinklers = 63,
  OutsideFaucets = 64,
  SepticAndSewer = 65,
  Other = 66,
}

/**
 * A numeric enum also maps its values back to names, so Object.values gives both and the filter
 * drops the names. Of the yard enum 62 to 66 remain, in the order of declaration.
 */
const idsOf = (category: object): readonly number[] => Object.values(category).filter((value) => typeof value === 'number');

/**
 * Read by mainCategoryOf and equipmentCategoryIds, and built once as the module loads. The Record
 * type demands an entry for a new main category. The empty list of Other makes
 * equipmentCategoryIds offer 6 itself, whereas 1 to 5 give way to their sub-categories.
 */
const subCategories: Readonly<Record<EquipmentMainCategory, readonly number[]>> = {
  [EquipmentMainCategory.Appliance]: idsOf(EquipmentApplianceCategory),
  [EquipmentMainCategory.Exterior]: idsOf(EquipmentExteriorCategory),
  [EquipmentMainCategory.Household]: idsOf(EquipmentHouseholdCategory),
  [EquipmentMainCategory.Pool]: idsOf(EquipmentPoolCategory),
  [EquipmentMainCategory.Yard]: idsOf(EquipmentYardCategory),
  [EquipmentMainCategory.Other]: [],
};

/** Above a sub-category; nothing for a main one. */
export const mainCategoryOf = (id: number): EquipmentMainCategory | null =>
  idsOf(EquipmentMainCategory).find((main) => subCategories[main as EquipmentMainCategory].includes(id)) ?? null;

/** What a piece of equipment can be: a main category only where it has no others below. */
export const equipmentCategoryIds: readonly number[] = Object.entries(subCategories).flatMap(([main, ids]) =>
  ids.length ? ids : [Number(main)],
);

/*
 * Holds the translated names of all equipment categories and puts together the full name of one.
 * Each enum has its own table, typed by that enum, so an id without a label does not compile. The
 * sub-category tables are then joined under their main category, and equipmentCategoryName goes
 * from an id to its main category and from there into both levels. The texts are translated once,
 * as the module loads, so translations have to be in place before it is imported.
 */
import {
  EquipmentApplianceCategory as Appliance,
  EquipmentExteriorCategory as Exterior,
  EquipmentHouseholdCategory as Household,
  EquipmentMainCategory,
  EquipmentPoolCategory as Pool,
  EquipmentYardCategory as Yard,
  mainCategoryOf,
} from './equipment-categories';

/**
 * Also the names of categories that stand alone: 6 has nothing above it and is shown as plain
 * "Other".
 */
export const equipmentMainCategoryI18n: Record<EquipmentMainCategory, string> = {
  [EquipmentMainCategory.Appliance]: $localize`Appliance`,
  [EquipmentMainCategory.Exterior]: $localize`Exterior`,
  [EquipmentMainCategory.Household]: $localize`Household`,
  [EquipmentMainCategory.Pool]: $localize`Pool`,
  [EquipmentMainCategory.Yard]: $localize`Yard`,
  [EquipmentMainCategory.Other]: $localize`Other`,
};

/**
 * Integer keys are enumerated in ascending order, however the lines are arranged. Other (32) thus
 * comes before 80, 83 and 86, and a list that wants it last has to sort.
 */
const appliances: Record<Appliance, string> = {
  [Appliance.ACCondenser]: $localize`AC condenser`,
  [Appliance.AirConditioner]: $localize`Air conditioner`,
  [Appliance.AirIoniser]: $localize`Air ioniser`,
  [Appliance.Boiler]: $localize`Boiler`,
  [Appliance.ClothesDryer]: $localize`Clothes dryer`,
  [Appliance.Dishwasher]: $localize`Dishwasher`,
  [Appliance.ElectricWaterBoiler]: $localize`Electric water boiler`,
  [Appliance.Oven]: $localize`Oven`,
  [Appliance.GarbageDisposal]: $localize`Garbage disposal`,
  [Appliance.Generator]: $localize`Generator`,
  [Appliance.HeaterFurnace]: $localize`Heater and furnace`,
  [Appliance.WaterHeater]: $localize`Water heater`,
  [Appliance.MicrowaveOven]: $localize`Microwave oven`,
  [Appliance.OvenRange]: $localize`Oven range`,
  [Appliance.RadiatorHeating]: $localize`Radiator heating`,
  [Appliance.Refrigerator]: $localize`Refrigerator`,
  [Appliance.Stove]: $localize`Stove`,
  [Appliance.Television]: $localize`Television`,
  [Appliance.ToasterBlender]: $localize`Toaster and blender`,
  [Appliance.VacuumCleaner]: $localize`Vacuum cleaner`,
  [Appliance.VendingMachine]: $localize`Vending machine`,
  [Appliance.WashingMachine]: $localize`Washing machine`,
  [Appliance.WaterFilter]: $localize`Water filter`,
  [Appliance.WaterSoftener]: $localize`Water softener`,
  [Appliance.Other]: $localize`Other`,
  [Appliance.ExhaustHood]: $localize`Exhaust hood`,
  [Appliance.ApplianceInternetModem]: $localize`Internet modem`,
  [Appliance.WasherDryerHookups]: $localize`Washer and dryer hookups`,
};

/**
 * Some labels occur under two main categories: "Security cameras" is 73 here and 75 in the
 * household. The label alone does not identify a category, the id or the full name does.
 */
const exterior: Record<Exterior, string> = {
  [Exterior.ElectricMeter]: $localize`Electric meter`,
  [Exterior.GarageDoor]: $localize`Garage door`,
  [Exterior.GasMeter]: $localize`Gas meter`,
  [Exterior.Gutters]: $localize`Gutters`,
  [Exterior.Lockbox]: $localize`Lockbox`,
  [Exterior.Plumbing]: $localize`Plumbing`,
  [Exterior.Roof]: $localize`Roof`,
  [Exterior.Siding]: $localize`Siding`,
  [Exterior.Structures]: $localize`Structures`,
  [Exterior.WaterMeter]: $localize`Water meter`,
  [Exterior.Other]: $localize`Other`,
  [Exterior.ElectricFence]: $localize`Electric fence`,
  [Exterior.MotionSensors]: $localize`Motion sensors`,
  [Exterior.ExteriorSecurityCameras]: $localize`Security cameras`,
};

/**
 * "Internet modem" is 84 here and 83 among the appliances; the enum members carry the main
 * category in their names, the labels do not.
 */
const household: Record<Household, string> = {
  [Household.AlarmSystem]: $localize`Alarm system`,
  [Household.Bed]: $localize`Bed`,
  [Household.Blinds]: $localize`Blinds`,
  [Household.CabinetFurniture]: $localize`Cabinets and furniture`,
  [Household.CarbonMonoxideDetector]: $localize`Carbon monoxide detector`,
  [Household.FireSprinklers]: $localize`Fire sprinklers`,
  [Household.ChimneyFireplace]: $localize`Chimney and fireplace`,
  [Household.LightsPlugsFans]: $localize`Lights, plugs and fans`,
  [Household.SmokeDetector]: $localize`Smoke detector`,
  [Household.Thermostat]: $localize`Thermostat`,
  [Household.Toilet]: $localize`Toilet`,
  [Household.Other]: $localize`Other`,
  [Household.Flooring]: $localize`Flooring`,
  [Household.Doors]: $localize`Doors`,
  [Household.HouseholdSecurityCameras]: $localize`Security cameras`,
  [Household.AlarmKeyPad]: $localize`Alarm keypad`,
  [Household.FireHose]: $localize`Fire hose`,
  [Household.FireExtinguisher]: $localize`Fire extinguisher`,
  [Household.HouseholdInternetModem]: $localize`Internet modem`,
  [Household.CctvCameras]: $localize`CCTV cameras`,
};

/**
 * Other is 61 and so is enumerated before the later ids 70, 72, 81 and 82.
 */
const pool: Record<Pool, string> = {
  [Pool.HotTubSpa]: $localize`Hot tub and spa`,
  [Pool.PoolFilters]: $localize`Pool filters`,
  [Pool.Pump]: $localize`Pump`,
  [Pool.PumpHouse]: $localize`Pump house`,
  [Pool.Other]: $localize`Other`,
  [Pool.PoolGateLockKeypad]: $localize`Pool gate lock and keypad`,
  [Pool.PanicButtonEmergencyPhone]: $localize`Panic button and emergency phone`,
  [Pool.PressurePump]: $localize`Pressure pump`,
  [Pool.WaterTransferPump]: $localize`Water transfer pump`,
};

/**
 * The only one of the five tables where Other, 66, has the highest id and comes last by itself.
 */
const yard: Record<Yard, string> = {
  [Yard.FenceGate]: $localize`Fence and gate`,
  [Yard.IrrigationSprinklers]: $localize`Irrigation and sprinklers`,
  [Yard.OutsideFaucets]: $localize`Outside faucets`,
  [Yard.SepticAndSewer]: $localize`Septic and sewer`,
  [Yard.Other]: $localize`Other`,
};

/**
 * Looked up by main category first, then by sub-category. The inner type takes any number as key,
 * so an id from another main category compiles and gives undefined. The empty entry for Other lets
 * a lookup go through for each main category without a check.
 */
export const equipmentSubCategoryI18n: Record<EquipmentMainCategory, Readonly<Record<number, string>>> = {
  [EquipmentMainCategory.Appliance]: appliances,
  [EquipmentMainCategory.Exterior]: exterior,
  [EquipmentMainCategory.Household]: household,
  [EquipmentMainCategory.Pool]: pool,
  [EquipmentMainCategory.Yard]: yard,
  [EquipmentMainCategory.Other]: {},
};

/** "Appliance / Boiler" */
export function equipmentCategoryName(id: number): string | undefined {
  // Null for a main category as well as for an id that no list holds.
  const main = mainCategoryOf(id);
  // 10 has main category 1 and gives "Appliance / Boiler"; 6 has none and gives "Other"; an
  // unknown id ends in the second branch too and gives undefined. Testing for truth is enough
  // because main ids start at 1.
  return main
    ? `${equipmentMainCategoryI18n[main]} / ${equipmentSubCategoryI18n[main][id]}`
    : equipmentMainCategoryI18n[id as EquipmentMainCategory];
}

/*
 * Holds the words for main categories and their services, keyed by the host's numbers. Each
 * category has a table of its own; these are gathered by category and then merged into one flat
 * table for lookups by number alone. $localize runs while the module loads, so translations must
 * be in place before it is first imported.
 */
import { ProfessionalGeneralProvider } from './general-provider';
import { professionalGeneralProviderI18n } from './general-provider-labels';
import {
  ProfessionalCategory,
  ProfessionalCleaning,
  ProfessionalHandymanRepair,
  ProfessionalHomeService,
  ProfessionalLandlordService,
  ProfessionalPlumbing,
} from './professional-category';

/**
 * One text for the main category and for the last entry of each table below. The word therefore
 * can't tell which Other is meant; only the number can.
 */
const other = $localize`Other`;

/**
 * The Record type demands a text for every member, so a new category without one does not compile.
 * The order written here is lost on iteration, which goes by number: 37, 39, 102 and so on.
 */
export const professionalCategoryI18n: Record<ProfessionalCategory, string> = {
  [ProfessionalCategory.Cleaning]: $localize`Cleaning`,
  [ProfessionalCategory.GeneralProviders]: $localize`General providers`,
  [ProfessionalCategory.HandymanRepairs]: $localize`Handyman & Repair`,
  [ProfessionalCategory.HomeServices]: $localize`Home services`,
  [ProfessionalCategory.LandlordServices]: $localize`Landlord services`,
  [ProfessionalCategory.Plumbing]: $localize`Plumbing`,
  [ProfessionalCategory.Other]: other,
};

/**
 * Typed by its own enum, so a service of another category can't slip in. The text also decides the
 * place in the options, so rewording an entry may move it.
 */
const cleaning: Record<ProfessionalCleaning, string> = {
  [ProfessionalCleaning.CarpetCleaning]: $localize`Carpet Cleaning`,
  [ProfessionalCleaning.CommercialCleaningServices]: $localize`Commercial Cleaning Services`,
  [ProfessionalCleaning.DeclutterAndOrganizing]: $localize`Declutter and Organizing`,
  [ProfessionalCleaning.DebrisRemoval]: $localize`Debris Removal`,
  [ProfessionalCleaning.ExiteriorSurface]: $localize`Exterior Surface Power-washing`,
  [ProfessionalCleaning.HouseCleaning]: $localize`House Cleaning`,
  [ProfessionalCleaning.SteamCleaning]: $localize`Steam Cleaning`,
  [ProfessionalCleaning.WindowCleaning]: $localize`Window Cleaning`,
  [ProfessionalCleaning.Other]: other,
};

/**
 * Its Other is 129, apart from the 112 of cleaning, though both read the same.
 */
const handymanRepair: Record<ProfessionalHandymanRepair, string> = {
  [ProfessionalHandymanRepair.FlooringContractors]: $localize`Flooring Contractors`,
  [ProfessionalHandymanRepair.GeneralContractor]: $localize`General Contractor`,
  [ProfessionalHandymanRepair.GuttersAndDrainage]: $localize`Gutters and Drainage`,
  [ProfessionalHandymanRepair.HomeInspections]: $localize`Home Inspections`,
  [ProfessionalHandymanRepair.Masonry]: $localize`Masonry`,
  [ProfessionalHandymanRepair.PaintingAndDrywall]: $localize`Painting and Drywall`,
  [ProfessionalHandymanRepair.RepairsAndEquipment]: $localize`Repairs & Equipment`,
  [ProfessionalHandymanRepair.RoofingContractors]: $localize`Roofing Contractors`,
  [ProfessionalHandymanRepair.Other]: other,
};

/**
 * 'Appliance Installation' is 158 and stands far from 'Appliance Repair', 151; sorted by text the
 * two come together.
 */
const homeService: Record<ProfessionalHomeService, string> = {
  [ProfessionalHomeService.ApplianceRepair]: $localize`Appliance Repair`,
  [ProfessionalHomeService.CabinetsAndRefinishing]: $localize`Cabinets & Refinishing`,
  [ProfessionalHomeService.Electricians]: $localize`Electricians`,
  [ProfessionalHomeService.HeatingAndAC]: $localize`Heating and A/C`,
  [ProfessionalHomeService.Landscaping]: $localize`Landscaping`,
  [ProfessionalHomeService.LawnMowing]: $localize`Lawn mowing`,
  [ProfessionalHomeService.Locksmith]: $localize`Locksmith`,
  [ProfessionalHomeService.ApplianceInstallation]: $localize`Appliance Installation`,
  [ProfessionalHomeService.PestControl]: $localize`Pest Control`,
  [ProfessionalHomeService.SecurityCamerasSurveillance]: $localize`Security/Cameras/Surveillance`,
  [ProfessionalHomeService.SnowRemoval]: $localize`Snow Removal`,
  [ProfessionalHomeService.Other]: other,
};

/**
 * Covers 171 to 175; the category itself is 170 and has its name in the table of main categories.
 */
const landlordService: Record<ProfessionalLandlordService, string> = {
  [ProfessionalLandlordService.Eviction]: $localize`Eviction`,
  [ProfessionalLandlordService.LeasingAgent]: $localize`Leasing Agent`,
  [ProfessionalLandlordService.PropertyManagementServices]: $localize`Property Management Services`,
  [ProfessionalLandlordService.Realtor]: $localize`Realtor`,
  [ProfessionalLandlordService.Other]: other,
};

/**
 * A new service needs its number in the enum and its text here; the options and the flat table
 * then pick it up by themselves.
 */
const plumbing: Record<ProfessionalPlumbing, string> = {
  [ProfessionalPlumbing.PlumbersAndLeakDetection]: $localize`Plumbers & Leak Detection`,
  [ProfessionalPlumbing.PoolServices]: $localize`Pool services`,
  [ProfessionalPlumbing.SolarHeating]: $localize`Solar Heating`,
  [ProfessionalPlumbing.SprinklerAndSewer]: $localize`Sprinkler and sewer`,
  [ProfessionalPlumbing.WaterConditioning]: $localize`Water Conditioning`,
  [ProfessionalPlumbing.Other]: other,
};

/** Those of each main category. Who works in something else has words of their own. */
export const professionalSubcategoryI18nByCategory: Record<ProfessionalCategory, Record<number, string>> = {
  [ProfessionalCategory.Cleaning]: cleaning,
  [ProfessionalCategory.GeneralProviders]: professionalGeneralProviderI18n,
  [ProfessionalCategory.HandymanRepairs]: handymanRepair,
  [ProfessionalCategory.HomeServices]: homeService,
  [ProfessionalCategory.LandlordServices]: landlordService,
  [ProfessionalCategory.Plumbing]: plumbing,
  [ProfessionalCategory.Other]: {},
};

/**
 * Copied into a fresh object, so the tables themselves stay as they are. On equal keys the later
 * table would win without a word, which is why a number may be used only once across all
 * categories. Numbers of main categories are not in it.
 */
export const professionalSubcategoryI18n: Record<number, string> = Object.assign(
  {},
  ...Object.values(professionalSubcategoryI18nByCategory),
);

/**
 * Every subcategory Other, so that the options can put it last. A new category must add its own by
 * hand: the compiler doesn't ask for it, and without it that entry would be sorted among the rest.
 * The main category Other, 37, is not here. Typed as number[] so that any id can be looked up.
 */
const OTHERS: number[] = [
  ProfessionalCleaning.Other,
  ProfessionalGeneralProvider.Other,
  ProfessionalHandymanRepair.Other,
  ProfessionalHomeService.Other,
  ProfessionalLandlordService.Other,
  ProfessionalPlumbing.Other,
];

/** Whoever chooses it says what it is. */
export const isOtherSubcategory = (id: number): boolean => OTHERS.includes(id);

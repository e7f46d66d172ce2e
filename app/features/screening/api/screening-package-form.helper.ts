/*
 * Translates between a package type and three choices: the kind of check, the breadth of the
 * county search and income insights. Going to a package, the kind and the insights pick a list
 * from `ScreeningConstants` and the breadth picks a position in it. Going back, the list and the
 * position are looked up from the type. For active packages both ways have to agree.
 */
import { ScreeningConstants, ScreeningPackageType } from './screening-package-type';
import { ScreeningPackageHelper } from './screening-package.helper';

export enum ScreeningPackageKind {
  Credit = 'credit',
  Background = 'background',
  FullCheck = 'full_check',
}

/** How many counties are searched for court records. */
export enum ScreeningCountySearchType {
  Basic = 'basic',
  Essential = 'essential',
  Premium = 'premium',
}

/** What is chosen on the cards. */
export interface ScreeningPackageFormData {
  packageType: ScreeningPackageKind | null;
  /**
   * Null for a credit check, which has no county search; read as basic when a package is looked
   * up.
   */
  countySearchType: ScreeningCountySearchType | null;
  isIncomeInsightsRequired: boolean | null;
}

export class UnsupportedPackageError extends Error {
  constructor(type: string) {
    super(`[Screening] Screening package type "${type}" is not supported.`);
  }
}

type Type = ScreeningPackageType | null | undefined;

const { backgroundCheckPackages, fullCheckPackages, fullCheckPlusPackages } = ScreeningConstants;
/** In the order in which `ScreeningConstants` lists the packages of a check. */
const tiers = Object.values(ScreeningCountySearchType);

/**
 * The tier's place in `tiers` is the place in the list: premium is at 2, so it takes the third
 * package. The `!` holds while each list has an entry for each tier.
 */
const inTier = (packages: readonly ScreeningPackageType[], tier: ScreeningCountySearchType | null): ScreeningPackageType =>
  packages[tiers.indexOf(tier ?? ScreeningCountySearchType.Basic)]!;

/** Between a package and the choices on the cards. */
export class ScreeningPackageFormHelper {
  /**
   * Calls its siblings by the class name instead of `this`, so it still works when taken off the
   * class, as the spec does. Without a kind the answer is the credit check.
   */
  static getPackageTypeByAddons(data: ScreeningPackageFormData): ScreeningPackageType {
    if (data.packageType === ScreeningPackageKind.Background) return ScreeningPackageFormHelper.getBackgroundPackageType(data);
    if (data.packageType === ScreeningPackageKind.FullCheck) return ScreeningPackageFormHelper.getFullCheckPackageType(data);
    return ScreeningPackageType.TransUnionCredit;
  }

  static getBackgroundPackageType({ countySearchType }: ScreeningPackageFormData): ScreeningPackageType {
    return inTier(backgroundCheckPackages, countySearchType);
  }

  static getFullCheckPackageType({ countySearchType, isIncomeInsightsRequired }: ScreeningPackageFormData): ScreeningPackageType {
    return inTier(isIncomeInsightsRequired ? fullCheckPlusPackages : fullCheckPackages, countySearchType);
  }

  /** Throws for a package that can no longer be ordered. */
  static getFormDataByPackageType(type: Type): ScreeningPackageFormData {
    return {
      packageType: ScreeningPackageFormHelper.getFormPackageType(type),
      countySearchType: ScreeningPackageFormHelper.getFormCountySearchType(type),
      isIncomeInsightsRequired: ScreeningPackageFormHelper.getFormIncomeInsightsRequired(type),
    };
  }

  static getFormPackageType(type: Type): ScreeningPackageKind | null {
    if (!type) return null;
    if (ScreeningPackageHelper.isCreditCheck(type)) return ScreeningPackageKind.Credit;
    if (ScreeningPackageHelper.isBackgroundCheck(type)) return ScreeningPackageKind.Background;
    // Both share one kind; `getFormIncomeInsightsRequired` is what tells them apart.
    if (ScreeningPackageHelper.isFullCheck(type) || ScreeningPackageHelper.isFullPlusCheck(type)) return ScreeningPackageKind.FullCheck;
    throw new UnsupportedPackageError(type);
  }

  static getFormCountySearchType(type: Type): ScreeningCountySearchType | null {
    if (!type || ScreeningPackageHelper.isCreditCheck(type)) return null;
    const packages = [backgroundCheckPackages, fullCheckPackages, fullCheckPlusPackages].find((group) => group.includes(type));
    if (!packages) throw new UnsupportedPackageError(type);
    // The full plus essential package, for example, is at 1 in its list, which gives `essential`.
    return tiers[packages.indexOf(type)]!;
  }

  static getFormIncomeInsightsRequired(type: Type): boolean | null {
    return type ? ScreeningPackageHelper.isFullPlusCheck(type) : null;
  }
}

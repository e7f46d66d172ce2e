/*
 * Tells whether a package type is a credit, background, full or full plus check; an old type that
 * is in none of the lists gets false throughout.
 */
import { ScreeningConstants, ScreeningPackageType } from './screening-package-type';

type Type = ScreeningPackageType | null | undefined;

const { backgroundCheckPackages, fullCheckPackages, fullCheckPlusPackages } = ScreeningConstants;

/**
 * Null and undefined give false, so callers needn't check first.
 */
const isIn = (packages: readonly ScreeningPackageType[], type: Type): boolean => !!type && packages.includes(type);

/**
 * No method uses `this`, so they can be taken off the class, as `ScreeningReportHelper` does.
 */
export class ScreeningPackageHelper {
  static isCreditCheck(type: Type): boolean {
    return type === ScreeningPackageType.TransUnionCredit;
  }

  static isBackgroundCheck(type: Type): boolean {
    return isIn(backgroundCheckPackages, type);
  }

  /** Without income insights. */
  static isFullCheck(type: Type): boolean {
    return isIn(fullCheckPackages, type);
  }

  static isFullPlusCheck(type: Type): boolean {
    return isIn(fullCheckPlusPackages, type);
  }
}

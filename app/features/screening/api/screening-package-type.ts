/**
 * Names the packages and sorts those that can be ordered into lists by check. The package helper
 * tells the kind of a package by its list, and the form helper tells the county search by the
 * position there, so the order within a list matters as much as its contents. `getPackagesInState`
 * narrows the choice by state.
 */
export enum ScreeningPackageType {
  CheckrBasic = 'checkr_basic',
  RentPrepBasic = 'rentprep_basic',
  RentPrepPlatinum = 'rentprep_platinum',
  RentPrepPro = 'rentprep_pro',
  RentPrepSmartMove = 'rentprep_smartmove',
  TransUnionBackground = 'trans_union_background',
  TransUnionFull = 'trans_union_full',
  TransUnionFullPlus = 'trans_union_full_plus',
  TransUnionCredit = 'trans_union_credit',
  TransUnionTazWorksFullBasic = 'trans_union_taz_works_full_basic',
  TransUnionTazWorksFullEssential = 'trans_union_taz_works_full_essential',
  TransUnionTazWorksFullPremium = 'trans_union_taz_works_full_premium',
  TransUnionTazWorksFullPlusBasic = 'trans_union_taz_works_full_plus_basic',
  TransUnionTazWorksFullPlusEssential = 'trans_union_taz_works_full_plus_essential',
  TransUnionTazWorksFullPlusPremium = 'trans_union_taz_works_full_plus_premium',
  TazWorksBackgroundBasic = 'taz_works_background_basic',
  TazWorksBackgroundEssential = 'taz_works_background_essential',
  TazWorksBackgroundPremium = 'taz_works_background_premium',
}

/**
 * A basic package, so `getPackageData` can make a card of it.
 */
export const DEFAULT_SCREENING_PACKAGE = ScreeningPackageType.TransUnionTazWorksFullBasic;

/** What can be ordered; of the others only old reports are left. */
export class ScreeningConstants {
  // Of each check, from the smallest search of counties to the largest.
  static readonly backgroundCheckPackages = [
    ScreeningPackageType.TazWorksBackgroundBasic,
    ScreeningPackageType.TazWorksBackgroundEssential,
    ScreeningPackageType.TazWorksBackgroundPremium,
  ];
  static readonly fullCheckPackages = [
    ScreeningPackageType.TransUnionTazWorksFullBasic,
    ScreeningPackageType.TransUnionTazWorksFullEssential,
    ScreeningPackageType.TransUnionTazWorksFullPremium,
  ];
  /**
   * Has to run parallel to `fullCheckPackages`: when income insights are chosen the form helper
   * takes this list instead and keeps the position.
   */
  static readonly fullCheckPlusPackages = [
    ScreeningPackageType.TransUnionTazWorksFullPlusBasic,
    ScreeningPackageType.TransUnionTazWorksFullPlusEssential,
    ScreeningPackageType.TransUnionTazWorksFullPlusPremium,
  ];
  /**
   * Static fields are set from top to bottom, so this has to stand below the three lists it
   * spreads.
   */
  static readonly activePackages = [
    ScreeningPackageType.TransUnionCredit,
    ...ScreeningConstants.backgroundCheckPackages,
    ...ScreeningConstants.fullCheckPackages,
    ...ScreeningConstants.fullCheckPlusPackages,
  ];
  /** Where the bureaus may not look, by state. */
  static readonly notValidStates = { transUnion: ['AS', 'GU', 'MP'], transUnionBackground: ['NJ'], transUnionEviction: ['NY'] };

  /**
   * Compares codes exactly, so `state` has to be a code, not a name. `GU` gives the three
   * background checks, `TX` all ten active packages. The shared list itself is returned, so a
   * caller must not change it.
   */
  static getPackagesInState(state: string): ScreeningPackageType[] {
    const { activePackages, backgroundCheckPackages, notValidStates } = ScreeningConstants;
    return notValidStates.transUnion.includes(state) ? backgroundCheckPackages : activePackages;
  }
}

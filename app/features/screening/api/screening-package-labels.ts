/*
 * Gives each package type its name for display, including types that can no longer be ordered but
 * may still stand on old reports.
 */
import { ScreeningPackageType } from './screening-package-type';

/**
 * `Record` over the whole enum makes a new package type without a label a compile error.
 * `$localize` runs as the module loads, so translations that are loaded at run time must be in
 * place before that. Here `Background Check` is an old package, while `Basic Background Check` can
 * be ordered.
 */
export const screeningPackageI18n: Record<ScreeningPackageType, string> = {
  [ScreeningPackageType.CheckrBasic]: $localize`Checkr Basic`,
  [ScreeningPackageType.RentPrepBasic]: $localize`Rentprep Basic`,
  [ScreeningPackageType.RentPrepPlatinum]: $localize`Rentprep Platinum`,
  [ScreeningPackageType.RentPrepPro]: $localize`Rentprep Pro`,
  [ScreeningPackageType.RentPrepSmartMove]: $localize`Rentprep Smartmove`,
  [ScreeningPackageType.TransUnionBackground]: $localize`Background Check`,
  [ScreeningPackageType.TransUnionFull]: $localize`Full Check`,
  [ScreeningPackageType.TransUnionFullPlus]: $localize`Full Check Plus`,
  [ScreeningPackageType.TransUnionCredit]: $localize`Credit Check`,
  [ScreeningPackageType.TransUnionTazWorksFullBasic]: $localize`Basic Full Check`,
  [ScreeningPackageType.TransUnionTazWorksFullEssential]: $localize`Essential Full Check`,
  [ScreeningPackageType.TransUnionTazWorksFullPremium]: $localize`Premium Full Check`,
  [ScreeningPackageType.TransUnionTazWorksFullPlusBasic]: $localize`Basic Full Check Plus`,
  [ScreeningPackageType.TransUnionTazWorksFullPlusEssential]: $localize`Essential Full Check Plus`,
  [ScreeningPackageType.TransUnionTazWorksFullPlusPremium]: $localize`Premium Full Check Plus`,
  [ScreeningPackageType.TazWorksBackgroundBasic]: $localize`Basic Background Check`,
  [ScreeningPackageType.TazWorksBackgroundEssential]: $localize`Essential Background Check`,
  [ScreeningPackageType.TazWorksBackgroundPremium]: $localize`Premium Background Check`,
};

import type { ScreeningPackageType } from '@app/features/screening/api/screening-package-type';

const isOf = (vendor: string) => (type: ScreeningPackageType) => type.startsWith(vendor);

/** How many orders went to whom. What TransUnion and TazWorks check is sold as SmartMove. */
export const countVendors = (types: readonly ScreeningPackageType[]) => ({
  rentprep: types.filter(isOf('rentprep')).length,
  smartmove: types.filter((type) => isOf('trans_union')(type) || isOf('taz_works')(type)).length,
  checkr: types.filter(isOf('checkr')).length,
});

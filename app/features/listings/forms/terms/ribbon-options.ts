/** They are drawn a little darker, so that white words can be read on them. */
export enum RibbonColor {
  Greenery = '#41A541',
  Ocean = '#326198',
  Violet = '#686FDB',
  Amber = '#C2610C',
  Cherry = '#BA2525',
  Graphite = '#486581',
}

export const ribbonColorI18n: Record<RibbonColor, string> = {
  [RibbonColor.Greenery]: $localize`Green`,
  [RibbonColor.Ocean]: $localize`Blue`,
  [RibbonColor.Violet]: $localize`Violet`,
  [RibbonColor.Amber]: $localize`Orange`,
  [RibbonColor.Cherry]: $localize`Red`,
  [RibbonColor.Graphite]: $localize`Gray`,
};

export const standardRibbons = [
  $localize`New`,
  $localize`Pets welcome`,
  $localize`Available now`,
  $localize`Furnished`,
  $localize`Recently renovated`,
  $localize`Reduced rent`,
  $localize`Move-in special`,
  $localize`Utilities included`,
];

/** What the user chooses first. It isn't kept: the text tells it. */
export enum RibbonType {
  Standard = 'standard',
  Custom = 'custom',
  None = 'none',
}

export const ribbonTypeI18n: Record<RibbonType, string> = {
  [RibbonType.Standard]: $localize`Standard`,
  [RibbonType.Custom]: $localize`Your own words`,
  [RibbonType.None]: $localize`No ribbon`,
};

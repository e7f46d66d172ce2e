import { MaintenanceMainCategory as Main } from './maintenance-category';

/** Helps whoever doesn't know where something belongs. */
export const maintenanceMainCategoryDescriptionI18n: Readonly<Record<number, string>> = {
  [Main.Plumbing]: $localize`Toilet, sink, shower, leaks, and sprinklers`,
  [Main.Appliances]: $localize`Kitchen, laundry, heating, and cooling`,
  [Main.Household]: $localize`Doors, windows, floors, walls, cleaning, and pests`,
  [Main.Outdoors]: $localize`Garden, fence, pool, garbage, and parking`,
  [Main.Electrical]: $localize`Lights, outlets, fans, and internet`,
  [Main.HouseExterior]: $localize`Roof, gutters, siding, and front door`,
};

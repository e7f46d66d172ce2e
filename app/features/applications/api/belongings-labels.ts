/*
 * Maps each kind of pet and vehicle to the localized text shown for it. Both maps are records over
 * a whole enum, so a new member without a label fails to compile.
 */
import { PetType } from './pet-type';
import { VehicleType } from './vehicle-type';

export const petTypeI18n: Record<PetType, string> = {
  [PetType.Dog]: $localize`Dog`,
  [PetType.Cat]: $localize`Cat`,
  [PetType.Other]: $localize`Other`,
};

export const vehicleTypeI18n: Record<VehicleType, string> = {
  [VehicleType.Automobile]: $localize`Automobile`,
  [VehicleType.Motorcycle]: $localize`Motorcycle`,
  [VehicleType.Moped]: $localize`Moped`,
  [VehicleType.Truck]: $localize`Truck`,
  [VehicleType.Van]: $localize`Van`,
  [VehicleType.Boat]: $localize`Boat`,
  [VehicleType.Motorhome]: $localize`Motorhome`,
  [VehicleType.Other]: $localize`Other`,
};

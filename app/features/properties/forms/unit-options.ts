/*
 * Turns the label maps of the unit terms into one shared set of choices, so that the forms using
 * it offer the same ones.
 */
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { BathroomLabels, BedroomLabels, CoolingTypeLabels, LaundryTypeLabels, ParkingTypeLabels, UnitTypeLabels } from '../api/unit-labels';

export const unitOptions = {
  types: transMapper(UnitTypeLabels),
  bedrooms: transMapper(BedroomLabels),
  bathrooms: transMapper(BathroomLabels),
  parking: transMapper(ParkingTypeLabels),
  laundry: transMapper(LaundryTypeLabels),
  cooling: transMapper(CoolingTypeLabels),
};

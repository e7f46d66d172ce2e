/*
 * Builds the choices for kind of home, bedrooms and baths, with the term's number as key and its
 * label as the text shown. The last step of bedrooms and baths reads "5+" instead of its own
 * label, because Five also stands for anything above it.
 */
import { Injectable } from '@angular/core';
import { BathroomLabels, BedroomLabels, UnitTypeLabels } from '@app/features/properties/api/unit-labels';
import { Bathrooms, Bedrooms, UnitType } from '@app/features/properties/api/unit-terms';
import type { SelectOption } from '@app/ui/forms/options/select-option';

const { Studio, One, Two, Three, Four, Five } = Bedrooms;
const { Apartment, Condo, Multiplex, Room, SingleUnit, TownHouse } = UnitType;
const andMore = '5+';

/** What a renter chooses a home from. */
@Injectable({ providedIn: 'root' })
export class NestoraOptionService {
  getRentalOptions(): SelectOption<number>[] {
    // The array sets the order in which the choices are listed.
    return [Apartment, SingleUnit, TownHouse, Condo, Multiplex, Room].map((key) => ({ key, value: UnitTypeLabels[key] }));
  }

  getBedOptions(): SelectOption<number>[] {
    return [...[Studio, One, Two, Three, Four].map((key) => ({ key, value: BedroomLabels[key] })), { key: Five, value: andMore }];
  }

  getBathOptions(): SelectOption<number>[] {
    // Just the whole counts are offered, though Bathrooms has other values between them.
    const whole = [Bathrooms.One, Bathrooms.Two, Bathrooms.Three, Bathrooms.Four];
    return [...whole.map((key) => ({ key, value: BathroomLabels[key] })), { key: Bathrooms.Five, value: andMore }];
  }
}

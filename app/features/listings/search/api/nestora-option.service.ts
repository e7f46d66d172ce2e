import { Injectable } from '@angular/core';
import { BathroomLabels, BedroomLabels } from '@app/features/properties/api/unit-labels';
import { Bathrooms, Bedrooms } from '@app/features/properties/api/unit-terms';
import type { SelectOption } from '@app/ui/forms/options/select-option';

const { Studio, One, Two, Three, Four, Five } = Bedrooms;
const andMore = '5+';

/** What a renter chooses a range of rooms from. */
@Injectable({ providedIn: 'root' })
export class NestoraOptionService {
  getBedOptions(): SelectOption<number>[] {
    return [...[Studio, One, Two, Three, Four].map((key) => ({ key, value: BedroomLabels[key] })), { key: Five, value: andMore }];
  }

  getBathOptions(): SelectOption<number>[] {
    const whole = [Bathrooms.One, Bathrooms.Two, Bathrooms.Three, Bathrooms.Four];
    return [...whole.map((key) => ({ key, value: BathroomLabels[key] })), { key: Bathrooms.Five, value: andMore }];
  }
}

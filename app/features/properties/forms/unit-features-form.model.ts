/*
 * Holds the two feature lists of a unit as a small form, whose controls the larger unit form takes
 * over.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { PropertyFormLimits } from '../api/property-form-limits';
import type { Unit } from '../api/unit';

export type UnitFeatures = Pick<Unit, 'features' | 'custom_features'>;

export class UnitFeaturesFormModel extends FormModel {
  override readonly formGroup;

  constructor({ features, custom_features }: UnitFeatures) {
    super();
    // On an array, maxLength counts entries and not characters: 25 custom features pass, 26 don't.
    this.formGroup = new FormGroup({
      features: new FormControl(features, { nonNullable: true }),
      custom_features: new FormControl(custom_features, {
        nonNullable: true,
        validators: Validators.maxLength(PropertyFormLimits.customFeatures),
      }),
    });
  }
}

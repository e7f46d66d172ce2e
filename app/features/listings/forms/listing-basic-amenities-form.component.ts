/*
 * Draws a select for each basic amenity that the type of home has, and lets the validation follow
 * the same choice. `shown` filters the shared list of fields by the unit's type; the template
 * draws the result, and an effect makes the controls of those fields required and the others
 * optional.
 */
import { ChangeDetectionStrategy, Component, computed, effect } from '@angular/core';
import { UnitFieldRules } from '@app/features/properties/api/unit-field-rules';
import { CoolingTypeLabels, LaundryTypeLabels, ParkingTypeLabels } from '@app/features/properties/api/unit-labels';
import { toggleRequired } from '@app/ui/forms/model/toggle-required';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { ListingForm } from './listing-form';

/**
 * The names are both the control names in the form group and the keys for the permission check.
 * `as const` keeps them as literal types.
 */
const fields = [
  {
    name: 'parking_type',
    test: 'parking-type',
    label: $localize`Parking`,
    placeholder: $localize`Select parking type`,
    options: transMapper(ParkingTypeLabels),
  },
  {
    name: 'laundry_type',
    test: 'laundry-type',
    label: $localize`Laundry`,
    placeholder: $localize`Select laundry type`,
    options: transMapper(LaundryTypeLabels),
  },
  {
    name: 'air_conditioning_type',
    test: 'air-conditioning-type',
    label: $localize`Air conditioning`,
    placeholder: $localize`Select air conditioning type`,
    options: transMapper(CoolingTypeLabels),
  },
] as const;

/** Parking, laundry and air conditioning, as far as the kind of home has them. */
@Component({
  selector: 'listing-basic-amenities-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  template: `
    <div class="grid-form" [formGroup]="parentFormGroup()">
      @for (field of shown(); track field.name) {
        <pickline-select
          class="g-col-md-8"
          validationField
          [attr.data-test]="field.test"
          [formControlName]="field.name"
          [label]="field.label"
          [options]="field.options"
          [placeholder]="field.placeholder"
        />
      }
    </div>
  `,
})
export class ListingBasicAmenitiesFormComponent extends ListingForm {
  /**
   * A listing without a unit passes undefined as the type, for which all three fields are shown.
   * The filter returns the same objects as in `fields`, which the lookup with `includes` in the
   * effect relies on.
   */
  protected readonly shown = computed(() => fields.filter(({ name }) => UnitFieldRules.checkPermission(this.listing().unit?.type, name)));

  constructor() {
    super();
    effect(() => {
      // Goes through all fields, not just the shown ones, because a hidden one must lose its rule
      // or the form could never become valid. Example: a commercial home has no laundry, so
      // parking and air conditioning stay required and laundry doesn't. The form group must hold
      // all three controls.
      for (const field of fields) toggleRequired(this.parentFormGroup().get(field.name)!, this.shown().includes(field));
    });
  }
}

/*
 * Shows phones a list of the form's parts, each with a short summary and a way to open its dialog.
 * The list is computed from the current values, so it is built anew when they change. What a
 * dialog starts with comes from the same form. A required field that is still empty replaces the
 * summary of its part.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { AbstractControl } from '@angular/forms';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PropertyHelper } from '../api/property.helper';
import { UnitFieldRules } from '../api/unit-field-rules';
import { type FormPart, PropertyEditMobileComponent, attachments, chosen } from '../forms/property-edit-mobile.component';
import type { PropertyFormGroup } from '../forms/property-form.model';
import { PropertyEditActionService } from './property-edit-action.service';

/** Else nobody knows on a phone why the form isn't sent. */
const demanded = (control: AbstractControl): { summary?: string } =>
  control.hasError('required') ? { summary: $localize`Needed for the listing` } : {};

/** What phones show of a property's form in dialogs. */
@Component({
  selector: 'property-edit-summary',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PropertyEditMobileComponent],
  template: '<property-edit-mobile [parts]="parts()" />',
})
export class PropertyEditSummaryComponent {
  readonly propertyFormGroup = input.required<PropertyFormGroup>();

  private readonly dialogs = inject(PropertyEditActionService);
  private readonly value = controlValueSignal(this.propertyFormGroup);

  protected readonly parts = computed((): FormPart[] => {
    // The errors of a control are no signals. They are read again because the value, which is one,
    // is read here too.
    const form = this.propertyFormGroup();
    const { unit_single: unit, ...property } = this.value();
    const isSingle = !PropertyHelper.isMulti(property);
    // The demand is spread after the chosen features, so its summary wins when both have one.
    // Without an error it is an empty object and changes nothing.
    const features: FormPart = {
      icon: 'ri-home-gear-line',
      heading: $localize`Features`,
      ...chosen(unit.features, unit.custom_features),
      ...demanded(form.controls.unit_single.controls.features),
      form: form.controls.unit_single,
      // Holds the unit's values as of this computation. After a change the part is built again,
      // and the dialog opens with the new ones.
      open: () => this.dialogs.openFeatures(unit),
      test: 'features',
    };
    // Features belong to a unit, so they are listed for a single one, and then just for unit types
    // that have them.
    return [
      ...(isSingle && UnitFieldRules.checkPermission(unit.type, 'features') ? [features] : []),
      {
        icon: 'ri-community-line',
        heading: $localize`Amenities`,
        ...chosen(property.amenities, property.custom_amenities),
        form,
        // The whole property is passed, yet the dialog takes up just the amenities and the custom
        // ones.
        open: () => this.dialogs.openAmenities(property),
        test: 'amenities',
      },
      {
        icon: 'ri-file-list-3-line',
        heading: $localize`Details`,
        summary: isSingle ? $localize`Year built, MLS number, description` : $localize`Year built, MLS number`,
        ...demanded(form.controls.year),
        form,
        // Read when the dialog is opened, and raw, so that disabled controls are included.
        open: () => this.dialogs.openDetails(form.getRawValue()),
        test: 'details',
      },
      attachments(form, property.files, () => this.dialogs.openAttachments(property.files)),
    ];
  });
}

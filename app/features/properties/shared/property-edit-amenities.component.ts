/*
 * Gives the amenities part of a property form what its template needs: the labels of the community
 * amenities, the limit for custom ones and the message for one that was added twice. The form
 * group belongs to the parent, so what is entered here ends up in the parent's form, and nothing
 * is loaded or saved by this component itself.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { ControlRadioTagComponent } from '@app/ui/forms/choices/control-radio-tag.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { TagControlGroupComponent } from '@app/ui/forms/tags/tag-control-group.component';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { PropertyFormLimits } from '../api/property-form-limits';
import { CommunityAmenityLabels } from '../api/property-labels';

@Component({
  selector: 'property-edit-amenities',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioTagComponent, PicklineFormsModule, TagControlGroupComponent],
  templateUrl: './property-edit-amenities.component.html',
})
export class PropertyEditAmenitiesComponent {
  /** With `amenities` and `custom_amenities`. */
  readonly propertyFormGroup = input.required<FormGroup>();

  protected readonly amenities = transMapper(CommunityAmenityLabels);
  protected readonly limit = PropertyFormLimits.customAmenities;
  protected readonly messages = { notIncludedIn: $localize`You have already added this amenity` };
}

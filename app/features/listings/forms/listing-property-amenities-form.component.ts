/*
 * Hands the section's form group on to the amenities editor of the properties feature, so the
 * controls must have the names that this editor expects.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PropertyEditAmenitiesComponent } from '@app/features/properties/shared/property-edit-amenities.component';
import { ListingForm } from './listing-form';

@Component({
  selector: 'listing-property-amenities-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PropertyEditAmenitiesComponent],
  template: '<property-edit-amenities [propertyFormGroup]="parentFormGroup()" />',
})
export class ListingPropertyAmenitiesFormComponent extends ListingForm {}

/*
 * Hands the section's form group on to the unit features editor of the properties feature, which
 * works directly on the controls given.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { UnitEditFeaturesComponent } from '@app/features/properties/shared/unit-edit-features.component';
import { ListingForm } from './listing-form';

@Component({
  selector: 'listing-property-features-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [UnitEditFeaturesComponent],
  template: '<unit-edit-features [unitFormGroup]="parentFormGroup()" />',
})
export class ListingPropertyFeaturesFormComponent extends ListingForm {}

/*
 * Lets the amenities of a property be changed in a dialog, apart from the page's own form. The
 * values handed to the dialog fill a complete property form, from which just the two amenity
 * controls are taken.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { FormPartComponent } from '@app/ui/patterns/form/form-part.component';
import type { Property } from '../api/property';
import { PropertyEditAmenitiesComponent } from '../shared/property-edit-amenities.component';
import { PropertyForm } from '../forms/property-form.model';

export type PropertyAmenities = Pick<Property, 'amenities' | 'custom_amenities'>;

@Component({
  selector: 'property-edit-amenities-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormPartComponent, PicklineFormsModule, PropertyEditAmenitiesComponent],
  template: `
    <form formPart heading="Property amenities" i18n-heading [formGroup]="form">
      <property-edit-amenities [propertyFormGroup]="form" />
    </form>
  `,
})
export class PropertyEditAmenitiesModalComponent extends ModalBase<PropertyAmenities, PropertyAmenities> {
  /**
   * Building the whole form keeps the rules of these controls in one place, instead of repeating
   * them for the dialog.
   */
  private readonly controls = new PropertyForm(this.modalRef.data).formGroup.controls;
  /**
   * A new group becomes the parent of the controls it receives, so the other fields of the
   * property don't count towards its validity.
   */
  protected readonly form = new FormGroup({
    amenities: this.controls.amenities,
    custom_amenities: this.controls.custom_amenities,
  });
}

/*
 * Lets the year, the MLS number and, where it applies, the unit's description be changed in a
 * dialog. The values fill a complete property form, whose controls are then regrouped into the
 * smaller one that the template binds.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { FormPartComponent } from '@app/ui/patterns/form/form-part.component';
import { MlsFieldComponent } from '../forms/mls-field.component';
import { PropertyForm, type PropertyFormData } from '../forms/property-form.model';

/**
 * The type is handed in with the rest but gets no control in the dialog, so it can't be changed
 * here.
 */
export type PropertyDetails = Pick<PropertyFormData, 'type' | 'mls' | 'year' | 'unit_single'>;

@Component({
  selector: 'property-edit-details-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormPartComponent, MlsFieldComponent, PicklineFormsModule, VellumEditorComponent],
  template: `
    <form formPart heading="Property details" i18n-heading [formGroup]="form">
      <div class="grid-form">
        <pickline-number class="g-col-12" i18n-label label="Year built" validationField [formControl]="form.controls.year" />
        <mls-field class="g-col-12" [control]="form.controls.mls" />
        @if (unit.enabled) {
          <vellum-editor i18n-label label="Description" type="light" validationField [formControl]="unit.controls.description" />
        }
      </div>
    </form>
  `,
})
export class PropertyEditDetailsModalComponent extends ModalBase<PropertyDetails, PropertyDetails> {
  private readonly controls = new PropertyForm(this.modalRef.data).formGroup.controls;
  /**
   * A group whose controls are all disabled is disabled itself. With a disabled description,
   * unit.enabled is therefore false and the editor isn't shown.
   */
  protected readonly unit = new FormGroup({ description: this.controls.unit_single.controls.description });
  /**
   * The nesting under unit_single matches the property's form, so the values keep their shape.
   */
  protected readonly form = new FormGroup({ year: this.controls.year, mls: this.controls.mls, unit_single: this.unit });
}

/*
 * Edits the MLS number, air conditioning, laundry and parking of a unit in a dialog. The controls
 * are borrowed from the larger unit page model and regrouped, and the fields in the template work
 * directly on that smaller group.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { FormPartComponent } from '@app/ui/patterns/form/form-part.component';
import type { Unit } from '../../api/unit';
import { MlsFieldComponent } from '../mls-field.component';
import { UnitEditBasicsComponent } from '../unit-edit-basics.component';
import { UnitPageFormModel } from '../unit-page-form.model';

type Information = Pick<Unit, 'mls' | 'air_conditioning_type' | 'laundry_type' | 'parking_type'>;

@Component({
  selector: 'unit-information-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormPartComponent, MlsFieldComponent, PicklineFormsModule, UnitEditBasicsComponent],
  template: `
    <form formPart heading="Unit information" i18n-heading [formGroup]="form">
      <div class="grid-form">
        <mls-field [control]="form.controls.mls" />
        <unit-edit-basics [unitFormGroup]="form" />
      </div>
    </form>
  `,
})
export class UnitInformationModalComponent extends ModalBase<Partial<Information>, Information> {
  protected readonly form = this.createForm(this.modalRef.data);

  /**
   * Runs once, while the form field is initialised. Missing values are passed on as undefined, so
   * the model decides what a control starts with.
   */
  private createForm({ mls, air_conditioning_type, laundry_type, parking_type }: Partial<Information>) {
    const { controls } = new UnitPageFormModel({ mls, air_conditioning_type, laundry_type, parking_type }).formGroup;
    // A control has one parent at a time, so from here on these report to the new group. Other
    // controls of the page model, even required ones, can't block the dialog or show up in its
    // value.
    return new FormGroup({
      mls: controls.mls,
      air_conditioning_type: controls.air_conditioning_type,
      laundry_type: controls.laundry_type,
      parking_type: controls.parking_type,
    });
  }
}

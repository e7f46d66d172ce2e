/*
 * Edits just the description of a unit in a dialog. The control comes from the full unit form
 * model, so it is set up as in the unit's own form, and is then put in a small group that the
 * dialog shows.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { FormPartComponent } from '@app/ui/patterns/form/form-part.component';
import type { Unit } from '../../api/unit';
import { UnitFormModel } from '../unit-form.model';

type Details = Pick<Unit, 'description'>;

@Component({
  selector: 'unit-details-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormPartComponent, PicklineFormsModule, VellumEditorComponent],
  template: `
    <form formPart heading="Unit details" i18n-heading [formGroup]="form">
      <vellum-editor i18n-label label="Description" type="light" validationField [formControl]="form.controls.description" />
    </form>
  `,
})
export class UnitDetailsModalComponent extends ModalBase<Partial<Details>, Details> {
  /**
   * Has to stand above form, which reads it while the fields are being initialised.
   */
  private readonly description = new UnitFormModel(this.modalRef.data).formGroup.controls.description;
  /**
   * The new group becomes the control's parent, so the other fields of the unit model have no part
   * in its value or validity.
   */
  protected readonly form = new FormGroup({ description: this.description });
}

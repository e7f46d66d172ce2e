/*
 * Dialog for one paint record, a required color and an optional description. Besides the record,
 * it reads the position and the unit flag from the modal data to word its subheading and note. The
 * two controls become the one entry of a 'paints' list, and submitting passes the change to the
 * save callback.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import type { Paint } from '../../../api/home-records';
import { PropertyFormLimits } from '../../../api/property-form-limits';
import { RecordFormComponent, recordFormGroup } from '../record-form.component';
import type { RecordFormData } from '../record-kind';

@Component({
  selector: 'unit-add-paint-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, RecordFormComponent],
  template: `
    <form edits recordForm [formGroup]="form" [heading]="heading" [note]="note" [send]="data.save" [subheading]="subheading">
      <ng-container [formGroup]="fields">
        <pickline-input data-test="paint-color-field" formControlName="color" i18n-label label="Color" validationField />
        <pickline-textarea data-test="description-field" formControlName="description" i18n-label label="Description" validationField />
      </ng-container>
    </form>
  `,
})
export class UnitAddPaintModalComponent extends ModalBase<RecordFormData<Paint>, unknown> {
  protected readonly data = this.modalRef.data;
  protected readonly heading = { add: $localize`Add a new paint`, edit: $localize`Edit paint` };
  /**
   * Counts from 1 where position counts from 0: with two paints stored, a new one has position 2
   * and reads Paint 3, the numbering that paintKind gives the cards.
   */
  protected readonly subheading = $localize`Paint ${this.data.position + 1}:number:`;
  /**
   * Two separately translated sentences joined with a space; the shared dialog shows them for a
   * new paint but not for an existing one.
   */
  protected readonly note = [
    this.data.isUnit
      ? $localize`You can add, store and track the information about the unit paint.`
      : $localize`You can add, store and track the information about the property paint.`,
    $localize`You can add up to ${PropertyFormLimits.paints}:count: paints.`,
  ].join(' ');

  protected readonly fields = new FormGroup({
    color: new FormControl(this.data.item?.color ?? '', [Validators.required, Validators.maxLength(255)]),
    description: new FormControl(this.data.item?.description, Validators.maxLength(500)),
  });
  protected readonly form = recordFormGroup('paints', this.data.item, this.fields);
}

/*
 * Dialog for one door of a building or unit. It copies the record's values into an inner group of
 * controls, or starts from defaults for a new door, and recordFormGroup makes that group the one
 * entry of a 'doors' list. The shared form dialog shows heading, note and buttons, and the save
 * callback from the modal data receives the change.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import type { Door } from '../../../api/home-records';
import { PropertyFormLimits } from '../../../api/property-form-limits';
import { RecordFormComponent, recordFormGroup } from '../record-form.component';
import type { RecordFormData } from '../record-kind';

@Component({
  selector: 'unit-add-door-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, RecordFormComponent],
  template: `
    <form edits recordForm [formGroup]="form" [heading]="heading" [note]="note" [send]="data.save">
      <div class="grid-form" [formGroup]="fields">
        <pickline-input class="g-col-md-12" formControlName="type" i18n-label label="Door type" validationField />
        <pickline-input class="g-col-md-12" formControlName="lock_type" i18n-label label="Lock type" validationField />
        <pickline-input class="g-col-md-12" formControlName="inside_color" i18n-label label="Inside color" validationField />
        <pickline-input class="g-col-md-12" formControlName="exterior_color" i18n-label label="Exterior color" validationField />
        <pickline-switch formControlName="is_screen_attached" i18n>Screen attached</pickline-switch>
      </div>
    </form>
  `,
})
export class UnitAddDoorModalComponent extends ModalBase<RecordFormData<Door>, unknown> {
  protected readonly data = this.modalRef.data;
  protected readonly heading = { add: $localize`Add a new door`, edit: $localize`Edit door` };
  /**
   * Informs about the limit without enforcing it here; the records list does the comparison in
   * mayAdd.
   */
  protected readonly note = $localize`You can add up to ${PropertyFormLimits.doors}:count: doors.`;

  /**
   * Door type is the one required field, and its empty starting text fails that rule until
   * something is typed. The switch starts at false when the record has no value.
   */
  protected readonly fields = new FormGroup({
    type: new FormControl(this.data.item?.type ?? '', [Validators.required, Validators.maxLength(255)]),
    lock_type: new FormControl(this.data.item?.lock_type, Validators.maxLength(255)),
    inside_color: new FormControl(this.data.item?.inside_color, Validators.maxLength(255)),
    exterior_color: new FormControl(this.data.item?.exterior_color, Validators.maxLength(255)),
    is_screen_attached: new FormControl(this.data.item?.is_screen_attached ?? false, { nonNullable: true }),
  });
  /**
   * Same key as in doorKind, whose key also names the list when a door is deleted.
   */
  protected readonly form = recordFormGroup('doors', this.data.item, this.fields);
}

/*
 * Lets the user correct one imported row in a modal. The row arrives as the modal's data, its
 * mapped values fill the form on construction, and save sends the form's values to the import API
 * under the row's id. The result true tells whoever opened the modal that something was changed.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { PicklineAmountComponent } from '../../forms/controls/pickline-amount.component';
import { PicklineInputComponent } from '../../forms/controls/pickline-input.component';
import { PicklineDatePickerComponent } from '../../forms/dates/pickline-date-picker.component';
import { FormFrameDirective } from '../../forms/frame/form-frame.directive';
import { ValidationFieldDirective } from '../../forms/validation/validation-field.directive';
import { ModalBase } from '../../modal/modal-base';
import { ModalModule } from '../../modal/modal.module';
import { ImportDataHelper } from '../import-data.helper';
import { ImportValidationErrorListComponent } from '../import-validation-error-list.component';
import { ImportApi, type ImportRow } from '../import.api';

/** Corrects a row of the guideline's import. */
@Component({
  selector: 'guideline-import-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FormFrameDirective,
    ImportValidationErrorListComponent,
    ModalModule,
    PicklineAmountComponent,
    PicklineDatePickerComponent,
    PicklineInputComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  templateUrl: './guideline-import-modal.component.html',
})
export class GuidelineImportModalComponent extends ModalBase<ImportRow, true> {
  private readonly importApi = inject(ImportApi);

  protected readonly row = this.modalRef.data;
  /**
   * Worked out once, when the modal opens; it does not follow later changes to the form.
   */
  protected readonly hasErrors = Object.keys(this.row.errors).length > 0;
  /**
   * The control names are the field keys of the import's configuration, and the required ones
   * match those marked isRequired there: name, address and state. Change both together. Rent and
   * built may stay null.
   */
  protected readonly form = new FormGroup({
    name: new FormControl('', [Validators.required, Validators.maxLength(64)]),
    address: new FormControl('', Validators.required),
    city: new FormControl('', Validators.maxLength(64)),
    state: new FormControl('', Validators.required),
    rent: new FormControl<number | null>(null),
    built: new FormControl<string | null>(null),
  });

  /**
   * An arrow function in a field, so this is kept when save is handed over as a callback. If the
   * update fails, the promise rejects and true is never returned.
   */
  protected readonly save = async () => {
    await this.importApi.update(this.row.id, this.form.getRawValue());
    return true as const;
  };

  constructor() {
    super();
    const data = ImportDataHelper.getValidMappedData(this.row);
    // patchValue skips keys without a control and leaves controls without a key at their defaults,
    // where setValue would throw. Rent comes after the spread so that the converted number
    // replaces the mapped value.
    this.form.patchValue({ ...data, rent: ImportDataHelper.toNumber(data['rent']) });
  }
}

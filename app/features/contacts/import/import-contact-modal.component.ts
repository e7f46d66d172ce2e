/*
 * Lets the user correct one row of an import and sends the result to the server. The row comes in
 * as the data of the modal, its valid values fill a form built for the kind of contact in
 * `IMPORT_CONFIG`, and `save` stores the form under the id of the row. The fields are set from top
 * to bottom, so `row` must stay above `form`, and `form` above what is read from it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { IMPORT_CONFIG } from '@app/ui/import/import-config';
import { ImportDataHelper } from '@app/ui/import/import-data.helper';
import { ImportValidationErrorListComponent } from '@app/ui/import/import-validation-error-list.component';
import { ImportApi, type ImportRow } from '@app/ui/import/import.api';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ProfessionalCategorySelectComponent } from '../professional/shared/professional-category-select.component';
import { type ContactImportEntity, contactImportFieldI18n } from './api/contact-import';
import { getImportContactForm } from './import-contact.form';

/** Corrects a row of any address book. */
@Component({
  selector: 'import-contact-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioPointComponent,
    ImportValidationErrorListComponent,
    ModalModule,
    PicklineFormsModule,
    ProfessionalCategorySelectComponent,
  ],
  templateUrl: './import-contact-modal.component.html',
})
export class ImportContactModalComponent extends ModalBase<ImportRow, true> {
  private readonly importApi = inject(ImportApi);

  protected readonly row = this.modalRef.data;
  /** What is wrong is left out of the form, which differs from the row then. */
  protected readonly hasErrors = Object.keys(this.row.errors).length > 0;
  protected readonly names = ['firstName', 'middleName', 'lastName', 'company'] as const;
  protected readonly labels = contactImportFieldI18n;
  /**
   * The cast narrows the general type of the shared config, as the form knows contacts alone and
   * has no fields for properties.
   */
  protected readonly form = getImportContactForm(
    inject(IMPORT_CONFIG).TYPE as ContactImportEntity,
    ImportDataHelper.getValidMappedData(this.row),
  );
  /** Somebody with this name or address stands in the address book. */
  protected readonly isKnown = this.form.getRawValue()['import_to_existing'] !== null;
  /**
   * Undefined for all but service pros, whose form alone has this control.
   */
  protected readonly category = this.form.controls['category'] as FormControl<number | null> | undefined;
  /**
   * Clients have no `email` column, so their two addresses are `email_2` and `email_3`.
   */
  protected readonly emails = this.form.contains('email') ? (['email', 'email_2'] as const) : (['email_2', 'email_3'] as const);

  /**
   * Sends the value of each control, also of one left empty, which goes out as null. If the update
   * fails, the promise rejects and no `true` is returned.
   */
  protected readonly save = async () => {
    await this.importApi.update(this.row.id, this.form.getRawValue());
    return true as const;
  };
}

/*
 * Lets the user correct one row of an import and saves it. The row comes in as the dialog's data;
 * its mapped values, less the faulty ones, fill a form, and saving sends that form back under the
 * row's id.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ImportValidationErrorListComponent } from '@app/ui/import/import-validation-error-list.component';
import { ImportApi, type ImportRow } from '@app/ui/import/import.api';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { UnitEditFiguresComponent } from '../forms/unit-edit-figures.component';
import { unitOptions } from '../forms/unit-options';
import { propertyImportFieldI18n } from './api/property-import';
import { getImportPropertyForm, getValidMappedData } from './import-property.form';

/** Corrects a row: a unit with its property. */
@Component({
  selector: 'import-property-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioGroupComponent,
    ControlRadioPointComponent,
    ExplanationMessageComponent,
    ImportValidationErrorListComponent,
    ModalModule,
    PicklineFormsModule,
    UnitEditFiguresComponent,
  ],
  templateUrl: './import-property-modal.component.html',
})
export class ImportPropertyModalComponent extends ModalBase<ImportRow, true> {
  private readonly importApi = inject(ImportApi);

  /**
   * Has to come before the fields below, whose initialisers read it.
   */
  protected readonly row = this.modalRef.data;
  /** What is wrong is left out of the form, which differs from the row then. */
  protected readonly hasErrors = Object.keys(this.row.errors).length > 0;
  protected readonly labels = propertyImportFieldI18n;
  protected readonly types = unitOptions.types;
  protected readonly currencies = inject(CurrencyService).options;
  protected readonly form = getImportPropertyForm(getValidMappedData(this.row));
  /**
   * A row carries a single unit, so the first entry stands for it.
   */
  protected readonly unit = this.form.controls.units.controls[0]!;
  /**
   * Null or a missing id means that the property is new.
   */
  protected readonly isKnown = !!this.row.mapped_data['property_id'];

  protected readonly save = async () => {
    // The raw value includes disabled controls, so fields that the unit's type lacks are sent as
    // well. If the update fails, the error passes on and true isn't returned.
    await this.importApi.update(this.row.id, this.form.getRawValue());
    return true as const;
  };
}

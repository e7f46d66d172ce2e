/*
 * Asks for category, brand, model and serial number in a small modal and creates the equipment
 * from them. The place is not asked for: it comes from whoever opens the modal, through
 * modalRef.data. The form takes save as its send callback, and what save resolves with goes
 * through sent into modalRef.close, so the opener gets the new record back.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { Equipment } from '../api/equipment';
import { EquipmentApi } from '../api/equipment.api';
import { equipmentCategoryName } from '../api/equipment-category-labels';
import { EquipmentCategorySelectComponent } from '../category/equipment-category-select.component';
import { chosenCategory } from '../category/equipment-category.controls';
import { basicControls } from '../edit/equipment.form';

/**
 * An id that is missing, null, empty or 0 leaves its side of the request null. The unit is sent as
 * given, so the caller passes one that belongs to the property.
 */
export interface EquipmentPlace {
  propertyId?: number | string | null;
  unitId?: number | string | null;
}

/**
 * Lets the opener show the new equipment without looking its category up again.
 */
export interface NamedEquipment extends Equipment {
  /** Of its category. */
  full_name: string;
}

@Component({
  selector: 'equipment-add-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EquipmentCategorySelectComponent, ModalModule, PicklineFormsModule],
  template: `
    <form
      modal
      data-test="create-equipment-form"
      size="sm"
      [config]="{ btnCloseShow: false }"
      [formGroup]="form"
      [send]="save"
      (sent)="modalRef.close($event)"
    >
      <modal-title i18n>Add equipment</modal-title>
      <modal-body>
        <div class="grid-form">
          <equipment-category-select [form]="form" />
          <pickline-input data-test="make" formControlName="make" i18n-label label="Equipment brand" validationField />
          <pickline-input
            class="g-col-md-12"
            data-test="model-number"
            formControlName="model_number"
            i18n-label
            label="Model #"
            validationField
          />
          <pickline-input
            class="g-col-md-12"
            data-test="vin-number"
            formControlName="vin_number"
            i18n-label
            label="Serial #"
            validationField
          />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="save-equipment" i18n type="submit">Add</button>
      </modal-footer>
    </form>
  `,
})
export class EquipmentAddModalComponent extends ModalBase<EquipmentPlace, NamedEquipment> {
  private readonly equipmentApi = inject(EquipmentApi);

  /**
   * Built without a record, so the brand starts empty and, being required, keeps the form invalid
   * until it is filled in.
   */
  protected readonly form = new FormGroup(basicControls());
  /**
   * An arrow function, because the template hands it over by reference and it still needs this.
   */
  protected readonly save = async (): Promise<NamedEquipment> => {
    // What is left after the three text fields is taken for the category controls. A control added
    // to basicControls ends up in there too, unless it is named here.
    const { make, model_number, vin_number, ...category } = this.form.getRawValue();
    const { propertyId, unitId } = this.modalRef.data;
    const made = await this.equipmentApi.create({
      make,
      model_number,
      vin_number,
      category_id: chosenCategory(category),
      property: propertyId ? { id: propertyId } : null,
      unit: unitId ? { id: unitId } : null,
    });
    // A category without a name gives an empty full_name instead of undefined, as the type
    // promises a string.
    return { ...made, full_name: equipmentCategoryName(made.category_id) ?? '' };
  };
}

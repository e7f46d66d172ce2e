/*
 * Edits the list of equipment on a maintenance request in a modal form. The request arrives as the
 * modal's data, and the category, the place and the filter for the select are derived from it
 * once, when the modal is built. Submitting runs the save function, and after it has succeeded the
 * modal closes with true, which tells the opener that something changed.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { EquipmentSelectCreateDirective } from '@app/features/equipment/pickers/equipment-select-create.directive';
import { EquipmentSelectComponent } from '@app/features/equipment/pickers/equipment-select.component';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceConfig } from '../api/maintenance-terms';
import { MaintenanceApi } from '../api/maintenance.api';

/** Says which pieces a request is about. */
@Component({
  selector: 'maintenance-add-equipment-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EquipmentSelectComponent, EquipmentSelectCreateDirective, ModalModule, PicklineFormsModule],
  template: `
    <form edits modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Add equipment</modal-title>
      <modal-body>
        <div class="grid-form">
          <p i18n>Up to {{ most }} pieces. Neither tenants nor Service Pros see them.</p>
          <equipment-select
            formControlName="equipment"
            i18n-label
            label="Equipment"
            type="multiple"
            validationField
            [categoryId]="categoryId"
            [equipmentSelectCreate]="place"
            [filter]="isHere"
            [propertyId]="request.property_id"
          />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="save" i18n type="submit">Save</button>
      </modal-footer>
    </form>
  `,
})
export class MaintenanceAddEquipmentModalComponent extends ModalBase<MaintenanceRequest, true> {
  private readonly maintenanceApi = inject(MaintenanceApi);

  /**
   * Has to stay the first of the fields that read it, since class fields are initialised from top
   * to bottom.
   */
  protected readonly request = this.modalRef.data;
  protected readonly most = MaintenanceConfig.MAX_EQUIPMENT;
  /**
   * Takes the last entry of the request's categories.
   */
  protected readonly categoryId = Number(this.request.categories.at(-1)?.id);
  /**
   * A missing unit gives NaN and an id of 0 stays 0. Both are falsy, so either ends up as
   * undefined, meaning no unit.
   */
  protected readonly place = { propertyId: this.request.property_id!, unitId: Number(this.request.unit?.id) || undefined };
  /** What belongs to the whole home is in each of its units, too. */
  protected readonly isHere = {
    property_id: [this.place.propertyId],
    ...(this.place.unitId && { unit_id: [this.place.unitId, 0] }),
  };
  /**
   * Starts with the pieces already on the request, because the control's whole value is what gets
   * sent, not just the additions. The required validator also rejects an empty array, so the last
   * piece cannot be removed here.
   */
  protected readonly form = new FormGroup({
    equipment: new FormControl(
      this.request.equipment.map(({ id }) => Number(id)),
      { nonNullable: true, validators: Validators.required },
    ),
  });

  /**
   * An arrow function, since the template hands it over as a value and it still needs this
   * component's API and request.
   */
  protected readonly save = (entered: Entered<typeof this.form>) => this.maintenanceApi.update(this.request.id, entered);
}

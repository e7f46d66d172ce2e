/*
 * Gives an existing piece of equipment a property and, if wanted, a unit. The modal data is
 * nothing but the equipment's id; the place is picked in the form. Submitting calls save, which
 * updates the record, and the answer closes the modal as its result.
 */
import { HttpContext } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { IGNORE_LOADING_BAR } from '@app/core/http/request-context';
import { PropertyGroupMultiDirective } from '@app/features/properties/pickers/property-group-multi.directive';
import { PropertyGroupComponent } from '@app/features/properties/pickers/property-group.component';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { UnitSelectComponent } from '@app/features/properties/pickers/unit-select.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { Equipment } from '../api/equipment';
import { EquipmentApi } from '../api/equipment.api';

/**
 * The same form is bound twice: formGroup connects the fields to their controls, and propertyGroup
 * ties the property and unit pickers together. The unit picker sits behind a structural directive,
 * so it may not be rendered at all, and unit_id then keeps its null.
 */
@Component({
  selector: 'equipment-assign-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    ModalModule,
    PicklineFormsModule,
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    PropertySelectComponent,
    UnitSelectComponent,
  ],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Assign an equipment</modal-title>
      <modal-body>
        <p i18n>You can assign an equipment to one of your properties. Select the property from the drop down list.</p>
        <div [propertyGroup]="form">
          <property-select formControlName="property_id" i18n-label label="Property" name="property" validationField />
          <unit-select *propertyGroupMulti allowClear formControlName="unit_id" i18n-label label="Unit" name="unit" validationField />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Assign</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class EquipmentAssignModalComponent extends ModalBase<string, Equipment> {
  private readonly equipmentApi = inject(EquipmentApi);

  /**
   * The property is required and the unit is not, since a unit field that is not shown could never
   * be filled in. The save below relies on the required validator when it asserts that property_id
   * is not null.
   */
  protected readonly form = new FormGroup({
    property_id: new FormControl<number | null>(null, Validators.required),
    unit_id: new FormControl<number | null>(null),
  });
  protected readonly save = () => {
    const { property_id, unit_id } = this.form.getRawValue();
    // The unit is named even when none is chosen: property 102 alone gives { property: { id: 102
    // }, unit: null }. Property and unit thus travel together, and no earlier unit is left out of
    // the request unnoticed.
    const place = { property: { id: property_id! }, unit: unit_id ? { id: unit_id } : null };
    // An HttpContext is mutable, so each call makes its own. The flag then applies to this request
    // alone.
    return this.equipmentApi.update(this.modalRef.data, place, new HttpContext().set(IGNORE_LOADING_BAR, true));
  };
}

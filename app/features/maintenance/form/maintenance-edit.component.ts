/*
 * Builds the landlord's form for a new or an existing maintenance request and hands what was
 * entered to a MaintenanceFormPage, which loads and saves the record. The form is the source of
 * truth: its value feeds the place signal, and isHere turns that place into the lists of ids that
 * match it. Effects go the other way, from the loaded record and the equipment switch to the form,
 * where they disable controls or change what is required. The page has to exist before the
 * constructor runs, because the prefill and the first effect both read it.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, linkedSignal, untracked } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { EquipmentSelectCreateDirective } from '@app/features/equipment/pickers/equipment-select-create.directive';
import { EquipmentSelectComponent } from '@app/features/equipment/pickers/equipment-select.component';
import { askedPlace } from '@app/features/properties/shared/place.controls';
import { PropertyGroupMultiDirective } from '@app/features/properties/pickers/property-group-multi.directive';
import { PropertyGroupComponent } from '@app/features/properties/pickers/property-group.component';
import { PropertySelectCreateDirective } from '@app/features/properties/pickers/property-select-create.directive';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { UnitSelectComponent } from '@app/features/properties/pickers/unit-select.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { toggleRequired } from '@app/ui/forms/model/toggle-required';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { MaintenanceConfig } from '../api/maintenance-terms';
import { MaintenanceAddTenantComponent } from './maintenance-add-tenant.component';
import { MaintenanceAvailabilityComponent } from '../availability/maintenance-availability.component';
import { MaintenanceDetailsComponent } from './maintenance-details.component';
import { MaintenanceGeneralComponent } from './maintenance-general.component';
import { landlordForm } from './maintenance.form';
import { MaintenanceFormPage } from './maintenance-form-page';

/** Landlords report what is broken, or change a whole request. */
@Component({
  selector: 'maintenance-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    EquipmentSelectComponent,
    EquipmentSelectCreateDirective,
    FormPageModule,
    MaintenanceAddTenantComponent,
    MaintenanceAvailabilityComponent,
    MaintenanceDetailsComponent,
    MaintenanceGeneralComponent,
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    PropertySelectComponent,
    PropertySelectCreateDirective,
    UnitSelectComponent,
  ],
  templateUrl: './maintenance-edit.component.html',
})
export class MaintenanceEditComponent {
  protected readonly form = landlordForm();
  /**
   * Sends a record through the same factory as the live form, so its raw value has the same keys
   * and defaults as what the user edits.
   */
  protected readonly page = new MaintenanceFormPage((request) => landlordForm(request).getRawValue());
  protected readonly most = MaintenanceConfig.MAX_EQUIPMENT;
  protected readonly mayChooseTenants = permissionSignal({ section: PermissionSection.Contacts, action: PermissionAction.View });
  protected readonly mayChooseEquipment = permissionSignal({ section: PermissionSection.Properties, action: PermissionAction.View });
  protected readonly value = controlValueSignal(this.form);
  /**
   * A new object comes out of each run, so the custom equality compares the two ids; without it,
   * typing in an unrelated field would count as a new place. With property 102 and unit 7, isHere
   * gives property_id [102] and unit_id [7, 0]; without a unit it has no unit_id key at all, and
   * without a property it asks for property 0.
   */
  protected readonly place = computed(
    () => {
      // Reading value() is what makes this run again, since getRawValue is no signal. The raw
      // value is needed because a disabled control is missing from the plain value, and both ids
      // may be disabled on an existing request.
      const { property_id, unit_id } = this.value() && this.form.getRawValue();
      return { propertyId: property_id ?? undefined, unitId: unit_id ?? undefined };
    },
    { equal: (one, other) => one.propertyId === other.propertyId && one.unitId === other.unitId },
  );
  /** What belongs to the whole home is in each of its units, too. */
  protected readonly isHere = computed(() => ({
    property_id: [this.place().propertyId ?? 0],
    ...(this.place().unitId && { unit_id: [this.place().unitId!, 0] }),
  }));
  /** On for a request that has some. */
  protected readonly isEquipment = linkedSignal(() => !!this.page.record()?.equipment.length);

  constructor() {
    // Only a new request is prefilled; a loaded one brings its own date. The place is spread last,
    // so its keys would win over one of the same name set before it.
    if (!this.page.isEdit) this.form.patchValue({ initiated_at: inject(DateFormatService).today().format(), ...askedPlace() });
    effect(() => {
      // Until a record is there both names are undefined and nothing is disabled, which also
      // covers adding.
      const { property_id, unit } = this.page.record() ?? {};
      // Whoever has the request has it for this place. Members may not see the property itself.
      if (property_id) this.form.controls.property_id.disable();
      // The unit is fixed only if the request has one, so a request for the whole property can
      // still be narrowed down to a unit.
      if (unit) this.form.controls.unit_id.disable();
    });
    // The switch is the only dependency wanted here. untracked keeps signals that might be read
    // while the validators change from starting this effect again.
    effect(() => {
      const isOn = this.isEquipment();
      untracked(() => toggleRequired(this.form.controls.equipment, isOn));
    });
  }

  /**
   * Switching off also empties the list, so equipment that is no longer in view is not sent: [4,
   * 9] becomes []. An empty list returns early and stays pristine. setValue alone does not make a
   * control dirty, so the change is marked by hand.
   */
  protected link(isOn: boolean): void {
    const { equipment } = this.form.controls;
    this.isEquipment.set(isOn);
    if (isOn || !equipment.value.length) return;
    equipment.setValue([]);
    equipment.markAsDirty();
  }

  /**
   * An arrow function keeps `this` when it is passed on as a value instead of being called on the
   * component.
   */
  protected readonly save = (entered: Entered<typeof this.form>) => this.page.save(entered);
}

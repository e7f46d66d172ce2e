/*
 * Connects a select with the dialog for new equipment, for those who may create properties.
 */
import { Directive, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { CONTROL_SELECT } from '@app/ui/forms/select/select-tokens';
import { offerCreation } from '@app/ui/patterns/picker/offer-creation';
import type { EquipmentPlace } from '../dialogs/equipment-add-modal.component';
import { EquipmentActionService } from '../equipment-action.service';

/** Offers to create equipment at a place: `<equipment-select [equipmentSelectCreate]="{ propertyId, unitId }">`. */
@Directive({ selector: '[equipmentSelectCreate]' })
export class EquipmentSelectCreateDirective {
  readonly equipmentSelectCreate = input.required<EquipmentPlace>();

  constructor() {
    // Injected here because `create` runs later, outside the injection context.
    const equipmentActionService = inject(EquipmentActionService);
    // With `self`, the select must be on this very element; one further up is not taken, and
    // without one the injection fails.
    offerCreation(inject(CONTROL_SELECT, { self: true }), {
      text: () => $localize`Add equipment`,
      isOffered: permissionSignal({ section: PermissionSection.Properties, action: PermissionAction.Create }),
      create: async () => {
        // The place is read when creation starts, not in the constructor, where the required input
        // isn't set yet.
        const made = await equipmentActionService.create(this.equipmentSelectCreate());
        // Without a result the falsy value is returned as it is. Otherwise the id becomes a
        // number, so "108" is chosen as 108.
        return made && Number(made.id);
      },
    });
  }
}

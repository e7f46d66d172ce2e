/*
 * Builds the menu of a piece of equipment and carries out what is picked there, along with
 * scheduling check ups and adding equipment from another form. Deleting and unassigning go through
 * a confirmation whose text depends on the recurring check up attached to the equipment.
 * Assigning, scheduling and adding are left to shared services or a modal, which get the ids and
 * texts from here.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import { AssignableActionService } from '@app/features/properties/shared/assignable-action.service';
import { type MaintenanceRecurringStatus, MaintenanceRecurringStatusHelper } from '@app/features/maintenance/api/maintenance-recurring';
import { MaintenanceRecurringModalActionService } from '@app/features/maintenance/api/maintenance-recurring-modal-action.service';
import { ModalService } from '@app/ui/modal/modal.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import type { Equipment } from './api/equipment';
import { EquipmentApi } from './api/equipment.api';
import { matchedCategories } from './api/equipment-category-matcher';
import { EquipmentRoute } from './api/equipment-route';
import type { EquipmentPlace, NamedEquipment } from './dialogs/equipment-add-modal.component';

/**
 * Rights on equipment are looked up in the section of properties; callers add just the action.
 */
const right = rightsIn(PermissionSection.Properties);

/**
 * Used both when the equipment is deleted and when it is unassigned before its series has begun.
 */
const deletedCheckUp = $localize`Previously enabled recurring check up will be automatically deleted.`;

/** What happens to it when the equipment leaves its property. */
function leftCheckUp(status: MaintenanceRecurringStatus | undefined): string | null {
  // Without a series, or with one that is over, there is nothing to warn of. The null is dropped
  // later by joined.
  if (!status || MaintenanceRecurringStatusHelper.isEnded(status)) return null;
  return MaintenanceRecurringStatusHelper.isFuture(status)
    ? deletedCheckUp
    : $localize`Previously enabled recurring check up will be automatically ended.`;
}

/**
 * Leaves out empty parts, so an absent warning adds no blank line: a question and null give the
 * question alone, a question and a warning give two lines.
 */
const joined = (...lines: (string | null | undefined)[]): string => lines.filter(Boolean).join('\n');

/** What can be done with a piece of equipment. Each tells whether it has happened, so that what is around the menu loads anew. */
@Injectable({ providedIn: 'root' })
export class EquipmentActionService {
  private readonly assignableActionService = inject(AssignableActionService);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly equipmentApi = inject(EquipmentApi);
  private readonly maintenanceRecurringModalActionService = inject(MaintenanceRecurringModalActionService);
  private readonly modalService = inject(ModalService);

  /**
   * The shared service learns only whether there is a property and gets a callback for either
   * direction. Editing is a link, while deleting runs the method below.
   */
  actionsFor(equipment: Equipment): Action[] {
    const { id, property } = equipment;
    return [
      ...this.assignableActionService.actionsFor(!!property, {
        assign: () => this.assignProperty(id),
        // Gets the whole record where assigning needs just the id, because the question has to
        // mention a running check up.
        unassign: () => this.unassignProperty(equipment),
      }),
      editAction({ link: EquipmentRoute.Edit(id), right: right(PermissionAction.Edit) }),
      deleteAction({ run: () => this.delete(equipment), right: right(PermissionAction.Delete) }),
    ];
  }

  /**
   * Here the warning depends on whether a series is attached, whatever its status, unlike in
   * unassignProperty.
   */
  async delete({ id, make, maintenance_request_recurring }: Equipment): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You're about to delete this equipment`,
      subject: make,
      description: joined($localize`Are you sure you would like to delete it?`, maintenance_request_recurring && deletedCheckUp),
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Delete`,
      success: $localize`Equipment has been deleted`,
      // Passed as a function, so putting the question together requests nothing.
      send: () => this.equipmentApi.delete(id),
    });
    // An empty result counts as not done, so callers get a plain boolean.
    return !!done;
  }

  /**
   * Takes the status of the series from its meta. One that has yet to begin is announced as
   * deleted, one under way as ended, and an ended one is not mentioned.
   */
  async unassignProperty({ id, maintenance_request_recurring }: Equipment): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You're about to unassign a property`,
      description: joined(
        $localize`Are you sure you would like to unassign a property from this equipment?`,
        leftCheckUp(maintenance_request_recurring?.meta.status),
      ),
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Yes, I'm sure`,
      // Property and unit are cleared in one request, as a unit without its property would name no
      // place.
      send: () => this.equipmentApi.update(id, { property: null, unit: null }),
    });
    return !!done;
  }

  assignProperty(id: string): Promise<boolean> {
    return this.assignableActionService.assign({
      heading: $localize`Assign an equipment`,
      test: 'confirm',
      hint: $localize`You can assign an equipment to one of your properties. Select the property from the drop down list.`,
      // The place picked in the dialog and the request context both come from the shared service
      // and are passed on unchanged.
      send: (place, context) => this.equipmentApi.update(id, place, context),
    });
  }

  /** A series of requests for its check-ups. */
  async openRecurringModal({ id, category_id, make, property, unit }: Equipment): Promise<boolean> {
    // Needs equipment that has a property: without one, reading its id throws. Ids are turned into
    // numbers, such as '133' into 133, and a missing unit stays as it is instead of becoming NaN
    // or 0.
    const meta = { equipment_id: Number(id), property_id: Number(property!.id), unit_id: unit && Number(unit.id) };
    // The trailing :make: names the placeholder for translators and is not shown. A brand of
    // Calderon gives "Check up of Calderon".
    const title = $localize`Check up of ${make}:make:`;
    const message = $localize`Check up has been scheduled successfully`;
    // Equipment and maintenance have categories of their own, so the id is mapped before it
    // presets the dialog.
    return !!(await this.maintenanceRecurringModalActionService.create(
      { categoryId: matchedCategories[category_id], title, meta },
      message,
    ));
  }

  /** In a few fields, for whoever misses it while filling in another form. */
  create(place: EquipmentPlace): Promise<NamedEquipment | undefined> {
    // Imported on demand, so the modal's code is loaded when it is first asked for. The types at
    // the top are type-only imports and do not pull it in. Closing without adding resolves with
    // undefined.
    return this.modalService.ask(
      import('./dialogs/equipment-add-modal.component').then((file) => file.EquipmentAddModalComponent),
      place,
    );
  }
}

import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { UIRouter } from '@uirouter/core';
import type { Equipment } from './api/equipment';
import { EquipmentApi } from './api/equipment.api';
import { EquipmentRoute } from './api/equipment-route';
import type { EquipmentPlace, NamedEquipment } from './dialogs/equipment-add-modal.component';

const right = (action: PermissionAction) => ({ section: PermissionSection.Properties, action });

/** Each tells whether it has happened, so that the caller can load anew. */
@Injectable({ providedIn: 'root' })
export class EquipmentActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly equipmentApi = inject(EquipmentApi);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly urlService = inject(UIRouter).urlService;

  actionsFor({ id, property }: Equipment): Action[] {
    return [
      {
        label: $localize`Unassign`,
        icon: 'ri-link-unlink',
        run: () => this.unassignProperty(id),
        isShown: !!property,
        right: right(PermissionAction.Edit),
        type: 'unassign',
      },
      {
        label: $localize`Assign`,
        icon: 'ri-link',
        run: () => this.assignProperty(id),
        isShown: !property,
        right: right(PermissionAction.Edit),
        type: 'assign',
      },
      {
        label: $localize`Edit`,
        icon: 'ri-pencil-line',
        link: EquipmentRoute.Edit(id),
        queryParams: { redirectUrl: this.urlService.url() },
        right: right(PermissionAction.Edit),
        type: 'edit',
      },
      {
        label: $localize`Delete`,
        icon: 'ri-delete-bin-line',
        run: () => this.delete(id),
        right: right(PermissionAction.Delete),
        isDanger: true,
        type: 'delete',
      },
    ];
  }

  async delete(id: string): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You're about to delete this equipment`,
      description: $localize`Are you sure you would like to delete it?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Delete`,
      success: $localize`Equipment has been deleted`,
      send: () => this.equipmentApi.delete(id),
    });
    return !!done;
  }

  async unassignProperty(id: string): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You're about to unassign a property`,
      description: $localize`Are you sure you would like to unassign a property from this equipment?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Yes, i'm sure`,
      send: () => this.equipmentApi.update(id, { property: null, unit: null }),
    });
    return !!done;
  }

  /** To a property or a unit that the user chooses. */
  async assignProperty(id: string): Promise<boolean> {
    const done = await this.modalService.ask(
      import('./dialogs/equipment-assign-modal.component').then((file) => file.EquipmentAssignModalComponent),
      id,
    );
    if (done) this.notifyService.success($localize`Changes have been saved`);
    return !!done;
  }

  /** In a few fields, for whoever misses it while filling in another form. */
  create(place: EquipmentPlace): Promise<NamedEquipment | undefined> {
    return this.modalService.ask(
      import('./dialogs/equipment-add-modal.component').then((file) => file.EquipmentAddModalComponent),
      place,
    );
  }
}

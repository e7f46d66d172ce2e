import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import type { PropertyKey } from '../api/property-key';
import { PropertyKeyApi } from '../api/property-key.api';
import { PropertyKeyRoute } from '../api/property-route';
import type { KeyPlaceNow } from './dialogs/unit-assign-key-modal.component';

const right = (action: PermissionAction) => ({ section: PermissionSection.Properties, action });

/** Each tells whether it has happened, so that the caller can load anew. */
@Injectable({ providedIn: 'root' })
export class PropertyKeyActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly propertyKeyApi = inject(PropertyKeyApi);

  actionsFor(key: PropertyKey): Action[] {
    return [
      {
        label: $localize`Unassign`,
        icon: 'ri-link-unlink',
        run: () => this.unassign(key),
        isShown: !!key.property,
        right: right(PermissionAction.Edit),
        type: 'unassign',
      },
      {
        label: $localize`Assign`,
        icon: 'ri-link',
        run: () => this.assign(key),
        isShown: !key.property,
        right: right(PermissionAction.Edit),
        type: 'assign',
      },
      {
        label: $localize`Edit`,
        icon: 'ri-pencil-line',
        link: PropertyKeyRoute.Edit(key.id),
        right: right(PermissionAction.Edit),
        type: 'edit',
      },
      {
        label: $localize`Delete`,
        icon: 'ri-delete-bin-line',
        run: () => this.delete(key.id),
        right: right(PermissionAction.Delete),
        isDanger: true,
        type: 'delete',
      },
    ];
  }

  async delete(id: string): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You’re about to delete this key`,
      description: $localize`Are you sure you want to delete it?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Confirm`,
      success: $localize`Key has been deleted`,
      send: () => this.propertyKeyApi.delete(id),
    });
    return !!done;
  }

  async unassign({ id }: Pick<PropertyKey, 'id'>): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`Unassign a key`,
      description: $localize`Are you sure you want to unassign a key from property? You will be able to assign the key at any time later.`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Unassign`,
      btnConfirmColor: 'primary',
      send: () => this.propertyKeyApi.update(id, { property: null, unit: null }),
    });
    return !!done;
  }

  /** To a property or a unit that the user chooses. */
  assign(key: PropertyKey): Promise<boolean> {
    return this.say(
      this.modalService.ask(
        import('./dialogs/property-key-assign-modal.component').then((file) => file.PropertyKeyAssignModalComponent),
        key,
      ),
    );
  }

  /** One of the free keys. */
  assignTo(place: KeyPlaceNow): Promise<boolean> {
    return this.say(
      this.modalService.ask(
        import('./dialogs/unit-assign-key-modal.component').then((file) => file.UnitAssignKeyModalComponent),
        place,
      ),
    );
  }

  create(): Promise<PropertyKey | undefined> {
    return this.modalService.ask(
      import('./dialogs/property-key-create-modal.component').then((file) => file.PropertyKeyCreateModalComponent),
      undefined,
    );
  }

  private async say(done: Promise<unknown>): Promise<boolean> {
    if (!(await done)) return false;
    this.notifyService.success($localize`Changes have been saved`);
    return true;
  }
}

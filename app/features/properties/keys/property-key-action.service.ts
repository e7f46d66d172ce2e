/*
 * Builds the menu of a key and carries out what is chosen from it, for the cards, the list and the
 * key's own page alike. Questions and dialogs are left to shared services, while the changes to a
 * key go through PropertyKeyApi. The service holds no keys itself, so a caller has to load its
 * data again after a change.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import { ModalService } from '@app/ui/modal/modal.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { PropertyKey } from '../api/property-key';
import { PropertyKeyApi } from '../api/property-key.api';
import { PropertyKeyRoute } from '../api/property-route';
import { AssignableActionService } from '../shared/assignable-action.service';
import type { KeyPlaceNow } from './dialogs/unit-assign-key-modal.component';

/**
 * Bound to the section once; called with an action, it gives the right that a menu entry asks for.
 */
const right = rightsIn(PermissionSection.Properties);

/** Each tells whether it has happened, so that the caller can load anew. */
@Injectable({ providedIn: 'root' })
export class PropertyKeyActionService {
  private readonly assignableActionService = inject(AssignableActionService);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly modalService = inject(ModalService);
  private readonly propertyKeyApi = inject(PropertyKeyApi);

  /**
   * Whether the key has a property decides between assigning and unassigning. The key must
   * therefore be loaded with its `property` included: left out of the query, it would be undefined
   * and the key would count as free. Nothing is sent here, as the entries hold callbacks.
   */
  actionsFor(key: PropertyKey): Action[] {
    return [
      ...this.assignableActionService.actionsFor(!!key.property, { assign: () => this.assign(key), unassign: () => this.unassign(key) }),
      editAction({ link: PropertyKeyRoute.Edit(key.id), right: right(PermissionAction.Edit) }),
      deleteAction({ run: () => this.delete(key), right: right(PermissionAction.Delete) }),
    ];
  }

  /**
   * Needs no more than the id and the name, so a caller without the full record can use it too.
   */
  async delete({ id, keyname }: Pick<PropertyKey, 'id' | 'keyname'>): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You’re about to delete this key`,
      subject: keyname,
      description: $localize`Are you sure you want to delete it?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Confirm`,
      success: $localize`Key has been deleted`,
      // Passed as a function, so that the request is made by the confirm service and not while
      // these options are built.
      send: () => this.propertyKeyApi.delete(id),
    });
    // Turns the outcome of the confirm service into a plain boolean; an empty outcome becomes
    // false.
    return !!done;
  }

  async unassign({ id, keyname }: Pick<PropertyKey, 'id' | 'keyname'>): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`Unassign a key`,
      subject: keyname,
      description: $localize`Are you sure you want to unassign a key from property? You will be able to assign the key at any time later.`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Unassign`,
      btnConfirmColor: 'primary',
      // Clears both halves of the place, since a unit left behind would still tie the key to a
      // home. They are null and not undefined, because undefined fields vanish from JSON and would
      // change nothing.
      send: () => this.propertyKeyApi.update(id, { property: null, unit: null }),
    });
    return !!done;
  }

  /**
   * The shared service asks for the place, and `send` then writes it to this key.
   */
  assign({ id }: Pick<PropertyKey, 'id'>): Promise<boolean> {
    return this.assignableActionService.assign({
      heading: $localize`Assign a key`,
      test: 'assign',
      send: (place, context) => this.propertyKeyApi.update(id, place, context),
    });
  }

  /** One of the free keys. */
  assignTo(place: KeyPlaceNow): Promise<boolean> {
    // The dialog is imported when it is asked for, which keeps it out of the code loaded at the
    // start. Its `KeyPlaceNow` is a type import for the same reason.
    return this.dialogAction.run(
      import('./dialogs/unit-assign-key-modal.component').then((file) => file.UnitAssignKeyModalComponent),
      place,
    );
  }

  /**
   * Unlike its neighbours it gives back the new key, or undefined when the dialog ends without
   * one.
   */
  create(): Promise<PropertyKey | undefined> {
    return this.modalService.ask(
      import('./dialogs/property-key-create-modal.component').then((file) => file.PropertyKeyCreateModalComponent),
      undefined,
    );
  }
}

/*
 * Runs the dialogs for adding and deleting materials and then brings the store in line. Both
 * methods wait for the outcome first and dispatch `UpdateRequest` only after success, so a
 * cancelled dialog leaves the store as it was. Adding stores the list that the server returned;
 * deleting derives the new list from the one passed in.
 */
import { Injectable, inject } from '@angular/core';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { Store } from '@ngxs/store';
import type { MaintenanceRequest } from '../api/maintenance';
import { UpdateRequest } from '../api/maintenance-request.state';
import { MaintenanceApi } from '../api/maintenance.api';
import type { MaterialData } from './maintenance-add-material-modal.component';

/** On the page of a request, which follows by the store. Each tells whether it has happened. */
@Injectable({ providedIn: 'root' })
export class MaintenanceMaterialActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly maintenanceApi = inject(MaintenanceApi);
  private readonly store = inject(Store);

  async add(item: MaterialData['item'], description: string): Promise<boolean> {
    // Loaded on demand, and passed on as a promise without waiting for it here.
    const dialog = import('./maintenance-add-material-modal.component').then((file) => file.MaintenanceAddMaterialModalComponent);
    // The message follows the number of new rows, not the length of the whole list: 1 takes the
    // singular, 3 the plural.
    const done = await this.dialogAction.ask(dialog, { item, description }, ({ added }) =>
      added === 1 ? $localize`The material has been added successfully` : $localize`The materials have been added successfully`,
    );
    if (done) this.store.dispatch(new UpdateRequest(item.id, { materials: done.materials }));
    return !!done;
  }

  /**
   * `materials` should be the current list of the request, since what is left of it replaces the
   * one in the store.
   */
  async delete(materialId: number | string, { id, materials }: Pick<MaintenanceRequest, 'id' | 'materials'>): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You're about to delete this material`,
      description: $localize`Are you sure you want to delete it?`,
      success: $localize`The material has been deleted successfully`,
      send: () => this.maintenanceApi.deleteMaterial(id, materialId),
    });
    if (!done) return false;
    // Ids may be numbers or strings, so both sides are converted: `'12'` and 12 count as the same
    // material.
    this.store.dispatch(new UpdateRequest(id, { materials: materials.filter((material) => Number(material.id) !== Number(materialId)) }));
    return true;
  }
}

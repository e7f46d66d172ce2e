/*
 * Opens the dialog for an owner's report permissions with the current settings already in hand.
 * The settings are fetched first, so a failed request rejects and no dialog opens; the dialog
 * component itself is imported only on demand.
 */
import { Injectable, inject } from '@angular/core';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { OwnerViewApi } from '../api/owner-view.api';

@Injectable({ providedIn: 'root' })
export class OwnerReportsPermissionActionService {
  private readonly dialogAction = inject(DialogActionService);
  private readonly ownerViewApi = inject(OwnerViewApi);

  async updateReportsPermission(ownerId: number | string): Promise<void> {
    const permission = await this.ownerViewApi.getReportsPermission(ownerId);
    await this.dialogAction.run(
      import('../dialogs/owner-reports-permission-modal.component').then((file) => file.OwnerReportsPermissionModalComponent),
      { ownerId, permission },
    );
  }
}

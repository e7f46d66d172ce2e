import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { OwnerViewApi } from '../api/owner-view.api';

@Injectable({ providedIn: 'root' })
export class OwnerReportsPermissionActionService {
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly ownerViewApi = inject(OwnerViewApi);

  async updateReportsPermission(ownerId: number | string): Promise<void> {
    const permission = await this.ownerViewApi.getReportsPermission(ownerId);
    const isSaved = await this.modalService.ask(
      import('../dialogs/owner-reports-permission-modal.component').then((file) => file.OwnerReportsPermissionModalComponent),
      { ownerId, permission },
    );
    if (isSaved) this.notifyService.success($localize`Changes have been saved`);
  }
}

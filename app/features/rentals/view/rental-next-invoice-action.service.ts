/*
 * Asks for confirmation, publishes the next recurring invoice early and reports whether that was
 * done, so a caller knows if there is anything to refresh.
 */
import { Injectable, inject } from '@angular/core';
import { TenantRecurringApi } from '@app/features/accounting/recurring/api/recurring.api';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';

@Injectable({ providedIn: 'root' })
export class RentalNextInvoiceActionService {
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly tenantRecurringApi = inject(TenantRecurringApi);

  /** Before its day, for whoever wants to pay it now. */
  async publishNextInvoice(id: number): Promise<boolean> {
    const isConfirmed = await this.modalService.confirm({
      title: $localize`Create next invoice`,
      description: $localize`Are you sure you want to publish the next recurring invoice earlier?`,
      btnConfirmColor: 'danger',
    });
    if (!isConfirmed) return false;
    // Awaited before the notice: if the request fails, the error goes to the caller and no success
    // is shown.
    await this.tenantRecurringApi.postNextInvoice(id);
    this.notifyService.success($localize`Changes have been saved`);
    return true;
  }
}

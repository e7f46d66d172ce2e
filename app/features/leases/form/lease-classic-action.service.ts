import { Injectable, inject } from '@angular/core';
import type { ServerErrors } from '@app/core/http/validation-store';
import { ModalService } from '@app/ui/modal/modal.service';
import type { LandlordLease } from '../api/lease-write';

/** What the one-page form of a lease asks on the way. */
@Injectable({ providedIn: 'root' })
export class LeaseClassicActionService {
  private readonly modalService = inject(ModalService);

  confirmDisableRent(): Promise<boolean> {
    return this.modalService.confirm({
      description: $localize`Are you sure you want to stop the automatic recurring rent invoicing for this lease? The system will no longer publish the Rent invoices.`,
      btnConfirmColor: 'danger',
      btnConfirmTitle: $localize`Yes, I'm sure`,
    });
  }

  /** The lease ends before something that should be charged again and again. Nothing when the dialog is dismissed. */
  provideNewRentTo(
    { rent_from, rent_to }: Pick<LandlordLease, 'rent_from' | 'rent_to'>,
    errors: ServerErrors,
  ): Promise<string | undefined> {
    return this.modalService.ask(
      import('./dialogs/lease-classic-new-rent-to.component').then((file) => file.LeaseClassicNewRentToComponent),
      { errors, rentFrom: rent_from, rentTo: rent_to },
    );
  }

  async removeTenant(user: { name: string }): Promise<boolean> {
    const dialog = import('./dialogs/lease-remove-tenant-modal.component').then((file) => file.LeaseRemoveTenantModalComponent);
    return !!(await this.modalService.ask(dialog, user));
  }
}

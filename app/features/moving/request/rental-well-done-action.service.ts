import { Injectable, inject } from '@angular/core';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';

/** Tells on the page of the rental what has been done before it. */
@Injectable({ providedIn: 'root' })
export class RentalWellDoneActionService {
  private readonly wellDoneService = inject(WellDoneService);

  openRentalPaidWellDoneModal(): void {
    this.wellDoneService.openAfterNavigate(
      import('./rental-paid-well-done-modal.component').then((file) => file.RentalPaidWellDoneModalComponent),
    );
  }
}

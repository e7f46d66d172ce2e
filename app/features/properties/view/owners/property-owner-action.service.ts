import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';

@Injectable({ providedIn: 'root' })
export class PropertyOwnerActionService {
  private readonly modalService = inject(ModalService);

  /** In the place of the panel from which it is called. Resolves with nothing when it is dismissed. */
  openMobileForm(): Promise<true | undefined> {
    this.modalService.closeAll();
    return this.modalService.ask(
      import('./form/property-owners-form-modal.component').then((file) => file.PropertyOwnersFormModalComponent),
      undefined,
    );
  }
}

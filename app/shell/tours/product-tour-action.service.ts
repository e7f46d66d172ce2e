/*
 * Opens the modal that ends the tour and acts on its answer. The modal's code is imported on
 * demand behind the loader, then the method waits until the modal is closed. A truthy result
 * starts the tour anew, any other finishes it.
 */
import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { LoadingService } from '@app/ui/services/progress/loading.service';
import { firstValueFrom } from 'rxjs';
import { ProductTourService } from './product-tour.service';

@Injectable({ providedIn: 'root' })
export class ProductTourActionService {
  private readonly loadingService = inject(LoadingService);
  private readonly modalService = inject(ModalService);
  private readonly productTourService = inject(ProductTourService);

  /** After the last step. The tour is over, unless the user wants to see it again. */
  async openWellDoneModal(): Promise<void> {
    const { ProductTourWellDoneModalComponent } = await this.loadingService.withLoader(import('./product-tour-well-done-modal.component'));
    const modal = this.modalService.open(ProductTourWellDoneModalComponent);
    // `finish()` also closes the tour, which `clear()` leaves open until this answer.
    if (await firstValueFrom(modal.afterClosed$)) this.productTourService.start();
    else await this.productTourService.finish();
  }
}

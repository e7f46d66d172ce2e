import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { LoadingService } from '@app/ui/services/progress/loading.service';
import { CheckoutApi, type CheckoutPart } from './checkout.api';

/** Pays invoices online. */
@Injectable({ providedIn: 'root' })
export class CheckoutService {
  private readonly checkoutApi = inject(CheckoutApi);
  private readonly loadingService = inject(LoadingService);
  private readonly modalService = inject(ModalService);
  private isOpening = false;

  /** True when something was paid. */
  async payOnline(payments: readonly CheckoutPart[]): Promise<boolean> {
    // A second click means the same.
    if (this.isOpening) return false;
    this.isOpening = true;
    try {
      const [checkouts, component] = await this.loadingService.withLoader(
        Promise.all([
          this.checkoutApi.checkoutBatch(payments),
          import('../checkout/checkout-modal.component').then((file) => file.CheckoutModalComponent),
        ]),
      );
      let isPaid = false;
      await this.modalService.ask(Promise.resolve(component), { checkouts, onPaid: () => (isPaid = true) });
      return isPaid;
    } finally {
      this.isOpening = false;
    }
  }
}

import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { LoadingService } from '@app/ui/services/progress/loading.service';
import type { Checkout } from './checkout';
import { CheckoutApi, type CheckoutPart } from './checkout.api';
import type { ProductReference } from './payment-product';

/** Pays invoices and products online. Each tells whether something was paid. */
@Injectable({ providedIn: 'root' })
export class CheckoutService {
  private readonly checkoutApi = inject(CheckoutApi);
  private readonly loadingService = inject(LoadingService);
  private readonly modalService = inject(ModalService);
  private isOpening = false;

  payOnline(payments: readonly CheckoutPart[]): Promise<boolean> {
    return this.open(() => this.checkoutApi.checkoutBatch(payments));
  }

  /** What the service sells has a price, taxes and coupons; an application fee is an invoice of the landlord. */
  checkoutProduct({ product }: { product: ProductReference }, { skipSuccessStep = false } = {}): Promise<boolean> {
    return this.open(async () => [await this.checkoutApi.checkout(product)], { product, skipSuccessStep });
  }

  private async open(
    begin: () => Promise<Checkout[]>,
    meta: { product?: ProductReference; skipSuccessStep?: boolean } = {},
  ): Promise<boolean> {
    // A second click means the same.
    if (this.isOpening) return false;
    this.isOpening = true;
    try {
      const [checkouts, component] = await this.loadingService.withLoader(
        Promise.all([begin(), import('../checkout/checkout-modal.component').then((file) => file.CheckoutModalComponent)]),
      );
      let isPaid = false;
      await this.modalService.ask(Promise.resolve(component), { ...meta, checkouts, onPaid: () => (isPaid = true) });
      return isPaid;
    } catch (error) {
      // The user has been told why, such as that somebody else has paid it meanwhile.
      if (!(error instanceof HttpErrorResponse)) throw error;
      return false;
    } finally {
      this.isOpening = false;
    }
  }
}

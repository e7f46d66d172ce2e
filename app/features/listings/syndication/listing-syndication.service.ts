import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { CheckoutService } from '@app/features/payments/api/checkout.service';
import { PaymentProduct } from '@app/features/payments/api/payment-product';
import { UnitType } from '@app/features/properties/api/unit-terms';
import { ModalService } from '@app/ui/modal/modal.service';
import { firstValueFrom } from 'rxjs';
import type { Listing } from '../api/listing';
import { ListingApi } from '../api/listing.api';
import { ListingSyndicationHelper } from '../api/listing-syndication';
import type { ListingSyndication } from '../api/listing-terms';

/** The partner sites that show a home beside the landlord's own. */
@Injectable({ providedIn: 'root' })
export class ListingSyndicationService {
  private readonly checkoutService = inject(CheckoutService);
  private readonly listingApi = inject(ListingApi);
  private readonly modalService = inject(ModalService);
  private readonly userService = inject(UserService);

  isAllowedByVerification(): boolean {
    return this.userService.isVerified();
  }

  isDormlyAllowed(type?: UnitType): boolean {
    return !!window.company.syndication?.['dormly']?.enabled && type !== UnitType.Commercial;
  }

  /** Pays for what is chosen, unless a paid period runs. Tells the sites as they are then, and nothing while they are unpaid. */
  async pay({ id, syndication }: Pick<Listing, 'id' | 'syndication'>): Promise<ListingSyndication | undefined> {
    const { isAdvancedOptionEnabledAndUnpaid } = ListingSyndicationHelper;
    if (!isAdvancedOptionEnabledAndUnpaid(syndication)) return syndication;
    const product = { key: PaymentProduct.ListingSyndication, item_id: Number(id) };
    await this.checkoutService.checkoutProduct({ product }, { skipSuccessStep: true });
    // Somebody else may have paid meanwhile, or the answer got lost.
    const { syndication: current } = await firstValueFrom(this.listingApi.getItem(id));
    return isAdvancedOptionEnabledAndUnpaid(current) ? undefined : current;
  }

  /** Tells what was saved, also by somebody who has left the checkout then. */
  async edit(listing: Listing): Promise<ListingSyndication | undefined> {
    let saved: ListingSyndication | undefined;
    const modal = import('./listing-syndication-modal.component').then((file) => file.ListingSyndicationModalComponent);
    await this.modalService.ask(modal, { listing, onSaved: (sites) => (saved = sites) });
    return saved;
  }
}

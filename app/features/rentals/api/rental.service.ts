import { Injectable, inject } from '@angular/core';
import type { PayableContact } from '@app/core/user/user';
import { UserService } from '@app/core/user/user.service';
import type { Lease, LeaseRoommate } from '@app/features/leases/api/lease';
import { PaymentGatewayHelper } from '@app/features/payments/api/payment-gateway.helper';

/** Who is who on a lease, for the tenant who is signed in. */
@Injectable({ providedIn: 'root' })
export class RentalService {
  private readonly userService = inject(UserService);

  /** Nobody for whoever has left it meanwhile. */
  getCurrentRoommate(roommates: readonly LeaseRoommate[]): LeaseRoommate | undefined {
    const { id } = this.userService.user();
    return roommates.find(({ tenant_id, contact }) => Number(tenant_id ?? contact?.relation_id) === Number(id));
  }

  /** Of a landlord who isn't among the tenant's contacts, nothing is known. */
  refusesOnlinePayments(rental: Lease): boolean {
    const landlord = this.getLandlordByRental(rental);
    if (!landlord) return false;
    const { payments, blocked_payments } = landlord;
    const isTaken = PaymentGatewayHelper.getPaymentGateways(payments, rental.property?.currency ?? '').length > 0;
    return !isTaken || !PaymentGatewayHelper.hasUserAvailablePaymentOption(payments, blocked_payments);
  }

  /** With what they can be paid online. */
  getLandlordByRental({ landlord }: Pick<Lease, 'landlord'>): PayableContact | undefined {
    return this.userService.meta()?.contacts?.find(({ user_id }) => user_id === Number(landlord.id));
  }
}

import { Injectable, inject } from '@angular/core';
import type { PayableContact } from '@app/core/user/user';
import { UserService } from '@app/core/user/user.service';
import type { Lease, LeaseRoommate } from '@app/features/leases/api/lease';

/** Who is who on a lease, for the tenant who is signed in. */
@Injectable({ providedIn: 'root' })
export class RentalService {
  private readonly userService = inject(UserService);

  /** Nobody for whoever has left it meanwhile. */
  getCurrentRoommate(roommates: readonly LeaseRoommate[]): LeaseRoommate | undefined {
    const { id } = this.userService.user();
    return roommates.find(({ tenant_id, contact }) => Number(tenant_id ?? contact?.relation_id) === Number(id));
  }

  /** With what they can be paid online. */
  getLandlordByRental({ landlord }: Pick<Lease, 'landlord'>): PayableContact | undefined {
    return this.userService.meta()?.contacts?.find(({ user_id }) => user_id === Number(landlord.id));
  }
}

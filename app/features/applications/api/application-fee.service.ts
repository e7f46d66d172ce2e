import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { PaymentGatewayService } from '@app/features/payments/api/payment-gateway.service';

/** How renters pay the fee of an application. */
@Injectable({ providedIn: 'root' })
export class ApplicationFeeService {
  private readonly paymentGatewayService = inject(PaymentGatewayService);
  private readonly userService = inject(UserService);

  /** Else the landlord takes it by hand. What the renter may be paid with has no say in it. */
  isOnlineFeeEnabled(landlordId: number | string | null | undefined, currency: string): boolean {
    const landlord = this.userService.meta()?.contacts?.find(({ user }) => user.id === Number(landlordId));
    return !!landlord && this.paymentGatewayService.isCurrencyAvailable(currency, landlord.payments ?? {});
  }
}

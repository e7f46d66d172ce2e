import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import type { FraudStatus } from '@app/core/user/fraud-status';
import type { UserRole } from '@app/core/user/user-role';
import type { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import type { PaymentStatus } from '@app/features/payments/api/payment-status';
import { type Observable, firstValueFrom } from 'rxjs';

export interface PaymentParty {
  id: number;
  role: UserRole;
  name: string;
  email: string | null;
  created_at: string;
  fraud_status: FraudStatus | null;
}

export interface FraudPayment {
  id: number;
  token: string;
  created_at: string;
  amount: number;
  currency: string;
  gateway: PaymentGateway;
  status: PaymentStatus;
  can_cancel: boolean;
  account: string;
  sender: PaymentParty | null;
  receiver: PaymentParty | null;
}

export interface FraudPaymentDetails extends FraudPayment {
  /** "Visa •••• 4242": with what it was paid. */
  method: string | null;
  /** Others who pay with the same. */
  suspicious_users: PaymentParty[];
}

@Injectable({ providedIn: 'root' })
export class FraudPaymentApi {
  private readonly path = '/admin/fraud/payments';
  private readonly apiService = inject(ApiService);

  getPaymentsList(params: object = {}): Observable<{ list: FraudPayment[]; pagination: Pagination }> {
    return this.apiService.get(this.path, { params });
  }

  getPaymentItem(id: number): Observable<FraudPaymentDetails> {
    return this.apiService.get(`${this.path}/${id}`);
  }

  cancelPayment(token: string): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(`${this.path}/${token}`));
  }
}

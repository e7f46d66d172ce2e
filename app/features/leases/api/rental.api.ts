import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { inBackground } from '@app/core/http/request-context';
import type { Observable } from 'rxjs';
import type { Rental, RentalBalance } from './rental';

export class RentalApiConfig {
  static readonly LIST = '/tenant/rentals';
  static readonly BALANCE = '/tenant/rentals/balance';
}

/** Homes, as the tenants see them who live there. */
@Injectable({ providedIn: 'root' })
export class RentalApi {
  private readonly apiService = inject(ApiService);

  getRentals(): Observable<Rental[]> {
    return this.apiService.get<Rental[]>(RentalApiConfig.LIST, { context: inBackground() });
  }

  getBalance(): Observable<RentalBalance> {
    return this.apiService.get<RentalBalance>(RentalApiConfig.BALANCE, { context: inBackground() });
  }
}

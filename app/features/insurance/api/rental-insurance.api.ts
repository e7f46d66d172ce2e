/*
 * Reads, records, quotes and buys the signed-in tenant's policies for one rental. Paths come from
 * `RentalInsuranceApiConfig`, and each method turns the response into a promise. Buying takes two
 * steps: `validateQuote` returns the packages with their payment schedules, and `purchase` sends
 * the chosen plan with the first amount from that quote.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';
import type { InsuranceQuote, LeaseAssurantPurchase, LeaseAssurantQuote } from './insurance-quote';
import type { OwnInsurance, RentalInsurance } from './rental-insurance';

type Id = number | string;

/**
 * The other paths extend `ENDPOINT`: rental 7 and policy 3 give `/tenant/rentals/7/insurance/3`.
 * `quote` and `purchase` stand in the same position as a policy id.
 */
export class RentalInsuranceApiConfig {
  static readonly ENDPOINT = (rentalId: Id) => `/tenant/rentals/${rentalId}/insurance`;
  static readonly ITEM = (rentalId: Id, insuranceId: Id) => `${RentalInsuranceApiConfig.ENDPOINT(rentalId)}/${insuranceId}`;
  static readonly INSURANCE_QUOTE = (rentalId: Id) => `${RentalInsuranceApiConfig.ENDPOINT(rentalId)}/quote`;
  static readonly INSURANCE_PURCHASE = (rentalId: Id) => `${RentalInsuranceApiConfig.ENDPOINT(rentalId)}/purchase`;
}

/** The policies of the tenant who is signed in, for one home. */
@Injectable({ providedIn: 'root' })
export class RentalInsuranceApi {
  private readonly apiService = inject(ApiService);

  /**
   * `firstValueFrom` subscribes at once, so the call itself starts the request, unlike an
   * observable that waits for a subscriber. A failed request rejects the promise; this holds for
   * the methods below, too.
   */
  getList(rentalId: Id): Promise<RentalInsurance[]> {
    return firstValueFrom(this.apiService.get<RentalInsurance[]>(RentalInsuranceApiConfig.ENDPOINT(rentalId)));
  }

  getItem(rentalId: Id, insuranceId: Id): Promise<RentalInsurance> {
    return firstValueFrom(this.apiService.get<RentalInsurance>(RentalInsuranceApiConfig.ITEM(rentalId, insuranceId)));
  }

  create(rentalId: Id, body: Partial<OwnInsurance>): Promise<RentalInsurance> {
    return firstValueFrom(this.apiService.post<RentalInsurance>(RentalInsuranceApiConfig.ENDPOINT(rentalId), body));
  }

  /**
   * `body` is typed as a plain `object`, so the compiler doesn't check its field names as it does
   * in `create`.
   */
  update(rentalId: Id, insuranceId: Id, body: object): Promise<RentalInsurance> {
    return firstValueFrom(this.apiService.put<RentalInsurance>(RentalInsuranceApiConfig.ITEM(rentalId, insuranceId), body));
  }

  /**
   * The sewer backup choice goes out as a boolean, but comes back in the packages as 'Y' or 'N'.
   */
  validateQuote(rentalId: Id, body: LeaseAssurantQuote & { coverageSewerBackup: boolean }): Promise<InsuranceQuote> {
    return firstValueFrom(this.apiService.post<InsuranceQuote>(RentalInsuranceApiConfig.INSURANCE_QUOTE(rentalId), body));
  }

  /**
   * Resolves to the policy that was bought, in the same shape as those of `getList`.
   */
  purchase(rentalId: Id, body: LeaseAssurantPurchase): Promise<RentalInsurance> {
    return firstValueFrom(this.apiService.post<RentalInsurance>(RentalInsuranceApiConfig.INSURANCE_PURCHASE(rentalId), body));
  }
}

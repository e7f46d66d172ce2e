/*
 * Sends the staff's steps in the paid programme to the server, one PUT request for each. The
 * config class builds the path from the id, and the injectable class hands it to one private
 * method that turns the answer into a promise. The steps that refuse or take something back need a
 * reason as their body; those that move the programme on send none.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';

type Id = number | string;
interface Reason {
  reason: string;
}

/** By the id of the service pro. */
export class AdminProvettaApiConfig {
  /**
   * The other paths are built on this one: ITEM(6) gives /admin/provetta/6, and VERIFY(6) adds
   * /verify to it.
   */
  private static readonly ITEM = (id: Id) => `/admin/provetta/${id}`;
  static readonly VERIFY = (id: Id) => `${AdminProvettaApiConfig.ITEM(id)}/verify`;
  static readonly DECLINE = (id: Id) => `${AdminProvettaApiConfig.ITEM(id)}/decline`;
  static readonly UNVERIFY = (id: Id) => `${AdminProvettaApiConfig.ITEM(id)}/unverify`;
  static readonly ORDER_REPORT = (id: Id) => `${AdminProvettaApiConfig.ITEM(id)}/order_report`;
  static readonly LICENSE_VERIFY = (id: Id) => `${AdminProvettaApiConfig.ITEM(id)}/licenses/verify`;
  static readonly LICENSE_DECLINE = (id: Id) => `${AdminProvettaApiConfig.ITEM(id)}/licenses/decline`;
}

/** The steps of the paid programme for service pros. */
@Injectable({ providedIn: 'root' })
export class AdminProvettaApi {
  private readonly apiService = inject(ApiService);

  readonly licenseConfirm = (id: Id) => this.put(AdminProvettaApiConfig.LICENSE_VERIFY(id));
  readonly reportOrder = (id: Id) => this.put(AdminProvettaApiConfig.ORDER_REPORT(id));
  readonly reportVerify = (id: Id) => this.put(AdminProvettaApiConfig.VERIFY(id));
  readonly reportFail = (id: Id, body: Reason) => this.put(AdminProvettaApiConfig.DECLINE(id), body);
  readonly licenseDecline = (id: Id, body: Reason) => this.put(AdminProvettaApiConfig.LICENSE_DECLINE(id), body);
  readonly verificationCancel = (id: Id, body: Reason) => this.put(AdminProvettaApiConfig.UNVERIFY(id), body);

  private put(path: string, body?: Reason): Promise<unknown> {
    // Subscribes at once, so the call need not be awaited to start; an error rejects the promise.
    return firstValueFrom(this.apiService.put(path, body));
  }
}

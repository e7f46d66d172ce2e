/*
 * Reads and writes a lease through the landlord's endpoints, each part of it at a path of its own.
 * Writes return promises that reject when the request fails, while `getItem` and `number` return
 * observables and leave subscribing to the caller. Writes whose answer nobody needs typed share
 * the private `put`. A `context`, where one is given, is passed on with the request unchanged.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type {
  ActivatedLease,
  LandlordLease,
  LeaseInsuranceBody,
  LeaseNotificationBody,
  LeaseRenewBody,
  LeaseResidentBody,
  LeaseTransactionBody,
} from './lease-write';

type Id = number | string;

export class LandlordLeaseApiConfig {
  static readonly CREATE = '/landlord/leases/resident';
  static readonly NUMBER = '/landlord/leases/number';
  static readonly ITEM = (id: Id) => `/landlord/leases/${id}`;
  static readonly RESIDENT_UPDATE = (id: Id) => `/landlord/leases/${id}/resident`;
  static readonly TRANSACTION_UPDATE = (id: Id) => `/landlord/leases/${id}/transactions`;
  static readonly NOTIFICATION_UPDATE = (id: Id) => `/landlord/leases/${id}/notifications`;
  static readonly INSURANCE_UPDATE = (id: Id) => `/landlord/leases/${id}/insurance`;
  static readonly TEMPLATE_INFO = (id: Id) => `/landlord/leases/${id}/template_information`;
  static readonly END = (id: Id) => `/landlord/leases/${id}/end`;
  static readonly ACTIVATE = (id: Id) => `/landlord/leases/${id}/activate`;
  /**
   * Serves both `renew` and `renewValidate`; only a flag in the body tells them apart.
   */
  static readonly RENEW = (id: Id) => `/landlord/leases/${id}/renew`;
}

export interface LeaseEndBody {
  date: string;
  note?: string;
}

/** A lease as forms read and write it, part by part. */
@Injectable({ providedIn: 'root' })
export class LandlordLeaseApi {
  private readonly apiService = inject(ApiService);

  /**
   * Resolves with the id that the other calls need to go on with this lease.
   */
  create(body: LeaseResidentBody, context?: HttpContext): Promise<{ id: number }> {
    return firstValueFrom(this.apiService.post<{ id: number }>(LandlordLeaseApiConfig.CREATE, body, { context }));
  }

  getItem(id: Id, context?: HttpContext): Observable<LandlordLease> {
    return this.apiService.get(LandlordLeaseApiConfig.ITEM(id), { context });
  }

  /** What the fields of a document say for this lease today, by their keys. With `tenant_id` they name this tenant alone. */
  getTemplateInfo(id: Id, params: { tenant_id?: Id } = {}): Promise<Partial<Record<string, string>>> {
    // A key can be missing from the answer, so whoever looks one up has to reckon with undefined.
    // Without `tenant_id` no parameter is sent.
    return firstValueFrom(this.apiService.get<Partial<Record<string, string>>>(LandlordLeaseApiConfig.TEMPLATE_INFO(id), { params }));
  }

  /**
   * Takes any part of the resident body, while the other updates ask for theirs in full.
   */
  residentUpdate(id: Id, body: Partial<LeaseResidentBody>, context?: HttpContext): Promise<unknown> {
    return this.put(LandlordLeaseApiConfig.RESIDENT_UPDATE(id), body, context);
  }

  transactionUpdate(id: Id, body: LeaseTransactionBody, context?: HttpContext): Promise<unknown> {
    return this.put(LandlordLeaseApiConfig.TRANSACTION_UPDATE(id), body, context);
  }

  notificationUpdate(id: Id, body: LeaseNotificationBody, context?: HttpContext): Promise<unknown> {
    return this.put(LandlordLeaseApiConfig.NOTIFICATION_UPDATE(id), body, context);
  }

  insuranceUpdate(id: Id, body: LeaseInsuranceBody, context?: HttpContext): Promise<unknown> {
    return this.put(LandlordLeaseApiConfig.INSURANCE_UPDATE(id), body, context);
  }

  activate(id: Id, context?: HttpContext): Promise<ActivatedLease> {
    // There is no body to send: the lease is activated as it was saved before, so changes have to
    // be stored first.
    return firstValueFrom(this.apiService.put<ActivatedLease>(LandlordLeaseApiConfig.ACTIVATE(id), undefined, { context }));
  }

  /** Makes the next lease. */
  renew(id: Id, body: LeaseRenewBody, context?: HttpContext): Promise<ActivatedLease> {
    // Calls the service itself and not `put`, because the caller needs the typed answer.
    return firstValueFrom(this.apiService.put<ActivatedLease>(LandlordLeaseApiConfig.RENEW(id), body, { context }));
  }

  /** Tells what would be refused, and makes nothing. */
  renewValidate(id: Id, body: LeaseRenewBody, context?: HttpContext): Promise<unknown> {
    // The flag comes after the body, so that nothing in the body can override it. Without it the
    // same request would make the next lease.
    return this.put(LandlordLeaseApiConfig.RENEW(id), { ...body, only_validation: true }, context);
  }

  /** `date` is its last day. */
  end(id: Id, body: LeaseEndBody, context?: HttpContext): Promise<unknown> {
    return this.put(LandlordLeaseApiConfig.END(id), body, context);
  }

  /** The next free one. */
  number(): Observable<{ number: string }> {
    return this.apiService.get(LandlordLeaseApiConfig.NUMBER);
  }

  /**
   * Insists on a body, which is why `activate` can't use it. Errors aren't caught here and reach
   * the caller as a rejection.
   */
  private put(path: string, body: object, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.put(path, body, { context }));
  }
}

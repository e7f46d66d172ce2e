/*
 * Replaces or cancels the agreements of a lease, which the server keeps as one set: both requests
 * go to the same path, by the id of the lease and not of an agreement. A failed request rejects
 * the promise.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { DocumentTemplate } from '@app/features/documents/template/api/document-template';
import { firstValueFrom } from 'rxjs';

type Id = number | string;

export class LeaseAgreementApiConfig {
  static readonly ITEM = (leaseId: Id) => `/leases/agreements/${leaseId}`;
  static readonly PREVIEW = (leaseId: Id) => `/landlord/leases/${leaseId}/agreements/preview`;
}

export interface SentAgreement extends Pick<
  DocumentTemplate,
  'can_review_files' | 'content' | 'elements' | 'files' | 'is_default_signature_enabled' | 'source_type' | 'uploaded_file'
> {
  name: string;
  /**
   * The id of the template it was made from, as `AgreementForm.sent` fills it in.
   */
  document_id?: number;
}

/** Whoever signs none gets them to read. */
export interface LeaseAgreementBody {
  agreements: SentAgreement[];
  /**
   * Contact ids of the tenants who sign.
   */
  signers: number[];
}

/** The agreements of a lease, all at once. */
@Injectable({ providedIn: 'root' })
export class LeaseAgreementApi {
  private readonly apiService = inject(ApiService);

  /** They replace those that not everybody has signed. */
  send(leaseId: Id, body: LeaseAgreementBody): Promise<unknown> {
    return firstValueFrom(this.apiService.put(LeaseAgreementApiConfig.ITEM(leaseId), body));
  }

  cancel(leaseId: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(LeaseAgreementApiConfig.ITEM(leaseId)));
  }
}

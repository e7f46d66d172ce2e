/*
 * Lets an owner list, read and sign agreements. Lists come from ReadApi, which is typed with the
 * short record; a single agreement, its properties and the signature use addresses under
 * /owner/agreements instead. The agreement that signing returns has the same form as the one that
 * was read, so it can take its place.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ReadApi } from '@app/core/http/resource-api';
import type { SignatureValue } from '@app/features/documents/template/api/signature';
import { type Observable, firstValueFrom } from 'rxjs';
import type { AgreementProperty, OwnAgreement, OwnerAgreementRecord } from './owner-agreement-record';

type Id = number | string;

export class OwnerPortalAgreementApiConfig {
  static readonly TYPE = 'owner_agreement';
  static readonly META = 'owner_agreement_meta';
  static readonly ENDPOINT = '/owner_agreements';
  /**
   * For id 5 this gives /owner/agreements/5, and the two addresses below add /property and /sign
   * to it.
   */
  static readonly ITEM = (id: Id) => `/owner/agreements/${id}`;
  static readonly PROPERTY = (id: Id) => `${OwnerPortalAgreementApiConfig.ITEM(id)}/property`;
  static readonly SIGN = (id: Id) => `${OwnerPortalAgreementApiConfig.ITEM(id)}/sign`;
}

export interface AgreementSignature {
  signature: SignatureValue;
  /**
   * Tells for each template whether its files were reviewed.
   */
  templates: { id: number; is_reviewed_files: boolean }[];
}

/** The owner's side of agreements with managers. */
@Injectable({ providedIn: 'root' })
export class OwnerPortalAgreementApi extends ReadApi<OwnerAgreementRecord> {
  /**
   * Not read in this class: it is there for ReadApi.
   */
  protected readonly config = OwnerPortalAgreementApiConfig;
  private readonly apiService = inject(ApiService);

  getAgreement(id: Id): Observable<OwnAgreement> {
    return this.apiService.get(OwnerPortalAgreementApiConfig.ITEM(id));
  }

  getAgreementProperties(id: Id): Observable<AgreementProperty[]> {
    return this.apiService.get(OwnerPortalAgreementApiConfig.PROPERTY(id));
  }

  /** The signature and nothing else: the terms are those of the manager. */
  sign(id: Id, body: AgreementSignature): Promise<OwnAgreement> {
    return firstValueFrom(this.apiService.post<OwnAgreement>(OwnerPortalAgreementApiConfig.SIGN(id), body));
  }
}

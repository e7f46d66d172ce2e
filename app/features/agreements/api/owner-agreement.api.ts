/*
 * Makes the requests by which a manager prepares, fills and signs agreements with owners. Reads
 * are handed on as Observables, for the caller to subscribe to; writes become promises through
 * firstValueFrom, which subscribes at once, so they start with the call. An agreement has to be
 * created first, since its id is part of the address of its properties, template texts and
 * signature.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { withoutNotice } from '@app/core/http/request-context';
import type { StoredFile } from '@app/core/model/stored-file';
import type { SignatureValue, StoredSignature } from '@app/features/documents/template/api/signature';
import { type Observable, firstValueFrom } from 'rxjs';
import type { AgreementOwner, AgreementProperty, ManagerAgreement, OwnerAgreementStage } from './owner-agreement-record';

type Id = number | string;

/**
 * Picked from ManagerAgreement, so a change of type there carries over to what is sent.
 */
export type AgreementTerms = Pick<
  ManagerAgreement,
  'start_date' | 'end_date' | 'number' | 'termination_fees' | 'currency' | 'type' | 'owners'
>;

export interface AgreementDocuments {
  files: StoredFile[];
  /**
   * Text and template are both nullable.
   */
  agreements: { text: string | null; template: number | null }[];
}

/**
 * Adds to the documents whether a signature is wanted, and optionally the manager's own consent
 * and signature.
 */
export interface AgreementSending extends AgreementDocuments {
  is_signature_required: boolean;
  agreeTerms?: boolean;
  signature?: SignatureValue | null;
}

export class OwnerAgreementApiConfig {
  static readonly AGREEMENTS = '/landlord/owners/agreements';
  static readonly RELATIONS = '/landlord/owners/relations';
  static readonly SIGNATURE = '/landlord/settings/signature';
  /**
   * The addresses below build on this one: for id 7 it gives /landlord/owners/agreements/7, and
   * for template 3 of it /landlord/owners/agreements/7/templates/3.
   */
  static readonly AGREEMENT_ITEM = (id: Id) => `${OwnerAgreementApiConfig.AGREEMENTS}/${id}`;
  static readonly AGREEMENT_PROPERTIES = (id: Id) => `${OwnerAgreementApiConfig.AGREEMENT_ITEM(id)}/property`;
  static readonly AGREEMENT_TEMPLATES = (type: string) => `/landlord/documents/filter?type=${type}`;
  static readonly AGREEMENT_TEMPLATE = (id: Id, template: Id) => `${OwnerAgreementApiConfig.AGREEMENT_ITEM(id)}/templates/${template}`;
  static readonly PREVIEW = (id: Id) => `${OwnerAgreementApiConfig.AGREEMENT_ITEM(id)}/preview`;
  static readonly SIGN = (id: Id) => `${OwnerAgreementApiConfig.AGREEMENT_ITEM(id)}/signature`;
}

const Config = OwnerAgreementApiConfig;

/** The manager's side of agreements with owners. */
@Injectable({ providedIn: 'root' })
export class OwnerAgreementApi {
  private readonly apiService = inject(ApiService);

  /** Whoever has no right to the documents of the account draws a signature for this one. */
  getSignature(): Observable<StoredSignature | Record<string, never>> {
    // The only request here that passes withoutNotice. The answer may also be an empty object, so
    // callers have to look for a field before they take it for a signature.
    return this.apiService.get(Config.SIGNATURE, { context: withoutNotice() });
  }

  sign(id: Id, body: AgreementSending): Promise<unknown> {
    return firstValueFrom(this.apiService.put(Config.SIGN(id), body));
  }

  getAgreement(id: Id): Observable<ManagerAgreement> {
    return this.apiService.get(Config.AGREEMENT_ITEM(id));
  }

  /**
   * The answer carries the id that the later calls need.
   */
  createAgreement(body: AgreementTerms & { step: OwnerAgreementStage }): Promise<ManagerAgreement> {
    return firstValueFrom(this.apiService.post<ManagerAgreement>(Config.AGREEMENTS, body));
  }

  /**
   * Takes the full set of terms, just as creating does, not only those that were changed.
   */
  updateAgreement(id: Id, body: AgreementTerms & { step: OwnerAgreementStage }): Promise<ManagerAgreement> {
    return firstValueFrom(this.apiService.put<ManagerAgreement>(Config.AGREEMENT_ITEM(id), body));
  }

  getTemplates(): Observable<{ list: { key: number; value: string }[] }> {
    return this.apiService.get(Config.AGREEMENT_TEMPLATES('agreement_owner'));
  }

  /**
   * Needs the agreement as well as the template, because the address of the text lies below that
   * agreement.
   */
  getTemplate(id: Id, template: Id): Observable<{ agreement: string }> {
    return this.apiService.get(Config.AGREEMENT_TEMPLATE(id, template));
  }

  getProperties(id: Id): Observable<AgreementProperty[]> {
    return this.apiService.get(Config.AGREEMENT_PROPERTIES(id));
  }

  /**
   * Ids go out as strings, although AgreementProperty has them as numbers. They are sent as one
   * list under the key property.
   */
  updateProperties(id: Id, body: { property: string[] }): Promise<unknown> {
    return firstValueFrom(this.apiService.put(Config.AGREEMENT_PROPERTIES(id), body));
  }

  /** The groups of owners with whom this one has properties together. */
  getRelations(owner_id: Id): Observable<AgreementOwner[][]> {
    // The owner's id travels as a query parameter, not in the path. Each inner array is one group.
    return this.apiService.get(Config.RELATIONS, { params: { owner_id } });
  }
}

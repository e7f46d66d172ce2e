/*
 * Binds the generic RecordApi to the document groups of the back office by giving it their
 * addresses.
 */
import { Injectable } from '@angular/core';
import type { Model } from '@app/core/http/api-record';
import { RecordApi } from '@app/core/http/record-api';
import type { DocumentGroupRecord } from '@app/features/documents/template/api/document-group';

export type SystemGroup = Model<DocumentGroupRecord, number>;

export class DocumentGroupApiConfig {
  static readonly ENDPOINT = '/admin/documents/groups';
  /**
   * Built on ENDPOINT, so ITEM(5) gives '/admin/documents/groups/5'.
   */
  static readonly ITEM = (id: number | string) => `${DocumentGroupApiConfig.ENDPOINT}/${id}`;
}

@Injectable({ providedIn: 'root' })
export class DocumentGroupApi extends RecordApi<DocumentGroupRecord> {
  /**
   * The class itself is handed over and not an instance, because its addresses are static.
   */
  protected readonly config = DocumentGroupApiConfig;
}

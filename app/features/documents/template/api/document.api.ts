import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { Model } from '@app/core/http/api-record';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { DocumentGroupRecord } from './document-group';
import type { DocumentTemplate, GroupType } from './document-template';

type Id = number | string;

export class DocumentApiConfig {
  static readonly ENDPOINT = '/landlord/documents';
  static readonly SYSTEM_GROUPS = '/landlord/documents/groups';
  static readonly SYSTEM_GROUPS_STATES = (id: Id) => `/landlord/documents/groups/${id}/states`;
  static readonly VALIDATE = '/landlord/documents/validate';
  static readonly PREVIEW = '/documents/preview';
  static readonly ITEM = (id: Id) => `${DocumentApiConfig.ENDPOINT}/${id}`;
  static readonly PRINT = (id: Id) => `${DocumentApiConfig.ITEM(id)}/print`;
}

export interface DocumentListParams {
  page?: number;
  take?: number;
  type?: GroupType | null;
  property_id?: number;
  /** For lists from which a template is taken for use. */
  request_source?: 'using';
}

export interface DocumentList {
  list: DocumentTemplate[];
  pagination: Pagination;
}

/** A state in which a form of the service has a template. Without one, it is for all of them. */
export interface SystemState {
  state?: { id: number; abbreviation: string };
  document_id: number;
}

/** What the host needs of a template to print it. */
export const printedPart = ({
  group,
  source_type,
  content,
  elements,
  is_default_signature_enabled,
  uploaded_file,
}: DocumentTemplate): DocumentTemplate => ({
  group: { name: group?.name, type: group?.type },
  source_type,
  content,
  elements,
  is_default_signature_enabled,
  uploaded_file,
});

@Injectable({ providedIn: 'root' })
export class DocumentApi {
  private readonly apiService = inject(ApiService);

  getList(params: DocumentListParams = {}, context?: HttpContext): Promise<DocumentList> {
    return firstValueFrom(this.apiService.get<DocumentList>(DocumentApiConfig.ENDPOINT, { params, context }));
  }

  /** The forms of the service, as the templates of a list. */
  getSystemGroups(params: { page?: number } = {}): Observable<DocumentList> {
    return this.apiService
      .get<{ list: Model<DocumentGroupRecord, number>[]; pagination: Pagination }>(DocumentApiConfig.SYSTEM_GROUPS, { params })
      .pipe(
        map(({ list, pagination }) => ({ list: list.map((group) => ({ id: group.id, group, updated_at: group.updated_at })), pagination })),
      );
  }

  getSystemStates(groupId: Id): Promise<SystemState[]> {
    return firstValueFrom(this.apiService.get<SystemState[]>(DocumentApiConfig.SYSTEM_GROUPS_STATES(groupId)));
  }

  getItem(id: Id, context?: HttpContext): Promise<DocumentTemplate> {
    return firstValueFrom(this.apiService.get<DocumentTemplate>(DocumentApiConfig.ITEM(id), { context }));
  }

  create(template: DocumentTemplate, context?: HttpContext): Promise<DocumentTemplate> {
    return firstValueFrom(this.apiService.post<DocumentTemplate>(DocumentApiConfig.ENDPOINT, template, { context }));
  }

  /** Refused with 409 when the template was changed after its `updated_at`. */
  update(id: Id, template: DocumentTemplate, context?: HttpContext): Promise<DocumentTemplate> {
    return firstValueFrom(this.apiService.put<DocumentTemplate>(DocumentApiConfig.ITEM(id), template, { context }));
  }

  /** Whether it is new, its `id` tells. */
  save(template: DocumentTemplate, context?: HttpContext): Promise<DocumentTemplate> {
    return template.id ? this.update(template.id, template, context) : this.create(template, context);
  }

  async delete(id: Id): Promise<void> {
    await firstValueFrom(this.apiService.delete(DocumentApiConfig.ITEM(id)));
  }

  /** Refused with the errors by field: "group.name", "group.type", "content". */
  async validate(template: DocumentTemplate): Promise<void> {
    await firstValueFrom(this.apiService.post(DocumentApiConfig.VALIDATE, template));
  }
}

import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import { firstValueFrom } from 'rxjs';
import type { DocumentTemplate, GroupType } from './document-template';

type Id = number | string;

export class DocumentApiConfig {
  static readonly ENDPOINT = '/landlord/documents';
  static readonly VALIDATE = '/landlord/documents/validate';
  static readonly PREVIEW = '/documents/preview';
  static readonly ITEM = (id: Id) => `${DocumentApiConfig.ENDPOINT}/${id}`;
  static readonly PRINT = (id: Id) => `${DocumentApiConfig.ITEM(id)}/print`;
}

export interface DocumentListParams {
  page?: number;
  type?: GroupType | null;
  property_id?: number;
  /** For lists from which a template is taken for use. */
  request_source?: 'using';
}

export interface DocumentList {
  list: DocumentTemplate[];
  pagination: Pagination;
}

@Injectable({ providedIn: 'root' })
export class DocumentApi {
  private readonly apiService = inject(ApiService);

  getList(params: DocumentListParams = {}, context?: HttpContext): Promise<DocumentList> {
    return firstValueFrom(this.apiService.get<DocumentList>(DocumentApiConfig.ENDPOINT, { params, context }));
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

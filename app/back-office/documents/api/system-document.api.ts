/*
 * Reads, saves, publishes and deletes the templates of the library through ApiService. The two
 * reads return an Observable and leave subscribing to the caller. The changes return promises
 * through `firstValueFrom`, which subscribes at once, so they are sent even if nobody awaits them,
 * and a failure rejects.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { DocumentScope } from '@app/features/documents/template/api/document-scope';
import type { DocumentTemplate } from '@app/features/documents/template/api/document-template';
import type { DocumentList } from '@app/features/documents/template/api/document.api';
import { type Observable, firstValueFrom } from 'rxjs';

type Id = number | string;

export class SystemDocumentApiConfig {
  static readonly INDEX = '/admin/documents';
  /**
   * The longer addresses build on this one: ITEM(5) is '/admin/documents/5' and PUBLISH(5) adds
   * '/publish'.
   */
  static readonly ITEM = (id: Id) => `${SystemDocumentApiConfig.INDEX}/${id}`;
  static readonly PUBLISH = (id: Id) => `${SystemDocumentApiConfig.ITEM(id)}/publish`;
  static readonly SETTINGS = (id: Id) => `${SystemDocumentApiConfig.ITEM(id)}/settings`;
}

/** Where a template of the library applies, as its form holds it: by the keys of the places. */
export interface SentScope extends Pick<DocumentScope, 'settings_type'> {
  settings: object[];
  /**
   * Optional for the compiler, yet it is what the 409 check goes by.
   */
  updated_at?: string;
}

/** Changes are refused with 409 when the template was changed after their `updated_at`. */
@Injectable({ providedIn: 'root' })
export class SystemDocumentApi {
  private readonly apiService = inject(ApiService);

  getList(params: { group_id: Id; page?: number }): Observable<DocumentList> {
    return this.apiService.get(SystemDocumentApiConfig.INDEX, { params });
  }

  /**
   * The context travels with the request, so a caller can set options for this one call.
   */
  getItem(id: Id, context?: HttpContext): Observable<DocumentTemplate> {
    return this.apiService.get(SystemDocumentApiConfig.ITEM(id), { context });
  }

  create(template: DocumentTemplate): Promise<DocumentTemplate> {
    return firstValueFrom(this.apiService.post<DocumentTemplate>(SystemDocumentApiConfig.INDEX, template));
  }

  update(id: Id, template: DocumentTemplate): Promise<DocumentTemplate> {
    return firstValueFrom(this.apiService.put<DocumentTemplate>(SystemDocumentApiConfig.ITEM(id), template));
  }

  /**
   * Sends the scope alone as a patch and leaves the text of the template out, but still gets the
   * whole template back.
   */
  updateSettings(id: Id, settings: SentScope): Promise<DocumentTemplate> {
    return firstValueFrom(this.apiService.patch<DocumentTemplate>(SystemDocumentApiConfig.SETTINGS(id), settings));
  }

  /**
   * Takes the whole template, as `update` does, and not just its id.
   */
  publish(id: Id, template: DocumentTemplate): Promise<DocumentTemplate> {
    return firstValueFrom(this.apiService.put<DocumentTemplate>(SystemDocumentApiConfig.PUBLISH(id), template));
  }

  /**
   * Waits for the answer and drops it, so callers learn only whether it worked.
   */
  async delete(id: Id): Promise<void> {
    await firstValueFrom(this.apiService.delete(SystemDocumentApiConfig.ITEM(id)));
  }
}

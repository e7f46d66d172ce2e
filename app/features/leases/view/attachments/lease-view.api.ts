/*
 * Saves the attachments of a lease with a single PUT and resolves to the shared and private lists
 * from the answer. The types here are also what the attachment dialog is built on.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Changes } from '@app/core/http/list-changes';
import type { StoredFile } from '@app/core/model/stored-file';
import { firstValueFrom } from 'rxjs';

export class LeaseViewApiConfig {
  static readonly ATTACHMENTS = (id: number | string) => `/landlord/leases/${id}/attachments`;
}

export interface LeaseAttachments {
  files: readonly StoredFile[];
  files_private: readonly StoredFile[];
}

@Injectable({ providedIn: 'root' })
export class LeaseViewApi {
  private readonly apiService = inject(ApiService);

  /**
   * The request names the shared list `files_shared`, the answer names it `files`.
   * `firstValueFrom` subscribes at once, so each call sends a request, and a failed one rejects
   * the promise.
   */
  uploadAttachment(
    id: number | string,
    changes: Changes<{ files_shared: readonly StoredFile[]; files_private: readonly StoredFile[] }>,
  ): Promise<LeaseAttachments> {
    return firstValueFrom(this.apiService.put<LeaseAttachments>(LeaseViewApiConfig.ATTACHMENTS(id), changes));
  }
}

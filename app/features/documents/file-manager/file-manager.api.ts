/*
 * Sends the requests that concern several files at once. Files are named by their tokens alone, so
 * any objects that carry a token will do, and a single file is sent as a list of one.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { StoredFile } from '@app/core/model/stored-file';
import type { ExportRecord } from '@app/features/exports/api/export-record';
import { firstValueFrom } from 'rxjs';
import { FileApiConfig } from '../api/file-api-config';

type Named = Pick<StoredFile, 'token'>;

const tokensOf = (files: readonly Named[]): string[] => files.map(({ token }) => token);

/** What is done with several files at once. */
@Injectable({ providedIn: 'root' })
export class FileManagerApi {
  private readonly apiService = inject(ApiService);

  /**
   * Resolves to nothing; a failed request rejects, which leaves the message to the caller.
   */
  async delete(files: readonly Named[]): Promise<void> {
    await firstValueFrom(this.apiService.post(FileApiConfig.BULK_DELETE, { tokens: tokensOf(files) }));
  }

  /** Packs them into one archive. */
  async export(files: readonly Named[], is_owner_agreement: boolean): Promise<ExportRecord> {
    const body = { tokens: tokensOf(files), is_owner_agreement };
    // The record comes wrapped under the key export and is unwrapped here.
    const answer = await firstValueFrom(this.apiService.post<{ export: ExportRecord }>(FileApiConfig.EXPORT, body));
    return answer.export;
  }
}

/*
 * Reads files from the server and changes them there. Reading lists comes from ReadApi with the
 * config given here; statistics, renaming, removal and sorting go through ApiService. Statistics
 * stay an Observable, so a subscriber can cancel them, while the changes become promises through
 * firstValueFrom, which subscribes at once and so starts the request without waiting for the
 * caller.
 */
import { type HttpContext, HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ReadApi } from '@app/core/http/resource-api';
import type { StoredFile } from '@app/core/model/stored-file';
import { type Observable, firstValueFrom } from 'rxjs';
import { FileApiConfig } from './file-api-config';
import type { FileStatistics, ListedFileRecord } from './listed-file';

@Injectable({ providedIn: 'root' })
export class FileApi extends ReadApi<ListedFileRecord> {
  private readonly apiService = inject(ApiService);
  protected readonly config = FileApiConfig;

  getStatistics(context?: HttpContext): Observable<FileStatistics> {
    return this.apiService.get(FileApiConfig.STATISTICS, { context });
  }

  update(id: number | string, body: Partial<Pick<StoredFile, 'base_name'>>, context?: HttpContext): Promise<StoredFile> {
    return firstValueFrom(this.apiService.put<StoredFile>(FileApiConfig.ITEM(id), body, { context }));
  }

  /**
   * Goes by token, whereas update goes by id. A 404 counts as done; any other error is thrown on
   * to the caller.
   */
  async remove({ token }: Pick<StoredFile, 'token'>): Promise<void> {
    try {
      await firstValueFrom(this.apiService.delete(FileApiConfig.TOKEN(token)));
    } catch (error) {
      // Gone already, in another tab for example: a form that still names it can't be saved.
      if (!(error instanceof HttpErrorResponse && error.status === HttpStatusCode.NotFound)) throw error;
    }
  }

  /** In the order of these ids. */
  async sort(ids: readonly (number | string)[]): Promise<void> {
    await firstValueFrom(this.apiService.put(FileApiConfig.SORTING, { ids }));
  }
}

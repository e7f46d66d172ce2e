import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { StoredFile } from '@app/core/model/stored-file';
import { firstValueFrom } from 'rxjs';
import { FileApiConfig } from './file-api-config';

@Injectable({ providedIn: 'root' })
export class FileApi {
  private readonly apiService = inject(ApiService);

  update(id: number | string, body: Partial<Pick<StoredFile, 'base_name'>>, context?: HttpContext): Promise<StoredFile> {
    return firstValueFrom(this.apiService.put<StoredFile>(FileApiConfig.ITEM(id), body, { context }));
  }

  async remove({ token }: Pick<StoredFile, 'token'>): Promise<void> {
    await firstValueFrom(this.apiService.delete(FileApiConfig.TOKEN(token)));
  }

  /** In the order of these ids. */
  async sort(ids: readonly (number | string)[]): Promise<void> {
    await firstValueFrom(this.apiService.put(FileApiConfig.SORTING, { ids }));
  }
}

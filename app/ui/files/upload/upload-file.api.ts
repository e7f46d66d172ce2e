/*
 * Forwards changes of uploaded files to the file API, and keeps the uploads store in step when one
 * is removed. Updating and sorting leave the store as it is.
 */
import { Injectable, inject } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { FileApi } from '@app/features/documents/api/file.api';
import { RemoveUploadedFile, UploadsStore } from './uploads.state';

/** Changes files that have been uploaded. */
@Injectable({ providedIn: 'root' })
export class UploadFileApi {
  private readonly fileApi = inject(FileApi);
  private readonly uploadsStore = inject(UploadsStore);

  update(id: number, data: Parameters<FileApi['update']>[1]): Promise<StoredFile> {
    return this.fileApi.update(id, data);
  }

  async remove(uploaderId: string, file: StoredFile): Promise<void> {
    // The request has to succeed first: if it rejects, the dispatch is skipped and the file still
    // counts towards the field's limit.
    await this.fileApi.remove(file);
    this.uploadsStore.dispatch(new RemoveUploadedFile(uploaderId, file));
  }

  sort(ids: readonly number[]): Promise<void> {
    return this.fileApi.sort(ids);
  }
}

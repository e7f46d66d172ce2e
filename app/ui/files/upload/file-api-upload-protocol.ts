/*
 * Sends one file per request to the API and tells the upload engine of progress, success or
 * failure. `run` opens the request, whose events lead to `tell` while it is under way and to
 * `finish` or `fail` at the end. The subscription is kept as the item's connection, which is what
 * `cancel` needs to stop it.
 */
import { HttpErrorResponse, type HttpEvent, HttpEventType, type HttpResponse } from '@angular/common/http';
import type { NgZone } from '@angular/core';
import type { ApiService } from '@app/core/http/api.service';
import { inBackground } from '@app/core/http/request-context';
import type { StoredFile } from '@app/core/model/stored-file';
import type { Subscription } from 'rxjs';
import { headersOf } from '../engine/http-upload-protocol';
import { noProgress } from '../engine/upload-progress';
import { UploadProtocol } from '../engine/upload-protocol';
import type { UploaderFileItem } from '../engine/uploader-file-item';
import type { UploadConfig } from './upload-config';
import type { UploadOptions } from './upload-options';
import { AddUploadedFile, type UploadsStore } from './uploads.state';

/** Sends each file to the API host. Failures are told by the kit, and by nobody else. */
export class FileApiUploadProtocol extends UploadProtocol<Subscription> {
  constructor(
    private readonly uploadsStore: UploadsStore,
    private readonly apiService: ApiService,
    private readonly config: UploadConfig,
    private readonly options: UploadOptions,
    private readonly zone: NgZone,
  ) {
    super();
  }

  run(item: UploaderFileItem): void {
    const body = new FormData();
    body.append('file', item.element, item.name);
    // Both settings are needed for progress: without them the client gives only the final body.
    const options = { context: inBackground(), observe: 'events', reportProgress: true } as const;
    // Progress comes many times a second.
    const request = this.zone.runOutsideAngular(() =>
      this.apiService.post<HttpEvent<StoredFile | null>>(this.config.FILE_UPLOAD(this.options.fileType), body, options).subscribe({
        next: (event) => {
          // The total is missing when the length is unknown, and no percent could be worked out.
          if (event.type === HttpEventType.UploadProgress && event.total) this.tell(item, event.loaded, event.total);
          // The outcome goes back into the zone so that the screen is updated.
          if (event.type === HttpEventType.Response) this.zone.run(() => this.finish(item, event));
        },
        error: (failure: unknown) => this.zone.run(() => this.fail(item, failure)),
      }),
    );
    // A request that ended during `subscribe` is closed already; connecting it now would leave an
    // entry for an item that is done.
    if (!request.closed) this.connect(item, request);
  }

  cancel(item: UploaderFileItem): void {
    const connection = this.isConnected(item);
    if (!connection) return;
    // Aborts the request. No event follows, so neither `finish` nor `fail` runs.
    connection.handle.unsubscribe();
    this.removeConnection(item);
  }

  private tell(item: UploaderFileItem, loaded: number, total: number): void {
    // 512 of 2048 bytes gives 25.
    this.progress.next({ _file: item, _data: { ...noProgress, total, loaded, percent: Math.round((loaded / total) * 100) } });
  }

  private finish(item: UploaderFileItem, response: HttpResponse<StoredFile | null>): void {
    const { body, status, headers } = response;
    // A reply without a token is a failure, even with status 200.
    if (!body?.token) {
      this.fail(item, response);
      return;
    }
    // The rule for the file type overrides what the server sent; without a rule the file is
    // removable.
    const file: StoredFile = { ...body, cannot_remove: this.config.RULES[this.options.fileType]?.cannot_remove ?? false };
    const uploader = item.getUploader();
    // The store has the file before listeners hear of the load.
    if (uploader) this.uploadsStore.dispatch(new AddUploadedFile(uploader.id, file));
    this.end('load', { _file: item, response: file, status, headers: headersOf(headers) });
  }

  private fail(item: UploaderFileItem, response: unknown): void {
    // Only an `HttpErrorResponse` keeps its status. Anything else, such as the reply without a
    // token, gets 0 and is logged below.
    const { status = 0, headers } = response instanceof HttpErrorResponse ? response : ({} as Partial<HttpErrorResponse>);
    if (!status) console.error(response);
    this.end('error', { _file: item, response, status, headers: headersOf(headers) });
  }
}

/*
 * Sends each file as one `HttpClient` request and translates its events into the protocol's
 * streams. The subscription serves as the connection that `cancel` looks up and ends. The promise
 * of `run` resolves on success, failure and cancelling alike, so the outcome is told by the
 * streams alone.
 */
import { type HttpClient, type HttpErrorResponse, type HttpHeaders, HttpEventType } from '@angular/common/http';
import { Subscription } from 'rxjs';
import { progressOf } from './upload-progress';
import { type UploadHeaders, UploadProtocol, requestOptions, uploadBody } from './upload-protocol';
import type { UploaderFileItem } from './uploader-file-item';

/**
 * Of a header with several values only the first is kept, as `get` returns no more.
 */
export const headersOf = (headers?: HttpHeaders): UploadHeaders =>
  Object.fromEntries((headers?.keys() ?? []).map((name) => [name, headers!.get(name)!]));

/** Sends files by the application's client, and so through its interceptors. */
export class HttpUploadProtocol extends UploadProtocol<Subscription> {
  constructor(private readonly http: HttpClient) {
    super();
  }

  run(item: UploaderFileItem): Promise<void> {
    const { url = '', method = 'POST', headers = {}, withCredentials = false, ...rest } = requestOptions(item);
    const body = uploadBody(item, rest);
    const startedAt = Date.now();
    return new Promise((resolve) => {
      // Unsubscribing runs `resolve`. Without it a cancelled upload would leave its promise
      // pending, since neither `error` nor `complete` fires then.
      const subscription = new Subscription(resolve);
      // Has to come before the request: a reply that came synchronously would otherwise end the
      // connection before it was stored, and leave it in the map.
      this.connect(item, subscription);
      const options = { body, headers: { ...headers }, withCredentials, observe: 'events', reportProgress: true } as const;
      subscription.add(
        this.http.request(method, url, options).subscribe({
          next: (event) => {
            // The total is undefined when the length isn't known, and no percentage can be
            // computed without it.
            if (event.type === HttpEventType.UploadProgress && event.total) {
              this.progress.next({ _file: item, _data: progressOf(event.loaded, event.total, startedAt) });
            } else if (event.type === HttpEventType.Response) {
              this.end('load', { _file: item, response: event.body, status: event.status, headers: headersOf(event.headers) });
            }
          },
          error: (failure: HttpErrorResponse) => {
            console.error(failure);
            this.end('error', { _file: item, response: failure.error, status: failure.status, headers: {} });
            resolve();
          },
          complete: resolve,
        }),
      );
    });
  }

  cancel(item: UploaderFileItem): void {
    const connection = this.isConnected(item);
    if (!connection) return;
    connection.handle.unsubscribe();
    this.end('abort', { _file: item, response: '', status: 999, headers: {} });
  }
}

/*
 * Sends each file in an XMLHttpRequest of its own and keeps that request as the file's connection,
 * by which it can be aborted. Progress and the end are passed to the base class.
 */
import { progressOf } from './upload-progress';
import { UploadProtocol, requestOptions, uploadBody } from './upload-protocol';
import type { UploaderFileItem } from './uploader-file-item';

/** Sends files by the browser's own requests. */
export class BrowserUploadProtocol extends UploadProtocol<XMLHttpRequest> {
  run(item: UploaderFileItem): void {
    const options = requestOptions(item);
    const body = uploadBody(item, options);
    const startedAt = Date.now();
    const request = new XMLHttpRequest();
    // Connected before anything is sent, so that the file counts as running and can be cancelled.
    this.connect(item, request);

    request.upload.onprogress = ({ lengthComputable, loaded, total }) => {
      // Without a known total there is no share to compute.
      if (lengthComputable) this.progress.next({ _file: item, _data: progressOf(loaded, total, startedAt) });
    };
    const end = (event: 'load' | 'error' | 'abort') => {
      const uploader = item.getUploader();
      const headers = uploader?._parseHeaders(request.getAllResponseHeaders()) ?? {};
      const response = uploader?._transformResponse(request.response, headers);
      this.end(event, { _file: item, response, status: request.status, headers });
    };
    // The browser calls onload for any answer, even 404 or 500, so the status decides.
    request.onload = () => end(request.status >= 400 ? 'error' : 'load');
    // Nobody has answered.
    request.onerror = () => end('error');
    request.onabort = () => end('abort');

    // Headers can be set only after open and before send.
    request.open(options.method ?? 'POST', options.url ?? '', true);
    request.withCredentials = !!options.withCredentials;
    for (const [name, value] of Object.entries(options.headers ?? {})) request.setRequestHeader(name, value);
    request.send(body);
  }

  cancel(item: UploaderFileItem): void {
    const connection = this.isConnected(item);
    // Aborting calls onabort, which reports the end; nothing more is needed here.
    if (connection) connection.handle.abort();
  }
}

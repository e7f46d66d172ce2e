/*
 * Holds what the ways of sending share: the event streams, the map of running requests, and the
 * building of options and form body. A subclass calls `connect` when a request starts and `end`
 * when it is over.
 */
import { Subject } from 'rxjs';
import type { UploadProgress } from './upload-progress';
import { UploadUtils } from './upload-utils';
import type { UploaderFileItem } from './uploader-file-item';
import type { FormFields, UploadRequestOptions } from './uploader-options';

export interface UploadProgressEvent {
  _file: UploaderFileItem;
  _data: UploadProgress;
}

export type UploadHeaders = Readonly<Record<string, string>>;

export interface UploadEndEvent {
  _file: UploaderFileItem;
  response: unknown;
  status: number;
  headers: UploadHeaders;
}

/** A way to send files. Each file has a request of its own, known until it ends, however it ends. */
export abstract class UploadProtocol<Handle = unknown> {
  readonly progress = new Subject<UploadProgressEvent>();
  readonly load = new Subject<UploadEndEvent>();
  readonly error = new Subject<UploadEndEvent>();
  readonly abort = new Subject<UploadEndEvent>();

  private readonly connections = new Map<string, Handle>();

  abstract run(item: UploaderFileItem): void | Promise<void>;
  abstract cancel(item: UploaderFileItem): void;

  /**
   * Gives the handle by which a request can be stopped, or false when the file has none running.
   */
  isConnected({ id }: UploaderFileItem): { id: string; handle: Handle } | false {
    return this.connections.has(id) && { id, handle: this.connections.get(id)! };
  }

  removeConnection({ id }: UploaderFileItem): void {
    this.connections.delete(id);
  }

  isSuccessCode(status: number): boolean {
    return (status >= 200 && status < 300) || status === 304;
  }

  protected connect({ id }: UploaderFileItem, handle: Handle): void {
    // A second handle for the same file is ignored, so `cancel` keeps reaching the first.
    if (!this.connections.has(id)) this.connections.set(id, handle);
  }

  protected end(event: 'load' | 'error' | 'abort', end: UploadEndEvent): void {
    // Removed before the event is sent, so a listener that asks `isConnected` or starts the file
    // again finds the old request gone.
    this.removeConnection(end._file);
    this[event].next(end);
  }
}

/** What the file says of its own travel, over what its uploader says. */
export function requestOptions(item: UploaderFileItem): UploadRequestOptions {
  const common: UploadRequestOptions = item.getUploader()?.options ?? {};
  // Only null and undefined count as not set, so `withCredentials: false` on a file beats true on
  // its uploader. Headers and form data are replaced whole, not merged.
  const read = <Key extends keyof UploadRequestOptions>(key: Key) => UploadUtils.extendValue(common[key], item.options[key]);
  return {
    url: read('url'),
    method: read('method'),
    alias: read('alias'),
    formData: read('formData'),
    headers: read('headers'),
    withCredentials: read('withCredentials'),
  };
}

export function uploadBody({ element, name, size }: UploaderFileItem, { formData = [], alias = 'file' }: UploadRequestOptions): FormData {
  if (typeof size !== 'number') throw new TypeError('We need the file size.');
  const body = new FormData();
  // `flat` treats a single record like a list of one. A key found in two records is sent twice,
  // because `append` doesn't overwrite.
  for (const fields of [formData].flat() as FormFields[]) {
    for (const [key, value] of Object.entries(fields)) body.append(key, value);
  }
  // Comes last, so a server that reads the body in order meets the other fields before the file.
  body.append(alias, element, name);
  return body;
}

/*
 * Keeps a queue of files and runs hooks at each step of their way, while a replaceable protocol
 * does the sending. A file is filtered, queued and, if the options say so, handed to the protocol
 * at once. Progress and outcomes come back through the methods with an underscore, which turn them
 * into hooks. The queue is replaced by a new array at each change and not altered in place, so a
 * loop over it is not disturbed when a hook removes a file.
 */
import { BehaviorSubject } from 'rxjs';
import type { UploadProgress } from './upload-progress';
import type { UploadHeaders, UploadProtocol } from './upload-protocol';
import { UploadUtils } from './upload-utils';
import type { UploaderFileItem } from './uploader-file-item';
import { type UploaderHook, UploaderHookType } from './uploader-hook';
import type { UploaderOptions } from './uploader-options';

/** Keeps the files that wait or travel. One leaves the queue when it is refused, given up or removed, and mostly when it has arrived. */
export abstract class BaseUploader {
  readonly id = UploadUtils.uniqueID();
  readonly queue$ = new BehaviorSubject<readonly UploaderFileItem[]>([]);
  onSuccess?: (item: UploaderFileItem, response: unknown) => void;

  /**
   * Replaced as a whole too: a hook that is added while others run does not join that round.
   */
  private hooks: readonly UploaderHook[] = [];

  constructor(
    readonly name: string,
    public options: UploaderOptions,
    private protocol: UploadProtocol,
  ) {}

  get queueObs(): readonly UploaderFileItem[] {
    return this.queue$.value;
  }

  /** Those of a higher priority run first. */
  hook(hook: UploaderHook): void {
    // The sort is stable, so hooks of equal priority run in the order they were added.
    this.hooks = [...this.hooks, hook].sort((one, other) => other.priority - one.priority);
  }

  getProtocol(): UploadProtocol {
    return this.protocol;
  }

  /** `init` has to follow. */
  setProtocol(protocol: UploadProtocol): void {
    this.protocol = protocol;
  }

  bindOptions(options: UploaderOptions): void {
    // The options are read afresh at each use, so new filters apply to the files added from now
    // on.
    this.options = options;
  }

  addFile(item: UploaderFileItem): void {
    this.run(UploaderHookType.beforeAddingFile, item);
    // The first filter that refuses ends the check, and the later ones are not asked.
    if (!(this.options.filters ?? []).every((filter) => filter.validate(item))) {
      this.run(UploaderHookType.errorAddingFile, item);
      return;
    }
    // Queued before the hooks run and before the upload starts, so both find the file in the
    // queue.
    this.queue$.next([...this.queueObs, item]);
    this.run(UploaderHookType.afterAddingFile, item);
    if (this.options.autoUpload) this.uploadFile(item);
  }

  upload(): void {
    this.run(UploaderHookType.prepareUploadAll);
    // A failed file that is still queued goes out again, since only success marks it as uploaded.
    this.queueObs.filter(({ isUploaded }) => !isUploaded).forEach((item) => this.uploadFile(item));
  }

  uploadFile(item: UploaderFileItem): void {
    // A file that is already on its way is not sent twice.
    if (this.protocol.isConnected(item)) return;
    this.run(UploaderHookType.prepareUploadFile, item);
    void this.protocol.run(item);
  }

  cancel(): void {
    this.queueObs.forEach((item) => this.cancelUploadFile(item));
  }

  cancelUploadFile(item: UploaderFileItem): void {
    this.protocol.cancel(item);
  }

  removeFile(item: UploaderFileItem): void {
    // Makes a second removal harmless: the hook does not run again.
    if (!this.queueObs.includes(item)) return;
    this.queue$.next(this.queueObs.filter((other) => other !== item));
    this.run(UploaderHookType.removeFile, item);
  }

  isSuccessCode(status: number): boolean {
    return this.protocol.isSuccessCode(status);
  }

  _onProgressFile(item: UploaderFileItem, percent: number): void {
    this.run(UploaderHookType.progressUploadFile, item, percent);
    // A plain mean that ignores the size of the files: 100, 50 and 0 percent give 50. Files that
    // have left the queue no longer count.
    const all = this.queueObs.map(({ progress }) => progress().percent);
    this.run(UploaderHookType.progressUploadAll, undefined, Math.round(all.reduce((sum, each) => sum + each, 0) / all.length));
  }

  _onProgressFileSpeed(item: UploaderFileItem, progress: UploadProgress): void {
    this.run(UploaderHookType.progressUploadSpeed, item, progress);
  }

  _onSuccessFile(item: UploaderFileItem, response: unknown, status: number, _headers: UploadHeaders): void {
    // Marked first and then removed, so the hooks for removal already see the file as uploaded,
    // and those for success find the queue without it.
    item.isUploaded = true;
    if (this.options.removeBySuccess) this.removeFile(item);
    this.run(UploaderHookType.successUploadFile, item, response, status);
    this.onSuccess?.(item, response);
  }

  _onErrorFile(item: UploaderFileItem, response: unknown, status: number, _headers: UploadHeaders): void {
    this.run(UploaderHookType.failedUploadFile, item, response, status);
  }

  _onCancelFile(item: UploaderFileItem, response: unknown, status: number, _headers: UploadHeaders): void {
    this.run(UploaderHookType.cancelUploadFile, item, response, status);
  }

  _onCompleteFile(item: UploaderFileItem, response: unknown, status: number, _headers: UploadHeaders): void {
    this.run(UploaderHookType.completeUploadFile, item, response, status);
    // Files that merely wait do not hold this back. The protocol must have dropped this file's
    // connection by now, or the file would count as running while it is queued.
    if (!this.queueObs.some((other) => this.protocol.isConnected(other))) this.run(UploaderHookType.completeUploadAll);
  }

  _parseHeaders(text: string): UploadHeaders {
    // Splits at the first colon only, so "Date: 10:30" becomes date and 10:30. Trimming also takes
    // the carriage return. Lines without a name fall away, and of equal names the last one stays.
    const lines = text.split('\n').map((line) => line.split(/:(.*)/s).map((part) => part.trim()));
    return Object.fromEntries(lines.filter(([name]) => name).map(([name, value = '']) => [name!.toLowerCase(), value]));
  }

  _transformResponse(body: unknown, headers: UploadHeaders): unknown {
    // Finds the header only in lower case, as _parseHeaders writes it.
    if (typeof body !== 'string' || !headers['content-type']?.includes('json')) return body;
    try {
      return JSON.parse(body);
    } catch {
      // Broken JSON is passed on as text, so the outcome of the file is still reported.
      return body;
    }
  }

  private run(type: UploaderHookType, item?: UploaderFileItem, detail?: unknown, status?: number): void {
    for (const hook of this.hooks) if (hook.type === type) hook.callback(item, detail, status);
  }
}

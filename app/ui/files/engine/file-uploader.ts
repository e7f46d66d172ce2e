/*
 * Connects an uploader to its protocol by turning the events of four streams into calls of the
 * `_on…` handlers. The constructor subscribes once, and a change of protocol has to be followed by
 * `init`, which moves the subscriptions to the new streams.
 */
import { Subscription } from 'rxjs';
import { BaseUploader } from './base-uploader';
import { BrowserUploadProtocol } from './browser-upload-protocol';
import type { UploadEndEvent, UploadProtocol } from './upload-protocol';
import { UploaderFileItem } from './uploader-file-item';
import type { UploaderOptions } from './uploader-options';

export class FileUploader extends BaseUploader {
  private subscription?: Subscription;

  constructor(options: UploaderOptions = {}, protocol: UploadProtocol = new BrowserUploadProtocol()) {
    super('FileUploader', options, protocol);
    this.init();
  }

  /** Listens to the way by which files are sent now. */
  init(): void {
    // Drops the former subscriptions first, so that calling `init` again doesn't handle an event
    // twice.
    this.destroy();
    const { progress, load, error, abort } = this.getProtocol();
    // Wraps the handler of an ending so that `_onCompleteFile` follows it, whether the file
    // loaded, failed or was cancelled.
    const ended = (handle: (event: UploadEndEvent) => void) => (event: UploadEndEvent) => {
      if (!(event._file instanceof UploaderFileItem)) return;
      handle(event);
      this._onCompleteFile(event._file, event.response, event.status, event.headers);
    };
    this.subscription = new Subscription();
    this.subscription.add(
      progress.subscribe(({ _file, _data }) => {
        if (!(_file instanceof UploaderFileItem)) return;
        _file.progress.set(_data);
        this._onProgressFile(_file, _data.percent);
        this._onProgressFileSpeed(_file, _data);
      }),
    );
    this.subscription.add(
      load.subscribe(
        ended(({ _file, response, status, headers }) => {
          // A reply that arrived can still be a failure, depending on its status. An item without
          // an uploader gives undefined here and counts as failed.
          const isSuccess = _file.getUploader()?.isSuccessCode(status);
          this[isSuccess ? '_onSuccessFile' : '_onErrorFile'](_file, response, status, headers);
        }),
      ),
    );
    this.subscription.add(error.subscribe(ended((event) => this._onErrorFile(event._file, event.response, event.status, event.headers))));
    this.subscription.add(abort.subscribe(ended((event) => this._onCancelFile(event._file, event.response, event.status, event.headers))));
  }

  destroy(): void {
    this.subscription?.unsubscribe();
  }
}

/*
 * Keeps uploaders under string keys, so that separate places can add files to the same one, start
 * it or cancel it. Apart from registration, the operations go through `getUploader`, which throws
 * for an unknown key. If the module's configuration has a url, a `default` uploader that sends
 * through `HttpClient` exists from the start.
 */
import { HttpClient } from '@angular/common/http';
import { Injectable, InjectionToken, inject } from '@angular/core';
import { BrowserUploadProtocol } from './browser-upload-protocol';
import { FileUploader } from './file-uploader';
import { HttpUploadProtocol } from './http-upload-protocol';
import type { UploadProtocol } from './upload-protocol';
import type { UploaderFileItem } from './uploader-file-item';
import { type HookCallback, UploaderHook, type UploaderHookType } from './uploader-hook';
import type { UploaderOptions } from './uploader-options';

/**
 * Gives null where nobody provides a configuration, so that injecting it doesn't fail.
 */
export const UPLOAD_MODULE_CONFIG = new InjectionToken<UploaderOptions | null>('UPLOAD_MODULE_CONFIG', { factory: () => null });

/** Uploaders by name, for places that share one. */
@Injectable()
export class UploadServiceRegistry {
  private readonly http = inject(HttpClient);
  private readonly config = inject(UPLOAD_MODULE_CONFIG);
  private readonly uploaders = new Map<string, FileUploader>();

  constructor() {
    if (!this.config?.url) return;
    this.registerUploadService('default', new FileUploader(this.config));
    // Has to follow the registration, because it looks the uploader up by its key.
    this.useHttpClientProtocol('default');
  }

  registerUploadService(key: string, uploader: FileUploader): void {
    if (this.uploaders.has(key)) throw new Error(`Upload service with the key [${key}] exists.`);
    // The uploader's own options are spread last and win over the module's.
    if (this.config) uploader.bindOptions({ ...this.config, ...uploader.options });
    this.uploaders.set(key, uploader);
  }

  getUploader(key: string): FileUploader {
    const uploader = this.uploaders.get(key);
    if (!uploader) throw new Error(`Upload service with the key [${key}] doesn't exists.`);
    return uploader;
  }

  setHook(key: string, type: UploaderHookType, callback: HookCallback, priority = 0): void {
    this.getUploader(key).hook(new UploaderHook(type, callback, priority));
  }

  useHttpClientProtocol(key: string): void {
    this.useProtocol(key, new HttpUploadProtocol(this.http));
  }

  useDefaultProtocol(key: string): void {
    this.useProtocol(key, new BrowserUploadProtocol());
  }

  addFile(key: string, item: UploaderFileItem): void {
    item.bindUploader(this.getUploader(key));
  }

  addFiles(key: string, items: readonly UploaderFileItem[]): void {
    items.forEach((item) => this.addFile(key, item));
  }

  startAll(key: string): void {
    this.getUploader(key).upload();
  }

  startFile(key: string, item: UploaderFileItem): void {
    const uploader = this.getUploader(key);
    // Binding also offers the file to the uploader's queue, so it is done only for an item that
    // has no uploader yet.
    if (!item.getUploader()) item.bindUploader(uploader);
    uploader.uploadFile(item);
  }

  cancelAll(key: string): void {
    this.getUploader(key).cancel();
  }

  cancelFile(key: string, item: UploaderFileItem): void {
    this.getUploader(key).cancelUploadFile(item);
  }

  private useProtocol(key: string, protocol: UploadProtocol): void {
    const uploader = this.getUploader(key);
    uploader.setProtocol(protocol);
    // Has to come after `setProtocol`: `init` asks the uploader for its protocol, leaves the
    // streams of the former one and subscribes to those it finds.
    uploader.init();
  }
}

/*
 * Bundles the upload directives and the size pipe for a single import, while `forRoot` adds the
 * registry of uploaders and the configuration it reads.
 */
import { type ModuleWithProviders, NgModule } from '@angular/core';
import { FileDropDirective } from './file-drop.directive';
import { FileSelectDirective } from './file-select.directive';
import { FileSizePipe } from './file-size.pipe';
import { ImgPreviewDirective } from './img-preview.directive';
import { UPLOAD_MODULE_CONFIG, UploadServiceRegistry } from './upload-service-registry';
import type { UploaderOptions } from './uploader-options';

const pieces = [FileDropDirective, FileSelectDirective, FileSizePipe, ImgPreviewDirective];

@NgModule({ imports: pieces, exports: pieces })
export class FileUploadModule {
  /**
   * Without an argument the configuration has no url, so the registry creates no `default`
   * uploader.
   */
  static forRoot(config: UploaderOptions = {}): ModuleWithProviders<FileUploadModule> {
    return { ngModule: FileUploadModule, providers: [UploadServiceRegistry, { provide: UPLOAD_MODULE_CONFIG, useValue: config }] };
  }
}

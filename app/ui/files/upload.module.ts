/*
 * Bundles the upload fields, lists and directives, so that a feature imports one module instead of
 * each piece. The components are standalone, and Angular lets a module export one only if it
 * imports it too, so a new piece belongs in both lists. `FileUploadModule` is a module itself and
 * can be passed on by the export alone.
 */
import { type ModuleWithProviders, NgModule, type Type } from '@angular/core';
import { FileUploadModule } from './engine/file-upload.module';
import { UploadAvatarComponent } from './fields/upload-avatar.component';
import { UploadButtonComponent } from './fields/upload-button.component';
import { UploadFileComponent } from './fields/upload-file.component';
import { UploadFilesComponent } from './fields/upload-files.component';
import { UploadGroupDirective } from './fields/upload-group.directive';
import { UploadImageComponent } from './fields/upload-image.component';
import { UploadLayoutGroupComponent, UploadLayoutGroupPlaceholderDirective } from './fields/upload-layout-group.component';
import { UploadLayoutComponent } from './fields/upload-layout.component';
import { UploadListDirective } from './fields/upload-list.directive';
import { FilesComponent } from './list/files.component';
import { UploadFileItemComponent } from './list/upload-file-item.component';
import { UploadFileListComponent } from './list/upload-file-list.component';
import { UploadFileSkeletonComponent } from './list/upload-file-skeleton.component';
import { UploadConfig } from './upload/upload-config';
import { UploadFileValidationService } from './upload/upload-file-validation.service';
import { UploadFileService } from './upload/upload-file.service';

/** All that forms need for files. */
@NgModule({
  imports: [
    FilesComponent,
    UploadAvatarComponent,
    UploadButtonComponent,
    UploadFileComponent,
    UploadFileItemComponent,
    UploadFileListComponent,
    UploadFileSkeletonComponent,
    UploadFilesComponent,
    UploadGroupDirective,
    UploadImageComponent,
    UploadLayoutComponent,
    UploadLayoutGroupComponent,
    UploadLayoutGroupPlaceholderDirective,
    UploadListDirective,
  ],
  exports: [
    FileUploadModule,
    FilesComponent,
    UploadAvatarComponent,
    UploadButtonComponent,
    UploadFileComponent,
    UploadFileItemComponent,
    UploadFileListComponent,
    UploadFileSkeletonComponent,
    UploadFilesComponent,
    UploadGroupDirective,
    UploadImageComponent,
    UploadLayoutComponent,
    UploadLayoutGroupComponent,
    UploadLayoutGroupPlaceholderDirective,
    UploadListDirective,
  ],
})
export class UploadModule {
  /** With limits or an address of the feature's own. */
  static forFeature(config: Type<UploadConfig>): ModuleWithProviders<UploadModule> {
    // The two services are provided again beside the config on purpose. An instance from a parent
    // injector would look up `UploadConfig` there and miss the class given here; new instances are
    // made in the same injector as the config. The abstract name stays the token, so code that
    // injects `UploadConfig` needs no change. The result goes into the imports of an NgModule, not
    // into those of a standalone component.
    return {
      ngModule: UploadModule,
      providers: [UploadFileService, UploadFileValidationService, { provide: UploadConfig, useClass: config }],
    };
  }
}

/*
 * Gives the field for several files its inputs, host class and projected templates, while the
 * queue, the value and the taking of files come from the base classes. The provider gets the class
 * through an arrow function, because the class does not exist yet when its decorator is evaluated.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type TemplateRef, contentChild, input } from '@angular/core';
import { provideControl } from '../../forms/controls/kit-control-base';
import type { FileItemType } from '../list/file-slots';
import { UploadFileListComponent } from '../list/upload-file-list.component';
import { MultipleUploadBase } from './multiple-upload-base';
import { UploadZoneComponent } from './upload-zone.component';
import { UploaderType } from './uploader-base';

/** A field for several files. Its value are the records of those that have arrived. */
@Component({
  selector: 'upload-files',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgTemplateOutlet, UploadFileListComponent, UploadZoneComponent],
  providers: [provideControl(() => UploadFilesComponent)],
  host: { '[class]': 'uploaderType()' },
  templateUrl: './upload-files.component.html',
  styleUrl: './upload-fields.css',
})
export class UploadFilesComponent extends MultipleUploadBase {
  readonly icon = input('ri-upload-cloud-2-line');
  readonly type = input<FileItemType>('default');
  readonly uploaderType = input<UploaderType | `${UploaderType}`>(UploaderType.Medium);

  /**
   * Found by the template variable #title in the projected content; it stays undefined when the
   * user of the field supplies none.
   */
  protected readonly title = contentChild<TemplateRef<unknown>>('title');
  protected readonly description = contentChild<TemplateRef<unknown>>('description');
}

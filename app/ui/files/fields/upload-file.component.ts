/*
 * Shows one upload field and turns a finished upload into the field's value. The inherited
 * uploader hands each arrived record to take, which passes it on to change, so the form and the
 * upload store both learn of it. The class itself adds only the look, the projected templates and
 * the rule for when the drop zone is on screen.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type TemplateRef, computed, contentChild, input } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { provideControl } from '../../forms/controls/kit-control-base';
import { UploadFileListComponent } from '../list/upload-file-list.component';
import { UploadZoneComponent } from './upload-zone.component';
import { UploaderBase, UploaderType } from './uploader-base';

/** A field for one file. Its value is the record of the file that has arrived. */
@Component({
  selector: 'upload-file',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgTemplateOutlet, UploadFileListComponent, UploadZoneComponent],
  providers: [provideControl(() => UploadFileComponent)],
  host: { '[class]': 'uploaderType()', '[class.required]': 'required' },
  templateUrl: './upload-file.component.html',
  styleUrl: './upload-fields.css',
})
export class UploadFileComponent extends UploaderBase<StoredFile> {
  readonly fileType = input.required<number>();
  readonly icon = input('ri-upload-cloud-2-line');
  /**
   * Becomes a class on the host element; the template literal type lets a plain string such as
   * 'small' pass as well as the enum member.
   */
  readonly uploaderType = input<UploaderType | `${UploaderType}`>(UploaderType.Medium);

  protected readonly title = contentChild<TemplateRef<unknown>>('title');
  protected readonly description = contentChild<TemplateRef<unknown>>('description');
  /** Stands above the file that has been chosen, where the title would be too long. */
  protected readonly mobileListTitle = contentChild<TemplateRef<unknown>>('mobileListTitle');
  protected readonly action = contentChild<TemplateRef<unknown>>('action');

  /**
   * False from the moment a file is queued: with no value and one queued item it is true && false.
   * It turns true again once both the value and the queue are empty.
   */
  readonly isShowUploadZone = computed(() => !this.value() && !this.queue().length);

  /**
   * A newly arrived record replaces the earlier one, since the value holds a single file.
   */
  protected take(file: StoredFile): void {
    this.change(file);
  }
}

import { Directive, computed, inject, input } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { FileService } from '../../services/media/file.service';
import { UploaderBase } from './uploader-base';

@Directive()
export abstract class MultipleUploadBase extends UploaderBase<readonly StoredFile[]> {
  readonly maxCount = input<number>();

  override readonly isMultiple: boolean = true;
  readonly files = computed(() => this.value() ?? []);
  readonly limit = computed(() => this.maxCount() ?? this.fileService.getMaxCount(this.fileType()));
  readonly isShowUploadZone = computed(() => this.files().length < this.limit());

  private readonly fileService = inject(FileService);

  protected take(file: StoredFile): void {
    this.change([...this.files(), file]);
  }

  protected override uploadOptions() {
    return { multiple: true, limit: this.limit() };
  }
}

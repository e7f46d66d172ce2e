/*
 * Manages the list of a field with several files: its length against the limit decides whether
 * more may be added, and `take` inserts each stored file by the position of its item.
 */
import { Directive, computed, inject, input } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { FileService } from '../../services/media/file.service';
import type { UploaderFileItem } from '../engine/uploader-file-item';
import { UploaderBase } from './uploader-base';

@Directive()
export abstract class MultipleUploadBase extends UploaderBase<readonly StoredFile[]> {
  readonly fileType = input.required<number>();
  readonly maxCount = input<number>();

  override readonly isMultiple: boolean = true;
  readonly files = computed(() => this.value() ?? []);
  /**
   * The field's own `maxCount` wins, even when it is 0.
   */
  readonly limit = computed(() => this.maxCount() ?? this.fileService.getMaxCount(this.fileType()));
  readonly isShowUploadZone = computed(() => this.files().length < this.limit());

  private readonly fileService = inject(FileService);
  /** By token. */
  private readonly positions = new Map<string, number>();

  /** Files keep the order in which they were chosen, whichever arrives first. */
  protected take(file: StoredFile, { position }: UploaderFileItem): void {
    this.positions.set(file.token, position);
    // Files without a recorded position count as 0 and stay in front. With 3 and 7 in the list, a
    // file at 5 goes before 7; if none is higher, it goes to the end.
    const next = this.files().findIndex(({ token }) => (this.positions.get(token) ?? 0) > position);
    const [before, after] = next < 0 ? [this.files(), []] : [this.files().slice(0, next), this.files().slice(next)];
    this.change([...before, file, ...after]);
  }

  protected override uploadOptions() {
    return { multiple: true, limit: this.limit() };
  }
}

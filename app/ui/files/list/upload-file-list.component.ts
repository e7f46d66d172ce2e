/*
 * Shows the stored files of an upload field, then the uploads in its queue, and handles the
 * removal of both. A stored file is either reported to the parent or, after a question, deleted
 * here, with the remaining files emitted. The list never changes its own input, so a row goes only
 * when the parent passes the new files back in.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { StoredFile } from '@app/core/model/stored-file';
import { of, switchMap } from 'rxjs';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { MediaViewGroupDirective } from '../../media/media-view-group.directive';
import type { FileUploader } from '../engine/file-uploader';
import type { UploaderFileItem } from '../engine/uploader-file-item';
import { DELETE_TITLE, FileDeleteActionService } from './file-delete-action.service';
import type { FileItemType } from './file-slots';
import { UploadFileItemComponent } from './upload-file-item.component';
import { UploadFileSkeletonComponent } from './upload-file-skeleton.component';

export interface FileRemoval {
  file: StoredFile;
  /**
   * The place in the list at the moment of the click.
   */
  index: number;
}

/** The files of an upload field: those that have arrived, then those on their way. */
@Component({
  selector: 'upload-file-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, UploadFileItemComponent, UploadFileSkeletonComponent],
  hostDirectives: [MediaViewGroupDirective],
  template: `
    @for (file of list(); track file.token) {
      <upload-file-item data-test="file-item" [file]="file" [isDisabled]="isDisabled()" [type]="type()" (remove)="remove(file, $index)" />
    }
    @for (item of queue(); track item.id) {
      <upload-file-skeleton [name]="item.name" [percent]="item.progress().percent" [type]="type()">
        <button
          btn-icon
          color="master"
          icon="ri-close-line"
          i18n-title
          title="Cancel"
          transparent
          type="button"
          (click)="giveUp(item)"
        ></button>
      </upload-file-skeleton>
    }
    <ng-content />
  `,
  styleUrl: './file-rows.css',
})
export class UploadFileListComponent {
  /**
   * May be left out or replaced later; the queue follows whichever uploader is bound.
   */
  readonly uploader = input<FileUploader>();
  readonly files = input<StoredFile | readonly StoredFile[] | null>();
  readonly isDisabled = input(false, { transform: booleanAttribute });
  /** The screen deletes by itself. */
  readonly isCustomDeleteRequest = input(false, { transform: booleanAttribute });
  readonly deleteBtnConfirmTitle = input(DELETE_TITLE);
  readonly type = input<FileItemType>('default');
  /** What is left. */
  readonly newFiles = output<StoredFile[]>();
  /**
   * Emitted only with `isCustomDeleteRequest`, while `newFiles` is emitted only without it.
   */
  readonly removeClick = output<FileRemoval>();

  private readonly fileDeleteActionService = inject(FileDeleteActionService);

  /**
   * Brings the three shapes of the input to one: null becomes [], a single file [file], and [a, b]
   * stays a flat [a, b].
   */
  protected readonly list = computed(() => [this.files() ?? []].flat() as StoredFile[]);
  /**
   * `switchMap` lets go of the old queue when another uploader is bound. `toObservable` does not
   * emit right away, hence the initial value.
   */
  protected readonly queue = toSignal(toObservable(this.uploader).pipe(switchMap((uploader) => uploader?.queue$ ?? of([]))), {
    initialValue: [],
  });

  protected async remove(file: StoredFile, index: number): Promise<void> {
    // Nothing is asked or deleted on this path; both are up to the parent.
    if (this.isCustomDeleteRequest()) {
      this.removeClick.emit({ file, index });
      return;
    }
    const question = $localize`Are you sure you would like to delete this file?`;
    // False when the user declines, and then nothing is emitted and the row stays.
    const isDeleted = await this.fileDeleteActionService.delete(this.uploader()?.id ?? '', file, question, this.deleteBtnConfirmTitle());
    // Others may have come or gone meanwhile.
    if (isDeleted) this.newFiles.emit(this.list().filter(({ token }) => token !== file.token));
  }

  /**
   * Needs no question and emits nothing, since the item is not yet among the files.
   */
  protected giveUp(item: UploaderFileItem): void {
    item.cancel();
    item.remove();
  }
}

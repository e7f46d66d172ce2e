/*
 * Mirrors the group's files into a signal for the list, and writes deletions back to the group.
 * The path is a circle: a confirmed deletion changes files$, and the subscription then refreshes
 * the signal.
 */
import { Directive, booleanAttribute, inject, input, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { StoredFile } from '@app/core/model/stored-file';
import { DELETE_TITLE, FileDeleteActionService } from '../list/file-delete-action.service';
import type { FileRemoval } from '../list/upload-file-list.component';
import { UploadGroupDirective } from './upload-group.directive';

/** Gives a list of a screen's own, such as a gallery, the files of its group and the way to delete one. */
@Directive({ selector: '[uploadList]', exportAs: 'uploadList' })
export class UploadListDirective {
  readonly isCustomDeleteRequest = input(false, { transform: booleanAttribute });
  readonly deleteBtnConfirmTitle = input(DELETE_TITLE);
  readonly removeClick = output<FileRemoval>();

  readonly files = signal<StoredFile[]>([]);

  private readonly group = inject(UploadGroupDirective);
  private readonly fileDeleteActionService = inject(FileDeleteActionService);

  constructor() {
    // A deep copy, so a list that alters its records does not alter the group's. BehaviorSubject
    // emits on subscribing, so the signal is filled before the constructor ends.
    this.group.files$.pipe(takeUntilDestroyed()).subscribe((files) => this.files.set(structuredClone([...files])));
  }

  /**
   * With a custom request the parent only gets the event, and neither the question nor the removal
   * happens here.
   */
  async onRemoveClick(file: StoredFile, index: number): Promise<void> {
    if (this.isCustomDeleteRequest()) {
      this.removeClick.emit({ file, index });
      return;
    }
    const question = $localize`Are you sure you want to delete this file?`;
    const uploaderId = this.group.uploader?.id ?? '';
    const isDeleted = await this.fileDeleteActionService.delete(uploaderId, file, question, this.deleteBtnConfirmTitle());
    // Compares tokens because the list holds clones, which are never the same objects as the
    // group's. Removing b from a, b, c leaves a, c. The group's value is read after the wait, so
    // files added meanwhile are kept.
    if (isDeleted) this.group.files$.next(this.group.files$.value.filter(({ token }) => token !== file.token));
  }
}

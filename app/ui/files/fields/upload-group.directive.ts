/*
 * Holds the record list, the queue and the uploader in one place, so that components under the
 * same host can share them by injection. Both streams are BehaviorSubjects, so a list that
 * subscribes late still gets the current state at once.
 */
import { DestroyRef, Directive, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { StoredFile } from '@app/core/model/stored-file';
import { BehaviorSubject } from 'rxjs';
import type { FileUploader } from '../engine/file-uploader';
import type { UploaderFileItem } from '../engine/uploader-file-item';

/** What an upload button shares with the list of its files. */
@Directive({ selector: '[uploadGroup]', exportAs: 'uploadGroup' })
export class UploadGroupDirective {
  readonly files$ = new BehaviorSubject<readonly StoredFile[]>([]);
  readonly queue$ = new BehaviorSubject<readonly UploaderFileItem[]>([]);
  uploader?: FileUploader;

  private readonly destroyRef = inject(DestroyRef);

  /**
   * Copies the uploader's queue into queue$ until this directive is destroyed. The DestroyRef is
   * passed in because the method can run outside an injection context.
   */
  bind(uploader: FileUploader): void {
    this.uploader = uploader;
    uploader.queue$.pipe(takeUntilDestroyed(this.destroyRef)).subscribe((queue) => this.queue$.next(queue));
  }
}

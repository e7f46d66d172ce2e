/*
 * Shows one uploaded video and keeps its record current. The id of the bound record chooses a
 * stream of processing results, and each result replaces the record through the two-way model, so
 * a parent bound to it receives the update too.
 */
import { ChangeDetectionStrategy, Component, inject, model } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { distinctUntilChanged, map, switchMap } from 'rxjs';
import { AvatarUrlPipe } from '../services/media/avatar-url.pipe';
import { FileProcessingState } from '../services/media/file-processing-state';
import type { FileRecord } from '../services/media/file-record';
import { ImageSize } from '../services/media/image-size';
import { FileSocketService } from './file-socket.service';

/** The tile of an uploaded video, which the server first makes playable. */
@Component({
  selector: 'video-preview',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarUrlPipe],
  templateUrl: './video-preview.component.html',
  styleUrl: './video-preview.component.css',
  host: { class: 'video-preview' },
})
export class VideoPreviewComponent {
  private readonly fileSocketService = inject(FileSocketService);

  readonly video = model.required<FileRecord>();

  protected readonly State = FileProcessingState;
  protected readonly ImageSize = ImageSize;

  constructor() {
    // Setting the model below makes this source emit again. While the id stays the same,
    // distinctUntilChanged ends that round; without it, switchMap would drop its subscription and
    // ask anew after each result. A different id leaves the former video's stream.
    toObservable(this.video)
      .pipe(
        map(({ id }) => id),
        distinctUntilChanged(),
        switchMap((id) => this.fileSocketService.processed(id)),
        takeUntilDestroyed(),
      )
      .subscribe(({ file }) => this.video.set(file));
  }
}

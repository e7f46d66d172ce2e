/*
 * Shows one video of the viewer as a spinner, an error or a player, depending on the processing
 * state of the current record. That record starts as the input and is replaced by what the socket
 * service reports, which moves the template from one state to the next and recomputes poster and
 * address. A change in the viewer pauses the player.
 */
import { ChangeDetectionStrategy, Component, type ElementRef, computed, inject, input, linkedSignal, viewChild } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { switchMap } from 'rxjs';
import { FileProcessingState } from '../services/media/file-processing-state';
import type { FileRecord } from '../services/media/file-record';
import { VideoConversion } from '../services/media/video-type';
import { FileSocketService } from './file-socket.service';
import { ImagePreviewService } from './image-preview.service';
import { MediaViewRef } from './media-view-ref';

/** A video in the viewer. One that is still being processed begins to play as soon as it can. */
@Component({
  selector: 'video-slide',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @switch (current().processing) {
      @case (State.InProgress) {
        <i class="spinner ri-loader-4-line" aria-hidden="true"></i>
        <p role="status" i18n>This video is still being processed. It plays as soon as it is ready.</p>
      }
      @case (State.Failed) {
        <i class="ri-error-warning-line" aria-hidden="true"></i>
        <p role="status" i18n>This video could not be processed.</p>
      }
      @default {
        <video
          #player
          controls
          playsinline
          preload="metadata"
          [poster]="poster() ?? ''"
          [src]="address()"
          [attr.aria-label]="current().name"
        ></video>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
      place-items: center;
      width: min(100vw, 1200px);
      color: #fff;
      text-align: center;
    }

    i {
      font-size: 48px;
    }

    p {
      padding: 0 var(--space-4);
    }

    .spinner {
      animation: turn 1s linear infinite;
    }

    @keyframes turn {
      to {
        rotate: 360deg;
      }
    }

    video {
      width: 100%;
      max-height: calc(100vh - 80px);
    }
  `,
})
export class VideoSlideComponent {
  private readonly fileSocketService = inject(FileSocketService);
  private readonly imagePreviewService = inject(ImagePreviewService);

  readonly video = input.required<FileRecord>();

  protected readonly State = FileProcessingState;
  /**
   * Undefined while the video is in progress or has failed, as the template draws the player in
   * its default case only.
   */
  protected readonly player = viewChild<ElementRef<HTMLVideoElement>>('player');
  /**
   * An input can't be written from inside, so results go into this linked signal. A new record
   * from the parent takes its place again.
   */
  protected readonly current = linkedSignal(() => this.video());
  protected readonly poster = computed(() => this.imagePreviewService.getImageURL(this.current().preview));
  /**
   * Prefers the converted MP4 and falls back to the uploaded file where sizes, the entry or its
   * url is null or undefined.
   */
  protected readonly address = computed(() => this.current().sizes?.[VideoConversion.OriginalMp4]?.url ?? this.current().file_url);

  constructor() {
    // Results go to current and not to the input, so they don't trigger this source again. A new
    // record object does subscribe anew, even with the same id.
    toObservable(this.video)
      .pipe(
        switchMap(({ id }) => this.fileSocketService.processed(id)),
        takeUntilDestroyed(),
      )
      .subscribe(({ file }) => this.current.set(file));
    // The slide may have no player at that moment, hence the optional call.
    inject(MediaViewRef)
      .change$.pipe(takeUntilDestroyed())
      .subscribe(() => this.player()?.nativeElement.pause());
  }
}

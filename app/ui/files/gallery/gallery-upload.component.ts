/*
 * Shows an upload group's stored pictures, then the uploads still in its queue, and lets the user
 * reorder the stored ones. A drop and an arrow key end in the same `sort`, which publishes a
 * reordered copy to the group and then sends the ids in their new order to the server. The files
 * are read from the list directive, while the queue and the changed order go through the group.
 */
import { CdkDrag, type CdkDragDrop, CdkDropList, moveItemInArray } from '@angular/cdk/drag-drop';
import { ChangeDetectionStrategy, Component, Injector, afterNextRender, computed, effect, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import type { StoredFile } from '@app/core/model/stored-file';
import { UploadGroupDirective } from '../fields/upload-group.directive';
import { UploadListDirective } from '../fields/upload-list.directive';
import { UploadFileApi } from '../upload/upload-file.api';
import { GalleryUploadImageComponent } from './gallery-upload-image.component';
import { GalleryUploadLoadingComponent } from './gallery-upload-loading.component';

/**
 * Other keys have no entry, so the sum in `press` becomes NaN and finds no file.
 */
const STEPS: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };

/** The pictures of an upload group, which are put in order by dragging, or by the arrow keys. */
@Component({
  selector: 'gallery-upload',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CdkDrag, CdkDropList, GalleryUploadImageComponent, GalleryUploadLoadingComponent],
  host: { '[style.--width]': 'width()' },
  template: `
    <div cdkDropList cdkDropListOrientation="mixed" class="gallery-container" (cdkDropListDropped)="sort($event)">
      @for (file of list.files(); track file.token) {
        <div
          cdkDrag
          class="gallery-item"
          role="group"
          tabindex="0"
          [attr.aria-label]="explain(file)"
          [cdkDragStartDelay]="{ touch: 300, mouse: 0 }"
          (keydown)="press($event, $index)"
        >
          <gallery-upload-image data-test="file-item" [file]="file" (remove)="list.onRemoveClick($event, $index)" />
        </div>
      }
      @for (item of queue(); track item.id) {
        <div class="gallery-item"><gallery-upload-loading [item]="item" /></div>
      }
      <ng-content />
    </div>
    @if (!size()) {
      <ng-content select="[slot=placeholder]" />
    }
  `,
  styleUrl: './gallery-upload.component.css',
})
export class GalleryUploadComponent {
  readonly columns = input(4);
  readonly sizeChange = output<number>();

  /**
   * The directive has to sit on this very element; one further up is not found, and creation
   * fails.
   */
  protected readonly list = inject(UploadListDirective, { self: true });
  private readonly group = inject(UploadGroupDirective);
  private readonly injector = inject(Injector);
  private readonly uploadFileApi = inject(UploadFileApi);

  /**
   * `requireSync` throws unless the queue emits at once on subscription, which is why no initial
   * value is given.
   */
  protected readonly queue = toSignal(this.group.queue$, { requireSync: true });
  /**
   * Uploads count too, so the placeholder goes as soon as the first one is queued.
   */
  protected readonly size = computed(() => this.list.files().length + this.queue().length);
  /**
   * Zero columns would divide by zero, so it falls back to 4, which gives 25%.
   */
  protected readonly width = computed(() => `${100 / (this.columns() || 4)}%`);

  constructor() {
    effect(() => this.sizeChange.emit(this.size()));
  }

  protected explain({ name }: StoredFile): string {
    return $localize`${name}. Move it with the arrow keys.`;
  }

  protected press(event: KeyboardEvent, previousIndex: number): void {
    const tile = event.currentTarget as HTMLElement;
    // In a row of three, ArrowRight on index 2 gives 3 and ArrowLeft on index 0 gives -1. Neither
    // holds a file, so the end tiles stay put.
    const currentIndex = previousIndex + (STEPS[event.key] ?? NaN);
    // Keys pressed on a button inside the tile bubble up to here and must not move it.
    if (event.target !== tile || !this.list.files()[currentIndex]) return;
    this.sort({ previousIndex, currentIndex });
    // A tile that changes its place loses the focus.
    afterNextRender(() => tile.focus(), { injector: this.injector });
  }

  protected sort({ previousIndex, currentIndex }: Pick<CdkDragDrop<unknown>, 'previousIndex' | 'currentIndex'>): void {
    if (previousIndex === currentIndex) return;
    // `moveItemInArray` changes its array in place. The copy keeps the current value intact and
    // gives listeners a new reference to compare.
    const files = [...this.list.files()];
    moveItemInArray(files, previousIndex, currentIndex);
    this.group.files$.next(files);
    // The new order is already on screen by now; it does not wait for the answer.
    if (files.length) void this.uploadFileApi.sort(files.map(({ id }) => Number(id))).catch(ignoreFailedRequest);
  }
}

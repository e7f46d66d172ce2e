/*
 * Supplies made-up files to the guideline page that displays the media components. All samples are
 * built once when the component is created, and the later fields reuse `pictures`, so that field
 * has to stay first.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { BtnDefaultDirective } from '../buttons/btn-default.directive';
import { FakeFileSample } from '../guideline/samples/fake-file-sample';
import type { FileRecord } from '../services/media/file-record';
import { FileProcessingState } from '../services/media/file-processing-state';
import { FileBackgroundDirective } from './file-background.directive';
import { GalleryPreviewComponent } from './gallery-preview.component';
import { ImageSliderComponent } from './image-slider.component';
import { MediaViewArrDirective } from './media-view-arr.directive';
import { MediaViewGroupDirective } from './media-view-group.directive';
import { MediaViewDirective } from './media-view.directive';
import { VideoPreviewComponent } from './video-preview.component';

@Component({
  selector: 'guideline-media',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    FileBackgroundDirective,
    GalleryPreviewComponent,
    ImageSliderComponent,
    MediaViewArrDirective,
    MediaViewDirective,
    MediaViewGroupDirective,
    VideoPreviewComponent,
  ],
  templateUrl: './media.guideline.html',
  styles: `
    .tiles {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(130px, 1fr));
      gap: var(--space-3);
    }

    img {
      width: 100%;
      border-radius: var(--radius);
      aspect-ratio: 4 / 3;
      object-fit: cover;
    }

    .slider {
      max-width: 420px;
    }

    [fileBackground] {
      padding: var(--space-5);
      text-align: center;
    }
  `,
})
export default class MediaGuideline {
  protected readonly pictures = ['Kitchen', 'Bedroom', 'Balcony', 'Garden', 'Street'].map((name) => new FakeFileSample({ name }));
  /**
   * Seven are more than `GalleryPreviewComponent` has places for: on a wide screen it would show
   * four of them and a tile for the other 3.
   */
  protected readonly many = [...this.pictures, ...['Hall', 'Cellar'].map((name) => new FakeFileSample({ name }))];
  /**
   * In the shape of `SliderImage`. None is marked as main, so a slider would take the gallery size
   * for all and not turn square.
   */
  protected readonly slides = this.pictures.map((file) => ({ file, alt: file.name! }));
  /**
   * One video for each value of the processing state, all with the first picture as preview. Each
   * has a signal of its own, so one can be replaced without touching the others.
   */
  protected readonly videos = Object.values(FileProcessingState).map((processing) =>
    signal<FileRecord>(new FakeFileSample({ processing, preview: this.pictures[0] }, 'video')),
  );
}

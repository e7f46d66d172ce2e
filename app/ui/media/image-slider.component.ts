/*
 * Lays the pictures out in a scrolling track and, after the first render, lets `play` move it on
 * by a timer. The scroll position is the sole record of which picture is current: the timer
 * computes the next one from it, and the scroll listener marks the dot that belongs to it. So
 * turns by timer and by hand end in the same state.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type ElementRef,
  NgZone,
  afterNextRender,
  computed,
  inject,
  input,
  viewChild,
} from '@angular/core';
import type { FileRecord } from '../services/media/file-record';
import { ImageSize } from '../services/media/image-size';
import { isWidePicture } from '../services/media/is-wide-picture';
import { AvatarUrlPipe } from '../services/media/avatar-url.pipe';
import { MediaViewGroupDirective } from './media-view-group.directive';
import { MediaViewDirective } from './media-view.directive';

export interface SliderImage {
  file: FileRecord;
  alt: string;
  /** The picture that stands for the record: its user has chosen which part of it shows. */
  isMain?: boolean;
}

/** In milliseconds. */
const TURN = 6000;

/** Pictures one after the other. They go on by themselves until somebody touches them; a click shows them large. */
@Component({
  selector: 'image-slider',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarUrlPipe, MediaViewDirective, MediaViewGroupDirective],
  template: `
    <div #track class="track" mediaViewGroup>
      @if (!images().length) {
        <i aria-hidden="true" [class]="icon()"></i>
      }
      @for (image of images(); track image.file.id) {
        <button type="button" [attr.aria-label]="image.alt" [mediaView]="image.file">
          <img [alt]="image.alt" [src]="image.file | avatarUrl: image.file.type : (image.isMain ? ImageSize.Preview : ImageSize.Gallery)" />
        </button>
      }
    </div>
    @if (images().length > 1) {
      <div #dots aria-hidden="true" class="dots">
        @for (image of images(); track image.file.id) {
          <i [class.is-active]="$first"></i>
        }
      </div>
    }
  `,
  styleUrl: './image-slider.component.css',
  host: { '[class.is-empty]': '!images().length', '[class.is-square]': 'isSquare()' },
})
export class ImageSliderComponent {
  readonly images = input.required<readonly SliderImage[]>();
  /** While there are none. */
  readonly icon = input.required<string>();

  protected readonly ImageSize = ImageSize;
  /**
   * Only a main picture that isn't wide makes the slider square. Without a main one it keeps its
   * usual shape.
   */
  protected readonly isSquare = computed(() => this.images().some(({ file, isMain }) => isMain && !isWidePicture(file.type!)));
  private readonly track = viewChild.required<ElementRef<HTMLElement>>('track');
  /**
   * Optional, because the dots exist only from two pictures on.
   */
  private readonly dots = viewChild<ElementRef<HTMLElement>>('dots');

  constructor() {
    const [zone, destroyRef] = [inject(NgZone), inject(DestroyRef)];
    // The track can't be read before it is rendered. Outside the zone, neither timer nor scrolling
    // sets off change detection, and the function that `play` returns ends the timer on destroy.
    afterNextRender(() => zone.runOutsideAngular(() => destroyRef.onDestroy(this.play(this.track().nativeElement))));
  }

  private play(track: HTMLElement): () => void {
    // Rounds to the nearest picture: 820 scrolled at a width of 400 is 2.05, so position 2.
    const position = () => Math.round(track.scrollLeft / track.clientWidth);
    // The remainder leads from the last picture back to the first: of 3 pictures, position 2 gives
    // (2 + 1) % 3 = 0.
    const next = () => track.scrollTo({ left: ((position() + 1) % this.images().length) * track.clientWidth, behavior: 'smooth' });
    // Whoever asks the system for less motion gets no timer, and `stop` then has nothing to clear.
    const timer = matchMedia('(prefers-reduced-motion: reduce)').matches ? undefined : setInterval(next, TURN);
    const stop = () => clearInterval(timer);
    for (const event of ['pointerenter', 'pointerdown', 'focusin']) track.addEventListener(event, stop, { once: true });
    track.addEventListener('scroll', () => {
      const at = position();
      // Sets the class by hand, since no signal tells the template of scrolling. Its own binding
      // marks just the first dot to begin with.
      [...(this.dots()?.nativeElement.children ?? [])].forEach((dot, index) => dot.classList.toggle('is-active', index === at));
    });
    return stop;
  }
}

/*
 * Lets the user choose a part of a picture in fixed proportions, by pointer or keyboard. The
 * proportions come from the host for the image type and size; after that the first selection can
 * be placed, and each drag or key press computes a new box from the current one. Every new box
 * goes through one method that stores it and reports it in whole pixels. The box is kept in pixels
 * of the original picture, and the view gets it as percentages, so it fits at whatever scale the
 * picture is shown.
 */
import {
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  NgZone,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import type { StoredFile } from '@app/core/model/stored-file';
import { LoadingBarComponent } from '../../services/progress/loading-bar.component';
import { FileUrlService } from '../../services/media/file-url.service';
import { ImageSize } from '../../services/media/image-size';
import type { CropOptions, CropRectangle } from './crop-options';
import { CropApi } from './crop.api';
import { type Box, type Corner, type Extent, firstSelection, moved, resized } from './selection';

/**
 * The order matters: the keyboard resizes by index 3, the lower right corner.
 */
const CORNERS: readonly Corner[] = [
  { right: 0, bottom: 0 },
  { right: 1, bottom: 0 },
  { right: 0, bottom: 1 },
  { right: 1, bottom: 1 },
];

const ARROWS: Record<string, readonly [number, number]> = { ArrowLeft: [-1, 0], ArrowRight: [1, 0], ArrowUp: [0, -1], ArrowDown: [0, 1] };

/** Chooses the part of a picture that is shown, in the form of its size. */
@Component({
  selector: 'crop',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LoadingBarComponent],
  templateUrl: './crop.component.html',
  styleUrl: './crop.component.css',
})
export class CropComponent {
  readonly image = input.required<StoredFile>();
  readonly options = input.required<CropOptions>();
  readonly crop = output<CropRectangle>();

  private readonly cropApi = inject(CropApi);
  private readonly fileUrlService = inject(FileUrlService);
  private readonly zone = inject(NgZone);

  protected readonly corners = CORNERS;
  protected readonly size = computed(() => this.options().imageSize ?? ImageSize.Preview);
  protected readonly src = computed(() => this.fileUrlService.getAvatarUrl(this.image(), this.options().imageType, ImageSize.Fullsize));
  /**
   * Undefined until the host has answered. Without an area from last time the first selection is
   * computed from it, so it has to be set before start is called.
   */
  protected readonly form = signal<Extent | undefined>(undefined);
  protected readonly box = signal<Box | undefined>(undefined);
  protected readonly hasFailed = signal(false);
  private readonly picture = viewChild<ElementRef<HTMLImageElement>>('picture');
  private readonly extent = computed<Extent>(() => this.image().sizes![ImageSize.Original]!);

  /** In parts of the picture. */
  protected readonly place = computed(() => {
    // A box at x 250 in a picture 1000 wide gets left 25%.
    const [box, { width, height }] = [this.box(), this.extent()];
    if (!box) return undefined;
    const parts = { left: box.x / width, top: box.y / height, width: box.width / width, height: box.height / height };
    return Object.fromEntries(Object.entries(parts).map(([name, part]) => [name, `${part * 100}%`]));
  });

  constructor() {
    // The options and the size are read before the first await, so the effect depends on them and
    // asks again when they change.
    effect(async () => {
      const form = await this.cropApi.getCropSizes(this.options().imageType, this.size()).catch(ignoreFailedRequest);
      this.form.set(form);
      this.hasFailed.set(!form);
    });
  }

  protected start(): void {
    // A repeated call keeps the box that is already there.
    if (!this.box()) this.select(firstSelection(this.extent(), this.form()!, this.image().crop_area?.[this.size()]));
  }

  /** The pointer is followed over the whole page, until it is let go. */
  protected drag(event: PointerEvent, corner?: Corner): void {
    // The box at the time of the press is the base for the whole drag. Each move is measured from
    // there, so a pointer that went past the edge and comes back finds the box where it belongs.
    const box = this.box();
    if (!box || event.button) return;
    event.preventDefault();
    event.stopPropagation();
    // From screen to picture pixels: a picture 2000 wide that is shown 500 wide gives 4, so 10
    // pixels of the pointer move the box by 40.
    const scale = this.extent().width / this.picture()!.nativeElement.clientWidth;
    // Pointer moves come in quick succession and would each start a change detection inside the
    // zone.
    this.zone.runOutsideAngular(() => {
      const follow = ({ clientX, clientY }: PointerEvent) => {
        const [dx, dy] = [(clientX - event.clientX) * scale, (clientY - event.clientY) * scale];
        // A corner follows the horizontal distance alone; the height results from the proportions.
        this.select(corner ? resized(box, this.extent(), corner, dx) : moved(box, this.extent(), dx, dy));
      };
      // The controller serves as the listener options, which take its signal. One abort thus
      // removes all three listeners.
      const end = new AbortController();
      document.addEventListener('pointermove', follow, end);
      for (const type of ['pointerup', 'pointercancel']) document.addEventListener(type, () => end.abort(), end);
    });
  }

  /** Arrows move the part; "+" and "-" make it larger and smaller. */
  protected press(event: KeyboardEvent): void {
    const box = this.box();
    // A picture 1000 wide moves by 20 pixels for each press, vertically too.
    const step = this.extent().width / 50;
    const arrow = ARROWS[event.key];
    // "=" counts as larger, because on many keyboards it is "+" without Shift. Other keys keep
    // their usual effect.
    if (!box || !(arrow || /^[+=-]$/.test(event.key))) return;
    event.preventDefault();
    const [dx, dy] = arrow ?? [0, 0];
    if (arrow) this.select(moved(box, this.extent(), dx * step, dy * step));
    else this.select(resized(box, this.extent(), CORNERS[3]!, event.key === '-' ? -step : step));
  }

  private select(box: Box): void {
    this.box.set(box);
    // Only the reported numbers are rounded; the stored box keeps its fractions, so the
    // proportions do not drift over many steps. With x 133.3 and width 266.7, 133 and 267 are
    // sent, and x2 is their sum, 400.
    const [x, y, w, h] = [Math.max(0, box.x), Math.max(0, box.y), box.width, box.height].map(Math.round) as [
      number,
      number,
      number,
      number,
    ];
    this.crop.emit({ x, y, x2: x + w, y2: y + h, w, h, size: this.size(), siblings: this.options().siblings });
  }
}

import { Directive, ElementRef, NgZone, inject, model, output } from '@angular/core';

export interface SwipeConfig {
  /** The edge that the host sits at and leaves by. */
  position?: 'left' | 'right';
  animationTime?: number;
  /** How far the host moves to be out of sight. */
  translateXValue?: string;
}

/** Moves below this many pixels are a tap. */
const SLACK = 10;

/** Lets a finger push its host out over the edge that the host sits at. */
@Directive({ selector: '[swipe]', host: { '[style.touch-action]': '"pan-y pinch-zoom"' } })
export class SwipeDirective {
  readonly config = model<SwipeConfig>({});
  /** A swipe has begun to close the host. */
  readonly closeStart = output<void>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly zone = inject(NgZone);
  private start?: PointerEvent;
  private shift = 0;
  private closing?: Promise<void>;

  constructor() {
    this.zone.runOutsideAngular(() => {
      this.host.addEventListener('pointerdown', (event) => this.begin(event));
      this.host.addEventListener('pointermove', (event) => this.follow(event));
      this.host.addEventListener('pointerup', (event) => this.release(event));
      this.host.addEventListener('pointercancel', () => this.moveBack());
    });
  }

  /** Slides the host out and resolves when it is out of sight. */
  close(): Promise<void> {
    const { animationTime = 400, translateXValue = '100%' } = this.config();
    return (this.closing ??= new Promise((resolve) => {
      this.move(`calc(${this.direction} * (${translateXValue}))`, `transform ${animationTime}ms ease-in-out`);
      setTimeout(() => {
        this.closing = undefined;
        // A host that stays in the page, such as the sidebar, is placed by its own styles again.
        this.move('', '');
        resolve();
      }, animationTime);
    }));
  }

  private get direction(): 1 | -1 {
    return this.config().position === 'left' ? -1 : 1;
  }

  private begin(event: PointerEvent): void {
    if (event.pointerType === 'mouse' || !event.isPrimary || this.closing || this.isDraggable(event.target as Element)) return;
    this.start = event;
  }

  private follow(event: PointerEvent): void {
    if (!this.start) return;
    const distance = this.direction * (event.clientX - this.start.clientX);
    if (!this.shift && Math.abs(event.clientY - this.start.clientY) > Math.max(distance, SLACK)) {
      this.start = undefined;
    } else if (this.shift || distance > SLACK) {
      this.shift = Math.max(distance, 1);
      this.move(`${this.direction * this.shift}px`, 'none');
    }
  }

  private release(event: PointerEvent): void {
    const speed = this.start ? this.shift / (event.timeStamp - this.start.timeStamp) : 0;
    if (speed < 0.5 && this.shift < this.host.offsetWidth / 3) {
      this.moveBack();
      return;
    }
    this.start = undefined;
    this.shift = 0;
    this.zone.run(() => {
      void this.close();
      this.closeStart.emit();
    });
  }

  private moveBack(): void {
    if (this.shift) this.move('', 'transform 200ms ease-out');
    this.start = undefined;
    this.shift = 0;
  }

  private move(x: string, transition: string): void {
    this.host.style.transition = transition;
    this.host.style.transform = x && `translateX(${x})`;
  }

  /** Sliders, picture strips and drawing areas follow the finger themselves and say so by a touch action of their own. */
  private isDraggable(target: Element): boolean {
    for (let element: Element | null = target; element && element !== this.host; element = element.parentElement) {
      if (/none|pan/.test(getComputedStyle(element).touchAction)) return true;
    }
    return false;
  }
}

import { Directive, ElementRef, NgZone, inject, model, output } from '@angular/core';
import { motion } from './motion';

export interface SwipeConfig {
  /** The edge that the host sits at and leaves by. */
  position?: 'left' | 'right';
  animationTime?: number;
  /** How far the host moves to be out of sight. */
  translateXValue?: string;
  /** Asked before a swipe closes the host: true, or a promise of the answer. */
  mayClose?: () => true | Promise<boolean>;
}

/** Lets a finger push its host out over the edge that the host sits at. */
@Directive({ selector: '[swipe]' })
export class SwipeDirective {
  readonly config = model<SwipeConfig>({});
  /** A swipe has begun to close the host. */
  readonly closeStart = output<void>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly zone = inject(NgZone);
  private start?: { x: number; y: number; time: number };
  /** How far the finger has pushed the host, in pixels. */
  private shift = 0;
  private closing?: Promise<void>;

  constructor() {
    this.zone.runOutsideAngular(() => {
      this.host.addEventListener('touchstart', (event) => this.begin(event), { passive: true });
      this.host.addEventListener('touchmove', (event) => this.follow(event), { passive: false });
      this.host.addEventListener('touchend', (event) => this.release(event));
      this.host.addEventListener('touchcancel', () => this.moveBack());
    });
  }

  /** Slides the host out and resolves when it is out of sight. */
  close(): Promise<void> {
    const { animationTime = 400, translateXValue = '100%' } = this.config();
    this.move(`calc(${this.direction} * (${translateXValue}))`, `transform ${animationTime}ms ease-in-out`);
    return (this.closing ??= motion(animationTime).then(() => {
      this.closing = undefined;
      // A host that stays in the page, such as the sidebar, is placed by its own styles again.
      this.move('', '');
    }));
  }

  private get direction(): 1 | -1 {
    return this.config().position === 'left' ? -1 : 1;
  }

  private begin({ touches: [touch, second], target, timeStamp }: TouchEvent): void {
    const isFree = touch && !second && !this.closing && !this.isTaken(target as Element);
    this.start = isFree ? { x: touch.clientX, y: touch.clientY, time: timeStamp } : undefined;
  }

  private follow(event: TouchEvent): void {
    const touch = event.touches[0];
    if (!this.start || !touch) return;
    const distance = this.direction * (touch.clientX - this.start.x);
    if (!this.shift && distance <= Math.abs(touch.clientY - this.start.y)) {
      // The finger scrolls, or moves the other way.
      this.start = undefined;
      return;
    }
    // Otherwise the browser scrolls, or goes back a page.
    event.preventDefault();
    this.shift = Math.max(distance, 1);
    this.move(`${this.direction * this.shift}px`, 'none');
  }

  private release({ timeStamp }: TouchEvent): void {
    if (!this.start || !this.shift) return;
    const isFlick = this.shift > 40 && this.shift / (timeStamp - this.start.time) > 0.5;
    if (!isFlick && this.shift < this.host.offsetWidth / 3) {
      this.moveBack();
      return;
    }
    const answer = this.config().mayClose?.() ?? true;
    if (answer === true) {
      this.start = undefined;
      this.shift = 0;
      this.leave();
    } else {
      this.moveBack();
      void answer.then((mayClose) => mayClose && this.leave());
    }
  }

  private leave(): void {
    this.zone.run(() => {
      void this.close();
      this.closeStart.emit();
    });
  }

  private moveBack(): void {
    if (this.shift) {
      this.host.animate({ transform: [this.host.style.transform, 'none'] }, { duration: 200, easing: 'ease-out' });
      this.move('', '');
    }
    this.start = undefined;
    this.shift = 0;
  }

  private move(x: string, transition: string): void {
    this.host.style.transition = transition;
    this.host.style.transform = x && `translateX(${x})`;
  }

  /** Texts in fields, wide tables, picture strips and drawing areas move under the finger themselves. */
  private isTaken(target: Element): boolean {
    if (target.matches('input, textarea')) return true;
    for (let element: Element | null = target; element && element !== this.host; element = element.parentElement) {
      const { overflowX, touchAction } = getComputedStyle(element);
      if (/none|pan/.test(touchAction) || (/auto|scroll/.test(overflowX) && element.scrollWidth > element.clientWidth)) return true;
    }
    return false;
  }
}

/*
 * Keeps the scroll offset of a column and the position in `value` in step, both ways. Scrolling
 * sets the value once the column rests; a click or an arrow key sets the value, and the effect
 * after rendering scrolls the column to it.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  NgZone,
  afterRenderEffect,
  computed,
  inject,
  input,
  model,
} from '@angular/core';

const ROW = 36;

/** A column to turn until the wanted entry stands in the middle: by finger, wheel, click or arrow keys. */
@Component({
  selector: 'time-wheel',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (entry of entries(); track entry; let index = $index) {
      <span [class.current]="index === value()">{{ entry }}</span>
    }
  `,
  styleUrl: './time-wheel.component.css',
  host: {
    role: 'spinbutton',
    tabindex: '0',
    '[attr.aria-valuemin]': '0',
    '[attr.aria-valuemax]': 'entries().length - 1',
    '[attr.aria-valuenow]': 'value()',
    '[attr.aria-valuetext]': 'current()',
    '(click)': 'onClick($event)',
    '(keydown)': 'onKeydown($event)',
  },
})
export class TimeWheelComponent {
  readonly entries = input.required<readonly string[]>();
  /** Position of the chosen entry. */
  readonly value = model(0);

  protected readonly current = computed(() => this.entries()[this.value()]);

  constructor() {
    const wheel = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const zone = inject(NgZone);
    let timer: ReturnType<typeof setTimeout>;
    // Each scroll event restarts the wait, so the value changes only after 120 ms of rest.
    const settle = () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        const position = Math.round(wheel.scrollTop / ROW);
        if (position !== this.value()) zone.run(() => this.value.set(position));
      }, 120);
    };
    // Scroll events come in bursts; outside the zone they start no change detection.
    zone.runOutsideAngular(() => wheel.addEventListener('scroll', settle, { passive: true }));
    inject(DestroyRef).onDestroy(() => clearTimeout(timer));
    afterRenderEffect(() => {
      const top = this.value() * ROW;
      // Less than half a row off rounds to the same position and is left alone: for value 2, at
      // 72, anything from 55 to 89 stays.
      if (Math.abs(wheel.scrollTop - top) >= ROW / 2) wheel.scrollTo({ top });
    });
  }

  protected onClick({ target }: MouseEvent): void {
    const index = this.entries().indexOf((target as HTMLElement).textContent.trim());
    if (index >= 0) this.value.set(index);
  }

  protected onKeydown(event: KeyboardEvent): void {
    const step = { ArrowDown: 1, ArrowUp: -1 }[event.key];
    if (!step) return;
    event.preventDefault();
    event.stopPropagation();
    const { length } = this.entries();
    // Adding the length keeps the remainder from going negative: up from 0 of 24 gives 23.
    this.value.set((this.value() + step + length) % length);
  }
}

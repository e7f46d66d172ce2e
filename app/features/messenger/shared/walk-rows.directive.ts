import { Directive, ElementRef, NgZone, inject, input } from '@angular/core';

const steps: Partial<Record<string, (index: number, count: number) => number>> = {
  ArrowUp: (index) => Math.max(0, index - 1),
  ArrowDown: (index, count) => Math.min(count - 1, index + 1),
  Home: () => 0,
  End: (_index, count) => count - 1,
};

/** `walkRows=".row"`: the arrow keys lead from one of these elements to the next, once one of them or the list has the focus. */
@Directive({ selector: '[walkRows]' })
export class WalkRowsDirective {
  readonly walkRows = input.required<string>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    const { host } = this;
    inject(NgZone).runOutsideAngular(() =>
      host.addEventListener('keydown', (event) => {
        const target = event.target as HTMLElement;
        const step = steps[event.key];
        if (!step || (target !== host && !target.matches(this.walkRows()))) return;
        const rows = [...host.querySelectorAll<HTMLElement>(this.walkRows())];
        // The newest message comes last, and whoever comes from outside begins there.
        const next = rows[step(target === host ? rows.length : rows.indexOf(target), rows.length)];
        if (!next) return;
        event.preventDefault();
        next.focus();
      }),
    );
  }

  focus(): void {
    this.host.focus({ preventScroll: true });
  }
}

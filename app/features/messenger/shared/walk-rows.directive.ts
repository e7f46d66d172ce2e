import { Directive, ElementRef, NgZone, inject, input } from '@angular/core';
import { walkRows } from '../api/walk-rows';

/** `walkRows=".row"`: the arrow keys lead from one of these elements to the next, once one of them or the list has the focus. */
@Directive({ selector: '[walkRows]' })
export class WalkRowsDirective {
  readonly walkRows = input.required<string>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    inject(NgZone).runOutsideAngular(() => walkRows(this.host, this.walkRows));
  }

  focus(): void {
    this.host.focus({ preventScroll: true });
  }
}

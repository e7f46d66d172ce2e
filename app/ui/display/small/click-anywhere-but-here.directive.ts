import { Directive, ElementRef, NgZone, type OnDestroy, inject, output } from '@angular/core';

/** Tells of clicks outside its host, and at last that the host is gone: what was open beside it can close. */
@Directive({ selector: '[clickAnywhereButHere]' })
export class ClickAnywhereButHereDirective implements OnDestroy {
  readonly clickAnywhereButHere = output<void>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly zone = inject(NgZone);
  private readonly since = performance.now();

  constructor() {
    this.zone.runOutsideAngular(() => document.addEventListener('click', this.onClick));
  }

  ngOnDestroy(): void {
    document.removeEventListener('click', this.onClick);
    this.clickAnywhereButHere.emit();
  }

  private readonly onClick = (event: Event): void => {
    // The click that brought the host into the page comes by here as well. What was clicked may be out of the page by now.
    if (event.timeStamp < this.since || event.composedPath().includes(this.host)) return;
    this.zone.run(() => this.clickAnywhereButHere.emit());
  };
}

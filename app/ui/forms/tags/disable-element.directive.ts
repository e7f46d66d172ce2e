import { Directive, signal } from '@angular/core';

/** Gives an element that knows no disabled state the look of one, and takes it out of the keyboard's order. */
@Directive({
  selector: '[disableElement]',
  host: { '[attr.aria-disabled]': 'isDisabled() || null', '[attr.tabindex]': 'tabindex()', '[class.is-disabled]': 'isDisabled()' },
})
export class DisableElementDirective {
  protected readonly isDisabled = signal(false);
  protected readonly tabindex = signal<number | undefined>(undefined);

  toggleDisabled(isDisabled: boolean, isReachable = true): void {
    this.isDisabled.set(isDisabled);
    this.tabindex.set(isDisabled || !isReachable ? -1 : 0);
  }
}

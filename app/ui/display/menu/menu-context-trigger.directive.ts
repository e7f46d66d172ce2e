import { DestroyRef, Directive, ElementRef, NgZone, booleanAttribute, effect, inject, input, untracked } from '@angular/core';
import type { MenuComponent } from './menu.component';

/** How long a finger rests before it counts as a long press. */
const LONG_PRESS = 500;

/** Opens a menu at the pointer, with a right click or a long press on its host. */
@Directive({ selector: '[menuContextTrigger]', host: { '(contextmenu)': 'openMenu($event)' } })
export class MenuContextTriggerDirective {
  readonly menu = input.required<MenuComponent>({ alias: 'menuContextTrigger' });
  readonly isDisabled = input(false, { alias: 'menuContextTriggerDisabled', transform: booleanAttribute });

  private readonly zone = inject(NgZone);
  private press?: ReturnType<typeof setTimeout>;

  constructor() {
    effect(() => {
      if (this.isDisabled()) untracked(() => this.menu().closeMenu());
    });
    // Android's web view turns a long press into the event above.
    if (window.isApp && !window.mobile?.device.isAndroid()) this.followTouches();
  }

  protected openMenu(event: MouseEvent): void {
    if (this.isDisabled()) return;
    event.preventDefault();
    void this.menu().open({ x: event.clientX, y: event.clientY });
  }

  private followTouches(): void {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const cancel = () => clearTimeout(this.press);
    this.zone.runOutsideAngular(() => {
      for (const type of ['touchstart', 'touchend', 'touchmove', 'touchcancel']) host.addEventListener(type, cancel, { passive: true });
      host.addEventListener('touchstart', () => (this.press = setTimeout(() => this.onLongPress(), LONG_PRESS)), { passive: true });
    });
    inject(DestroyRef).onDestroy(cancel);
  }

  private onLongPress(): void {
    if (!this.isDisabled()) this.zone.run(() => this.menu().open());
  }
}

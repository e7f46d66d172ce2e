/*
 * Puts projected menu items behind a trigger that shows how many there are. The menu reports its
 * opening and closing, which sets `isOpen` for the trigger's frame and goes on to the parent as
 * `isActiveMenu`. Without items the menu is disabled.
 */
import {
  ChangeDetectionStrategy,
  Component,
  type OnDestroy,
  booleanAttribute,
  contentChildren,
  effect,
  input,
  output,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import type { MenuType } from '../menu/menu-content.component';
import { MENU_ITEM } from '../menu/menu-item';
import type { MenuPosition } from '../menu/menu-places';
import { MenuComponent } from '../menu/menu.component';
import type { AvatarSize } from './avatar-size.directive';
import { MenuTriggerComponent } from './menu-trigger.component';

/** The avatars that have no room in a row, behind their number. */
@Component({
  selector: 'avatar-menu',
  exportAs: 'avatarMenu',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MenuComponent, MenuTriggerComponent],
  host: { class: 'avatar-menu' },
  template: `
    <menu
      menuNoApp
      [isDisabled]="isDisabled() || !entries().length"
      [position]="position()"
      [type]="type()"
      (isActive)="isOpen.set($event); isActiveMenu.emit($event)"
    >
      <menu-trigger [count]="entries().length" [isActive]="isOpen() || isActive()" [size]="size()" />
      <ng-content />
    </menu>
  `,
})
export class AvatarMenuComponent implements OnDestroy {
  readonly type = input<MenuType>('avatar');
  readonly size = input<AvatarSize>('md');
  readonly position = input<MenuPosition>('bottom');
  /** The chosen avatar is among those in the menu. */
  readonly isActive = input(false, { transform: booleanAttribute });
  readonly isDisabled = input(false, { transform: booleanAttribute });
  readonly isActiveMenu = output<boolean>();

  /**
   * Finds items at any depth of the projected content, so wrappers around them don't change the
   * count.
   */
  protected readonly entries = contentChildren(MENU_ITEM, { descendants: true });
  protected readonly isOpen = signal(false);
  private readonly menu = viewChild.required(MenuComponent);

  constructor() {
    // Closes the menu whenever the set of items changes, unless the chosen avatar is among them.
    // `untracked` keeps `isActive` from being a trigger itself: a change of it alone leaves the
    // menu as it is.
    effect(() => {
      this.entries();
      untracked(() => !this.isActive() && this.menu().closeMenu());
    });
  }

  ngOnDestroy(): void {
    // A parent that keeps the last value would otherwise take a removed menu for an open one.
    this.isActiveMenu.emit(false);
  }
}

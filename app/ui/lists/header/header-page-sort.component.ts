/*
 * Offers the ways to show a list in a menu and reports the one chosen. The button's text starts
 * with the option that calls itself active and then follows the clicks, unless the parent gives an
 * `activeLabel`. The list and the address stay untouched here: the parent has to act on
 * `dataChange`.
 */
import { ChangeDetectionStrategy, Component, type OnInit, inject, input, isDevMode, output, signal } from '@angular/core';
import { MenuItemDirective } from '../../display/menu/menu-item.directive';
import { MenuTriggerDirective } from '../../display/menu/menu-trigger.directive';
import { MenuComponent } from '../../display/menu/menu.component';
import { MediaService } from '../../services/viewport/media.service';

/** One way to show a list. */
export interface HeaderPageSortOption<Key = unknown> {
  /**
   * Tracks the option's button in the menu, so no two options of a list may share a key.
   */
  key: Key;
  label: string;
  /** Whether the address asks for it. */
  isActive: () => boolean;
}

/** Chooses which part of a list is shown. */
@Component({
  selector: 'header-page-sort',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MenuComponent, MenuItemDirective, MenuTriggerDirective],
  template: `
    <menu>
      <button menuTrigger type="button">
        <span data-test="sort-title">{{ sortLabel() }}</span>
        <b data-test="sort-select">{{ activeLabel() || chosen() }}</b>
        <i aria-hidden="true" [class]="isMobile() ? 'ri-sort-desc' : 'ri-arrow-down-s-line'"></i>
      </button>
      @for (option of sortOptions(); track option.key) {
        <button menuItem data-test="dots-sort-list" type="button" (click)="choose(option)">{{ option.label }}</button>
      }
    </menu>
  `,
  styles: `
    [menuTrigger] {
      display: flex;
      gap: var(--space-1);
      align-items: center;
      min-height: 40px;
      white-space: nowrap;
    }

    span {
      color: var(--muted);
    }

    /* A phone's header has room for the icon alone. */
    @media (max-width: 767.98px) {
      [menuTrigger] {
        justify-content: center;
        width: 40px;
        color: var(--muted);
        font-size: 20px;
      }

      span,
      b {
        position: absolute;
        overflow: hidden;
        width: 1px;
        clip-path: inset(50%);
      }
    }
  `,
  host: { '[class]': 'align()' },
})
export class HeaderPageSortComponent<Key> implements OnInit {
  readonly sortOptions = input.required<readonly HeaderPageSortOption<Key>[]>();
  /**
   * Wins over `chosen` while it isn't empty. A parent that sets it must also change it after a
   * choice, or the button goes on showing the old label.
   */
  readonly activeLabel = input('');
  readonly sortLabel = input($localize`Display`);
  readonly align = input<'left' | 'right'>('right');
  readonly dataChange = output<HeaderPageSortOption<Key>>();

  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * Filled once at the start, then by clicks; options that change later don't reach it.
   */
  protected readonly chosen = signal('');

  /**
   * Required inputs can't be read in the constructor yet, hence the hook.
   */
  ngOnInit(): void {
    const active = this.sortOptions().find(({ isActive }) => isActive());
    // In development, options of which none is active are an error, an empty list included.
    // Otherwise the first option's label steps in, or an empty text where there is no option.
    if (!active && isDevMode()) {
      throw new Error('[HeaderPageSortComponent] No active option found in the provided options. Please check your conditions.');
    }
    this.chosen.set((active ?? this.sortOptions()[0])?.label ?? '');
  }

  protected choose(option: HeaderPageSortOption<Key>): void {
    this.chosen.set(option.label);
    // Also emitted when the option was already the chosen one.
    this.dataChange.emit(option);
  }
}

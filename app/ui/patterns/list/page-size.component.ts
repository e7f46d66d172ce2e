/*
 * Offers the sizes as a menu and emits the chosen one. It keeps no state: the number on the button
 * changes only when the parent passes the new `size` back in.
 */
import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { MenuTriggerDirective } from '../../display/menu/menu-trigger.directive';
import { type Action, ActionMenuComponent } from '../actions/action-menu.component';

/** How many rows a page has. */
@Component({
  selector: 'page-size',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, MenuTriggerDirective],
  template: `
    <action-menu [actions]="actions()">
      <button data-test="items-per-page" menuTrigger type="button">
        <span i18n
          >Items per page: <b>{{ size() }}</b></span
        >
        <i aria-hidden="true" class="ri-arrow-down-s-line"></i>
      </button>
    </action-menu>
  `,
  styles: `
    button {
      display: flex;
      gap: var(--space-1);
      align-items: center;
      min-height: 40px;
    }

    b {
      color: var(--text);
    }
  `,
})
export class PageSizeComponent {
  /**
   * While undefined it equals none of the sizes, so no entry is refused.
   */
  readonly size = input<number>();
  readonly sizes = input.required<readonly number[]>();
  readonly sizeChange = output<number>();

  /**
   * Rebuilt when either input changes. With sizes 10 and 25 and a `size` of 25, the entry "25"
   * carries the refusal and "10" has null.
   */
  protected readonly actions = computed(() =>
    this.sizes().map((size): Action => ({
      label: String(size),
      run: () => this.sizeChange.emit(size),
      refusal: size === this.size() ? $localize`This is how many rows you see now` : null,
    })),
  );
}

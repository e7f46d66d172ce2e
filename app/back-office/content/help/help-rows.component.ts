/*
 * Shows rows that can be dragged or moved with the arrow keys, and emits their ids in the new
 * order. Both ways end in the same move method, which leaves the rows input as it is: the parent
 * has to pass the rows back in their new order. Where isMain is false, the handles are gone and
 * dragging is disabled.
 */
import { CdkDrag, type CdkDragDrop, CdkDropList, moveItemInArray } from '@angular/cdk/drag-drop';
import { ChangeDetectionStrategy, Component, Injector, afterNextRender, inject, input, output } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';

export interface HelpRow {
  id: number;
  name: string;
  link: string | null;
  note?: string;
  actions: readonly Action[];
}

/**
 * The change of index for a key; keys that aren't listed here move nothing.
 */
const STEPS: Record<string, number> = { ArrowUp: -1, ArrowDown: 1 };

/** In the order in which users read them: dragged to their places, or moved there with the arrow keys. */
@Component({
  selector: 'help-rows',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, CdkDrag, CdkDropList, MenuBtnIconDirective, RouterLinkDirective],
  template: `
    <ul cdkDropList class="m-panel-main-shadow" (cdkDropListDropped)="move($event)">
      @for (row of rows(); track row.id) {
        <li cdkDrag [attr.data-test]="row.name" [cdkDragDisabled]="!isMain" [cdkDragStartDelay]="{ touch: 300, mouse: 0 }">
          @if (isMain) {
            <button
              i18n-title
              title="Drag it to its place, or use the arrow keys"
              type="button"
              [attr.aria-label]="label(row)"
              (keydown)="press($event, $index)"
            >
              <i aria-hidden="true" class="ri-draggable"></i>
            </button>
          }
          <a [routerLink]="row.link">{{ row.name }}</a>
          <span>{{ row.note }}</span>
          <action-menu [actions]="row.actions"><menu-btn-icon size="sm" /></action-menu>
        </li>
      }
    </ul>
  `,
  styleUrl: './help-rows.component.css',
})
export class HelpRowsComponent {
  readonly rows = input.required<readonly HelpRow[]>();
  /** Their ids, in the new order. */
  readonly sorted = output<number[]>();

  /**
   * A key press is handled outside an injection context, so afterNextRender needs the injector
   * passed to it.
   */
  private readonly injector = inject(Injector);

  /** Others read the same, and change nothing. */
  protected readonly isMain = window.company.isKS;

  protected label({ name }: HelpRow): string {
    return $localize`Move “${name}:name:”`;
  }

  protected press(event: KeyboardEvent, previousIndex: number): void {
    // ArrowUp on the first row gives -1, ArrowDown on the last gives the length, and other keys
    // give NaN. There is no row at any of these, so the next line returns and the key keeps its
    // usual effect, such as Tab moving the focus.
    const currentIndex = previousIndex + (STEPS[event.key] ?? NaN);
    if (!this.rows()[currentIndex]) return;
    // Stops the arrow key from scrolling the page as well.
    event.preventDefault();
    // Taken now, because currentTarget is cleared once the event has been dispatched. Rows are
    // tracked by id, so the same button is still there after the move and can be focused.
    const handle = event.currentTarget as HTMLElement;
    this.move({ previousIndex, currentIndex });
    // A row that changes its place loses the focus.
    afterNextRender(() => handle.focus(), { injector: this.injector });
  }

  protected move({ previousIndex, currentIndex }: Pick<CdkDragDrop<unknown>, 'currentIndex' | 'previousIndex'>): void {
    // Dropping a row back where it was sends no new order.
    if (previousIndex === currentIndex) return;
    const ids = this.rows().map(({ id }) => id);
    // Works on the fresh array of ids, so the input isn't changed. With [5, 6, 7], moving index 0
    // to index 2 gives [6, 7, 5].
    moveItemInArray(ids, previousIndex, currentIndex);
    this.sorted.emit(ids);
  }
}

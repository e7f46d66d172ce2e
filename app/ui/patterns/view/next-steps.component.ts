import { ChangeDetectionStrategy, Component, ViewEncapsulation, booleanAttribute, computed, input, output } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import type { ButtonSize } from '../../buttons/button-base.directive';
import { PermissionTooltipDirective } from '../../permissions/permission-tooltip.directive';
import type { Action } from '../actions/action-menu.component';

/** Two find room. What can't be done now stays in the menu, which says why. */
export const nextStepsAmong = (actions: readonly Action[]): readonly Action[] =>
  actions.filter(({ isNext, isShown = true, refusal }) => isNext && isShown && !refusal).slice(0, 2);

/** What is to be done next with a record, as a button of full width. `<view-page>` has it already. */
@Component({
  selector: 'next-steps',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The page around it makes room.
  encapsulation: ViewEncapsulation.None,
  imports: [BtnDirective, PermissionTooltipDirective, RouterLinkDirective],
  template: `
    <!-- What takes the place of a button that was pressed keeps the focus. -->
    @for (action of steps(); track $index) {
      @let isMain = $last;
      @if (action.link) {
        <a
          *permissionTooltip="action.right"
          btn
          [attr.data-test]="action.type"
          [class.transparent]="!isMain"
          [color]="isMain ? 'primary' : 'neutral'"
          [queryParams]="action.queryParams"
          [routerLink]="action.link"
          [size]="size()"
          >{{ action.label }}</a
        >
      } @else {
        <button
          *permissionTooltip="action.right"
          btn
          type="button"
          [attr.data-test]="action.type"
          [class.transparent]="!isMain"
          [color]="isMain ? 'primary' : 'neutral'"
          [size]="size()"
          (click)="run(action)"
        >
          {{ action.label }}
        </button>
      }
    }
  `,
  styleUrl: './next-steps.component.css',
  host: { '[class.is-at-foot]': 'isAtFoot()', '[hidden]': '!steps().length' },
})
export class NextStepsComponent {
  readonly actions = input.required<readonly Action[]>();
  /** Of phones: it stays there, above whatever else does. */
  readonly isAtFoot = input(false, { transform: booleanAttribute });
  readonly size = input<ButtonSize>();
  /** What has happened, so that the page can follow. */
  readonly done = output<Action>();

  /** The main one stands last, at the thumb. */
  protected readonly steps = computed(() => [...nextStepsAmong(this.actions())].reverse());

  protected async run(action: Action): Promise<void> {
    if ((await action.run?.()) === true) this.done.emit(action);
  }
}

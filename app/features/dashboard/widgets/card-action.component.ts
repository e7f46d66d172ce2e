/*
 * Renders one `Action` as a link when it carries a `link`, and otherwise as a button that calls
 * `run`. Both forms hand `right` to the permission directive before the element appears. The
 * hidden `subject` is added to the link form alone.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';

/** What a card leads to. Whoever lacks the right to it learns so. */
@Component({
  selector: 'card-action',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, PermissionTooltipDirective, RouterLinkDirective],
  template: `
    @let offer = action();
    @if (offer.link) {
      <a
        *permissionTooltip="offer.right"
        link
        size="sm"
        [attr.data-test]="offer.type"
        [queryParams]="offer.queryParams"
        [routerLink]="offer.link"
        >{{ offer.label }}<span class="visually-hidden"> {{ subject() }}</span></a
      >
    } @else {
      <button *permissionTooltip="offer.right" link size="sm" type="button" [attr.data-test]="offer.type" (click)="offer.run?.()">
        {{ offer.label }}
      </button>
    }
  `,
})
export class CardActionComponent {
  /**
   * `link` outranks `run`: where an action has both, `run` is not called. With neither, the button
   * stays and a click does nothing.
   */
  readonly action = input.required<Action>();
  /** Of several that read the same, which one it is about. */
  readonly subject = input('');
}

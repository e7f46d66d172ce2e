/*
 * Draws a single action at the end of its cell: as an anchor if the action has a link, otherwise
 * as a button that calls `run` when pressed.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import type { Action } from '../actions/action-menu.component';

/** The one thing to do with a row, where a menu would hold nothing else: `cell: drawnBy(RowButtonComponent, (row) => ({ action: … }))`. */
@Component({
  selector: 'row-button',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, RouterLinkDirective],
  template: `
    @let shown = action();
    @if (shown.link; as link) {
      <a btn-default color="neutral" size="sm" [routerLink]="link">{{ shown.label }}</a>
    } @else {
      <button btn-default color="neutral" size="sm" type="button" (click)="shown.run?.()">{{ shown.label }}</button>
    }
  `,
  styles: `
    :host {
      display: flex;
      justify-content: end;
      white-space: nowrap;
    }
  `,
})
export class RowButtonComponent {
  /**
   * With both `link` and `run`, the link wins and `run` is not called. With neither, the button
   * shows but a press does nothing.
   */
  readonly action = input.required<Pick<Action, 'label' | 'link' | 'run'>>();
}

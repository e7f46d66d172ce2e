/*
 * Binds one checkbox to a whole selection and shows the number of ticked rows, a way to clear them
 * and a menu of actions as soon as one is ticked. It holds no state: the checkbox and the Clear
 * button both call tickAll, and the signals of the selection bring the result back into the
 * template. With some rows ticked but not all, the checkbox is bound to false, as it is for a list
 * without rows that can be ticked.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { LinkDirective } from '../../buttons/link.directive';
import { MenuTriggerDirective } from '../../display/menu/menu-trigger.directive';
import { ControlCheckboxComponent } from '../../forms/checkbox/control-checkbox.component';
import { type Action, ActionMenuComponent } from '../actions/action-menu.component';
import type { Selection } from './selection';

/** Stands above rows that can be ticked: all at once, how many are, and what can be done with them. */
@Component({
  selector: 'selection-bar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, BtnDefaultDirective, ControlCheckboxComponent, FormsModule, LinkDirective, MenuTriggerDirective],
  template: `
    @let ticked = selection();
    <control-checkbox
      data-test="select-all"
      isBoolean
      [ngModel]="ticked.isAll()"
      [ngModelOptions]="{ standalone: true }"
      (ngModelChange)="ticked.tickAll($event)"
    >
      <ng-container i18n>Select all</ng-container>
    </control-checkbox>
    @if (ticked.count()) {
      <span data-test="selected" i18n>{{ ticked.count() }} selected</span>
      <button i18n link type="button" (click)="ticked.tickAll(false)">Clear</button>
      <action-menu [actions]="actions()">
        <button btn-default data-test="bulk-actions" i18n menuTrigger size="sm" type="button">Actions</button>
      </action-menu>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2) var(--space-4);
      align-items: center;
      min-height: 52px;
      padding-inline: var(--space-4);
    }
  `,
})
export class SelectionBarComponent {
  /**
   * The three picked members don't mention the row's type, so a selection of whatever rows fits
   * here. `tick` or `rows` would tie the bar to one type.
   */
  readonly selection = input.required<Pick<Selection<never>, 'count' | 'isAll' | 'tickAll'>>();
  /** With all that are ticked. */
  readonly actions = input.required<readonly Action[]>();
}

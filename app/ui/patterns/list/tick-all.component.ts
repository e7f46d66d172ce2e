/*
 * Puts a single checkbox above a column of ticks: it shows whether all rows that can be ticked
 * are, and passes a change on to tickAll, whose result returns through isAll.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { ControlCheckboxComponent } from '../../forms/checkbox/control-checkbox.component';
import type { Selection } from './selection';

/** Stands above the ticks of the rows. */
@Component({
  selector: 'tick-all',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxComponent, FormsModule],
  template: `
    <control-checkbox
      data-test="select-all"
      isBoolean
      [ngModel]="selection().isAll()"
      [ngModelOptions]="{ standalone: true }"
      (ngModelChange)="selection().tickAll($event)"
    >
      <span class="visually-hidden" i18n>Select all</span>
    </control-checkbox>
  `,
})
export class TickAllComponent {
  /**
   * Just the members without the row's type, so that it takes a selection of whatever rows.
   */
  readonly selection = input.required<Pick<Selection<never>, 'isAll' | 'tickAll'>>();
}

import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { ControlCheckboxComponent } from '../../forms/checkbox/control-checkbox.component';
import type { Selection } from './selection';

/** The box that ticks a row. Its content says of which: `<row-tick [row]="note" [selection]="selection">{{ note.title }}</row-tick>`. */
@Component({
  selector: 'row-tick',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxComponent, FormsModule],
  template: `
    <control-checkbox
      isBoolean
      [disabled]="!selection().isSelectable(row())"
      [ngModel]="selection().has(row())"
      [ngModelOptions]="{ standalone: true }"
      (ngModelChange)="selection().tick(row(), $event)"
    >
      <span class="visually-hidden"><ng-container i18n>Select</ng-container>&ngsp;<ng-content /></span>
    </control-checkbox>
  `,
})
export class RowTickComponent<Row extends { id: number | string }> {
  readonly row = input.required<Row>();
  readonly selection = input.required<Selection<Row>>();
}

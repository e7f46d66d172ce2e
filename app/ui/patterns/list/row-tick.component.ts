/*
 * Binds a checkbox to a shared `Selection` and holds no tick of its own: `has` decides what is
 * shown, and a change goes straight to `tick`. Rows that aren't selectable get a disabled box.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { TooltipDirective } from '../../display/tooltip/tooltip.directive';
import { ControlCheckboxComponent } from '../../forms/checkbox/control-checkbox.component';
import type { Selection } from './selection';

/** The box that ticks a row. Its content says of which: `<row-tick [row]="note" [selection]="selection">{{ note.title }}</row-tick>`. */
@Component({
  selector: 'row-tick',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxComponent, FormsModule, TooltipDirective],
  template: `
    <control-checkbox
      isBoolean
      [attr.tabindex]="refusal() ? 0 : null"
      [disabled]="!selection().isSelectable(row())"
      [ngModel]="selection().has(row())"
      [ngModelOptions]="{ standalone: true }"
      [tooltip]="refusal()"
      (ngModelChange)="selection().tick(row(), $event)"
    >
      <span class="visually-hidden"><ng-container i18n>Select</ng-container>&ngsp;<ng-content /></span>
    </control-checkbox>
  `,
})
export class RowTickComponent<Row extends { id: number | string }> {
  readonly row = input.required<Row>();
  readonly selection = input.required<Selection<Row>>();

  /**
   * Undefined for a selectable row, and also when the selection gives no reason. With a reason,
   * the text becomes the tooltip and the box gets a `tabindex` of 0, so the keyboard can reach it
   * although it is disabled.
   */
  protected readonly refusal = computed(() =>
    this.selection().isSelectable(this.row()) ? undefined : (this.selection().refusal(this.row()) ?? undefined),
  );
}

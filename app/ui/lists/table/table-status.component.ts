/*
 * Shows a status in a table, either through e-status with a set of options or as colour classes on
 * an element that has its own text. Both put TableViewSizeDirective on their host and inject that
 * same instance, so a change of the table's sizeValue switches them between the plain and the
 * filled look.
 */
import { ChangeDetectionStrategy, Component, Directive, booleanAttribute, inject, input } from '@angular/core';
import type { EStatusColor, EStatusOptions } from '../../display/status/e-status-options';
import { EStatusComponent } from '../../display/status/e-status.component';
import { EStatusBaseDirective } from '../../display/status/e-status-base.directive';
import { TooltipDirective } from '../../display/tooltip/tooltip.directive';
import { TableViewSizeDirective } from './table.component';

/** The status of a row. In compact tables it is a plain word. */
@Component({
  selector: 'table-status',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EStatusComponent],
  template: `<e-status [isIcon]="isIcon()" [options]="options()" [status]="status()" [type]="view.isSmallView() ? 'plain' : 'fill'" />`,
  hostDirectives: [TableViewSizeDirective, { directive: TooltipDirective, inputs: ['tooltip', 'tooltipDisabled'] }],
  host: { class: 'table-status' },
})
export class TableStatusComponent {
  readonly options = input.required<EStatusOptions>();
  readonly status = input.required<PropertyKey | null | undefined>();
  readonly isIcon = input(false, { transform: booleanAttribute });

  /**
   * Outside a table there is no TABLE to inject, so isSmallView is false and the type stays
   * 'fill'.
   */
  protected readonly view = inject(TableViewSizeDirective);
}

/** The same around a text of the page's own: `<span tableStatus="primary">Paid</span>`. */
@Directive({
  selector: '[tableStatus]',
  hostDirectives: [EStatusBaseDirective, TableViewSizeDirective],
  host: { class: 'table-status m-mark md', '[class]': '`${color()} ${view.isSmallView() ? "plain" : "fill"}`' },
})
export class TableStatusDirective {
  /**
   * The alias lets the selector's attribute carry the colour: "primary" gives the classes "primary
   * fill", or "primary plain" in a compact table.
   */
  readonly color = input<EStatusColor>('default', { alias: 'tableStatus' });
  protected readonly view = inject(TableViewSizeDirective);
}

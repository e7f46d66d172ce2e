/*
 * Shows several people in one cell, in a form that follows the table's size. The pipe boils a list
 * down to the first name and the number of the others, which the compact form prints; the roomy
 * form shows the projected avatars instead. Projected names can serve as a tooltip on the counter.
 */
import { ChangeDetectionStrategy, Component, Directive, Pipe, type PipeTransform, contentChild, inject, input } from '@angular/core';
import { AvatarListDirective } from '../../display/avatar/avatar-parts';
import { TooltipDirective } from '../../display/tooltip/tooltip.directive';
import { TableCounterDirective, TableInfoDirective, TableInfoTitleDirective } from './table-pieces';
import { TableViewSizeDirective } from './table.component';

export interface TableAvatarListData {
  /** How many follow the first one. */
  length: number;
  name: string;
}

/** What a compact table says of several people. */
@Pipe({ name: 'tableAvatarListData' })
export class TableAvatarListDataPipe implements PipeTransform {
  static transform(list: readonly object[], nameKey = 'name'): TableAvatarListData {
    // Three people give a length of 2, shown as "+2"; one gives 0 and no counter. An empty list
    // gives -1 and an empty name, so again no counter shows.
    return { length: list.length - 1, name: String((list[0] as Record<string, unknown> | undefined)?.[nameKey] ?? '') };
  }

  /**
   * The static function also serves code that has no pipe instance. In templates the pipe is pure:
   * a list changed in place isn't counted again.
   */
  readonly transform = TableAvatarListDataPipe.transform;
}

@Directive({ selector: 'table-counter-tooltip, [tableCounterTooltip]' })
export class TableCounterTooltipDirective {}

/** A cell for several people: their avatars or, in a compact table, the first name and how many follow. */
@Component({
  selector: 'table-avatar-list, [tableAvatarList]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarListDirective, TableCounterDirective, TableInfoDirective, TableInfoTitleDirective, TooltipDirective],
  template: `
    @if (view.isSmallView()) {
      <table-info>
        <table-info-title>{{ data().name }}</table-info-title>
        @if (data().length > 0) {
          <table-counter [tooltip]="names" [tooltipDisabled]="!tooltipContent()">+{{ data().length }}</table-counter>
        }
      </table-info>
    } @else {
      <avatar-list><ng-content /></avatar-list>
    }
    <ng-template #names><ng-content select="table-counter-tooltip, [tableCounterTooltip]" /></ng-template>
  `,
  hostDirectives: [TableViewSizeDirective],
})
export class TableAvatarListComponent {
  readonly data = input.required<TableAvatarListData>();

  protected readonly view = inject(TableViewSizeDirective);
  /**
   * Its presence alone matters: without it the counter's tooltip is disabled.
   */
  protected readonly tooltipContent = contentChild(TableCounterTooltipDirective);
}

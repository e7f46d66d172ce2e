import { Directive, booleanAttribute, effect, inject, input } from '@angular/core';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import type { ButtonColor, ButtonSize } from '../../buttons/button-base.directive';
import { LinkDirective } from '../../buttons/link.directive';
import { MenuTriggerDirective } from '../../display/menu/menu-trigger.directive';
import { AlignType } from '../../forms/options/align-type.options';
import { TableViewSizeDirective } from './table.component';

/** A control inside a linked row: using it doesn't follow the row's link. */
@Directive({
  selector: 'table-action, [tableAction]',
  host: { class: 'table-action', '(click)': 'keep($event)', '(keydown.enter)': 'keep($event)', '(keydown.space)': 'keep($event)' },
})
export class TableActionDirective {
  /** Off for links and fields, which need what the browser does by itself. */
  readonly preventDefault = input(true, { transform: booleanAttribute });

  protected keep(event: Event): void {
    event.stopPropagation();
    if (this.preventDefault()) event.preventDefault();
  }
}

/** For checkboxes and their like. */
@Directive({
  selector: 'table-action-control, [tableActionControl]',
  host: { class: 'table-action', '(click)': '$event.stopPropagation()', '(keydown)': '$event.stopPropagation()' },
})
export class TableActionControlDirective {}

@Directive({ selector: 'td[tableCellAlign], th[tableCellAlign]', host: { class: 'table-cell-align', '[class]': 'tableCellAlign()' } })
export class TableCellAlignDirective {
  readonly tableCellAlign = input.required<'left' | 'center' | 'right'>();
}

@Directive({ selector: 'tr[tableRowIsActive]', host: { class: 'table-row-is-active', '[class.is-active]': 'tableRowIsActive()' } })
export class TableRowIsActiveDirective {
  readonly tableRowIsActive = input(false);
}

/** The name of a column, inside its cell. It shows on phones, where the table has no head. */
@Directive({ selector: 'table-title, [tableTitle]', host: { class: 'table-title' } })
export class TableTitleDirective {}

@Directive({ selector: 'table-subtitle, [tableSubtitle]', host: { class: 'table-subtitle' } })
export class TableSubtitleDirective {}

/** Texts of a cell below each other. */
@Directive({ selector: 'table-info, [tableInfo]', host: { class: 'table-info' } })
export class TableInfoDirective {}

@Directive({ selector: 'table-info-title, [tableInfoTitle]', host: { class: 'table-info-title' } })
export class TableInfoTitleDirective {}

/** "+3" behind the first of several. */
@Directive({ selector: 'table-counter, [tableCounter]', host: { class: 'table-counter' } })
export class TableCounterDirective {}

@Directive({
  selector: 'table-amount-title, [tableAmountTitle]',
  host: { class: 'table-amount-title', '[class.is-successful]': 'isSuccessful()' },
})
export class TableAmountTitleDirective {
  readonly isSuccessful = input(false, { transform: booleanAttribute });
}

@Directive({
  selector: 'table-icon, [tableIcon]',
  host: { class: 'table-icon', 'aria-hidden': 'true', '[class]': '`${color()} ${icon()} ${size()}`' },
})
export class TableIconDirective {
  readonly icon = input('ri-refresh-line');
  readonly color = input<ButtonColor>('neutral');
  readonly size = input<ButtonSize>('md');
}

/** The dots at the end of a row, which open its menu. */
@Directive({
  selector: 'table-menu-btn-icon, [tableIconMenuBtnIcon]',
  hostDirectives: [{ directive: MenuTriggerDirective, inputs: ['disabled'] }],
  host: {
    class: 'table-menu-btn-icon m-button-icon neutral no-background ri-more-fill',
    '[attr.aria-label]': 'name',
    '[attr.title]': 'name',
  },
})
export class TableMenuBtnIconDirective {
  protected readonly name = $localize`Actions`;
}

/** Opens the menu beside the title of a table. */
@Directive({
  selector: 'table-page-menu-btn, [tablePageMenuBtn]',
  hostDirectives: [MenuTriggerDirective],
  host: {
    class: 'table-page-menu-btn m-button-icon neutral no-background ri-arrow-down-s-line',
    '[attr.aria-label]': 'name',
    '[attr.title]': 'name',
  },
})
export class TablePageMenuBtnDirective {
  protected readonly name = $localize`Open menu`;
}

/** A link inside a cell, as large as its table. */
@Directive({
  selector: '[tableLink]',
  hostDirectives: [
    TableViewSizeDirective,
    { directive: LinkDirective, inputs: ['disabled', 'size', 'color'] },
    { directive: TableActionDirective, inputs: ['preventDefault'] },
  ],
  host: { class: 'table-link' },
})
export class TableLinkDirective {
  constructor() {
    const [link, { isSmallView }] = [inject(LinkDirective), inject(TableViewSizeDirective)];
    effect(() => link.setOptions({ size: isSmallView() ? 'sm' : 'md' }));
  }
}

/** The button that sorts a list without a head of its own. */
@Directive({
  selector: 'sort-icon, [sortIcon]',
  hostDirectives: [{ directive: BtnIconDirective, inputs: ['size'] }],
  host: { class: 'sort-icon' },
})
export class SortIconDirective {
  readonly icon = input('ri-sort-asc');
  readonly color = input<ButtonColor>('neutral');
  readonly transparent = input(true, { transform: booleanAttribute });

  constructor() {
    const button = inject(BtnIconDirective);
    effect(() => button.setOptions({ icon: this.icon(), color: this.color(), transparent: this.transparent() }));
  }
}

/** Places the cards of a list in a grid, or one a row. */
@Directive({ selector: '[alignCol]', host: { '[class]': 'classes()' } })
export class AlignColDirective {
  readonly align = input<AlignType>(AlignType.Column, { alias: 'alignCol' });
  /** Of 24 columns, from each breakpoint on. */
  readonly schema = input('24 24 12 8 6', { alias: 'alignColSchema' });

  protected classes(): string {
    if (this.align() === AlignType.Horizontal) return 'g-col-24';
    const [xs, ...wider] = this.schema().split(' ');
    return [`g-col-${xs}`, ...['sm', 'md', 'lg', 'xl'].map((name, index) => `g-col-${name}-${wider[index]}`)].join(' ');
  }
}

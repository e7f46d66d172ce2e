import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  Directive,
  ElementRef,
  ViewEncapsulation,
  afterNextRender,
  computed,
  inject,
  input,
  linkedSignal,
  signal,
} from '@angular/core';
import { SKELETON_ROWS, TABLE, TABLE_HOST, TABLE_TOGGLE_VIEW, type SizedTable, TableSize } from './table-tokens';

/** As the columns stood when last seen, in percent, by their heads: so they stay where they are when rows take the place of grey lines. */
const seenWidths = new Map<string, readonly number[]>();

/** The rows of a list. On phones each becomes a card of its own, headed by its first cell. */
@Component({
  selector: 'table[table]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Rows and cells belong to the templates that fill it.
  encapsulation: ViewEncapsulation.None,
  template: `
    <ng-content />
    @if (columns().length) {
      <tbody>
        @for (row of skeletons; track $index) {
          <tr class="table-skeleton">
            @for (column of columns(); track $index) {
              <td [class.right]="column.isRight"><i class="skeleton-animation"></i></td>
            }
          </tr>
        }
      </tbody>
    }
  `,
  styleUrl: './table.component.css',
  host: { class: 'm-table', '[class]': 'sizeValue()' },
  providers: [{ provide: TABLE, useExisting: TableComponent }],
})
export class TableComponent implements SizedTable {
  readonly size = input<TableSize | `${TableSize}`>(TableSize.DEFAULT_SIZE);
  /** Also set by whoever remembers or switches the size. */
  readonly sizeValue = linkedSignal(() => this.size() as TableSize);

  protected readonly skeletons = Array.from({ length: inject(SKELETON_ROWS, { optional: true }) ?? 0 });
  protected readonly columns = signal<readonly { isRight: boolean }[]>([]);

  constructor() {
    const table = inject<ElementRef<HTMLTableElement>>(ElementRef).nativeElement;
    afterNextRender({
      read: () => {
        const heads = [...table.querySelectorAll('th')];
        const key = heads.map((head) => head.textContent.trim()).join();
        if (!this.skeletons.length) {
          if (heads[0]?.offsetWidth)
            seenWidths.set(
              key,
              heads.map((head) => (head.offsetWidth / table.offsetWidth) * 100),
            );
          return;
        }
        const widths = seenWidths.get(key);
        if (widths) table.style.tableLayout = 'fixed';
        widths?.forEach((width, index) => (heads[index]!.style.width = `${width}%`));
        this.columns.set(heads.map((head) => ({ isRight: head.matches('.table-cell-align.right') })));
      },
    });
    const host = inject(TABLE_HOST, { optional: true });
    host?.tables.update((tables) => [...tables, this]);
    inject(DestroyRef).onDestroy(() => host?.tables.update((tables) => tables.filter((table) => table !== this)));
  }
}

/** Lays the cells of every row on a grid: `tableTemplateColumns="1fr 210px 1fr"`. */
@Directive({
  selector: 'table[tableTemplateColumns]',
  host: { class: 'table-template-columns', '[style.--table-template-columns]': 'templateColumns()' },
})
export class TableTemplateColumnsDirective {
  readonly templateColumns = input.required<string>({ alias: 'tableTemplateColumns' });
}

@Directive({ selector: 'table[tableNoShadow]', host: { class: 'table-no-shadow' } })
export class TableNoShadowDirective {}

@Directive({ selector: 'table[tableNoBorder]', host: { class: 'table-no-border' } })
export class TableNoBorderDirective {}

@Directive({ selector: 'table[tableIsDisabled]', host: { '[class.table-disabled]': 'tableIsDisabled()' } })
export class TableIsDisabledDirective {
  readonly tableIsDisabled = input(false);
}

/** For pieces whose look follows the size of their table. */
@Directive({ providers: [{ provide: TABLE_TOGGLE_VIEW, useExisting: TableViewSizeDirective }] })
export class TableViewSizeDirective {
  private readonly table = inject(TABLE, { optional: true });
  readonly isSmallView = computed(() => this.table?.sizeValue() === TableSize.SMALL_VIEW_SIZE);
}

import { NgComponentOutlet, NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { SortDirection } from '@app/core/model/sort-direction';
import { sum } from '@app/core/model/money';
import { LinkDirective } from '../../buttons/link.directive';
import { AvatarComponent } from '../../display/avatar/avatar.component';
import { MenuBtnIconDirective } from '../../display/menu/menu-btn-icon.directive';
import { EStatusComponent } from '../../display/status/e-status.component';
import { TooltipDirective } from '../../display/tooltip/tooltip.directive';
import type { SortChange } from '../../lists/table/sort-group.directive';
import { SKELETON_ROWS } from '../../lists/table/table-tokens';
import { CurrencyService } from '../../services/currency/currency.service';
import { DateFormatService } from '../../services/dates/date-format.service';
import { EMPTY_MARK } from '../../services/text/empty-mark';
import { MediaService } from '../../services/viewport/media.service';
import { ActionMenuComponent } from '../actions/action-menu.component';
import { RowTickComponent } from '../list/row-tick.component';
import type { Selection } from '../list/selection';
import { type Column, type RowLink, type RowTable, kindOf, placesOf, sumOf, widthOf } from './column';

/** Whatever can be ticked has an id. */
type Ticked<Row> = Row & { id: number | string };

/** Of a `ListPage`. */
export interface Sorting {
  sorted(): Partial<Record<string, SortDirection>>;
  sort(change: SortChange): void;
}

const orders = { [SortDirection.ASC]: 'ascending', [SortDirection.DESC]: 'descending' } as const;

/**
 * Rows as a `RowTable` declares them: a table on the desk, cards on phones. Lists draw theirs with it; a page without a list says
 * `<column-table [rows]="shares()" [table]="table" />`.
 */
@Component({
  selector: 'column-table',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    AvatarComponent,
    EStatusComponent,
    LinkDirective,
    MenuBtnIconDirective,
    NgComponentOutlet,
    NgTemplateOutlet,
    RouterLinkDirective,
    RowTickComponent,
    TooltipDirective,
  ],
  templateUrl: './column-table.component.html',
  styleUrl: './column-table.component.css',
  host: {
    '[class.is-cards]': 'hasCards()',
    '[class.is-head]': 'isHead()',
    '[class.is-lane]': 'isInLane()',
    '[style.--columns]': 'widths()',
  },
})
export class ColumnTableComponent<Row> {
  readonly table = input.required<RowTable<Row>>();
  readonly rows = input.required<readonly Row[]>();
  /** Cards on the desk too. */
  readonly isCards = input(false, { transform: booleanAttribute });
  /** The head stands above all lanes, and what a lane is in its heading. */
  readonly isInLane = input(false, { transform: booleanAttribute });
  /** The head alone: that of the lanes below. */
  readonly isHead = input(false, { transform: booleanAttribute });
  /** Others are on further pages: sums say so. */
  readonly isPage = input(false, { transform: booleanAttribute });
  readonly sorting = input<Sorting>();
  readonly selection = input<Selection<Ticked<Row>>>();

  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly isMobile = inject(MediaService).isMobile;

  protected readonly skeletons = Array.from({ length: inject(SKELETON_ROWS, { optional: true }) ?? 0 });
  protected readonly hasCards = computed(() => this.isMobile() || this.isCards());
  protected readonly columns = computed(() => {
    const columns = this.table().columns.filter(({ isLane, isShown = true }) => isShown && !(isLane && (this.isInLane() || this.isHead())));
    const places = placesOf(columns);
    return columns.map((column, index) => {
      const [place, kind] = [places[index]!, kindOf(column)];
      // Badges and the like say by themselves what they are.
      return { column, place, kind, isNamed: this.hasCards() && ['line', 'end'].includes(place) && !['status', 'cell'].includes(kind) };
    });
  });
  protected readonly widths = computed(() =>
    [
      ...(this.selection() ? ['44px'] : []),
      ...this.columns().map(({ column }) => widthOf(column)),
      ...(this.table().actions ? ['60px'] : []),
    ].join(' '),
  );
  /** What each row shows, worked out once. */
  protected readonly shown = computed(() => {
    const { actions, link } = this.table();
    const columns = this.columns();
    return this.rows().map((row, index) => {
      const cells = columns.map(({ column }) => ({
        ...this.show(column, row),
        note: column.note?.(row),
        tooltip: column.tooltip?.(row),
      }));
      const title = cells[columns.findIndex(({ place }) => place === 'title')];
      const notes = cells.flatMap(({ text }, at) => (columns[at]!.place === 'note' && text !== EMPTY_MARK ? text : []));
      if (title && this.hasCards() && notes.length) title.note = [title.note, ...notes].filter(Boolean).join(' · ');
      const name = title?.text;
      return { row: row as Ticked<Row>, index, name, cells, link: toLink(link?.(row)), actions: actions?.(row) };
    });
  });
  protected readonly sums = computed(() => {
    const sums = this.columns().map(({ column }) => this.add(column));
    return sums.some((texts) => texts) ? sums : undefined;
  });

  protected readonly totals = { all: $localize`Total`, page: $localize`Total of this page` };

  protected orderOf({ sort }: Column<Row>): 'ascending' | 'descending' | 'none' | null {
    if (!sort || !this.sorting()) return null;
    const direction = this.sorting()!.sorted()[sort];
    return direction ? orders[direction] : 'none';
  }

  /** Ascending, then descending, then not at all. */
  protected sort({ sort }: Column<Row>): void {
    const { sorted } = this.sorting()!;
    const next = { [SortDirection.ASC]: SortDirection.DESC, [SortDirection.DESC]: null };
    const current = sorted()[sort!];
    this.sorting()!.sort({ key: sort!, direction: current ? next[current] : SortDirection.ASC });
  }

  private show(column: Column<Row>, row: Row) {
    if ('cell' in column) {
      const inputs = column.cell.inputs(row);
      return inputs ? { component: column.cell.component, inputs } : { text: EMPTY_MARK };
    }
    if ('person' in column) {
      const person = column.person(row);
      return { text: person?.name || EMPTY_MARK, person };
    }
    if ('status' in column) return { status: column.status(row), options: column.options };
    if ('day' in column) return { text: this.showDay(column.day(row)) };
    if ('amount' in column) return { text: this.showMoney(column.amount(row)) };
    if ('count' in column) return { text: this.showCount(column.count(row)) };
    if ('text' in column) return { text: String(column.text(row) ?? '') || EMPTY_MARK };
    const link = column.link(row);
    return { text: String(link?.text ?? '') || EMPTY_MARK, to: toLink(link?.to) };
  }

  private showDay(value: string | null | undefined): string {
    return value ? this.dateFormatService.format(value, 'date') : EMPTY_MARK;
  }

  private showMoney(money: { amount: unknown; currency?: string | null } | null | undefined): string {
    return money?.amount == null ? EMPTY_MARK : this.currencyService.getAmount(money.amount, money.currency);
  }

  private showCount(count: number | null | undefined): string {
    return count?.toLocaleString('en-US') ?? EMPTY_MARK;
  }

  private add(column: Column<Row>): string[] | undefined {
    if ('amount' in column && column.sum) {
      const money = column.sum === true ? sumOf(this.rows(), column.amount) : column.sum();
      return money?.map((each) => this.showMoney(each));
    }
    if ('count' in column && column.sum) {
      return [this.showCount(column.sum === true ? sum(this.rows().map((row) => column.count(row))) : column.sum())];
    }
    return undefined;
  }
}

function toLink(link: RowLink | null | undefined) {
  if (!link) return undefined;
  return typeof link === 'string' ? { path: link, queryParams: null } : link;
}

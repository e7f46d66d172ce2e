/*
 * Turns declared columns and rows into cells for a table or cards. The columns are filtered and
 * given places in `heads`, named in `allColumns`, then measured against the width of the host:
 * those without room move into the note below the title, and if even that doesn't help, cards are
 * drawn. `shown` then fills each row through `fill` and `show`, and `sums` adds up the same
 * columns. All of it is derived from the inputs and the one measured signal, `room`, so a change
 * of either works its way through without further calls.
 */
import { NgComponentOutlet, NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  type Type,
  afterNextRender,
  afterRenderEffect,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { SortDirection } from '@app/core/model/sort-direction';
import { sum } from '@app/core/model/money';
import { LinkDirective } from '../../buttons/link.directive';
import { AvatarComponent, type AvatarItem } from '../../display/avatar/avatar.component';
import { MenuBtnIconDirective } from '../../display/menu/menu-btn-icon.directive';
import type { EStatusOptions } from '../../display/status/e-status-options';
import { EStatusComponent } from '../../display/status/e-status.component';
import { TooltipDirective } from '../../display/tooltip/tooltip.directive';
import { CurrencyService } from '../../services/currency/currency.service';
import { DateFormatService } from '../../services/dates/date-format.service';
import { scrollIntoView } from '../../services/scroll-into-view';
import { EMPTY_MARK } from '../../services/text/empty-mark';
import { MediaService } from '../../services/viewport/media.service';
import { ActionMenuComponent } from '../actions/action-menu.component';
import { RowTickComponent } from '../list/row-tick.component';
import { SKELETON_ROWS } from '../list/skeleton-rows';
import { TickAllComponent } from '../list/tick-all.component';
import type { Selection } from '../list/selection';
import { type CellIcon, type Column, type ColumnValue, type RowLink, type RowTable, type Text, kindOf, placesOf, sumOf } from './column';
import { columnWidth, countWithoutRoom, sparedColumns } from './fit-columns';
import { RowNoteComponent, isAddress } from './row-note.component';

/** Whatever can be ticked has an id. */
type Ticked<Row> = Row & { id: number | string };

/**
 * What a click on a head asks for. A null direction takes the order of that column away.
 */
export interface SortChange {
  key: string;
  direction: SortDirection | null;
}

/** Of a `ListPage`. */
export interface Sorting {
  /**
   * `sort` below calls this detached from its object, so it has to work without `this`, as a
   * signal does.
   */
  sorted(): Partial<Record<string, SortDirection>>;
  sort(change: SortChange): void;
}

/** What stands in one. */
interface Cell {
  text?: string;
  /**
   * Set by the kind of column. `fill` then puts the column's own word for nothing, or the empty
   * mark, into `text`.
   */
  isEmpty?: boolean;
  component?: Type<unknown>;
  inputs?: Record<string, unknown>;
  status?: PropertyKey | null;
  options?: EStatusOptions;
  /** Its text is left to the icon. */
  isIcon?: boolean;
  person?: AvatarItem;
  /** Who follow the first one. */
  others?: string;
  more?: number;
  to?: ReturnType<typeof toLink>;
  /**
   * The second line of a cell, filled from the column's `below` in the same way as the first.
   */
  below?: Cell;
  note?: Text;
  tooltip?: string | null;
  icons?: CellIcon[];
  tone?: string | null;
}

/** Widths of what stands beside the columns. */
const [TICK, TOOLS, EDGE] = [44, 60, 16];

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
    RowNoteComponent,
    RowTickComponent,
    TickAllComponent,
    TooltipDirective,
  ],
  templateUrl: './column-table.component.html',
  styleUrl: './column-table.component.css',
  host: {
    '[class.is-cards]': 'hasCards()',
    '[class.is-compact]': 'isCompact() && !hasCards()',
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
  readonly isCompact = input(false, { transform: booleanAttribute });
  /** The head stands above all lanes, and what a lane is in its heading. */
  readonly isInLane = input(false, { transform: booleanAttribute });
  /** The head alone: that of the lanes below. */
  readonly isHead = input(false, { transform: booleanAttribute });
  /** Others are on further pages: sums say so. */
  readonly isPage = input(false, { transform: booleanAttribute });
  readonly sorting = input<Sorting>();
  readonly selection = input<Selection<Ticked<Row>>>();
  /** Cards have no head: somebody else says who is who, and offers the orders. */
  readonly cardsChange = output<boolean>();

  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly isMobile = inject(MediaService).isMobile;

  protected readonly isAddress = isAddress;
  /**
   * Only the length counts: the entries are undefined. Where nobody provides a number there are
   * none.
   */
  protected readonly skeletons = Array.from({ length: inject(SKELETON_ROWS, { optional: true }) ?? 0 });
  private readonly isCardList = computed(() => this.isMobile() || this.isCards());
  /**
   * Cards come by wish, on phones, or when the count is undefined. A count of 0 means that all
   * columns fit, so the comparison must be with undefined.
   */
  protected readonly hasCards = computed(() => this.isCardList() || this.countWithoutRoom() === undefined);
  private readonly place = computed(() => ({ isInLane: this.isInLane(), isCard: this.hasCards() }));
  protected readonly isHeadShown = computed(() => !this.isInLane() && !this.hasCards());
  private readonly heads = computed(() => {
    // Asks `isCardList` and not `hasCards`: that one depends on `countWithoutRoom`, which reads
    // these heads, and the signals would run in a circle.
    const isCompact = this.isCompact() && !this.isCardList();
    // Leaves out hidden columns, and in lanes or their head those that say what the lane is. A
    // compact table then makes two columns of one that has a second line.
    const columns = this.table()
      .columns.filter(({ isLane, isShown = true }) => isShown && !(isLane && (this.isInLane() || this.isHead())))
      .flatMap((column): Column<Row>[] => (isCompact && column.below ? [{ ...column, below: undefined }, column.below] : [column]));
    // Matched by index, so places are given only after columns have been left out or split.
    const places = placesOf(columns);
    return columns.map((column, index) => ({ column, place: places[index]! }));
  });
  private readonly allColumns = computed(() =>
    this.heads().map(({ column, place }) => {
      const kind = kindOf(column);
      // "Tenant" with "Phone" below becomes "Tenant & phone" in a table. Cards keep "Tenant".
      const title =
        column.below?.title && !this.hasCards()
          ? $localize`${column.title}:title: & ${column.below.title.toLowerCase()}:below:`
          : column.title;
      // Badges and the like say by themselves what they are.
      const isNamed = this.hasCards() && ['line', 'end'].includes(place) && !['status', 'cell'].includes(kind);
      const isShort = kind === 'cell' && !!column.width?.endsWith('px');
      return { column, place, kind, title, isNamed, isShort };
    }),
  );
  /** In pixels. */
  private readonly room = signal<number | undefined>(undefined);
  private readonly countWithoutRoom = computed(() => {
    // Undefined before the first measurement and 0 while the host has no width. Both give a count
    // of 0, so all columns stay until there is a real width.
    const room = this.room();
    // The ticks take 44 and the actions 60 pixels: with both, 104 are not there for columns.
    const others = (this.selection() ? TICK : 0) + (this.table().actions ? TOOLS : 0);
    return room && !this.isCardList() ? countWithoutRoom(this.heads(), room, others) : 0;
  });
  /** They stand below the title of their row. */
  private readonly withoutRoom = computed(() => sparedColumns(this.allColumns()).slice(0, this.countWithoutRoom() ?? 0));
  /**
   * Compared by identity: the spared heads must be the very objects of `allColumns`, not copies.
   */
  protected readonly columns = computed(() => this.allColumns().filter((head) => !this.withoutRoom().includes(head)));
  /**
   * In the order of the grid: ticks, columns, actions. The first is 28px plus the edge, which
   * makes 44px where `--table-edge` is not set.
   */
  protected readonly widths = computed(() =>
    [
      ...(this.selection() ? [`calc(${TICK - EDGE}px + var(--table-edge, ${EDGE}px))`] : []),
      ...this.columns().map((head) => columnWidth(head, this.room())),
      ...(this.table().actions ? [`${TOOLS}px`] : []),
    ].join(' '),
  );
  /** What each row shows, worked out once. */
  protected readonly shown = computed(() => {
    // These functions of the table run within the computed signal. Signals they read make the rows
    // be worked out again, and they must not write any.
    const { actions, detail, heading, isWanted, key, link } = this.table();
    const columns = this.columns();
    const rows = this.rows();
    // Phones leave out the others too.
    const withoutRoom = this.withoutRoom().filter(({ place }) => place !== 'none');
    return rows.map((row, index) => {
      // In step with `columns`: the same index finds the column of a cell, which the lines below
      // rely on.
      const cells = columns.map(({ column }) => this.fill(column, row));
      // Undefined where no column has the place of the title, as `findIndex` then gives -1. The
      // name is then taken from `key`.
      const title = cells[columns.findIndex(({ place }) => place === 'title')];
      const name = title?.text ?? key?.(row);
      if (title && this.hasCards()) {
        const others = cells.flatMap((cell, at) => (columns[at]!.place === 'note' ? this.noteOf(columns[at]!.column, cell, row) : []));
        // The title is a new object from `fill`, so it can be written to. Its second line comes
        // first in the note, then its own note, then the other columns. Empty parts fall out.
        title.note = [title.below?.text, title.note, ...others].filter(Boolean).join(' · ');
        // The text of the second line is in the note by now and would stand there twice. A
        // component has no place in a text and stays below.
        if (!title.below?.component) title.below = undefined;
      } else if (title) {
        // Columns without room are not among `cells`, so they are filled here. A note "Flat 2" and
        // a spared count "Rooms" of 3 become "Flat 2 · Rooms 3".
        const others = withoutRoom.flatMap(({ column }) => {
          const cell = this.fill(column, row);
          return [...this.noteOf(column, cell, row), cell.below?.text];
        });
        title.note = [title.note, ...others].filter(Boolean).join(' · ');
      }
      // Compared with the row before: headings A, A, B are shown as A, nothing, B. Rows of one
      // heading must stand together, or it appears again.
      const above = heading?.(row);
      return {
        row: row as Ticked<Row>,
        index,
        name,
        cells,
        key: key?.(row) ?? name,
        heading: above && (!index || heading!(rows[index - 1]!) !== above) ? above : null,
        isWanted: isWanted?.(row),
        link: toLink(link?.(row)),
        actions: actions?.(row),
        detail: detail?.inputs(row),
      };
    });
  });
  protected readonly sums = computed(() => {
    if (this.isHead()) return undefined;
    // One entry for each visible column, undefined for those without a sum, so that sums stay
    // below their columns.
    const sums = this.columns().map(({ column }) => this.add(column));
    return sums.some((texts) => texts) ? sums : undefined;
  });

  protected readonly totals = { all: $localize`Total`, page: $localize`Total of these rows` };

  constructor() {
    // Tells the first state too, and after that only real changes, not every new width.
    effect(() => this.cardsChange.emit(this.hasCards()));
    const destroyRef = inject(DestroyRef);
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // The host can only be measured in a browser, once it has been rendered. The observer reports
    // the first width by itself and is let go with the component.
    afterNextRender(() => {
      const observer = new ResizeObserver(() => this.room.set(host.clientWidth));
      observer.observe(host);
      destroyRef.onDestroy(() => observer.disconnect());
    });
    // Narrowed to the id, so that new rows with the same wanted one don't scroll the user back to
    // it.
    const wanted = computed(() => this.shown().find(({ isWanted }) => isWanted)?.row.id);
    afterRenderEffect(() => {
      // Looked up after rendering, because the class has to be in the DOM. The comparison with
      // undefined lets an id of 0 count.
      const row = wanted() !== undefined && host.querySelector<HTMLElement>('.is-wanted');
      if (row) scrollIntoView(row, 'start');
    });
  }

  protected orderOf({ sort }: Column<Row>): 'ascending' | 'descending' | 'none' | null {
    // Null is for heads that can't be sorted here, "none" for those that can but are not sorted
    // now.
    if (!sort || !this.sorting() || !this.isHeadShown()) return null;
    const direction = this.sorting()!.sorted()[sort];
    return direction ? orders[direction] : 'none';
  }

  /** Ascending, then descending, then not at all. */
  protected sort({ sort }: Column<Row>): void {
    const { sorted } = this.sorting()!;
    const next = { [SortDirection.ASC]: SortDirection.DESC, [SortDirection.DESC]: null };
    const current = sorted()[sort!];
    // Asks for `current` and not for the result: the null that follows descending is an answer of
    // its own, and a fallback to ascending would never let the order go.
    this.sorting()!.sort({ key: sort!, direction: current ? next[current] : SortDirection.ASC });
  }

  /** What stands below the title instead of having a place of its own. */
  private noteOf(column: Column<Row>, cell: Cell, row: Row): Text[] {
    // An empty cell adds nothing to the note, unless the column has a word of its own for that.
    if (cell.isEmpty && !column.none?.(row)) return [];
    const said = cell.options && cell.status != null ? cell.options[cell.status]?.text : cell.text;
    // Figures and states mean little without the head of their column, so the title goes before
    // them: "Rooms 3". The space between doesn't break.
    const text = ['amount', 'count', 'status'].some((kind) => kind in column) ? `${column.title}\u00a0${said}` : said;
    return [text, cell.more ? `+${cell.more}` : null, cell.note];
  }

  private fill(column: Column<Row>, row: Row): Cell {
    const shown = this.show(column, row);
    const second = column.below && this.fill(column.below, row);
    // An empty second line is left out altogether instead of showing the empty mark, unless `none`
    // has a word for it.
    const below = second?.isEmpty && !column.below!.none?.(row) ? undefined : second;
    // The order matters: the text for an empty cell has to come after `shown`, whose own text it
    // replaces.
    return {
      ...shown,
      ...(shown.isEmpty && { text: String(column.none?.(row) ?? EMPTY_MARK) }),
      // An amount needs its name beside another one.
      below: below && 'amount' in column.below! ? { ...below, text: `${column.below.title}\u00a0${below.text}` } : below,
      note: column.note?.(row, this.place()),
      tooltip: column.tooltip?.(row),
      icons: [column.icon?.(row) ?? []].flat(),
      tone: column.tone?.(row),
    };
  }

  /**
   * The property that a column has decides its kind, and the first match wins. What is left at the
   * end is a link.
   */
  private show(column: ColumnValue<Row>, row: Row): Cell {
    if ('cell' in column) {
      const inputs = column.cell.inputs(row);
      // No inputs means no component: the cell counts as empty.
      return inputs ? { component: column.cell.component, inputs } : { isEmpty: true };
    }
    if ('person' in column) {
      // Takes one person, a list or nothing. Of A, B and C, A is shown, "B, C" are the others and
      // `more` is 2. An empty list gives an empty cell.
      const [person, ...others] = [column.person(row) ?? []].flat() as AvatarItem[];
      return { ...toText(person?.name), person, others: others.map(({ name }) => name).join(', '), more: others.length };
    }
    if ('status' in column) {
      const status = column.status(row);
      return {
        status,
        options: typeof column.options === 'function' ? column.options(row) : column.options,
        isIcon: column.isIcon,
        isEmpty: status == null,
      };
    }
    if ('day' in column) return toText(this.showTime(column.day(row), 'date'));
    if ('moment' in column) return toText(this.showTime(column.moment(row), 'datetime'));
    if ('amount' in column) return toText(this.showMoney(column.amount(row)));
    if ('count' in column) return toText(this.showCount(column.count(row)));
    if ('text' in column) return toText(column.text(row, this.place()));
    const link = column.link(row, this.place());
    return { ...toText(link?.text), to: toLink(link?.to) };
  }

  /** In the note of a row, a line ends between the day and the time alone. */
  private showTime(value: string | null | undefined, kind: 'date' | 'datetime'): string {
    // "12 Mar 2024 9:30" keeps an ordinary space only before "9:30", the one followed by one or
    // two digits and a colon. Without a value it is the empty mark, which `toText` knows as empty.
    return value ? this.dateFormatService.format(value, kind).replace(/ (?!\d\d?:)/g, '\u00a0') : EMPTY_MARK;
  }

  private showMoney(money: { amount: unknown; currency?: string | null } | null | undefined): string {
    // Only a missing amount is empty: 0 is shown as money.
    return money?.amount == null ? EMPTY_MARK : this.currencyService.getAmount(money.amount, money.currency);
  }

  private showCount(count: number | null | undefined): string {
    return count?.toLocaleString('en-US') ?? EMPTY_MARK;
  }

  private add(column: Column<Row>): string[] | undefined {
    if ('amount' in column && column.sum) {
      // `true` adds up the given rows, a function brings a sum of its own, such as one over all
      // pages. Each amount in the result gets its own text.
      const money = column.sum === true ? sumOf(this.rows(), column.amount) : column.sum();
      return money?.map((each) => this.showMoney(each));
    }
    if ('count' in column && column.sum) {
      return [this.showCount(column.sum === true ? sum(this.rows().map((row) => column.count(row))) : column.sum())];
    }
    return undefined;
  }
}

const toText = (value: string | number | null | undefined): Cell => {
  const text = String(value ?? '');
  // 0 becomes "0" and is not empty. The mark counts as empty, so that a column's `none` can still
  // take its place.
  return { text, isEmpty: !text || text === EMPTY_MARK };
};

function toLink(link: RowLink | null | undefined) {
  if (!link) return undefined;
  // "/notes/7" becomes a path with null for its query, so the template gets one shape for both
  // kinds of link.
  return typeof link === 'string' ? { path: link, queryParams: null } : link;
}

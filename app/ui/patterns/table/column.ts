import type { InputSignal, InputSignalWithTransform, Type } from '@angular/core';
import { type Amount, totalsOf } from '@app/core/model/money';
import type { RawParams } from '@uirouter/core';
import type { AvatarItem } from '../../display/avatar/avatar.component';
import type { EStatusOptions } from '../../display/status/e-status-options';
import type { Action } from '../actions/action-menu.component';

export type Text = string | number | null | undefined;

/** An in-app path, with its query where it has one. */
export type RowLink = string | { path: string; queryParams: RawParams };

export interface Money {
  amount: Amount;
  /** That of the account, unless it is named. */
  currency?: string | null;
}

/** Where a cell stands: what says the same beside it can be left out. */
export interface CellPlace {
  isInLane: boolean;
  isCard: boolean;
}

export interface CellIcon {
  icon: string;
  title: string;
  /** It can be pressed, such as a note that opens. */
  run?(): unknown;
}

interface ColumnFrame<Row> {
  /** At the head; before the value on phones. */
  title: string;
  /** Names its cells for tests. */
  key?: string;
  /** A quieter line below the value. */
  note?(row: Row, place: CellPlace): Text;
  /** A second value below the first: "Total & paid". In compact rows it has a column of its own. */
  below?: Pick<ColumnFrame<Row>, 'key' | 'none' | 'title' | 'width'> & ColumnValue<Row>;
  /** What the value means. */
  tooltip?(row: Row): string | null | undefined;
  /** Stands beside the value, and says what it means. */
  icon?(row: Row): CellIcon | CellIcon[] | null | undefined;
  /** Green for what comes in, red for what has gone wrong. */
  tone?(row: Row): 'good' | 'bad' | null;
  /** In place of "—": "Hidden contact". With an empty text, cards leave it out. */
  none?(row: Row): Text;
  /** By which the host sorts. */
  sort?: string;
  /** "2fr" of what others leave, or "140px". */
  width?: string;
  /**
   * Where it stands on a card. By themselves the first person, else the first text, is its title, the first status its corner, and the
   * last amount the end of its last line, which names all the others. A "note" stands below the title.
   */
  card?: 'title' | 'note' | 'corner' | 'line' | 'end' | 'none';
  /** The heading of a lane says it too. */
  isLane?: boolean;
  /** Off: it makes no sense for this user. */
  isShown?: boolean;
}

/** Written as a method, like all others here: a table then fits a list whose rows are inferred. */
type OptionsOf<Row> = { of(row: Row): EStatusOptions }['of'];

/** What a cell shows. Nothing shows as "—". */
export type ColumnValue<Row> =
  | { text(row: Row, place: CellPlace): Text }
  /** Of several, the first one, and how many follow. */
  | { person(row: Row): AvatarItem | readonly AvatarItem[] | null | undefined }
  | { status(row: Row): PropertyKey | null | undefined; options: EStatusOptions | OptionsOf<Row>; isIcon?: boolean }
  /** A day, or the day of a moment. */
  | { day(row: Row): string | null | undefined }
  /** A moment, with its time. */
  | { moment(row: Row): string | null | undefined }
  | { link(row: Row, place: CellPlace): { text: Text; to: RowLink | null } | null | undefined }
  /** `sum` adds up what is shown, or is what the host has added up. */
  | { amount(row: Row): Money | null | undefined; sum?: true | (() => readonly Money[] | undefined) }
  | { count(row: Row): number | null | undefined; sum?: true | (() => number | undefined) }
  /** Whatever is more than that: `cell: drawnBy(LeadPhoneComponent, ({ phone }: ListedLead) => ({ value: phone }))`. */
  | { cell: DrawnCell<Row> };

interface DrawnCell<Row> {
  component: Type<unknown>;
  /** None for an empty cell. */
  inputs(row: Row): Record<string, unknown> | null;
}

type InputsOf<Component> = {
  [
    Key in keyof Component as Component[Key] extends InputSignalWithTransform<never, never> ? Key : never
  ]?: Component[Key] extends InputSignal<infer Value> ? Value : unknown;
};

export const drawnBy = <Component, Row>(component: Type<Component>, inputs: (row: Row) => InputsOf<Component> | null): DrawnCell<Row> => ({
  component,
  inputs,
});

export type Column<Row> = ColumnFrame<Row> & ColumnValue<Row>;

/**
 * A table as data, for the `table` of a `ListPage` or for `<column-table>`:
 *
 *     { columns: [{ title: 'Note', text: ({ title }) => title }], link: ({ id }) => NoteRoute.View(id), actions: … }
 */
export interface RowTable<Row> {
  columns: readonly Column<Row>[];
  link?(row: Row): RowLink | null;
  actions?(row: Row): readonly Action[];
  /** Above the first of those that share it, such as a month. */
  heading?(row: Row): string | null;
  /** Below all of a row, such as what is wrong with it. */
  detail?: DrawnCell<Row>;
  /** Where a link has led to. */
  isWanted?(row: Row): boolean;
  /** Names a row for tests, unless its title does. */
  key?(row: Row): string;
  /** The head ticks all rows: there is no `<selection-bar>`. */
  ticksAll?: boolean;
  /**
   * Rows that can be shown as cards on the desk too: under it the browser keeps what the user wants. A template of the page draws them,
   * where they show more than the table: `<ng-template [listRows]="list" let-homes>`.
   */
  alignId?: string;
  /** Rows that can be made compact: the same. */
  sizeId?: string;
}

const kinds = ['text', 'person', 'status', 'day', 'moment', 'link', 'amount', 'count'] as const;

type Kind = (typeof kinds)[number] | 'cell';

export const kindOf = <Row>(column: Column<Row>): Kind => kinds.find((kind) => kind in column) ?? 'cell';

/** What the values of each kind need with the space around them: a sum or a day in one line, the longest word of a text. */
const leastWidths: Record<Kind, number> = {
  text: 124,
  link: 124,
  cell: 124,
  person: 164,
  status: 146,
  day: 130,
  moment: 186,
  amount: 130,
  count: 104,
};

const shares: Partial<Record<Kind, string>> = { person: '2fr', text: '1fr', link: '1fr', cell: '1fr' };

/** Below the title stands what has no room of its own. */
const LEAST_TITLE = 180;

/** For a grid. What takes a share of the rest may become narrow, but stays readable. */
export function widthOf<Row>(column: Column<Row>, place: Column<Row>['card']): string {
  const kind = kindOf(column);
  const least = `${place === 'title' ? Math.max(LEAST_TITLE, leastWidths[kind]) : leastWidths[kind]}px`;
  const width = column.width ?? shares[kind] ?? least;
  return width.endsWith('fr') ? `minmax(${least}, ${width})` : width;
}

/** Where each column stands on a card. */
export function placesOf<Row>(columns: readonly Column<Row>[]): NonNullable<Column<Row>['card']>[] {
  const isFree = (place: Column<Row>['card']) => !columns.some(({ card }) => card === place);
  const find = (kind: Kind) => columns.find((column) => !column.card && kindOf(column) === kind);
  const title = isFree('title') ? (find('person') ?? find('text') ?? columns[0]) : undefined;
  const corner = find('status');
  const end = isFree('end') ? columns.filter((column) => !column.card && kindOf(column) === 'amount').at(-1) : undefined;
  return columns.map((column) => {
    if (column.card) return column.card;
    if (column === title) return 'title';
    if (column === corner) return 'corner';
    return column === end ? 'end' : 'line';
  });
}

/** One for each currency: they can't be added. */
export function sumOf<Row>(rows: readonly Row[], amountOf: (row: Row) => Money | null | undefined): Money[] {
  const amounts = rows.flatMap((row) => amountOf(row) ?? []).map(({ amount, currency }) => ({ amount, currency: currency ?? '' }));
  return amounts.length ? totalsOf(amounts, ({ amount }) => amount) : [{ amount: 0 }];
}

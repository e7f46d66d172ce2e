import type { InputSignal, InputSignalWithTransform, Type } from '@angular/core';
import { type Amount, totalsOf } from '@app/core/model/money';
import type { RawParams } from '@uirouter/core';
import type { AvatarItem } from '../../display/avatar/avatar.component';
import type { EStatusOptions } from '../../display/status/e-status-options';
import type { Action } from '../actions/action-menu.component';

type Text = string | number | null | undefined;

/** An in-app path, with its query where it has one. */
export type RowLink = string | { path: string; queryParams: RawParams };

export interface Money {
  amount: Amount;
  /** That of the account, unless it is named. */
  currency?: string | null;
}

interface ColumnFrame<Row> {
  /** At the head; before the value on phones. */
  title: string;
  /** Names its cells for tests. */
  key?: string;
  /** A quieter line below the value. */
  note?(row: Row): Text;
  /** What the value means. */
  tooltip?(row: Row): string | null | undefined;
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

/** What a cell shows. Nothing shows as "—". */
type ColumnValue<Row> =
  | { text(row: Row): Text }
  | { person(row: Row): AvatarItem | null | undefined }
  | { status(row: Row): PropertyKey | null | undefined; options: EStatusOptions }
  /** A day, or the day of a moment. */
  | { day(row: Row): string | null | undefined }
  | { link(row: Row): { text: Text; to: RowLink } | null | undefined }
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
  actions?(row: Row): Action[];
  /** Rows that can be shown as cards on the desk too: under it the browser keeps what the user wants. */
  alignId?: string;
}

type Kind = 'text' | 'person' | 'status' | 'day' | 'link' | 'amount' | 'count' | 'cell';

const kinds = ['text', 'person', 'status', 'day', 'link', 'amount', 'count'] as const;

export const kindOf = <Row>(column: Column<Row>): Kind => kinds.find((kind) => kind in column) ?? 'cell';

const widths: Partial<Record<Kind, string>> = { person: '2fr', status: '146px', day: '130px', amount: '130px', count: '90px' };

/** For a grid. What takes a share of the rest may become narrow, but stays readable. */
export function widthOf<Row>(column: Column<Row>): string {
  const width = column.width ?? widths[kindOf(column)] ?? '1fr';
  return width.endsWith('fr') ? `minmax(72px, ${width})` : width;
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

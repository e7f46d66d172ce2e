import { type Column, kindOf, widthOf } from './column';

/** Below it, cells have less space around them, as the styles say. */
const NARROW = 860;
const SPARED = 16;

interface Head<Row> {
  column: Column<Row>;
  place: NonNullable<Column<Row>['card']>;
}

/** For a grid in a table that is so wide. A day with its time fills its column. */
export function columnWidth<Row>({ column, place }: Head<Row>, room: number | undefined): string {
  const width = widthOf(column, place);
  return room && room <= NARROW && kindOf(column) !== 'moment'
    ? width.replace(/\d+(?=px)/, (pixels) => String(Number(pixels) - SPARED))
    : width;
}

/** The least that it takes. */
const leastWidth = <Row>(head: Head<Row>, room: number): number => Number(/\d+/.exec(columnWidth(head, room))![0]);

const order = ['none', 'note', 'line'];

/** Those that a table can do without, the first ones rather: what it is, its state and the main amount always stay. */
export function sparedColumns<Row>(heads: readonly Head<Row>[]): Head<Row>[] {
  // What is drawn can't be said below the title: it goes where phones leave it out too.
  const isSpared = ({ column, place }: Head<Row>) => place === 'none' || (order.includes(place) && kindOf(column) !== 'cell');
  return heads
    .filter(isSpared)
    .reverse()
    .sort((a, b) => order.indexOf(a.place) - order.indexOf(b.place));
}

/** How many of the spared ones have no room, where `others` is what stands beside the columns. Nothing if the rest has none either. */
export function countWithoutRoom<Row>(heads: readonly Head<Row>[], room: number, others: number): number | undefined {
  const spared = sparedColumns(heads);
  let width = heads.reduce((all, head) => all + leastWidth(head, room), others);
  let count = 0;
  while (width > room && count < spared.length) width -= leastWidth(spared[count++]!, room);
  return width > room ? undefined : count;
}

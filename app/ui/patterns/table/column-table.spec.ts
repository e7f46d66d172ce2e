/*
 * Renders the column table with three bills and compares the texts, links and classes in the DOM
 * with what the column definitions ask for. The tests go through `open`, which sets up the
 * providers, binds the inputs, waits until the view is stable and returns readers for the host
 * element. The rows and the default table are shared, so changing a bill or a column changes what
 * several tests expect.
 */
import { inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { SortDirection } from '@app/core/model/sort-direction';
import { UrlService } from '@app/core/router/url.service';
import { WayBack } from '@app/core/router/way-back';
import { UserService } from '@app/core/user/user.service';
import { MediaService } from '../../services/viewport/media.service';
import type { RowTable } from './column';
import { ColumnTableComponent } from './column-table.component';

interface Bill {
  id: number;
  to: string;
  state: 'open' | 'paid';
  amount: number;
  currency: string;
  due: string | null;
}

/**
 * Two bills in USD and one in GBP make the foot show two sums, and the missing due date makes a
 * cell show "—".
 */
const bills: Bill[] = [
  { id: 1, to: 'Ann Lee', state: 'open', amount: 0.1, currency: 'USD', due: '2026-12-31' },
  { id: 2, to: 'Ben Kowalski', state: 'paid', amount: 0.2, currency: 'USD', due: null },
  { id: 3, to: 'Carla Díaz', state: 'paid', amount: 5, currency: 'GBP', due: '2027-02-01' },
];

const table: RowTable<Bill> = {
  columns: [
    {
      title: 'State',
      status: ({ state }) => state,
      options: { open: { text: 'Open', color: 'warning' }, paid: { text: 'Paid', color: 'primary' } },
    },
    { title: 'To', person: ({ to }) => ({ name: to }), sort: 'name' },
    { title: 'Due', day: ({ due }) => due, sort: 'due' },
    { title: 'Amount', amount: (bill) => bill, sum: true },
    { title: 'House', text: () => 'Oak House', isLane: true },
    { title: 'Secret', text: () => '?', isShown: false },
  ],
  link: ({ id }) => `/bills/${id}`,
};

/**
 * `inputs` is spread last, so a test can replace the default rows or table. Call it once per test,
 * or reset the test bed in between: it can't be configured again after a component has been
 * created.
 */
const open = async (isMobile: boolean, inputs: Record<string, unknown> = {}) => {
  TestBed.configureTestingModule({
    providers: [
      { provide: MediaService, useValue: { isMobile: signal(isMobile) } },
      { provide: UrlService, useValue: {} },
      { provide: UserService, useValue: { master: () => ({}) } },
      { provide: WayBack, useValue: {} },
    ],
  });
  const all = { rows: bills, table, ...inputs };
  const bindings = Object.entries(all).map(([name, value]) => inputBinding(name, () => value));
  const fixture = TestBed.createComponent(ColumnTableComponent, { bindings });
  await fixture.whenStable();
  const host = fixture.nativeElement as HTMLElement;
  // Runs of white space become one space, so line breaks in a template don't matter. It queries
  // anew at each call and thus sees later renders.
  const texts = (selector: string) =>
    [...host.querySelectorAll(selector)].map(({ textContent }) => textContent.replaceAll(/\s+/g, ' ').trim());
  return { fixture, host, texts };
};

it('shows what its columns say, adds up each currency by itself, and links each row by its name', async () => {
  const { host, texts } = await open(false);
  expect(texts('th')).toEqual(['State', 'To', 'Due', 'Amount', 'House']);
  expect(texts('tbody tr:nth-child(2) td')).toEqual(['Paid', 'BK Ben Kowalski', '—', '$0.20', 'Oak House']);
  expect(texts('tfoot strong')).toEqual(['$0.30', '£5.00']);
  expect([...host.querySelectorAll('tbody a')].map((link) => `${link.textContent.trim()} ${link.getAttribute('href')}`)).toEqual([
    'Ann Lee /bills/1',
    'Ben Kowalski /bills/2',
    'Carla Díaz /bills/3',
  ]);
});

it('leaves out on a card and in a lane what stands there already, and names the rest', async () => {
  const { texts } = await open(true, { isInLane: true });
  expect(texts('tbody tr:first-child td:not(.none)')).toEqual(['Open', 'AL Ann Lee', 'Due Dec 31, 2026', 'Amount $0.10']);
});

it('has no more columns than fit, and says the others below the title', async () => {
  let resize!: () => void;
  const observer = class {
    constructor(callback: typeof resize) {
      resize = callback;
    }
    observe(): void {}
    disconnect(): void {}
  };
  // Has to come before `open`: the table builds its observer in there, and that is what sets
  // `resize`.
  vi.stubGlobal('ResizeObserver', observer);
  onTestFinished(() => void vi.unstubAllGlobals());
  const { fixture, host, texts } = await open(false);
  // The callback gets no entries, so the width can only come from the mocked `clientWidth`.
  const widen = async (width: number) => {
    vi.spyOn(host, 'clientWidth', 'get').mockReturnValue(width);
    resize();
    await fixture.whenStable();
    return texts('th');
  };
  // Up to 860 px each column needs 16 px less: 130 + 164 + 114 + 114 + 108 = 630, which fits into
  // 700. At 540 House goes (522 left), at 420 Due goes too (408 left). At 300 nothing more can be
  // spared, so the rows turn into cards.
  expect(await widen(700)).toEqual(['State', 'To', 'Due', 'Amount', 'House']);
  expect(await widen(540)).toEqual(['State', 'To', 'Due', 'Amount']);
  expect(await widen(420)).toEqual(['State', 'To', 'Amount']);
  // The order below the title is that of leaving: House went first, then Due.
  expect(texts('tbody tr:first-child td')).toEqual(['Open', 'AL Ann Lee Oak House · Dec 31, 2026', '$0.10']);
  // A card says more than half a table.
  await widen(300);
  expect([host.classList.contains('is-cards'), texts('tbody tr:first-child td').length]).toEqual([true, 5]);
});

it('sorts up, down and not at all', async () => {
  const sorted = signal<Partial<Record<string, SortDirection>>>({});
  // Stands in for the host, which keeps the order: the table only asks for a direction, and none
  // empties the record.
  const sort = vi.fn(({ key, direction }) => sorted.set(direction ? { [key]: direction } : {}));
  const { fixture, host } = await open(false, { sorting: { sorted, sort } });
  const head = () => host.querySelectorAll('th')[1]!;
  const orders: unknown[] = [];
  for (let press = 0; press < 3; press++) {
    head().querySelector('button')!.click();
    await fixture.whenStable();
    orders.push(head().getAttribute('aria-sort'));
  }
  expect(orders).toEqual(['ascending', 'descending', 'none']);
});

it('gives a second value a column of its own in compact rows, and its place below the first in others', async () => {
  const invoices: RowTable<Bill> = {
    columns: [
      {
        title: 'Contact',
        // One case for each bill: one person, two persons (the first and "+1"), and null, which
        // shows the text of `none`.
        person: ({ id, to }) => (id === 3 ? null : id === 2 ? [{ name: to }, { name: 'Eve Wong' }] : { name: to }),
        none: () => 'Hidden contact',
        below: { title: 'House', text: ({ id }) => (id === 1 ? 'Oak House' : null) },
      },
      { title: 'Total', amount: (bill) => bill, below: { title: 'Paid', amount: () => ({ amount: 0 }) } },
    ],
    heading: ({ id }) => (id === 3 ? 'May' : 'June'),
  };
  const airy = await open(false, { table: invoices });
  // Month headings are `th` cells in the body, so they follow the two of the head. June stands
  // once for two bills.
  expect(airy.texts('th')).toEqual(['Contact & house', 'Total & paid', 'June', 'May']);
  expect(airy.texts('tbody td:first-child')).toEqual(['AL Ann Lee Oak House', 'BK Ben Kowalski +1', 'Hidden contact']);
  // The second amount names no currency, so it shows in dollars even beside £5.00.
  expect(airy.texts('tbody td:nth-child(2)')).toEqual(['$0.10 Paid $0.00', '$0.20 Paid $0.00', '£5.00 Paid $0.00']);
  TestBed.resetTestingModule();
  const compact = await open(false, { table: invoices, isCompact: true });
  expect(compact.texts('thead th')).toEqual(['Contact', 'House', 'Total', 'Paid']);
  // The first row of the body is the June heading, so the second is the first bill.
  expect(compact.texts('tbody tr:nth-child(2) td')).toEqual(['AL Ann Lee', 'Oak House', '$0.10', '$0.00']);
});

/*
 * Checks the landlord's list of invoices against prepared answers: what it asks for, what it
 * shows, and what it keeps or exports. `open` supplies one invoice and a set of figures for each
 * test, and a test replaces only the answers it is about. The requests are then read back from the
 * screen, so address, tab, rows and figures can be compared with each other. One test leaves the
 * list out and opens the action component alone, with a navigation service of its own.
 */
import { TestBed } from '@angular/core/testing';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { documentOf, refusal } from '@app/core/testing/played-host';
import { UserRole } from '@app/core/user/user-role';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import type { NavigationTarget } from '@app/core/portals/navigation';
import { RowSizeService } from '@app/ui/lists/header/row-size.service';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../../accounting.lazy-states';
import { InvoiceRoute } from '../api/transaction-route';
import { TransactionStatus } from '../api/transaction-status';
import { TransactionListActionComponent } from './transaction-list-action.component';

const yes = { allowed: true };
/**
 * The sums fit together: of 100, 40 is paid and 60 is open. The currency is set on the invoice
 * itself, which the test for amounts relies on.
 */
const rent = {
  id: 7,
  status: TransactionStatus.Partial,
  category: 'income',
  amount: 100,
  paid: 40,
  balance: 60,
  currency: 'GBP',
  date: '2030-01-05',
  is_recurring: true,
  account: { name: 'Rent' },
  client: { id: 1, name: 'Ann Lee' },
  clients: [{ id: 1, name: 'Ann Lee' }],
  property: { id: 102, name: 'Maple Court', type: 'single' },
  unit: null,
  meta: { account_section: 'property_income' },
  rules: { can_edit: yes, can_delete: yes, can_void: yes, can_unvoid: yes, can_record_payment: yes, can_add_discount: yes },
};
/**
 * Figures for both parts of the answer, with nothing overdue.
 */
const figures = { outstanding: { balance: 60, paid: 40, currency: 'GBP' }, overdue: { balance: 0, currency: 'GBP' } };

/**
 * The answers of a test are spread last, so they win over the standard ones for the same request,
 * while the others stay in place.
 */
const open = (path: string, answers = {}, options = {}) =>
  openScreen(path, {
    feature,
    answers: { 'GET /transactions': documentOf([rent]), 'GET /transactions/statistics': documentOf({ id: 1, ...figures }), ...answers },
    ...options,
  });

/** Of several categories, the last one is told. */
it.each([
  ['', 'All', undefined],
  ['?category=income', 'Income', 'liability'],
  ['?category=credits', 'Expense', 'refund'],
])('reads the address "%s" as the tab "%s", for rows and figures', async (query, tab, categories) => {
  const screen = await open(`/transactions${query}`);
  expect(await screen.texts('.tab-action.is-active')).toEqual([tab]);
  // Rows and figures are asked for separately; put in one array, they can be held to the same
  // filter.
  const asked = [...screen.sent('GET /transactions'), ...screen.sent('GET /transactions/statistics')] as Record<string, unknown>[];
  // Several categories are sent under the key with brackets, a single one without, so both are
  // tried. Two entries are expected, hence one request of each kind. For the tab "All" both are
  // undefined: no category is sent.
  expect(asked.map((each) => each['filter[category][]'] ?? each['filter[category]'])).toEqual([categories, categories]);
});

it('shows amounts in the currency of the invoice, the newest first', async () => {
  const screen = await open('/transactions');
  expect(await screen.texts('[data-test=amount], [data-test=outstanding]')).toEqual(['£60.00', '£100.00 Paid £40.00']);
  // The id follows the date, so that invoices of the same day have a fixed order too.
  expect(screen.sent('GET /transactions')).toMatchObject([{ sort: '-date,-id' }]);
});

it('keeps for the next visit that rows are compact', async () => {
  const screen = await open('/transactions');
  // A function, because the heads are read twice, before and after the click.
  const heads = () => screen.texts('thead th');
  expect(await heads()).toEqual(['Status', 'Due date', 'Category & property', 'Contact', 'Total & paid', 'Actions']);
  await screen.click('Compact view');
  // Compact rows split the two joined columns, "Category & property" and "Total & paid", so six
  // heads become eight.
  expect(await heads()).toEqual(['Status', 'Due date', 'Category', 'Property', 'Contact', 'Total', 'Paid', 'Actions']);
  // The size is stored some time after the click, hence the wait. It is kept under the `sizeId` of
  // the table.
  await vi.waitFor(() => expect(localStorage.getItem('__TableSize__')).toBe('[{"id":"ll-invoice-list","size":"sm"}]'));
  const sizes = TestBed.inject(RowSizeService);
  // `init` is awaited before the size is asked for, as it would be on a new visit.
  await sizes.init();
  expect(sizes.isCompact('ll-invoice-list')).toBe(true);
});

it('opens no menu of new entries for members who may only look', async () => {
  // The right to view opens the list; no right to create is given.
  const permissions = [{ section: PermissionSection.Accounting, actions: { view: true } }];
  const screen = await open('/transactions', {}, { user: { role: UserRole.LandlordAdmin, permissions } });
  for (const trigger of ['Money out', 'Money in']) {
    const menu = await screen.get(MenuHarness.with({ trigger }));
    // The attempt to open is made on purpose: the button must be disabled, and the menu must also
    // stay closed.
    await menu.open();
    expect([await (await screen.get(ButtonHarness.with({ name: trigger }))).isDisabled(), await menu.isOpen()]).toEqual([true, false]);
  }
});

it.each([
  ['leads straight to the only form', [InvoiceRoute.Income], '/transactions/income/add'],
  ['lets the user choose between several', [InvoiceRoute.Income, '/transactions/deposit/add'], '/'],
])('"Money in" %s', async (_what, routes, url) => {
  // Stands in for the navigation service and lets through only the routes of this case, so the
  // number of entries in the menu is known.
  const isOpen = ({ route }: NavigationTarget) => routes.includes(route);
  const screen = await openScreen(TransactionListActionComponent, { providers: [{ provide: NavigationService, useValue: { isOpen } }] });
  await screen.click('Money in');
  // With one route the click leads on at once. With two the address stays at '/', since a choice
  // is still to be made.
  expect(screen.url).toBe(url);
});

it('claims no figures that could not be read', async () => {
  const screen = await open('/transactions', { 'GET /transactions/statistics': refusal(500) });
  // A dash for each of the three figures: a zero would claim that nothing is open.
  expect(await screen.texts('widget-stats-count')).toEqual(['—', '—', '—']);
});

it('exports what the list shows, without its page', async () => {
  const started = documentOf({ id: 1, exportable: { id: 5 }, meta: { name: 'transactions', ext: 'csv' } });
  // The address names a page and only one category, to show what becomes of them in the export.
  const screen = await open('/transactions?category=expense&property_id=102&page=2', { 'POST /exports/transactions_csv': started });
  await screen.click('CSV');
  // The tab "Expense" stands for two categories, so 'expense' from the address goes out as
  // 'expense' and 'refund'. The property keeps the text form it has in the address, and the sort
  // is the default.
  expect(screen.sent('POST /exports/transactions_csv')).toMatchObject([
    { data: { attributes: { sort: '-date', property_id: '102', category: ['expense', 'refund'] } } },
  ]);
});

it('keeps the tab while other filters are cleared, and clears it when it alone hides the rows', async () => {
  // An empty answer is needed here: the button to clear filters is used where no rows are found.
  const screen = await open('/transactions?category=expense&status=paid', { 'GET /transactions': documentOf([]) });
  // The first click removes the status and leaves the category; only the second, with no other
  // filter left, removes the category as well.
  await screen.click('Clear filters');
  expect(await screen.texts('.tab-action.is-active')).toEqual(['Expense']);
  await screen.click('Clear filters');
  expect(await screen.texts('placeholder-title')).toEqual(['No invoices']);
});

/*
 * Runs the report's statement tab against a local host and checks what a user sees: rows, figures,
 * menus and the URL. Most of the work goes through `open`, which returns the screen with two
 * helpers bound to it. The last test needs no screen, as it calls the grouping of payments
 * directly.
 */
import { localHost } from '@app/core/testing/local-host';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../reconciliation.lazy-states';
import { invoicesOf } from './invoices-of';

const features =
  'accounting contacts files leases maintenance merchant-accounts payment-provider payments properties reconciliation search team';

/**
 * `path` is what follows the report route, with the id first, so '1/statement?take=10' opens
 * report 1 with ten rows.
 */
async function open(path: string) {
  const screen = await openScreen(`/reconciliation/report/${path}`, { feature, host: await localHost(features.split(' '), 'pm') });
  const rows = () => screen.texts('list-rows tbody tr');
  const choose = async (row: string, action: string) => {
    // Collects the index of every row that contains the text and keeps the first. A text that
    // occurs in several rows therefore picks the topmost.
    const [line] = (await rows()).flatMap((text, index) => (text.includes(row) ? index : []));
    // The index of the row is used for the menu as well, which holds as long as each row has
    // exactly one menu, in the same order.
    await (await screen.all(MenuHarness.with({ ancestor: 'list-rows' })))[line!]!.choose(action);
    await screen.texts();
  };
  return { screen, rows, choose };
}

it('moves a line from tab to tab, and the figures of the report with it', async () => {
  const { screen, rows, choose } = await open('1/statement?take=10');
  expect(await rows()).toHaveLength(10);
  await choose('Interest', 'Ignore');
  expect((await rows()).join()).not.toContain('Interest');
  expect(await screen.texts('[data-test=not-matched-count]')).toEqual(['47 Not matched']);
  await screen.click('Ignored');
  await choose('Interest', 'Unignore');

  // The matched tab must start with a single line, because the list is expected to be empty once
  // that line is unmatched.
  await screen.click('Matched');
  const [matched] = await rows();
  // Seven characters from the middle of the row's text are enough to find it again. The positions
  // depend on what the columns before them print.
  await choose(matched!.slice(13, 20), 'Unmatch');
  expect(await rows()).toEqual([]);
  expect(await screen.texts('list-rows')).toEqual([expect.stringContaining('No items')]);
  // Changing tabs must leave `take` in place, so the page size from the opening URL is still
  // there.
  expect(screen.url).toBe('/reconciliation/report/1/statement?match_status=matched&take=10');
});

it('keeps a note on a line', async () => {
  const { screen, rows, choose } = await open('1/statement');
  await choose('Sweep to savings', 'Add note');
  await (await screen.get(InputHarness.with({ label: 'Comment' }))).setValue('Every week');
  await screen.click('Update');
  expect(document.querySelectorAll('[aria-label="View note"]').length).toBeGreaterThan(2);
  await choose('Sweep to savings', 'Edit note');
  expect((await rows()).length).toBe(25);
});

it.each(['2', '3'])('leaves all in sight, and nothing to change, without a connection to the bank: report %s', async (id) => {
  const { screen, rows } = await open(`${id}/statement?match_status=all`);
  expect((await rows()).length).toBeGreaterThan(0);
  // The tag is part of the selector on purpose: the greyed word has the same `data-test` but is a
  // span, and it may be there.
  expect(document.querySelectorAll('a[data-test=match]')).toHaveLength(0);
  const [menu] = await screen.all(MenuHarness.with({ ancestor: 'list-rows' }));
  expect(await menu!.entries({ isEnabled: true })).toEqual([]);
});

// Invoices keep the order in which they first appear, so 7 comes before 5 although its second
// payment is last.
it('names each invoice once, with its payments', () => {
  const of = (id: string, transaction_id: number) => ({ id, transaction_id });
  expect(invoicesOf([of('3', 7), of('4', 5), of('9', 7)])).toEqual([
    { id: 7, payments: '3, 9' },
    { id: 5, payments: '4' },
  ]);
});

/*
 * Drives the deposit and credit screens through harnesses, against a local host that answers their
 * requests. A test makes its own host, opens a path, works the page as a user would, and reads
 * texts, notices and sent requests. Where another window or a special starting point is needed,
 * requests go straight to the host, past the screen. The expected figures rest on the records of
 * that host, and later steps of a test build on what earlier ones have changed, so the steps can't
 * be reordered.
 */
import { HttpRequest } from '@angular/common/http';
import { type LocalHost, localHost } from '@app/core/testing/local-host';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { ControlCheckboxHarness } from '@app/ui/forms/checkbox/testing/control-checkbox.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { RefundCode } from '@app/features/payments/api/refund-code';
import type { Payment } from '../transaction/api/payment';
import { feature } from '../accounting.lazy-states';

/**
 * What the local host serves in these tests; some of them add further areas, such as payments.
 */
const features = ['accounting', 'contacts', 'files', 'leases', 'properties'];

const open = (host: LocalHost, path: string) => openScreen(path, { feature, host });
type Screen = Awaited<ReturnType<typeof open>>;

const tick = async (screen: Screen, label: string | RegExp) => (await screen.get(ControlCheckboxHarness.with({ label }))).toggle();
/**
 * Fills the fields with this label from the top, one amount for each. Fields beyond the given
 * amounts keep their value, and more amounts than fields make the test fail.
 */
const type = async (screen: Screen, label: string, ...amounts: string[]) => {
  const fields = await screen.all(InputHarness.with({ label }));
  for (const [index, amount] of amounts.entries()) await fields[index]!.setValue(amount);
};

it('returns a deposit, unless another window has returned it meanwhile', async () => {
  const host = await localHost(features, 'pm');
  const screen = await open(host, '/transactions/deposit/return?client_id=214&lease_id=10202');
  expect(await screen.texts('[data-test=balance]')).toEqual(['$250.00', '$250.00']);
  await tick(screen, /Select all/);
  // The second amount is one cent above the $250.00 held, so a single error is expected, not two.
  await type(screen, 'To return', '150', '250.01');
  await screen.click('Mark as paid');
  expect(await screen.texts('.pkl-error')).toEqual(['$250.00 is held']);

  await type(screen, 'To return', '150', '150');
  // Of two times 250, two times 150 goes back, which leaves 200.
  expect(await screen.texts('[data-test=total], [role=status]')).toContain('Of this deposit $200.00 stays held.');
  await screen.click('Mark as paid');
  await tick(screen, /I have given/);
  await screen.click('Confirm');
  // The body is kept, because the other window is played with it further down.
  const [body] = screen.sent('POST /landlord/transactions/deposit/return');
  expect(await screen.texts('well-done-title')).toEqual(['$300.00 went back']);
  await screen.click(/Close/);
  expect(await screen.texts('[data-test=balance]')).toEqual(['$100.00', '$100.00']);

  await tick(screen, /Select all/);
  await type(screen, 'To return', '100', '100');
  await screen.click('Mark as paid');
  // The other window returns 50 from each source and names 100 as the balance, which is what is
  // held by then. The total sent with it is therefore 100.
  const sources = (body as { sources: object[] }).sources.map((source) => ({ ...source, amount: 50, balance: 100 }));
  await host.answer(
    new HttpRequest('POST', 'http://api.test/landlord/transactions/deposit/return', { ...(body as object), amount: 100, sources }),
  );
  // The screen still believes in 100 for each deposit, while the host has only 50 left. The dialog
  // is confirmed with the outdated amounts.
  await tick(screen, /I have given/);
  await screen.click('Confirm');
  // The refusal has closed the dialog: its texts stand at both amounts, and the page shows the new
  // balances.
  expect(await screen.texts('.pkl-error')).toEqual(['50.00 is held by now.', '50.00 is held by now.']);
  expect(await screen.texts('[data-test=balance]')).toEqual(['$50.00', '$50.00']);
});

it('says that a deposit went back whose account is empty then', async () => {
  const screen = await open(await localHost(features, 'pm'), '/transactions/deposit/return?client_id=211&lease_id=10101');
  await tick(screen, /Select all/);
  // The whole balance goes back, so that nothing remains to be listed afterwards.
  await type(screen, 'To return', '3100');
  await screen.click('Mark as paid');
  await tick(screen, /I have given/);
  await screen.click('Confirm');
  expect(await screen.texts('well-done-title')).toEqual(['$3,100.00 went back']);
  await screen.click(/Close/);
  // The success was read first, as the page has no account left to show once the dialog is closed.
  expect(await screen.texts('[data-test=amounts-missing] placeholder-title')).toEqual(['No liability account selected']);
});

it('gives back online what was paid online, at the cost of a bank account', async () => {
  const host = await localHost([...features, 'merchant-accounts', 'payments', 'payment-provider'], 'pm');
  // As the menu of its payment leads there.
  const screen = await open(host, '/transactions/deposit/return?client_id=211&lease_id=10101&account_id=2%7CUSD');
  // The address holds "2|USD" in its encoded form, and the page has selected that account without
  // a click.
  expect(await (await screen.get(SelectHarness.with({ label: 'Liability account' }))).value()).toBe('Pet deposit (Balance $800.00)');
  await tick(screen, /Select all/);
  await type(screen, 'To return', '800');
  await screen.click('Pay now');
  await (await screen.get(SelectHarness.with({ label: 'Bank account' }))).choose('•••• •••• •••• 1111');
  await tick(screen, /Give \$800.00 back/);
  await screen.click('Confirm');
  expect(await screen.texts('well-done-title')).toEqual(['$800.00 went back']);
  // The online way sends status 0 and the bank account as source_id. A return by hand sends status
  // 1, as the next test shows.
  expect(screen.sent('POST /landlord/transactions/deposit/return')).toMatchObject([
    { status: 0, sources: [{ params: { source_id: 201 } }] },
  ]);
});

it('records how a deposit went back that its provider can no longer give back', async () => {
  const host = await localHost([...features, 'merchant-accounts', 'payments', 'payment-provider'], 'pm');
  // Passes requests on to the real local host and changes one kind of answer: the first payment of
  // the liability list gets a refusal code. The empty object lets other answers, and an empty
  // list, through untouched.
  const answer: LocalHost['answer'] = async (request) => {
    const body = (await host.answer(request)) as { data: { attributes: Payment }[] };
    const { online } = (request.url.endsWith('/payments/liability') && body.data[0]?.attributes) || {};
    if (online) online.refund_refusal = RefundCode.InitiationTimeLimit;
    return body;
  };
  const screen = await open({ ...host, answer }, '/transactions/deposit/return?client_id=211&lease_id=10101&account_id=2%7CUSD');
  expect(await screen.texts('column-table')).toEqual([expect.stringContaining('Goes back by hand')]);
  expect(document.querySelector('[role=img][aria-label*="170 days"]')).toBeTruthy();
  await tick(screen, /Select all/);
  await type(screen, 'To return', '800');
  await screen.click('Pay now');
  // No dialog has opened, for the payment can't go back online. The way by hand, just below, still
  // works.
  expect(await screen.texts('modal-title')).toEqual([]);
  await screen.click('Mark as paid');
  await tick(screen, /I have given/);
  await screen.click('Confirm');
  expect(screen.sent('POST /landlord/transactions/deposit/return')).toMatchObject([{ status: 1 }]);
});

/** The deposit of Priya Nair is gone: only a credit of hers is held. */
async function hostWithCredit() {
  // Both records are deleted before a screen is opened, so the pages load the state that is left.
  const host = await localHost(features, 'pm');
  for (const path of ['payments/60070', '40007'])
    await host.answer(new HttpRequest('DELETE', `http://api.test/landlord/transactions/${path}`));
  return host;
}

it('pays invoices with held money, no cent of which is spent twice', async () => {
  const screen = await open(await hostWithCredit(), '/transactions/deposit/apply?client_id=215');
  await tick(screen, /Select all/);
  // Either amount would fit by itself, but together they make 150 of the 100 held, so both rows
  // show the error.
  await type(screen, 'Amount', '80', '70');
  expect(await screen.texts('.pkl-error')).toEqual(['Only $100.00 is held', 'Only $100.00 is held']);
  // Together exactly 100, which is allowed. The error must vanish from both rows, though only the
  // second amount is a different one.
  await type(screen, 'Amount', '80', '20');
  expect(await screen.texts('.pkl-error')).toEqual([]);
  await screen.click('Apply');
  expect(await screen.notices()).toEqual(['Invoices have been paid with held money']);
  expect(await screen.texts('[data-test=balance]')).toEqual(['$1,440.00', '$1,500.00']);
  // The 80 and the 20 have used up the credit.
  expect(await screen.texts('.amounts-sum p')).toEqual(['You hold no deposit and no credit for this contact.']);
  // Without an account to pay from, the remaining invoices offer no checkbox.
  expect(await screen.all(ControlCheckboxHarness.with({ label: /Rent/ }))).toEqual([]);
});

// The last value is what is held right after saving. A deposit only asks for money, so $0.00 is
// held until it is paid, while a credit counts as received at once.
it.each([
  ['a deposit, which asks for its money', '/transactions/deposit/add?client_id=214', '$0.00'],
  ['another deposit like one', '/transactions/deposit/clone/40000', '$0.00'],
  ['a credit, which is held at once', '/transactions/credits/add?client_id=214', '$33.33'],
])('writes %s', async (_what, path, held) => {
  const screen = await open(await localHost([...features, 'reconciliation'], 'pm'), path);
  await type(screen, 'Amount', '33.33');
  await screen.click('Add');
  expect(screen.url).toMatch(/^\/transactions\/\d+\/details/);
  expect(await screen.texts('[data-test=held], [data-test=total]')).toEqual(['$33.33', held]);
});

it('pays one invoice with held money, as long as there is some', async () => {
  const screen = await open(await hostWithCredit(), '/transactions/2020/details');
  const menu = await screen.get(MenuHarness.with({ ancestor: '.view-head' }));
  await menu.choose('Apply deposit');
  // One cent above the credit. The dialog names the smaller of the two balances as its limit, here
  // that of the account.
  await type(screen, 'Amount', '100.01');
  await tick(screen, /^Apply/);
  await screen.click('Apply');
  expect(await screen.texts('.pkl-error')).toEqual(['No more than $100.00 can be applied']);
  await type(screen, 'Amount', '100');
  await screen.click('Apply');
  expect(await screen.texts('[data-test=payment-description]')).toEqual(['From Credits']);
  // The credit is spent, so the menu no longer offers the entry as enabled.
  expect(await (await screen.get(MenuHarness.with({ ancestor: '.view-head' }))).entries({ isEnabled: true })).not.toContain(
    'Apply deposit',
  );
});

it('says that a credit goes with its payment, and leaves its page then', async () => {
  const screen = await open(await localHost(features, 'pm'), '/transactions/40004/details');
  await (await screen.get(MenuHarness.with({ ancestor: '[data-test=payments]' }))).choose('Delete');
  expect(await screen.texts('.cdk-overlay-pane')).toContainEqual(expect.stringContaining('The credit consists of this payment'));
  await (await screen.get(ConfirmHarness)).confirm();
  // The page of the credit has nothing to show any more once its payment is deleted, so the list
  // takes its place.
  expect(screen.url).toBe('/transactions');
});

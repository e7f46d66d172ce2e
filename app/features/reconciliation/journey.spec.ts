/*
 * Follows one payment across the accounting and reconciliation screens, against a host that runs
 * locally. An income of 500 is recorded by hand, a deposit arrives on the statement, and the two
 * are matched and then unmatched. In between it looks at whether the income can be deleted. Each
 * step builds on what the one before has left at the host.
 */
import { HttpRequest } from '@angular/common/http';
import { localHost } from '@app/core/testing/local-host';
import { feature as accounting } from '@app/features/accounting/accounting.lazy-states';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature as reconciliation } from './reconciliation.lazy-states';

const features =
  'accounting contacts files leases maintenance merchant-accounts payment-provider payments properties reconciliation search team';
/**
 * The screens of both features are needed in one router, so their landlord states are joined into
 * a single feature.
 */
const feature = { states: { landlord: [accounting, reconciliation].flatMap(({ states }) => states!.landlord!) } };

it('counts what was recorded by hand, and keeps it as long as it is matched with the statement', async () => {
  const host = await localHost(features.split(' '), 'pm');
  // Goes straight to the host, past the screen: for what happens outside the app, such as a
  // deposit or the passing of time.
  const ask = (path: string, body: object) => host.answer(new HttpRequest('POST', `http://api.test${path}`, body));
  const screen = await openScreen('/transactions/income_payment/add', { feature, host });
  await (await screen.get(ChoiceGroupHarness)).choose('General');
  await (await screen.get(InputHarness.with({ label: 'Amount' }))).setValue('500');
  await (await screen.get(SelectHarness.with({ label: 'Bank account' }))).choose('Operating | •••• 6789');
  await (await screen.get(SelectHarness.with({ label: 'Contact' }))).choose('Lakeside Legal');
  await screen.click('Add');
  // Adding has led to the page of the new income; its address is kept for mayDelete.
  const invoice = screen.url;
  // Leaves the page that is open, so whoever calls it has to go back afterwards. It gathers the
  // enabled entries of all menus there, and a disabled Delete counts as none.
  const mayDelete = async () => {
    await screen.goTo(invoice);
    const menus = await screen.all(MenuHarness);
    const entries = await Promise.all(menus.map((menu) => menu.entries({ isEnabled: true })));
    return entries.flat().includes('Delete');
  };

  // The deposit has to be there before the feed is refreshed, or the refresh would have no such
  // line to bring.
  await ask('/dev/payments/connections/1', { step: 'deposit' });
  await screen.goTo('/reconciliation/report/1/statement');
  expect((await screen.texts('reconciliation-view-general'))[0]).toContain('Accounting balance$1,700.50');
  await (await screen.get(MenuHarness.with({ trigger: /Actions/ }))).choose('Refresh feed');
  await screen.click('Confirm');
  // Moves the clock of the host on after the refresh; then the report is left and opened again, so
  // that it loads its lines anew.
  await ask('/dev/clock', { minutes: 1 });
  await screen.goTo('/');
  await screen.goTo('/reconciliation/report/1/statement');
  await screen.texts();
  const line = [...document.querySelectorAll('tr')].find(({ textContent }) => textContent.includes('Deposit at the counter'))!;
  line.querySelector<HTMLElement>('[data-test=match]')!.click();
  await screen.texts();
  // What has the very amount is on top.
  document.querySelector<HTMLElement>('list-rows tbody input')!.click();
  await screen.click('Match');
  expect(await mayDelete()).toBe(false);

  // mayDelete has gone to the income, so the report is opened again, this time with the matched
  // lines alone.
  await screen.goTo('/reconciliation/report/1/statement?match_status=matched');
  await (await screen.all(MenuHarness.with({ ancestor: 'list-rows' })))[0]!.choose('Unmatch');
  expect(await mayDelete()).toBe(true);
}, 60_000);

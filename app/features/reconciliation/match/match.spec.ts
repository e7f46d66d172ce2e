/*
 * Plays the matching of statement lines on the real screens, with a local host answering the
 * requests. One test covers a deposit made up of two payments, the other a withdrawal that the
 * books do not have yet. Both begin with openMatch, which opens a report, presses the match button
 * of one line and returns helpers that tick payments and read how far the wizard is. The amounts
 * expected here depend on the data of that host.
 */
import { HttpRequest } from '@angular/common/http';
import { localHost } from '@app/core/testing/local-host';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../reconciliation.lazy-states';

const features =
  'accounting contacts files leases maintenance merchant-accounts payment-provider payments properties reconciliation search team';

/**
 * Ids of the two payments behind the deposit. By the totals below, the first counts for $300.00
 * and the second for $200.00 of the $500.00.
 */
const [ANTENNA, PARKING] = [98_102, 98_103];

/** The wizard of a line of the report of "Operating". */
async function openMatch(line: string) {
  const host = await localHost(features.split(' '), 'pm');
  const screen = await openScreen('/reconciliation/report/1/statement', { feature, host });
  await screen.texts();
  // Reading the texts after the click serves as the wait for the screen to settle; their content
  // is not used. A selector that matches nothing throws and so ends the test.
  const press = async (selector: string, within: ParentNode = document) => {
    within.querySelector<HTMLElement>(selector)!.click();
    await screen.texts();
  };
  await press(
    '[data-test=match]',
    [...document.querySelectorAll('tr')].find(({ textContent }) => textContent.includes(line)),
  );
  return {
    host,
    screen,
    tick: (id: number) => press(`[data-test=payment-${id}] input`),
    // Puts the text of the sum and the state of the next button into one array, so that a single
    // comparison shows when the two disagree.
    state: async () => [
      ...(await screen.texts('[data-test=missing]')),
      document.querySelector<HTMLButtonElement>('[data-test=next]')!.disabled ? 'waits' : 'ready',
    ],
  };
}

it('matches a deposit with the payments that make it up, unless another window has taken one of them', async () => {
  const { host, screen, tick, state } = await openMatch('Deposit of 2 checks');
  /** In the other window. */
  const assign = (method: string) =>
    host.answer(new HttpRequest(method, 'http://api.test/reconciliation/bank_accounts/1/assign', { payments: [PARKING] }, {}));
  expect(await state()).toEqual(['Still missing $500.00', 'waits']);
  await tick(ANTENNA);
  expect(await state()).toEqual(['Still missing $200.00', 'waits']);
  await tick(PARKING);
  expect(await state()).toEqual(['Adds up $500.00', 'ready']);

  // Only the host learns of this, so the open wizard still has both payments ticked and Match
  // sends both. The refusal reloads the list, the payment drops out of it, and 500 - 300 leaves
  // $200.00 missing again.
  await assign('DELETE');
  await screen.click('Match');
  expect(await screen.texts('form > error-message')).toEqual([expect.stringContaining('not linked to Operating')]);
  expect(await state()).toEqual(['Still missing $200.00', 'waits']);

  // The payment has to be linked and back in the list before it can be ticked; with it the sum is
  // whole again and the match goes through.
  await assign('POST');
  await screen.click('Clear');
  await tick(PARKING);
  await screen.click('Match');
  expect(screen.url).toBe('/reconciliation/report/1/statement');
});

it('adds what the books lack, and chooses it', async () => {
  const { screen, state } = await openMatch('Sweep to savings');
  // The line is -180, and so is what is missing. The label carries the direction, which is why the
  // amount appears without its sign here, but with it once the line adds up.
  expect(await state()).toEqual(['Still missing $180.00', 'waits']);
  await screen.click('New transaction');
  await (await screen.get(ChoiceGroupHarness.with({ selector: '[role=dialog] *' }))).choose('General');
  await (await screen.get(SelectHarness.with({ label: 'Who gets paid' }))).choose('Lakeside Legal');
  await screen.click('Add');
  expect(await state()).toEqual(['Adds up -$180.00', 'ready']);
  await screen.click('Match');
  expect(screen.url).toBe('/reconciliation/report/1/statement');
  expect(await screen.texts('[data-test=matched-count]')).toEqual(['2 Matched']);
});

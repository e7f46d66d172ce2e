/*
 * Plays through the tax page against a local host: reading the delivery texts, downloading a form,
 * and running the menu actions with their dialogs. The pages, the guard and the services are the
 * real ones; only the printing is replaced, so that the address can be read from the mock.
 */
import { localHost } from '@app/core/testing/local-host';
import { WaitingService } from '@app/shell/waiting/waiting.service';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../../payments.lazy-states';

/**
 * Shared by the whole spec and never reset; only the first test looks at its calls.
 */
const print = vi.fn();

async function open() {
  const screen = await openScreen('/settings/payments/stripe_connect/account/tax', {
    feature,
    host: await localHost(['merchant-accounts', 'payment-provider', 'payments', 'files'], 'pm'),
    providers: [{ provide: WaitingService, useValue: { print } }],
  });
  // `place` counts the menus from 0 in the order of the rows.
  const choose = async (place: number, entry: string) => (await screen.all(MenuHarness))[place]!.choose(entry);
  return { screen, choose, delivery: () => screen.texts('[data-test=delivery]') };
}

const [ELECTRONIC, POST] = ['Forms are delivered electronically', 'Forms are sent by post'];

it('gives the form of the one entity that has one, and switches between the ways of delivery', async () => {
  const { screen, choose, delivery } = await open();
  await screen.click('Form 1099-K');
  // The entity id is part of the address, which shows that the form belongs to the first row.
  expect(print.mock.calls[0]![0]).toMatch(/acct_maple_holdings\/tax_forms\/\w+\/download$/);
  expect(await delivery()).toEqual([ELECTRONIC, POST]);

  await choose(0, 'Disable electronic delivery');
  await (await screen.get(ConfirmHarness)).confirm();
  // The new text also proves the reload, as the rows are drawn from the loaded accounts.
  expect(await delivery()).toEqual([POST, POST]);
  await choose(1, 'Enable electronic delivery');
  await screen.click('Agree');
  expect(await delivery()).toEqual([POST, ELECTRONIC]);
});

it('confirms the tax information, with a new number if there is one, and asks about the delivery afterwards', async () => {
  const { screen, choose, delivery } = await open();
  await choose(1, 'Confirm tax information');
  await screen.click('Change');
  await screen.click('Confirm');
  // "Change" enabled the empty number, so confirming is held back by that one error.
  expect(await screen.texts('[role=dialog] .pkl-error')).toEqual(['Required field']);
  await (await screen.get(InputHarness.with({ label: 'EIN' }))).setValue('74-3920156');
  await screen.click('Confirm');
  await screen.click('Not now');
  expect(await screen.texts('badge')).toEqual(['Tax information confirmed', 'Tax information confirmed']);
  // Declining the second dialog leaves the delivery as it was, though the confirmation stands.
  expect(await delivery()).toEqual([ELECTRONIC, POST]);
  // The array has to match in length, so exactly one update was sent; fields besides `tax_id` are
  // ignored.
  expect(screen.sent('POST /payments/stripe_connect/account/acct_oak_trust/verification')).toMatchObject([
    { company: { tax_id: '74-3920156' } },
  ]);
});

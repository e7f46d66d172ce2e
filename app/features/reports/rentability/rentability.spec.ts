/*
 * Buys a rent report on the page itself, with only `checkoutProduct` replaced. Each case chooses a
 * home, pays, and compares the link in the success text; at the end the host is asked for the new
 * file.
 */
import { HttpRequest } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { type LocalHost, localHost } from '@app/core/testing/local-host';
import { CheckoutApi } from '@app/features/payments/api/checkout.api';
import { CheckoutService } from '@app/features/payments/api/checkout.service';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../reports.lazy-states';

const FEATURES = [
  ...['accounting', 'contacts', 'documents', 'file-manager', 'files'],
  ...['leases', 'payment-provider', 'payments', 'properties', 'rentability'],
];

/** As the dialog of the checkout does it, with a card that is typed there. */
function payByCard({ answer }: LocalHost): number[] {
  // Handed out while still empty. The mock fills the same array later, which is how the test sees
  // the amounts.
  const paid: number[] = [];
  // Put on the prototype, so it also catches the instance that the page gets by injection.
  vi.spyOn(CheckoutService.prototype, 'checkoutProduct').mockImplementation(async ({ product }) => {
    const checkoutApi = TestBed.inject(CheckoutApi);
    const checkout = await checkoutApi.checkout(product);
    const card = { key: 'pk_local_keystead', name: 'Ann Lee', last4: '4242', exp_month: 12, exp_year: 2098 };
    // The card has to be stored first, because `authorize` names it by the id of this answer.
    const { id } = (await answer(new HttpRequest('POST', 'http://api.test/dev/payments/methods', card))) as { id: string };
    await checkoutApi.authorize(checkout, { payment_method: id });
    await checkoutApi.capture(checkout);
    // Reached only if checkout, authorization and capture have all gone through.
    paid.push(checkout.amount);
    return true;
  });
  return paid;
}

// A `null` unit means that the page has to fill in the only one by itself. An `undefined` link
// means that the text has none, as for an owner.
it.each([
  ['pm', 'Maple Court', '1A', 'unit attachments', '/units/10201/property/102/view/profile'],
  ['pm', 'Oak House', null, 'property', '/property/101/view/profile'],
  ['owner', 'Oak House', null, undefined, undefined],
])('sells %s a report on %s, and says where it is', async (name, property, unit, link, address) => {
  const host = await localHost(FEATURES, name);
  const paid = payByCard(host);
  const screen = await openScreen('/reports/rentrange/purchase', { feature, host });
  await (await screen.get(SelectHarness.with({ label: 'Property' }))).choose(property);
  if (unit) await (await screen.get(SelectHarness.with({ label: 'Unit' }))).choose(unit);
  // The price comes with the configuration, which tests have none of.
  document.querySelector<HTMLElement>('[data-test=purchase]')!.click();
  // The click starts a chain of promises that nobody here can await, so this asks until the amount
  // is there.
  await vi.waitFor(() => expect(paid).toEqual([5.41]));
  expect(await screen.texts('[data-test=title]')).toEqual(['Hurray! You have successfully purchased the report!']);
  const found = document.querySelector('[data-test=description] a');
  // Cuts off scheme and host if there are any, so that only the path is compared.
  expect([found?.textContent?.trim(), found?.getAttribute('href')?.replace(/^.*\/\/[^/]*/, '')]).toEqual([link, address]);

  const { data } = (await host.answer(new HttpRequest('GET', 'http://api.test/files?filter[search]=Rentability'))) as { data: unknown[] };
  expect(data).toHaveLength(1);
});

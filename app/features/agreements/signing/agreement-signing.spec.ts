/*
 * Walks an owner through the signing screen at a narrow width, from the terms to the sent
 * signature, and then opens the same agreement again to see that it can only be read and closed.
 */
import { localHost } from '@app/core/testing/local-host';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../agreements.lazy-states';

// Replaces the drawing library with empty methods, as the test types its signature and draws
// nothing.
vi.mock('signature_pad', () => ({
  default: class {
    addEventListener(): void {}
    clear(): void {}
    off(): void {}
  },
}));

const features = 'agreements contacts documents feed files leases messenger owner-agreements properties team timeline'.split(' ');

async function open(id: number) {
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue({ scale: () => undefined } as never);
  return openScreen(`/agreement/${id}/terms`, { feature, host: await localHost(features, 'owner'), width: 375 });
}

it('takes a signature with the consent, and nothing of the terms', async () => {
  const screen = await open(4);
  expect(await screen.texts('[data-test=owners], agreement-property-table tbody th')).toEqual(['Owners', 'Fairview House']);
  await screen.click('Continue');
  // The reader's own entry is hidden while they can sign, so only the other owner is listed.
  expect(await screen.texts('[data-po=owner-item] b')).toEqual(['Julian Whitfield']);
  await screen.click('Type signature');
  await (await screen.get(InputHarness.with({ label: 'Initials' }))).setValue('GW');
  await (await screen.get(InputHarness.with({ label: 'Full name' }))).setValue('Grace Whitfield');
  await screen.click('Sign the agreements');
  // Without the consent ticked, the button must send nothing. The same click after ticking it does
  // send.
  expect(screen.sent('POST /owner/agreements/4/sign')).toEqual([]);
  document.querySelector<HTMLInputElement>('control-checkbox input')!.click();
  await screen.click('Sign the agreements');
  await expect.poll(() => screen.url).toBe('/');
  // The exact list of keys makes the test fail if anything else of the agreement slips into the
  // request.
  expect(Object.keys(screen.sent('POST /owner/agreements/4/sign')[0]!)).toEqual(['signature', 'templates']);

  // Read again, it has nothing more to sign.
  await screen.goTo('/agreement/4/terms');
  await screen.click('Continue');
  expect(await screen.texts('e-signature-main, control-checkbox')).toEqual([]);
  await screen.click('Close');
});

import { localHost } from '@app/core/testing/local-host';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../leases.lazy-states';
import './notice-send.component';

const features = [
  ...['accounting', 'agreements', 'contacts', 'documents', 'equipment', 'files', 'inspections', 'leases', 'messenger', 'notices'],
  ...['properties', 'team', 'timeline'],
];

async function open(path: string) {
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe() {}
      disconnect() {}
    },
  );
  const screen = await openScreen(path, { feature, host: await localHost(features, 'landlord') });
  const mayBeSent = () => !document.querySelector<HTMLButtonElement>('[data-test=next]')!.disabled;
  const choose = async () => {
    await expect.poll(() => screen.texts('document-card')).not.toEqual([]);
    document.querySelector<HTMLElement>('document-select-template input')!.click();
    await expect.poll(() => screen.texts('[data-test=agreement-name]')).toHaveLength(1);
  };
  return { screen, choose, mayBeSent };
}

it('sends a template to the tenant of the address, unless it is closed', async () => {
  const { screen, choose, mayBeSent } = await open('/notice?tenant_id=102');
  expect([document.querySelector('upload-files'), mayBeSent()]).toEqual([null, false]);
  await choose();
  document.querySelector<HTMLElement>('[data-test=remove-template]')!.click();
  await (await screen.get(ConfirmHarness)).decline();
  expect(await screen.texts('[data-test=agreement-name]')).toHaveLength(1);
  document.querySelector<HTMLElement>('[data-test=remove-template]')!.click();
  await (await screen.get(ConfirmHarness)).confirm();
  await expect.poll(() => screen.texts('[data-test=agreement-name]')).toEqual([]);
  expect(mayBeSent()).toBe(false);

  await choose();
  // The landlord has no signature yet.
  document.querySelector<HTMLInputElement>('[name=is_default_signature_enabled] input, input[name=is_default_signature_enabled]')!.click();
  await expect.poll(mayBeSent, { timeout: 10_000 }).toBe(true);
  await screen.click('Send');
  expect(screen.sent('POST /landlord/notices')).toMatchObject([{ tenant_id: 102, files: [] }]);
  await expect.poll(() => screen.url).not.toContain('/notice');
});

it('sends nothing to a tenant without an address, and offers to add one', async () => {
  const { screen, choose, mayBeSent } = await open('/notice?tenant_id=106');
  await choose();
  expect(await screen.texts('explanation-banner-description')).toEqual(['Selected tenant can not receive notice.']);
  expect([await screen.texts('[data-test=add-email]'), mayBeSent()]).toEqual([['Add email address'], false]);
});

it('asks for a tenant before it shows leases', async () => {
  const { screen } = await open('/notice');
  expect(await screen.texts('lease-select')).toEqual([]);
});

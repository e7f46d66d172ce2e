import { localHost } from '@app/core/testing/local-host';
import { refusal } from '@app/core/testing/played-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from './account-settings.lazy-states';
import { landlordChoices, chosenTypes } from './export/export-choices';

const features = ['account-settings', 'accounting', 'multi-accounts', 'on-boarding', 'verification'];
const open = async (page: string, name: string, changes = {}, options = {}) =>
  openScreen(`/settings/account/${page}`, { feature, host: await localHost(features, name, changes), ...options });

it.each([
  ['pm', ['Account details', 'Email address', 'Password', 'Address', 'Additional settings', 'Account mode', 'Delete account']],
  ['member', ['Account details', 'Email address', 'Password', 'Address']],
  ['tenant', ['Account details', 'Email address', 'Password', 'Additional settings', 'Delete account']],
  ['pro', ['Account details', 'Email address', 'Password', 'Address', 'Additional settings', 'Delete account']],
])('has for %s the sections that are theirs', async (name, titles) => {
  const screen = await open('profile', name);
  expect(await screen.texts('settings-fieldset-title')).toEqual(titles);
});

it('offers nothing to save once the old value is back, and keeps what could not be saved', async () => {
  const screen = await open('profile', 'pm', {}, { answers: { 'PATCH /common/account': refusal(500) } });
  const [update] = await screen.all(ButtonHarness.with({ name: 'Update' }));
  const name = await screen.get(InputHarness.with({ label: 'First name' }));
  await name.setValue('Mark');
  expect(await update!.isDisabled()).toBe(false);
  await name.setValue('Marcus');
  expect(await update!.isDisabled()).toBe(true);
  await name.setValue('Mark');
  await update!.click();
  expect([await name.value(), await update!.isDisabled(), screen.sent('PATCH /common/account')]).toEqual([
    'Mark',
    false,
    [{ firstName: 'Mark' }],
  ]);
});

it('shows a notification as it is stored after a save has failed', async () => {
  const screen = await open('notifications', 'tenant', {}, { answers: { 'PATCH /common/notifications': refusal(500) } });
  const failed = await screen.get(SwitchHarness.with({ selector: '[data-test=payments_failed-email]' }));
  await failed.toggle();
  expect([await failed.isOn(), screen.sent('PATCH /common/notifications')]).toEqual([
    true,
    [{ payments_failed: { actions: { email: false } } }],
  ]);
});

it('asks on a phone, too, how often only for what somebody is told of', async () => {
  const screen = await open('notifications', 'landlord', {}, { width: 375 });
  document.querySelector<HTMLElement>('[data-test=leads]')!.click();
  const frequency = await screen.get(SelectHarness.with({ label: 'Frequency' }));
  const before = await frequency.isDisabled();
  for (const action of await screen.all(SwitchHarness)) {
    if (await action.isOn()) await action.toggle();
  }
  expect([before, await frequency.isDisabled()]).toEqual([false, true]);
});

it.each([
  ['all', {}, 14],
  ['none of what a switched-off section hides', { property: false, tenants_messenger: false }, 8],
])('exports %s', (_what, changes, count) => {
  const on = Object.fromEntries(
    landlordChoices.flatMap(({ key, parts = [] }) => [key, ...parts.map((part) => part.key)]).map((key) => [key, true]),
  );
  expect(chosenTypes(landlordChoices, { ...on, ...changes })).toHaveLength(count);
});

it('asks for a reason before it goes on, and leads whoever stays back to where they were', async () => {
  const screen = await open('cancel?redirectUrl=/feed', 'roommate');
  await screen.click('Cancel and lose access');
  await screen.click('Continue');
  expect([await screen.texts('.pkl-error'), screen.sent('PUT /common/account/delete')]).toEqual([['Required field', 'Required field'], []]);
  await screen.click('Keep my account');
  expect(screen.url).toBe('/feed');
});

it('goes on to the page that asked for the second step once it is on, however the backup codes are closed', async () => {
  const answers = { 'POST /common/two_factor': { backup_codes_file: { file_url: 'http://api.test/codes' } } };
  const screen = await open('security?redirectUrl=/feed', 'landlord', {}, { answers });
  await screen.click('Enable');
  await vi.waitFor(async () =>
    expect(await screen.texts('[data-test=unlinking-note]')).toEqual([expect.stringContaining('Grace Whitfield')]),
  );
  await (await screen.get(InputHarness.with({ label: 'Code' }))).setValue('123456');
  const [, enable] = await screen.all(ButtonHarness.with({ name: 'Enable' }));
  await enable!.click();
  document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', keyCode: 27, bubbles: true }));
  await vi.waitFor(() => expect(screen.url).toBe('/feed'));
});

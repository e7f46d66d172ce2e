/*
 * Runs the website settings screens against a local host that plays the server, and checks what
 * the user sees as well as which requests went out. Each test opens one tab through a shared
 * helper, works the controls through harnesses and reads the texts again. The order of steps
 * matters within a test, because the played host keeps what earlier steps changed.
 */
import { localHost } from '@app/core/testing/local-host';
import { refusal } from '@app/core/testing/played-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from './website.lazy-states';

const features = ['websites', 'listings', 'properties', 'files', 'contacts', 'accounting', 'team', 'applications', 'screenings'];

/**
 * `name` picks the account played, `answers` replaces single replies of the host, and `changes`
 * alters the account before the screen opens.
 */
const open = async (tab: string, name = 'landlord', answers = {}, changes = {}) =>
  openScreen(`/settings/website/${tab}`, { feature, host: await localHost(features, name, changes), answers });

type Page = Awaited<ReturnType<typeof open>>;
const activation = (screen: Page) => screen.get(SwitchHarness.with({ label: 'Activate the Listing Website' }));

it('offers the tabs that the site has, and closes it only after a question', async () => {
  const screen = await open('domain');
  const tabs = () => screen.texts('[role=tab]');
  expect(await tabs()).toEqual(['Domain', 'Configuration', 'Team & contact info']);
  const site = await activation(screen);
  await site.toggle();
  await screen.click('No');
  // After “No” the switch is on again and no request has left the page.
  expect([await site.isOn(), screen.sent('PUT /listing_website/1/deactivate')]).toEqual([true, []]);
  await site.toggle();
  await screen.click('Yes, I’m sure');
  // Closing the site takes the other two tabs away at once, without opening the page anew.
  expect([await site.isOn(), await tabs(), await screen.texts('[data-test=inactive]')]).toEqual([false, ['Domain'], [expect.any(String)]]);
});

it('puts a refused activation back', async () => {
  // The empty `website` starts this account without an active site, so the toggle asks for
  // activation, which the host refuses with a 500.
  const screen = await open('domain', 'pm', { 'PUT /listing_website/2/activate': refusal(500) }, { settings: { website: {} } });
  const site = await activation(screen);
  await site.toggle();
  // The switch must end where it started, not where the click put it.
  expect(await site.isOn()).toBe(false);
});

it('says at the field why a name can’t be had', async () => {
  const screen = await open('domain');
  const name = await screen.get(InputHarness.with({ label: 'Name' }));
  const update = await screen.get(ButtonHarness.with({ name: 'Update' }));
  await name.setValue('app');
  await update.click();
  // A refused name gives exactly one message, shown at the field instead of a general notice.
  expect(await screen.texts('.pkl-error')).toEqual(['This name is taken. Please choose another one.']);
  await name.setValue('bennett-homes');
  await update.click();
  // The accepted name appears in the address, and the button is disabled again once it is saved.
  expect([await screen.texts('[data-test=address]'), await update.isDisabled()]).toEqual([
    [expect.stringContaining('//bennett-homes.')],
    true,
  ]);
});

it('hands a domain to the staff, and asks before the site returns to its subdomain', async () => {
  const screen = await open('domain', 'pm');
  const kind = await screen.get(ChoiceGroupHarness.with({ name: 'domain-type' }));
  await kind.choose('Custom');
  await (await screen.get(InputHarness.with({ label: 'Domain' }))).setValue('www.reed-homes.example');
  await screen.click('Send for review');
  expect(await screen.texts('[data-test=domain-status]')).toEqual(['Under review']);
  expect(await screen.texts('[data-test=name-servers] code')).toHaveLength(4);
  // The way back is tried twice: “No” must leave the domain under review, and “Yes” must remove
  // its status altogether.
  await kind.choose('Free');
  await screen.click('No');
  expect(await screen.texts('[data-test=domain-status]')).toEqual(['Under review']);
  await kind.choose('Free');
  await screen.click('Yes, I’m sure');
  expect(await screen.texts('[data-test=domain-status]')).toEqual([]);
});

it('keeps contact persons at once, and who is shown only on “Update”', async () => {
  const screen = await open('contact');
  await screen.click('Add a contact person');
  const fields = async (first: string, last: string) => {
    await (await screen.get(InputHarness.with({ label: 'First name' }))).setValue(first);
    await (await screen.get(InputHarness.with({ label: 'Last name' }))).setValue(last);
    await screen.click('Create');
  };
  // The one-letter first name is refused with a single error. The form stays open, so the same
  // fields can be filled again.
  await fields('A', 'Lindner');
  expect(await screen.texts('.pkl-error')).toHaveLength(1);
  await fields('Anna', 'Lindner');
  // A new person is added at the end of the list, hence the look at the last name.
  expect((await screen.texts('[data-test=contact-name]')).at(-1)).toBe('Anna Lindner');

  await (await screen.get(SwitchHarness.with({ label: 'Show: Nina Castillo' }))).toggle();
  // Toggling who is shown is held back in the form; the request goes out with the button.
  expect(screen.sent('PATCH /listing_website/1')).toEqual([]);
  // Several buttons can bear this name, and the first one on the screen is the one meant here.
  await (await screen.all(ButtonHarness.with({ name: 'Update' })))[0]!.click();
  expect(screen.sent('PATCH /listing_website/1')).toHaveLength(1);
});

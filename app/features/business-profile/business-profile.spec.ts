/*
 * Drives the business profile screens against a played host and checks both what the user reads
 * and which requests go out. The open helper starts a settings page as a named user, and single
 * answers of the host can be replaced, as the refused GET shows. Requests are then counted or
 * compared by method and path. The last case needs no screen: it builds the services form directly
 * and watches its controls react to a change of category.
 */
import { localHost } from '@app/core/testing/local-host';
import { refusal } from '@app/core/testing/played-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { ProfessionalCategory, ProfessionalPlumbing } from '@app/features/professional-categories/api/professional-category';
import { BusinessProfileConfig } from './api/business-profile-config';
import { ProfessionalServicesForm } from './api/professional-services-form';
import { feature } from './business-profile.lazy-states';

const features = ['account-settings', 'accounting', 'contacts', 'files', 'on-boarding', 'verification'];
/**
 * The keys of answers are a method and a path, such as 'GET /professional/profile'. Left empty,
 * the host replies with what it holds for the named user.
 */
const open = async (page: string, name: string, answers = {}) =>
  openScreen(`/settings/business/${page}`, { feature, host: await localHost(features, name), answers });

it('gives an address to whoever has none, without opening the page there', async () => {
  const screen = await open('profile', 'applicant');
  expect((await screen.texts('[data-test=public-page]'))[0]).toMatch(/is closed/);
  // Nothing is clicked before this, so opening the screen is what sends the address. The body
  // holds the subdomain alone, lower-case letters followed by digits, and the page still reads as
  // closed.
  expect(screen.sent('PATCH /professional/profile')).toEqual([{ subdomain: expect.stringMatching(/^[a-z]+\d+$/) }]);
  await screen.goTo('/settings/business/job_preferences');
  // Still one GET after the second tab has opened: both tabs work from the same loaded profile.
  expect(screen.sent('GET /professional/profile')).toHaveLength(1);
});

it('says when the profile could not be loaded', async () => {
  const screen = await open('profile', 'pro', { 'GET /professional/profile': refusal(500) });
  expect(await screen.texts('record-failure button')).toEqual(['Try again']);
});

it('offers to save what has changed, until it is saved', async () => {
  const screen = await open('profile', 'pro');
  const update = await screen.get(ButtonHarness.with({ name: 'Update', ancestor: 'business-profile-address' }));
  const zip = await screen.get(InputHarness.with({ label: 'Zip/Postal Code' }));
  expect(await update.isDisabled()).toBe(true);
  await zip.setValue('78704');
  await update.click();
  // Of all the address fields only the edited zip is sent, and the button is disabled again
  // because the saved value now counts as the stored one.
  expect([await update.isDisabled(), screen.sent('PATCH /professional/profile')]).toEqual([true, [{ zip: '78704' }]]);
});

it('takes jobs in one to ten zip codes, and closes the public page at once', async () => {
  const screen = await open('job_preferences', 'pro');
  const rows = () => screen.texts('form-list [role=group] h3');
  const add = () => screen.all(ButtonHarness.with({ name: 'Add zip code' }));
  // The button is looked up anew in each round because it is gone once the limit is reached. Below
  // the limit it is there, which is what the non-null assertion relies on.
  while ((await rows()).length < BusinessProfileConfig.MAX_ZIP_ITEMS) await (await add())[0]!.click();
  expect(await add()).toHaveLength(0);
  await (await screen.get(SwitchHarness.with({ selector: '[data-test=activate-profile]' }))).toggle();
  expect((await screen.texts('[data-test=public-page]'))[0]).toMatch(/is closed/);
});

it('asks for own words where the lists have none, and for new services with a new category', () => {
  const { formGroup } = new ProfessionalServicesForm({
    category: ProfessionalCategory.Plumbing,
    subcategories: [ProfessionalPlumbing.PoolServices],
    description: 'x'.repeat(1001),
  });
  const { category, description, other_text, subcategories } = formGroup.controls;
  // Pool services is on the plumbing list, so no own words are asked for, and 1001 characters are
  // too many for a description.
  expect([other_text.enabled, description.valid]).toEqual([false, false]);
  category.setValue(ProfessionalCategory.Other);
  // The chosen services belonged to plumbing, so a new category empties them.
  expect([other_text.enabled, subcategories.value]).toEqual([true, []]);
  category.setValue(ProfessionalCategory.Cleaning);
  expect(other_text.enabled).toBe(false);
});

/*
 * Runs the search preferences screen against a local host and checks both the messages shown and
 * the requests sent. A single test walks through one continuous visit, so each step relies on the
 * state left by the one before.
 */
import { localHost } from '@app/core/testing/local-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { GeoHarness } from '@app/ui/forms/address/testing/geo.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../applications.lazy-states';
import { RenterProfileRoute } from '../api/renter-profile-route';

/**
 * The key by which the test asks the screen for the saves sent so far.
 */
const PATCH = 'PATCH /tenant/nestora';
const open = async () =>
  openScreen(RenterProfileRoute.SearchPreferences, { feature, host: await localHost(['on-boarding', 'geocode', 'files'], 'tenant') });

it('is public only around an address from the list, and keeps everything while it is off', async () => {
  const screen = await open();
  const isPublic = await screen.get(SwitchHarness.with({ label: "I'm looking for a new place" }));
  await isPublic.toggle();
  await screen.click('Update');
  // Switching the profile on makes the address required, so the update stops at the form and no
  // request goes out.
  expect([await screen.texts('.pkl-error'), screen.sent(PATCH)]).toEqual([['Required field'], []]);

  const address = await screen.get(GeoHarness);
  // Typed text without a choice from the list has no city, so it passes the required check but
  // fails the second validator.
  await address.type('Main');
  await screen.click('Update');
  expect(await screen.texts('.pkl-error')).toEqual(['Choose an address from the list']);
  await address.type('Main Street');
  await address.choose(0);
  // The comma shows that both city and state arrived with the choice, since the town joins only
  // the parts that exist.
  expect(await screen.texts('[data-test=town]')).toEqual([expect.stringContaining(', ')]);
  const [beds] = await screen.all(ChoiceGroupHarness);
  await beds!.choose('1');
  // Choosing 1 and then 3 selects the range between them, which is why 1, 2 and 3 are expected
  // further down.
  await beds!.choose('3');
  await (await screen.get(InputHarness.with({ label: 'Smallest area' }))).setValue('850');
  await screen.click('Update');
  const [sent] = screen.sent(PATCH);
  // The price was never touched, yet both limits are sent, because nothing had been stored for
  // them.
  expect(sent).toMatchObject({ is_enabled: 1, min_size: 850, min_price: 0, max_price: 5000, city: expect.any(String) });

  await isPublic.toggle();
  await screen.click('Update');
  await isPublic.toggle();
  expect(await (await screen.get(ChoiceGroupHarness)).chosen()).toEqual(['1', '2', '3']);
  expect(await (await screen.get(GeoHarness)).value()).toContain('Main Street');
  await screen.click('Update');
  // The first save is skipped. The two later ones carry the switch alone, which shows that turning
  // the profile off neither clears nor resends the address and beds.
  expect(screen.sent(PATCH).slice(1)).toEqual([{ is_enabled: 0 }, { is_enabled: 1 }]);
  // After a save nothing differs from the stored state, so there is nothing left to update.
  expect(await (await screen.get(ButtonHarness.with({ name: 'Update' }))).isDisabled()).toBe(true);
});

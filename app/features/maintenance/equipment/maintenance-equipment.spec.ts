/*
 * Walks through adding a piece of equipment from the request's page, from the button to the modal
 * and back to the longer list.
 */
import { localHost } from '@app/core/testing/local-host';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../maintenance.lazy-states';

const features = [
  ...['maintenance', 'properties', 'contacts', 'equipment', 'leases', 'messenger', 'files', 'team'],
  ...['accounting', 'inspections', 'calendar', 'timeline'],
];

it('adds a piece to those that a request names already', async () => {
  const screen = await openScreen('/maintenance/1224/view', { feature, host: await localHost(features, 'pm') });
  const pieces = () => screen.texts('[data-test=equipment-item] a');
  expect(await pieces()).toHaveLength(2);
  await screen.click('Add equipment');
  const select = await screen.get(PickerHarness.with({ label: 'Equipment' }));
  const chosen = await select.value();
  // Picks an option that is not chosen yet, as choosing a present one would not add a third piece.
  const free = (await select.options()).find((option) => !chosen.includes(option));
  await select.choose(free!);
  await select.close();
  await screen.click('Save');
  // Polls because the page reloads its request after the modal has closed.
  await expect.poll(pieces).toHaveLength(3);
});

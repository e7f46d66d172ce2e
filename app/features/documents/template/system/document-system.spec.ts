/*
 * Walks from the list of forms to the use of one of them, with the module's own route states and a
 * local host. It covers the link between the pages: the state chosen in the view has to reach the
 * address, the text and then the lease question.
 */
import { localHost } from '@app/core/testing/local-host';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { states } from '../template.states';
import './document-system-list.component';
import './document-system-view.component';
import '../use/document-movein.component';

const open = async (path: string) =>
  openScreen(path, {
    feature: { states: { landlord: states } },
    host: await localHost(['documents', 'files', 'leases', 'properties'], 'pm'),
  });

it('shows a form as it reads in one state, and another one in its place', async () => {
  const screen = await open('/documents/system');
  await screen.click('Residential lease agreement');
  const display = await screen.get(SelectHarness.with({ label: 'Display' }));
  expect([await display.value(), await display.options()]).toEqual(['All states', ['All states', 'North Carolina']]);
  expect(await screen.texts('[data-test=disclaimer]')).toEqual([]);

  await display.choose('North Carolina');
  // The group id 5001 stays and only the state is added, which shows that the form was switched in
  // place.
  expect(screen.url).toBe('/documents/system/5001/view?state=NC');
  expect(await screen.texts('[data-test=disclaimer], [data-test=author]')).toEqual(['Keystead', expect.stringContaining('two months')]);

  // It is used for the leases of that state.
  await screen.click('Use');
  // Polled, because the click returns before the navigation has to be done.
  await expect.poll(() => screen.url).toBe('/documents/movein?state=NC');
  await expect.poll(() => screen.sent('GET /landlord/leases/for_select')).toHaveLength(1);
});

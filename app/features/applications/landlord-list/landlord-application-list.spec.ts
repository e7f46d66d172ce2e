/*
 * Checks two landlord screens against a local host: the list under a filter given in the address,
 * and the first step of the wizard that creates an application.
 */
import { localHost } from '@app/core/testing/local-host';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../applications.lazy-states';

const features = [
  ...['accounting', 'applications', 'contacts', 'documents', 'files', 'leases', 'listings', 'merchant-accounts', 'messenger'],
  ...['payment-provider', 'payments', 'properties', 'screening-bureaus', 'screenings'],
];
const open = async (address: string) => openScreen(address, { feature, host: await localHost(features, 'pm') });

it('shows who applies for each home, by what the landlord calls their status', async () => {
  // The status key is repeated, once for each value, since that filter takes several.
  const screen = await open('/applications?statuses=new&statuses=accepted&search=lind');
  expect(await screen.texts('[data-test="Grace Lindqvist"] [data-test=note]')).toEqual(['with Paul Lindqvist']);
  expect(await screen.texts('td[data-test=status]')).toEqual(['In review', 'In review']);
  expect(document.body.textContent).toContain('Maple Court, Unit 4A');
  expect(document.body.textContent).toContain('( 2 Applications )');
});

it('begins one application, with which a reload goes on', async () => {
  const screen = await open('/applications/wizard');
  await (await screen.get(SelectHarness.with({ label: 'Property' }))).choose('Cedar Row');
  await (await screen.get(SelectHarness.with({ label: 'Unit' }))).choose('12');
  await screen.click('Next');
  // Creating the application and showing the next step may take longer than the one second that
  // waitFor allows by default, hence ten.
  await vi.waitFor(async () => expect(await screen.texts('ks-wizard-step [data-test=title]')).toEqual(['Applicant information']), 10_000);
  // The id in the address is what a reload finds the application by.
  expect(screen.url).toMatch(/^\/applications\/wizard\?id=\d+$/);
  // Exactly one request means that moving to the next step has not created a second application.
  expect(screen.sent('POST /applications')).toHaveLength(1);
});

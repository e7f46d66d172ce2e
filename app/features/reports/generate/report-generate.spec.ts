/*
 * Tries the generate page as a user meets it, with a local host answering the requests. Each test
 * opens a report through `open`, acts on it through harnesses, and then compares the texts on the
 * screen or the requests that were sent.
 */
import { localHost } from '@app/core/testing/local-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../reports.lazy-states';

/**
 * `type` goes into the address as it stands, so it may bring a query along, as in
 * `provider_statement?provider_id=203`.
 */
const open = async (type: string) =>
  openScreen(`/reports/generate/${type}`, {
    feature,
    host: await localHost(['accounting', 'contacts', 'exports', 'files', 'leases', 'properties', 'reports'], 'pm'),
  });

it('asks the host again after each filter, and for no sub-category of another category', async () => {
  const screen = await open('property_expense_report');
  expect(await screen.texts('h1')).toEqual(['Property expenses']);
  const select = (label: string) => screen.get(SelectHarness.with({ label }));
  await (await select('Property')).choose('Maple Court');
  // A function, so that each call reads the requests sent up to that moment.
  const asked = () => screen.sent('GET /landlord/reports/generate/property_expense_report/filters') as Record<string, string>[];
  // Opening the page asks with `is_default` alone. The choice of a property asks again, now with
  // the accounting type too, which the test never chose itself.
  expect(asked()).toEqual([{ is_default: '1' }, expect.objectContaining({ property_id: '102', accounting_type: 'accrual' })]);

  const [category] = await (await select('Category')).options();
  await (await select('Category')).choose(category!);
  // Counted after the category is chosen, so the last expectation is about the switch alone:
  // grouping changes how rows are shown and must not ask for filters again.
  const count = asked().length;
  await (await screen.get(SwitchHarness.with({ label: 'Combine by' }))).toggle();
  expect(asked()).toHaveLength(count);
});

it('begins with what the address names', async () => {
  const screen = await open('provider_statement?provider_id=203');
  expect(await (await screen.get(SelectHarness.with({ label: 'Service Pro' }))).value()).toBe('Austin Water Works');
  expect(await (await screen.get(ButtonHarness.with({ name: 'Preview' }))).isDisabled()).toBe(false);
});

it('offers a preview of one property alone, and asks for the kind of file', async () => {
  const screen = await open('property_expense_report');
  const preview = await screen.get(ButtonHarness.with({ name: 'Preview' }));
  const note = () => screen.texts('[data-test=preview-note]');
  expect([await preview.isDisabled(), await note()]).toEqual([true, ['Preview is only available per property.']]);
  await screen.click('Download');
  expect(await screen.texts('[role=dialog] h3')).toEqual(['Generate one zip file for all property reports?']);
  await screen.click('Confirm');
  // The list has exactly one entry, so a second request from either click would fail the test as
  // well.
  expect(screen.sent('POST /landlord/reports/generate/property_expense_report')).toEqual([
    expect.objectContaining({ export_type: 'xlsx', generate_in_one_file: false, accounting_type: 'accrual' }),
  ]);

  await (await screen.get(SelectHarness.with({ label: 'Property' }))).choose('Maple Court');
  // `note` searches anew and finds nothing, hence the empty list.
  expect([await preview.isDisabled(), await note()]).toEqual([false, []]);
});

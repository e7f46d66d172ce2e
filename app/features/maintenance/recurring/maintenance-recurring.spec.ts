/*
 * Drives the recurring screens through the real routes against a local host, from the wizard and
 * the list to ending, deleting and creating from a request. Each test opens a path, acts through
 * harnesses and then checks the address, the texts and the notices. Titles, ids and counts come
 * from the host's sample data, so a change there can break these tests without a change in the
 * screens.
 */
import { localHost } from '@app/core/testing/local-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { ControlCheckboxHarness } from '@app/ui/forms/checkbox/testing/control-checkbox.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { DatePickerHarness } from '@app/ui/forms/dates/testing/date-picker.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../maintenance.lazy-states';

/**
 * The features whose data the local host is given, beyond maintenance itself, since series refer
 * to properties, equipment and more.
 */
const features = [
  ...['maintenance', 'properties', 'contacts', 'equipment', 'leases', 'messenger', 'files', 'team'],
  ...['accounting', 'inspections', 'calendar'],
];

/**
 * Opens a path as the pm host, with optional changes to its data, and returns shortcuts that look
 * up a control by its label. They search at each call, so they also find controls of a step or
 * modal that opened later.
 */
async function open(path: string, changes = {}) {
  const screen = await openScreen(path, { feature, host: await localHost(features, 'pm', changes) });
  // Dates are counted from the current year so that they stay in the future whenever the tests
  // run.
  const year = new Date().getFullYear();
  return {
    screen,
    select: (label: string) => screen.get(SelectHarness.with({ label })),
    choose: async (label: string, text: string) => (await screen.get(PickerHarness.with({ label }))).choose(text),
    title: () => screen.get(InputHarness.with({ label: 'Title' })),
    /** So many years from now. */
    setDate: async (label: string, day: string, years: number) =>
      (await screen.get(DatePickerHarness.with({ label }))).setDate(`${day}/${year + years}`),
  };
}

it('plans a service in three steps: named after its category, and posted after the request before it', async () => {
  const { screen, choose, select, setDate, title } = await open('/maintenance_recurring/add', {
    settings: { reminder: { days_before: 15 } },
  });
  // Goes through the wizard's steps in order, as each Next needs the step before it to be filled
  // in.
  await choose('Category', 'Plumbing');
  await (await select('Sub-category')).choose('Toilet');
  await screen.click('Next');
  await (await title()).setValue('Toilets');
  await choose('Category', 'Outdoors');
  // The typed title, Toilets, is gone: choosing another category sets the title anew.
  expect(await (await title()).value()).toBe('Outdoors');
  await screen.click('Next');

  const advance = await select('Post in advance');
  // The default comes from the user's reminder setting of 15 days, passed in when the screen was
  // opened.
  expect(await advance.value()).toBe('15 days');
  await (await select('Frequency')).choose('Weekly');
  // A weekly series offers at most 5 days, so the 15 chosen before is lowered to 5 as soon as the
  // frequency changes.
  expect([await advance.value(), await advance.options()]).toEqual(['5 days', ['Same day', '5 days']]);
  await choose('Property', 'Oak House');
  await setDate('Start date', '03/10', 1);
  await setDate('End date', '04/10', 1);
  await screen.click('Create');
  expect(screen.url).toMatch(/^\/maintenance_recurring\/\d+\/view$/);
  expect(await screen.notices()).toEqual(['Recurring request has been created']);
  // The start lies in the next year, hence the status Future. The 5 days show that the lowered
  // value was the one sent.
  expect(await screen.texts('h1, [data-test=status], [data-test=days-before]')).toEqual(['Outdoors', 'Future', '5 days']);
});

it('shows the series of one status, and of which category they are', async () => {
  const { screen } = await open('/maintenance_recurring?display=ended');
  const titles = () => screen.texts('[data-test=recurring-info] a');
  const ended = ['Pest control', 'Clear the driveway', 'Water the plants in the lobby', 'Wash the windows'];
  // Both sides are sorted, so this checks which series are shown and not their order.
  expect((await titles()).sort()).toEqual(ended.sort());
  await (await screen.get(MenuHarness.with({ ancestor: 'header-page-sort' }))).choose('All');
  // All clears the status, which also takes display out of the address. The 15 series fit on one
  // page, as the list takes 20 at a time.
  expect([screen.url, (await titles()).length]).toEqual(['/maintenance_recurring', 15]);
  await screen.click('Category');
  await (await screen.all(SelectHarness.with({ ancestor: 'maintenance-categories-filter-element' })))[0]!.choose('Electrical');
  await screen.click('Apply');
  // Unlike the check above, this one also fixes the order in which the rows appear.
  expect(await titles()).toEqual(['Test the smoke alarms', 'Check the lights']);
});

it('says how to begin when the title menu asks for active ones and there are none', async () => {
  // Opens the screen with the merchant host, where the list is empty. The address loses its
  // display because the page falls back from active to all, and the placeholder then shows.
  const screen = await openScreen('/maintenance_recurring?display=active', { feature, host: await localHost(features, 'merchant') });
  expect([screen.url, await screen.texts('placeholder-title')]).toEqual(['/maintenance_recurring', ['No recurring requests']]);
});

it('ends and deletes a series once the user has agreed to what that means', async () => {
  const { screen } = await open('/maintenance_recurring/1/view');
  const confirm = () => screen.get(ButtonHarness.with({ selector: '[data-test=confirm]' }));
  // Ticks the consent and confirms. It returns whether the button was disabled before the tick, so
  // the state has to be read first.
  const agree = async () => {
    const isHeld = await (await confirm()).isDisabled();
    await (await screen.get(ControlCheckboxHarness)).toggle();
    await (await confirm()).click();
    return isHeld;
  };
  await screen.click('End');
  // True means that the button was held back until the consent was given.
  expect(await agree()).toBe(true);
  expect(await screen.texts('header [data-test=status]')).toEqual(['Ended']);
  // Ending a series leaves the request it has already posted in place.
  expect(await screen.texts('[data-test=related-request] a')).toEqual(['Light in the hallway flickers']);

  await (await screen.get(MenuHarness.with({ ancestor: 'view-page' }))).choose('Delete');
  expect(await screen.texts('modal-body p')).toEqual([
    'All the published requests in this series will be deleted, with your own invoices for them.',
  ]);
  // The result isn't checked again here, as the same modal was tested above.
  await agree();
  // After the delete the view has no record to show, so the user lands on the list.
  expect(screen.url).toBe('/maintenance_recurring');
  expect(await screen.texts('[data-test=recurring-info] a')).not.toContain('Check the lights');
});

it('makes a request recurring, with all that is known of it', async () => {
  const { screen, setDate, title } = await open('/maintenance/1206/view');
  const menu = () => screen.get(MenuHarness.with({ ancestor: '[data-test=actions]' }));
  await (await menu()).choose('Make recurring');
  expect(await (await title()).value()).toBe('Toilet keeps running');
  // The end is set a year before the start on purpose, to see the date check refuse it.
  await setDate('End date', '03/10', 1);
  await setDate('Start date', '03/10', 2);
  await screen.click('Add');
  // The modal is still open with an error at the end date, so the first Add created nothing.
  expect(await (await screen.get(DatePickerHarness.with({ label: 'End date' }))).errorText()).toBeTruthy();
  // Now the end falls a year after the start, and the same form can be sent.
  await setDate('End date', '03/10', 3);
  await screen.click('Add');
  expect(await screen.notices()).toEqual(['Recurring request has been created']);
  // The new series opens, and the request leads there.
  const series = screen.url;
  expect(series).toMatch(/^\/maintenance_recurring\/\d+\/view$/);
  await screen.goTo('/maintenance/1206/view');
  // A request that belongs to a series can't be made recurring a second time.
  expect(await (await menu()).entries()).not.toContain('Make recurring');
  await screen.click('Recurring / Annually');
  expect(screen.url).toBe(series);
});

/*
 * Plays the wizard through the screen as different users against a local host, and checks the step
 * titles, the fields and what is posted in the end. openWizard opens the page and returns the
 * helpers with which a test answers the questions. The tests click through the steps in the order
 * in which the wizard shows them, so a step added or moved there changes the clicks needed here.
 * One test fills sessionStorage first, because the page has to find the draft when it opens.
 */
import { localHost } from '@app/core/testing/local-host';
import { refusal } from '@app/core/testing/played-host';
import { GeoHarness } from '@app/ui/forms/address/testing/geo.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../maintenance.lazy-states';

const features = [
  'maintenance',
  'geocode',
  'properties',
  'equipment',
  'files',
  'contacts',
  'leases',
  'messenger',
  'documents',
  'inspections',
  'accounting',
];

/**
 * The user named by who decides which wizard opens: pm is asked for a property, tenant for a
 * rental, pro for an address. The answers are keyed by method and path and replace what the host
 * would reply, as in 'POST /maintenance_requests/validate'.
 */
async function openWizard(who: string, answers = {}) {
  const screen = await openScreen('/maintenance/wizard', { feature, answers, host: await localHost(features, who), width: 1280 });
  // Looks the field up anew on each call, so a test doesn't hold on to one from a step that has
  // been drawn again.
  const input = (label: string) => screen.get(InputHarness.with({ label }));
  const picker = (label: string) => screen.get(PickerHarness.with({ label }));
  return {
    screen,
    input,
    picker,
    steps: () => screen.texts('wizard-step-header-title'),
    // Answers the last group on the screen each time, since an answer brings up the next group
    // below it. The labels must therefore go one after the other: with 'Plumbing', 'Toilet' the
    // group that holds 'Toilet' isn't there until 'Plumbing' has been chosen.
    choose: async (...labels: string[]) => {
      for (const label of labels) await (await screen.all(ChoiceGroupHarness)).at(-1)!.choose(label);
    },
    requests: () => screen.sent('POST /maintenances').map((sent) => (sent as { data: { attributes: object } }).data.attributes),
  };
}

it('asks for the category as far down as there are choices, and names the request after it', async () => {
  const { screen, choose, input, steps } = await openWizard('pm');
  const title = async () => (await input('Title')).value();
  await choose('Plumbing', 'Toilet', 'Keeps running');
  // The titles of the earlier levels stay on the screen, so the last two are enough to show that
  // the third level is followed by the description.
  expect([(await steps()).slice(-2), await title()]).toEqual([
    ['Define the problem', 'Describe the problem'],
    'Plumbing / Toilet / Keeps running',
  ]);
  // A title typed by hand makes it visible whether a later choice writes the title again.
  await (await input('Title')).setValue('It never stops');

  // The same category again changes nothing, another one all that depends on it.
  const [main, sub] = await screen.all(ChoiceGroupHarness);
  // The ids equal the known ones, so follow() finds no changed level and returns before it touches
  // the title.
  await sub!.choose('Toilet');
  await choose('Keeps running');
  expect(await title()).toBe('It never stops');
  // Now the first level differs: the three below it are reset and the title is written anew.
  // 'Other' has nothing beneath it, which is why the new title has two parts and not three.
  await main!.choose('Household');
  await choose('Other');
  expect([(await steps()).slice(-2), await title()]).toEqual([['Please specify the request', 'Describe the problem'], 'Household / Other']);
});

it('takes what a search finds as the whole answer, and tells a refusal where it can be mended', async () => {
  const refused = refusal(422, { errors: { title: ['There is such a request already.'] } });
  // Read at the moment of the request, so the test can swap the refusal for a success without
  // opening the screen again.
  let answer: unknown = refused;
  const { screen, input, picker, requests, steps } = await openWizard('pm', { 'POST /maintenance_requests/validate': () => answer });
  await screen.click('Use smart search');
  await (await picker('Category')).choose('Toilet -> Clogged');
  await screen.click('Next');
  await screen.click('Next');
  await screen.click('Continue');
  // The search fills the first level alone and optionsOf gives nothing for the others, so one
  // category step stands where the manual way would show several. The refusal came on the third
  // step, but its message belongs to the title in the second.
  expect(await steps()).toEqual(['What is it about?', 'Describe the problem', 'Can you show it?']);
  expect(await (await input('Title')).errorText()).toBe('There is such a request already.');

  answer = {};
  await (await input('Title')).setValue('Again');
  await screen.click('Continue');
  await (await picker('Property')).choose('Maple Court');
  await screen.click('Continue');
  await screen.click('Finish');
  // The found id goes out as it is, without its parents. Nobody picks a priority in this test, so
  // the 2 comes from the value with which that control starts.
  expect(requests()).toEqual([expect.objectContaining({ title: 'Again', category_id: 101, property_id: 102, unit_id: null, priority: 2 })]);
  expect(screen.url).toEqual(expect.stringMatching(/view$/));
});

it('knows after a reload what a search has found, and the title that somebody has typed', async () => {
  // The draft holds the id but not that a search found it. follow() works that out: the chain of
  // parents of 101 has more than one entry, which a main category in the first level can't have.
  const answers = { category: 101, describe: { title: 'It never stops', text: null } };
  sessionStorage.setItem('wizard:2:maintenance', JSON.stringify({ passed: [['category', 'completed']], answers }));
  const { screen, input, picker, steps } = await openWizard('pm');
  expect(await steps()).toEqual(['What is it about?', 'Describe the problem']);
  expect([await (await picker('Category')).value(), await (await input('Title')).value()]).toEqual(['Toilet -> Clogged', 'It never stops']);

  await (await picker('Category')).choose('Outdoors -> Pool');
  expect(await steps()).toEqual(['What is it about?']);
  // Leaving the search spreads the chain of the found category over the levels, Outdoors on the
  // first and Pool on the second, hence the second step after 'Next'.
  await screen.click('Search manually');
  await screen.click('Next');
  expect(await steps()).toEqual(['What is it about?', 'Please specify the request']);
});

it('sends and keeps no alarm code of a home that nobody may enter', async () => {
  const { screen, choose, input, picker, requests } = await openWizard('tenant');
  await choose('Household', 'Other');
  await screen.click('Next');
  await screen.click('Continue');
  await (await picker('Rental')).choose('Linden House');
  await screen.click('Next');
  await choose('Yes');
  await (await input('Alarm code')).setValue('4711');
  await screen.click('Next');
  // The spread copies the stored entries into a plain object, so one look covers all keys and not
  // just that of the wizard.
  expect(JSON.stringify({ ...sessionStorage })).not.toContain('4711');
  await screen.click('Back');
  await screen.click('Back');
  // The first 'No' takes back the permission to enter and with it the step of the alarm code; the
  // second declines to set a date. Both fields must then be absent from the request, although a
  // code had been typed.
  await choose('No', 'No');
  await screen.click('Finish');
  const [request] = requests();
  expect(request).toMatchObject({ entry_allowed: false, unit_id: expect.any(Number) });
  expect(request).not.toHaveProperty('residence_alarm_code');
  expect(request).not.toHaveProperty('available_on');
});

it('tells a tenant without a lease at once that there is no home to report about', async () => {
  const { screen, steps } = await openWizard('renter');
  // The placeholder stands in the place of the wizard, so there isn't a single step title.
  expect([await screen.texts('placeholder-title'), await steps()]).toEqual([['No home is shared with you yet'], []]);
});

it('keeps the address of a service pro’s own job', async () => {
  const { screen, choose, requests } = await openWizard('pro');
  await choose('Electrical', 'Other');
  await screen.click('Next');
  await screen.click('Continue');
  const address = await screen.get(GeoHarness);
  await address.type('12 Hillside Road');
  // Takes the first suggestion, which brings the city and the country that the test never types.
  await address.choose(0);
  // The client is passed over without a choice, as its control has no validator.
  await screen.click('Next');
  await screen.click('Next');
  await screen.click('Finish');
  expect(requests()).toEqual([
    expect.objectContaining({
      property: { address: expect.objectContaining({ street_address: '12 Hillside Road', city: 'Austin', country: 'US' }) },
    }),
  ]);
});

/*
 * Tests the record list with its menus, modals and store against a local host that plays the
 * tenant. A helper opens one section and loads the application, and the tests then act through
 * harnesses and read what is on screen. They cover pets, incomes and occupants, and end with a
 * table for the titles of incomes.
 */
import { TestBed } from '@angular/core/testing';
import { storeWith } from '@app/core/store-with';
import { localHost } from '@app/core/testing/local-host';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { DatePickerHarness } from '@app/ui/forms/dates/testing/date-picker.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { firstValueFrom } from 'rxjs';
import { ApplicationState, ApplicationStateFetch } from '../api/application.state';
import { type RecordSection, profileSections } from '../api/record-section';
import { ApplicationRecordsComponent } from './application-records.component';
import { incomeTitle } from './record-cards';

/**
 * The parts of the backend that the local host is started with.
 */
const features = ['applications', 'screenings', 'properties', 'files', 'contacts', 'payments', 'accounting', 'leases'];

/** Of a draft with three pets, the third without its name, and one income where two are asked for. */
async function open(section: RecordSection) {
  // The component is on screen before the application is fetched, so it also goes through its
  // empty state first.
  const screen = await openScreen(ApplicationRecordsComponent, { host: await localHost(features, 'tenant'), inputs: { section } });
  const store = TestBed.runInInjectionContext(() => storeWith(ApplicationState));
  // Sections of the profile are asked for by a path: one called pets becomes profile.pets.
  const include = ['rules', 'property', 'applicants', 'profile', ...profileSections.map((each) => `profile.${each}` as const)] as const;
  // Waited for, so a test starts with the records in the store.
  await firstValueFrom(store.dispatch(new ApplicationStateFetch(5, { include: [...include] }, true)));
  const type = async (label: string, value: string) => (await screen.get(InputHarness.with({ label }))).setValue(value);
  // Looks the menus up anew at each call, as deleting a record shifts those after it.
  const menu = async (index: number) => (await screen.all(MenuHarness))[index]!;
  return { screen, store, type, menu, cards: () => screen.texts('application-record-card') };
}

// Goes from a warning on the third pet to none. Deleting the first pet moves the warning from
// place 2 to place 1, which shows that it follows the record and not the position.
it('warns of the record that lacks something until it has it, wherever it stands', async () => {
  const { screen, type, menu, cards } = await open('pets');
  const warned = async () =>
    (await cards()).map((_text, index) => !!document.querySelectorAll('application-record-card')[index]!.querySelector('.warning'));
  expect(await warned()).toEqual([false, false, true]);
  await (await menu(0)).choose('Delete');
  await (await screen.get(ConfirmHarness)).confirm();
  expect(await screen.notices()).toEqual(['Pet has been deleted']);
  // The incomplete pet now stands second, hence menu 1 in the next step.
  expect(await warned()).toEqual([false, true]);

  await (await menu(1)).choose('Edit');
  // Nothing has been submitted yet: the modal validates an existing record as soon as it is drawn.
  expect(await screen.texts('.pkl-error')).toEqual(['Required field']);
  await type('Name', 'Pepper');
  await screen.click('Update');
  expect(await screen.notices()).toContain('Pet has been updated');
  expect(await warned()).toEqual([false, false]);
  expect(await cards()).toEqual(['Miso Cat', 'Pepper Cat']);
  // With the name filled in, nothing is lacking any more and the banner goes too.
  expect(await screen.texts('explanation-banner')).toEqual([]);
});

// Starts with one income where two are required, then fills in the form while changing its kind,
// and ends with the minimum reached.
it('asks of an income what the landlord wants to know of its kind', async () => {
  const { screen, store, type, menu, cards } = await open('incomes');
  const labels = () => screen.texts('income-fields .pkl-label');
  expect(await screen.texts('explanation-banner')).toEqual(['A minimum of 2 records is required for this application.']);
  // Delete is there but disabled, since 1 record is not more than the minimum of 2.
  expect(await (await menu(0)).entries({ isEnabled: true })).toEqual(['Edit']);

  await screen.click('Add income');
  await screen.click('Add');
  // Submitting the untouched form keeps it open and shows what is required.
  expect(await screen.texts('.pkl-error')).toHaveLength(3);
  await type('Employer', 'Acme');
  await (await screen.get(DatePickerHarness.with({ label: 'Start date' }))).setDate('05/01/2020');
  await (await screen.get(SwitchHarness)).toggle();
  expect(await labels()).toContain('End date');

  const kind = await screen.get(SelectHarness.with({ label: 'Type of income' }));
  await kind.choose('Retirement');
  // The fields depend on the kind: the employer, the start date and the end date from the switch
  // are gone.
  expect(await labels()).toEqual(['Type of income', 'Source', 'Monthly income']);
  await kind.choose('Part-time job');
  // Acme was typed before the change to Retirement. Coming back finds the field empty, so a value
  // doesn't survive a kind that has no use for it.
  expect(await (await screen.get(InputHarness.with({ label: 'Employer' }))).value()).toBe('');
  await kind.choose('Retirement');
  await type('Source', 'City pension');
  // Zero has to count as an amount that was entered, not as a missing one.
  await type('Monthly income', '0');
  await screen.click('Add');
  expect(await cards()).toEqual([expect.stringContaining('Dispatcher at Lone Star Logistics'), expect.stringContaining('City pension')]);
  // Saving the record also marks its section as completed, by the second action of the service.
  expect(store.selectSnapshot(ApplicationState.application)?.completed_sections).toEqual(['incomes']);
});

// Begins with one invited co-applicant, adds a dependant beside her and then cancels the
// invitation, so both kinds of occupant and their separate menus are seen.
it('adds who will live there, and lets go whoever was invited', async () => {
  const { screen, type, menu, cards } = await open('additional_occupants');
  expect(await cards()).toEqual([expect.stringMatching(/Naomi Brooks.*Invited/)]);
  // View and unlink are missing because the rules of this applicant don't allow them.
  expect(await (await menu(0)).entries()).toEqual(['Cancel invitation']);
  await screen.click('Add occupant');
  await type('First name', 'Clara');
  await (await screen.get(SwitchHarness)).toggle();
  await screen.click('Add');
  // With the switch on, the form asks for more than it does without it; the test turns it off
  // again before filling in the rest.
  expect(await screen.texts('.pkl-error')).toHaveLength(3);
  await (await screen.get(SwitchHarness)).toggle();
  await type('Last name', 'Brooks');
  await type('Relationship', 'Daughter');
  await screen.click('Add');
  expect(await cards()).toHaveLength(2);
  expect(await screen.texts('h3')).toEqual(['Co-applicants', 'Dependants']);
  // The dependant comes second, after the co-applicant, and has the ordinary record menu.
  expect(await (await menu(1)).entries()).toEqual(['Edit', 'Delete']);

  await (await menu(0)).choose('Cancel invitation');
  await (await screen.get(ConfirmHarness)).confirm();
  expect(await cards()).toEqual([expect.stringContaining('Clara Brooks')]);
  // The newest notice stands first. Cancelling passes no success text of its own to the dialog,
  // and the general one appears.
  expect(await screen.notices()).toEqual(['Changes have been saved', 'Co-occupant has been created']);
});

// Places count from 0 and titles from 1, so place 2 gives Employment 3. A job without a position
// uses the number in its stead and keeps the employer; a benefit with a name is called by that
// name alone.
it.each([
  [{ type: 'full_time', position: 'Manager', name: 'Acme' }, 0, 'Manager at Acme'],
  [{ type: 'full_time', position: null, name: 'Acme' }, 0, 'Employment 1 at Acme'],
  [{ type: 'full_time', position: null, name: null }, 0, 'Employment 1'],
  [{ type: 'benefits', position: null, name: null }, 2, 'Employment 3'],
  [{ type: 'benefits', position: null, name: 'Child benefit' }, 2, 'Child benefit'],
])('calls the income %o at place %i "%s"', (income, index, title) => {
  expect(incomeTitle(income as Parameters<typeof incomeTitle>[0], index)).toBe(title);
});

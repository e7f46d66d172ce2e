/*
 * Plays the property's page through whole screens, opened by address and driven by clicks and form
 * harnesses. Some tests give canned answers per request, and hold one back as a promise to settle
 * the order in which answers arrive. Others run against a local host that keeps what it is sent,
 * so that a second person's change can be made behind the open page. Between them they cover late
 * answers, concurrent edits, the owners tab and the default assignee.
 */
import { HttpRequest } from '@angular/common/http';
import type { ListChanges } from '@app/core/http/list-changes';
import { localHost } from '@app/core/testing/local-host';
import { documentOf } from '@app/core/testing/played-host';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import type { Paint } from '../api/home-records';
import { PropertyType } from '../api/property-terms';
import { feature } from '../properties.lazy-states';

const meta = { id: 1, units_count: 0, occupied_units_count: 0 };
const property = (id: number, name: string) =>
  documentOf({ id, name, type: PropertyType.Multi, meta, gallery: [], files: [], amenities: [], custom_amenities: [] });
const maple = property(102, 'Maple Court');

const names = '[data-test=property-name]';

it('never shows a slow answer in the page of another property', async () => {
  // A promise runs its executor at once, so answer is already set when the test calls it. Until
  // then the request for property 101 stays open.
  let answer!: (document: object) => void;
  const slow = new Promise((resolve) => (answer = resolve));
  const answers = {
    'GET /property/101': () => slow,
    'GET /property/102': maple,
    'GET /property/101/finances': [],
    'GET /property/102/finances': [],
  };
  const opening = openScreen('/property/102/view/profile', { feature, answers });
  const screen = await opening;
  // Not awaited, because this move depends on the answer that is being held back.
  void screen.goTo('/property/101/view/profile');
  // The pause lets the request for 101 get under way, so that there is something late to arrive
  // after the return to 102.
  await new Promise((resolve) => setTimeout(resolve, 50));
  // The race caps the wait at 500 ms, so a move that doesn't settle leads on to the check instead
  // of hanging the test.
  await Promise.race([screen.goTo('/property/102/view/profile'), new Promise((resolve) => setTimeout(resolve, 500))]);
  // Only now does 101 answer, while 102 is the open property. If its fetch were still listening,
  // Oak House would replace Maple Court.
  answer(property(101, 'Oak House'));
  expect(await screen.texts(names)).toEqual(['Maple Court']);
});

describe('two people change the paints of a property', () => {
  async function open() {
    const host = await localHost(['properties', 'listings', 'files', 'team'], 'pm');
    const screen = await openScreen('/property/102/view/specs', { feature, host });
    const cards = () => screen.texts('[data-test=paints] unit-specs-card');
    // Waits for the cards to be read once, since press looks for its buttons without waiting.
    await cards();
    // The place counts from 0 among the buttons of that name within the paints, so place 1 is the
    // second card. A missing button throws here.
    const press = (button: string, place: number) =>
      document.querySelectorAll<HTMLElement>(`[data-test=paints] [data-test=${button}]`)[place]!.click();
    return {
      screen,
      press,
      cards,
      // Goes straight to the host and past the screen, so the open page goes on showing the list
      // as it was before.
      changeElsewhere: (paints: ListChanges<Partial<Paint>>) =>
        host.answer(new HttpRequest('PUT', 'http://api.test/property/102/specs', { paints })),
    };
  }

  it('and both find what they have done', async () => {
    const { screen, press, cards, changeElsewhere } = await open();
    press('edit-record', 1);
    const color = await screen.get(InputHarness.with({ label: 'Color' }));
    // The number in removed is an id, not a place: paint 1 goes, paint 2 gets a description, and a
    // new one joins. The form opened at place 1 is editing id 2, which now comes first in the
    // host's list.
    await changeElsewhere({ added: { 2: { color: 'Moss' } }, changed: { 1: { id: 2, description: 'Doors' } }, removed: [1] });
    await color.setValue('Sky');
    await screen.click('Update');
    // Just the id and the changed color are sent. The description is left out, so the one written
    // elsewhere survives, as the first card shows below.
    expect(screen.sent('PUT /property/102/specs')).toEqual([{ paints: { changed: { 0: { id: 2, color: 'Sky' } } } }]);
    expect(await cards()).toEqual(['Paint 1 Color Sky Description Doors', 'Paint 2 Color Moss Description —']);

    // Place 0 is now the paint with id 2. Once it is gone, the remaining card moves up from Paint
    // 2 to Paint 1.
    press('remove-record', 0);
    await (await screen.get(ConfirmHarness)).confirm();
    expect(await cards()).toEqual(['Paint 1 Color Moss Description —']);
  });

  it('unless one has deleted what the other changes, who reads so and keeps what is typed', async () => {
    const { screen, press, changeElsewhere } = await open();
    press('edit-record', 0);
    const color = await screen.get(InputHarness.with({ label: 'Color' }));
    // Id 1 is the very paint whose form is open at place 0, so the update has nothing left to
    // change.
    await changeElsewhere({ removed: [1] });
    await color.setValue('Sky');
    await screen.click('Update');
    expect([await color.errorText(), await color.value()]).toEqual([
      'Somebody has deleted this in the meantime. Add it anew if you still need it.',
      'Sky',
    ]);
  });
});

// Each row gives the user, the address where a visit to the owners tab ends, and the tabs that are
// shown. The landlord is sent to the profile, while the property manager stays.
it.each([
  ['landlord', '/property/102/view/profile', ['Profile', 'Specifications', 'Financials', 'Utilities']],
  ['pm', '/property/102/view/owners', ['Profile', 'Specifications', 'Owners', 'Financials', 'Utilities']],
] as const)('shows the owners to property managers alone: a %s gets %s', async (user, end, tabs) => {
  const screen = await openScreen('/property/102/view/owners?redirectUrl=/units', {
    feature,
    user,
    answers: { 'GET /property/102': maple, 'GET /property/102/finances': [], 'GET /property/owners': documentOf([]) },
  });
  // The redirectUrl has to outlive the redirect; it merely comes back encoded, /units as %2Funits.
  expect([screen.url, await screen.texts('[role=tab]')]).toEqual([`${end}?redirectUrl=%2Funits`, tabs]);
  // The second round starts from another tab of the same page, so the guard must also work when
  // the state is retained and not entered.
  await screen.goTo('/property/102/view/specs?redirectUrl=/units');
  await screen.goTo('/property/102/view/owners?redirectUrl=/units');
  expect(screen.url).toBe(`${end}?redirectUrl=%2Funits`);
});

it('never shows the owners that were saved for one property in the page of another', async () => {
  const owner = (name: string) => ({ owner_id: 1, ownership: 100, user: { id: 1, name } });
  const owned = (id: number, owners: object[]) =>
    documentOf({ id, name: 'House', type: PropertyType.Multi, meta, owners, gallery: [], files: [] });
  // This is set when the PUT reaches its answer, so the test can call it only after the save has
  // been sent.
  let answer!: (saved: object) => void;
  const screen = await openScreen('/property/102/view/owners', {
    feature,
    user: 'pm',
    answers: {
      'GET /property/101': owned(101, [owner('Henry')]),
      'GET /property/102': owned(102, [owner('Grace')]),
      'GET /property/owners': documentOf([]),
      'PUT /property/102/owners': () => new Promise((resolve) => (answer = resolve)),
    },
  });
  const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
  document.querySelector<HTMLElement>('[data-test=owners-assigned] button')!.click();
  await screen.texts();
  document.querySelector<HTMLElement>('property-owners-form [data-test=save]')!.click();
  // Gives the save time to go out, which also sets answer.
  await wait(50);
  void screen.goTo('/property/101/view/owners');
  // Property 101 gets time to load and show its owner before the save for 102 is answered.
  await wait(300);
  // The late answer carries the owner of 102. The page of 101 must go on naming its own.
  answer({ owners: [owner('Grace')] });
  await wait(50);
  expect(await screen.texts('[data-test=owner-name]')).toEqual(['Henry']);
});

// The two rows are mirror images: the assignee that one home starts with is the one chosen for the
// other. The last column is what the form announces before anything is saved.
it.each([
  ['Oak House', 101, /Diego Moreno/, 'Tessa Quinn', /assigned to Tessa Quinn/],
  ['Maple Court', 102, /Tessa Quinn/, 'Diego Moreno', /assigned to Diego Moreno, and shared/],
])('hands the requests of %s to somebody else', async (_home, id, before, name, outlook) => {
  const host = await localHost(['properties', 'listings', 'contacts', 'files', 'maintenance', 'team', 'leases'], 'pm');
  const screen = await openScreen(`/property/${id}/view/utilities`, { feature, user: 'pm', host });
  const card = async () => (await screen.texts('[data-test=default-assignee] unit-specs-card'))[0];
  // The card is polled because the assignee may show up after the screen has opened.
  await expect.poll(card).toMatch(before);
  document.querySelector<HTMLElement>('[data-test=default-assignee] [data-test=edit-record]')!.click();
  await (await screen.get(SelectHarness.with({ label: 'Assignee' }))).choose(name);
  // Read before Save is clicked, so the message must follow from the choice in the form alone.
  expect((await screen.texts('explanation-message')).join()).toMatch(outlook);
  await screen.click('Save');
  await expect.poll(card).toMatch(name);
});

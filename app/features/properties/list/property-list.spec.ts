/*
 * Opens the property list at its URL with canned answers for GET /properties, then checks the
 * request that went out or what was rendered. Three fixtures describe one house with a single
 * unit, and the table cases spread their differences over it, so a change to the shared house
 * reaches several tests at once.
 */
import { documentOf } from '@app/core/testing/played-host';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { UIView } from '@uirouter/angular';
import { PropertyType } from '../api/property-terms';
import { feature } from '../properties.lazy-states';

// The same URL has to give different requests: for a pm the 201 becomes a filter, for a landlord
// it must be left out.
it.each([
  ['pm', '201'],
  ['landlord', undefined],
] as const)('lets a %s find properties by their owner: %s', async (user, owner) => {
  const screen = await openScreen('/property?owner_id=201', { feature, user, answers: { 'GET /properties': documentOf([]) } });
  const [asked] = screen.sent('GET /properties') as Record<string, string>[];
  // Without a request, asked is undefined and the index throws, so the landlord case can't pass
  // merely because nothing was sent.
  expect(asked!['filter[owner_id]']).toBe(owner);
});

const unit = { id: 7, name: '1' };
const meta = { id: 5, units_count: 1, occupied_units_count: 0, has_active_lease: false };
const house = { id: 5, name: 'Oak House', type: PropertyType.Single, archived_at: null, unitSingle: unit, meta, avatar: null };

it.each([
  ['a house', {}, true],
  ['an archived one', { archived_at: '2026-02-01 10:00:00' }, false],
  ['a property with several units', { type: PropertyType.Multi, unitSingle: null }, false],
])('lets tenants move into %s from the list: %s', async (_what, changes, isOffered) => {
  // A bare target whose URL repeats the ids of house (5) and unit (7). It is added to a copy of
  // the landlord states, so the imported feature stays unchanged for the other tests.
  const moveIn = { name: 'scenario', parent: 'app.root', url: '/property/5/units/7/leases/scenario', component: UIView };
  const screen = await openScreen('/property', {
    feature: { states: { landlord: [...feature.states!.landlord!, moveIn] } },
    answers: { 'GET /properties': documentOf([{ ...house, ...changes }]) },
  });
  const menu = await screen.get(MenuHarness.with({ ancestor: 'column-table' }));
  expect((await menu.entries()).includes('Move in')).toBe(isOffered);
});

/**
 * The spread over house is shallow and replaces unitSingle and meta whole, hence both are rebuilt
 * from their fixtures here.
 */
const listed = { unitSingle: { ...unit, listing: { id: 9, status: 1, contact_name: 'Ann Lee' } }, meta: { ...meta, has_listings: true } };

it.each([
  ['a house', {}, 'List'],
  ['one that is on the market', listed, 'Unlist'],
  ['an archived one', { archived_at: '2026-02-01 10:00:00' }, undefined],
  ['a property with several units', { type: PropertyType.Multi, unitSingle: null }, undefined],
])('puts on the market, or takes off it, %s', async (_what, changes, offered) => {
  const screen = await openScreen('/property', { feature, answers: { 'GET /properties': documentOf([{ ...house, ...changes }]) } });
  const entries = await (await screen.get(MenuHarness.with({ ancestor: 'column-table' }))).entries();
  // The pattern matches "List" as well as "Unlist", so comparing the whole array also proves that
  // the opposite entry is absent.
  expect(entries.filter((entry) => /list$/i.test(entry))).toEqual(offered ? [offered] : []);
});

it('has its search on phones when it is asked for, or when something is filtered', async () => {
  const answers = { 'GET /properties': documentOf([house]) };
  const screen = await openScreen('/property', { feature, width: 375, answers });
  const line = async () => (await screen.texts('filter')).length;
  expect(await line()).toBe(0);
  await screen.click('Search');
  // Opening the search must also move the focus into its input.
  expect([await line(), (document.activeElement as HTMLInputElement).type]).toEqual([1, 'search']);
  await screen.click('Search');
  expect(await line()).toBe(0);
  await screen.goTo('/property?search=oak');
  expect(await line()).toBe(1);
});

it('shows homes as cards with their photos once the user wants that', async () => {
  const screen = await openScreen('/property', { feature, answers: { 'GET /properties': documentOf([house]) } });
  // Counts of tables and of cards, in that order: [1, 0] is the table, [0, 1] the cards.
  const shown = async () => [(await screen.texts('column-table')).length, (await screen.texts('property-list-card')).length];
  expect(await shown()).toEqual([1, 0]);
  await screen.click('List view');
  expect(await shown()).toEqual([0, 1]);
});

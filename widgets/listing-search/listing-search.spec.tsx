/*
 * Checks the range steps, the filters read from the address and the address built from places as
 * plain functions, then mounts the whole module twice and works it through its buttons. The
 * mounted tests share `mount`, which stubs the browser parts, hands back the mocked `getList` and
 * tidies up after itself. Drawing and loading are asynchronous, so expectations about the page
 * wait until they hold.
 */
import { choose, isChosen } from './filters/range-option';
import { addressOf } from './map/geocoder';
import { ListingQueryParams } from './query-params';
import { mountListingModule } from './index';
import type { ListingModuleConfig, ListingSummary } from './types';

/**
 * The step that `choose` turns into an open end: picking 5 gives a `max` of null.
 */
const LAST = 5;

it.each([
  ['2, then 4', [2, 4], { min: 2, max: 4 }],
  ['2, 4, then 5+', [2, 4, 5], { min: 2, max: null }],
  ['2, 4, 5+, then a studio', [2, 4, 5, 0], { min: 0, max: 2 }],
  ['5+ alone', [5], { min: 5, max: null }],
  ['a studio', [0], { min: 0, max: 0 }],
  ['the same twice', [3, 3], { min: 3, max: 3 }],
])('chooses %s as one run', (_what, steps, range) => {
  // Each case replays its presses from an empty range. For 2, 4, 5, 0 the range goes 2–2, 2–4,
  // 2–null and then 0–2: a step below the start begins a new run that reaches up to the old start.
  const none: { min: number | null; max: number | null } = { min: null, max: null };
  expect(steps.reduce((value, step) => choose(value, step, LAST), none)).toEqual(range);
});

it('shows what lies in an open run as chosen', () => {
  expect([1, 2, 3, 5].filter((step) => isChosen({ min: 2, max: null }, step))).toEqual([2, 3, 5]);
});

describe('the address', () => {
  afterEach(() => history.replaceState(null, '', '/'));

  // A single property type still becomes an array, bounds that aren't numbers are left out, an
  // unknown key is ignored, and an address with a hash gives no filters at all.
  it.each([
    ['?MinPrice=500&AreCatsAllowed=true&Bounds=-98,30,-97,31&foo=1', { MinPrice: 500, AreCatsAllowed: true, Bounds: [-98, 30, -97, 31] }],
    ['?PropertyTypes=House&Bounds=a,b', { PropertyTypes: ['House'] }],
    ['?MinPrice=500#list', {}],
  ])('%s says %o', (address, filter) => {
    history.replaceState(null, '', `/${address}`);
    expect(ListingQueryParams.getQueryParams()).toEqual(filter);
  });
});

it('names the whole place, so that nothing of another one stays in the preferences', () => {
  const place = (type: string, text: string, short_code?: string) => ({
    id: type,
    text,
    place_name: `${text}, Austin`,
    place_type: [type],
    center: [0, 0] as [number, number],
    properties: { short_code },
  });
  // There is no postcode among them, so `zip` must come out as an empty string and not be missing.
  const places = [
    place('address', 'Elm Court'),
    place('place', 'Austin'),
    place('region', 'Texas', 'US-TX'),
    place('country', 'USA', 'us'),
  ];
  const address = { address: 'Elm Court, Austin', street_address: 'Elm Court', city: 'Austin', state: 'TX', country: 'US', zip: '' };
  expect(addressOf(places)).toEqual(address);
  expect(addressOf([])).toBeNull();
});

const home = (listingId: number, title: string): ListingSummary => ({
  listingId,
  title,
  address1: '1 Elm Court',
  city: 'Austin',
  coordinates: { longitude: -97, latitude: 30 },
  minPrice: 0,
  maxPrice: 1200,
  currencyCode: 'USD',
  minBedrooms: 0,
  minBathrooms: 1,
  ribbonText: null,
  ribbonColor: null,
  mediaItems: [],
});

/** The test has no map: the list works all the same. */
function mount(more: Partial<ListingModuleConfig> = {}) {
  // A fresh page for each mount, with the element that `mountListingModule` looks up by its id.
  document.body.innerHTML = '<div id="search"></div>';
  vi.stubGlobal('fetch', () => Promise.reject(new Error('offline')));
  // No match means the wide layout, with the filters bar and the heart in the list header.
  vi.stubGlobal('matchMedia', () => ({ matches: false, addEventListener: () => undefined, removeEventListener: () => undefined }));
  const getList = vi.fn(async () => ({ items: [home(1, 'Mill House')], page: 1, totalPages: 1, totalResults: 1 }));
  const unmount = mountListingModule('search', {
    map: { accessToken: 't', style: '', geocodingUrl: '', getPoints: async () => [], onClickPoint: async () => home(1, 'Mill House') },
    listing: { getList, onView: vi.fn() },
    ...more,
  });
  // Runs after a failed test too, so neither the address nor the stubs reach the next one.
  onTestFinished(async () => {
    unmount();
    history.replaceState(null, '', '/');
    vi.unstubAllGlobals();
    // What was drawn last is tidied up in the next frame, which needs the page.
    await new Promise(requestAnimationFrame);
  });
  return getList;
}

/**
 * Takes the first button in document order that contains the text, and throws if there is none.
 */
const press = (text: string) => [...document.querySelectorAll('button')].find(({ textContent }) => textContent?.includes(text))!.click();

it('lists homes without a map, and searches anew with what was chosen', async () => {
  const getList = mount();
  await vi.waitFor(() => expect(document.querySelector('.lm-item-card')?.textContent).toMatch(/Mill House.*\$1,200/));
  press('Beds & Baths');
  await vi.waitFor(() => press('2'));
  press('Show results');
  await vi.waitFor(() => expect(getList).toHaveBeenLastCalledWith(expect.objectContaining({ MinBedrooms: 2, MaxBedrooms: 2 })));
  expect(location.search).toContain('MinBedrooms=2');
});

it('shows what the user likes, and keeps the filters for later', async () => {
  // Another home than the one `getList` gives, so its title proves where the list came from.
  const liked = { items: [{ tenantFavoriteId: 7, listing: home(2, 'Ivy Cottage') }] };
  mount({ favorite: { get: async () => liked, add: vi.fn(), remove: vi.fn() }, filters: { default: { MinPrice: 900 } } });
  const favorites = () => document.querySelector<HTMLButtonElement>('[aria-label=Favorites]')!;
  // The heart is disabled until the liked ids, asked for on mount, have arrived.
  await vi.waitFor(() => expect(favorites().disabled).toBe(false));
  favorites().click();
  await vi.waitFor(() => expect(document.querySelector('.lm-list')?.textContent).toContain('Ivy Cottage'));
  favorites().click();
  await vi.waitFor(() => expect(document.querySelector('.lm-filters')?.textContent).toContain('900 - Any'));
});

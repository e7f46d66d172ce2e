/*
 * Checks how chosen bedrooms and prices become a range with a least and a most, and how a stored
 * range becomes choices again. An open upper end is null in each case.
 */
import { Bathrooms, Bedrooms } from '@app/features/properties/api/unit-terms';
import { NestoraPreferenceMapper } from './nestora-preference-mapper';

const { One, Two, Three, Five } = Bedrooms;

it.each([
  [[], null, null],
  [[Two], Two, Two],
  [[Five], Five, null],
  [[One, Three, Five], One, null],
  [[Three, Two], Two, Three],
])('bedrooms chosen as %j range from %s to %s', (chosen, min_bedrooms, max_bedrooms) => {
  expect(NestoraPreferenceMapper.getBedsData(chosen)).toEqual({ min_bedrooms, max_bedrooms });
});

it('finds the choices of a range again, and leaves out numbers that mean nothing', () => {
  expect(NestoraPreferenceMapper.getBeds({ min_bedrooms: Two, max_bedrooms: Three })).toEqual([Two, Three]);
  expect(NestoraPreferenceMapper.getBeds({})).toEqual([]);
  // These are the term's own numbers, not counts of baths: Two is 5, and without a maximum the
  // list runs up to Five, which is 12.
  expect(NestoraPreferenceMapper.getBaths({ min_bathrooms: Bathrooms.Two })).toEqual([5, 7, 8, 9, 10, 11, 12]);
});

// The end of the price scale counts as no limit, and swapped ends are put in order.
it.each([
  [{}, 0, null],
  [{ min: 500, max: 10_000 }, 500, null],
  [{ min: 500, max: 2000 }, 500, 2000],
  [{ min: 2000, max: 500 }, 500, 2000],
])('prices %j range from %s to %s', (prices, min_price, max_price) => {
  expect(NestoraPreferenceMapper.getPrices(prices)).toEqual({ min_price, max_price });
});

import type { ListingPoint, ListingSummary } from './types';

/** Those that one can look for. */
export const propertyTypes: readonly (readonly [key: string, label: string])[] = [
  ['House', 'House'],
  ['Apartment', 'Apartment'],
  ['Condo', 'Condo'],
  ['Multiplex', 'Multiplex'],
  ['Townhome', 'Townhome'],
  ['SingleRoom', 'Single Room'],
  ['UniversityApartment', 'University Apartment'],
  ['ResidenceHall', 'Residence Hall'],
];

export const sortOptions: readonly (readonly [key: string, label: string])[] = [
  ['DateDescending', 'Newest'],
  ['PriceAscending', 'Price, low to high'],
  ['PriceDescending', 'Price, high to low'],
];

const formats = new Map<string, Intl.NumberFormat>();

function formatOf(currency: string): Intl.NumberFormat {
  const known = formats.get(currency) ?? new Intl.NumberFormat('en-US', { style: 'currency', currency, maximumFractionDigits: 0 });
  formats.set(currency, known);
  return known;
}

/** Of the cheapest home of several. */
export const priceText = ({ minPrice, maxPrice, currencyCode }: Pick<ListingSummary, 'minPrice' | 'maxPrice' | 'currencyCode'>): string => {
  const price = minPrice || maxPrice;
  return price ? formatOf(currencyCode).format(price) : '—';
};

export const pointText = ({ price: [minPrice, maxPrice], currencyCode }: ListingPoint['properties']): string =>
  priceText({ minPrice, maxPrice, currencyCode });

export const scheduleText = ({ isPerPerson }: Pick<ListingSummary, 'isPerPerson'>): string =>
  isPerPerson ? 'Monthly, per person' : 'Monthly';
export const bedsText = (beds: number | null): string => (beds === 0 ? 'Studio' : String(beds ?? '—'));
export const pictureOf = ({ mediaItems }: Pick<ListingSummary, 'mediaItems'>) => mediaItems.find(({ type }) => type === 'photo');

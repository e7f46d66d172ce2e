/** What the widget needs of its page. It knows no address of the service. */
export interface ListingModuleConfig {
  map: {
    /** For the geocoding service. */
    accessToken: string;
    /** The address of the map’s style. */
    style: string;
    geocodingUrl: string;
    getPoints: (filter: ListingFilter) => Promise<ListingPoint[]>;
    onClickPoint: (listingId: number) => Promise<ListingSummary>;
  };
  listing: {
    getList: (filter: ListingFilter) => Promise<ListingPage>;
    onView: (listing: ListingSummary) => void;
  };
  /** Of somebody who has signed in. */
  favorite?: {
    get: (filter: ListingFilter) => Promise<{ items: { tenantFavoriteId: number; listing?: ListingSummary }[] }>;
    add: (listingId: number) => Promise<unknown>;
    remove: (listingId: number) => Promise<unknown>;
    /** Whoever comes back to them finds them open, where the page has kept what `onShow` told. */
    isShown?: boolean;
    onShow?: (isShown: boolean) => void;
  };
  preferences?: { onUpdate: (search: ListingFilter & { Address: ListingAddress | null }) => Promise<unknown> };
  /** While the address of the page holds none. */
  filters?: { default?: ListingFilter; price?: { symbol?: string } };
  themeColor?: string;
  logger?: boolean;
}

export interface ListingFilter {
  Limit?: number | null;
  Page?: number | null;
  SortType?: string | null;
  /** West, south, east, north. */
  Bounds?: number[] | null;
  PropertyTypes?: string[] | null;
  AreSmallDogsAllowed?: boolean | null;
  AreLargeDogsAllowed?: boolean | null;
  AreCatsAllowed?: boolean | null;
  MinPrice?: number | null;
  MaxPrice?: number | null;
  MinBedrooms?: number | null;
  MaxBedrooms?: number | null;
  MinBathrooms?: number | null;
  MaxBathrooms?: number | null;
  MinYearBuilt?: number | null;
  MaxYearBuilt?: number | null;
  MinSquareFeet?: number | null;
  MaxSquareFeet?: number | null;
}

export interface ListingPoint {
  geometry: { coordinates: [longitude: number, latitude: number] };
  properties: { price: [number | null, number | null]; currencyCode: string; listingId: number };
}

/** What cards show. A page may know more of it. */
export interface ListingSummary {
  listingId: number;
  tenantFavoriteId?: number | null;
  title: string;
  address1: string;
  city: string;
  coordinates: { longitude: number; latitude: number };
  minPrice: number | null;
  maxPrice: number | null;
  isPerPerson?: boolean;
  currencyCode: string;
  minBedrooms: number | null;
  minBathrooms: number | null;
  ribbonText: string | null;
  ribbonColor: string | null;
  mediaItems: { type: string; smallUrl: string; title: string }[];
}

export interface ListingPage {
  items: ListingSummary[];
  page: number;
  totalPages: number;
  totalResults: number;
}

/** Of the middle of the map. */
export interface ListingAddress {
  address: string;
  street_address: string;
  city: string;
  state: string;
  country: string;
  zip: string;
}

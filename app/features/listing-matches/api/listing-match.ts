import type { Model } from '@app/core/http/api-record';
import type { AvatarRecord } from '@app/core/model/avatar-record';
import type { ListingRecord } from '@app/features/listings/api/listing';
import type { Bathrooms, Bedrooms } from '@app/features/properties/api/unit-terms';

/** As much of a renter as landlords see before they invite them. */
export interface RenterRecord {
  type: 'user';
  attributes: { name: string; /** Their public page. */ profile_url: string | null };
  relations: { avatar: AvatarRecord | null };
}

/** What a renter looks for. */
export interface NestoraRecord {
  type: 'nestora';
  attributes: {
    min_bedrooms: Bedrooms | null;
    max_bedrooms: Bedrooms | null;
    min_bathrooms: Bathrooms | null;
    max_bathrooms: Bathrooms | null;
    /** They have some. */
    pets_allowed: boolean | null;
  };
  relations: { user: RenterRecord };
}

/** A renter, with the landlord's homes that suit them. */
export interface ListingMatchRecord {
  type: 'listing_match';
  section: 'leads';
  attributes: Record<never, never>;
  relations: { nestora: NestoraRecord; listings: ListingRecord[] };
  filters: { search: string; listing_ids: number[] };
  /** Of the landlord's homes on the market. */
  meta: { listed_count: number };
}

export type ListingMatch = Model<ListingMatchRecord>;

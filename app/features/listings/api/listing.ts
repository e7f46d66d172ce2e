import type { Model } from '@app/core/http/api-record';
import type { AvatarRecord } from '@app/core/model/avatar-record';
import type { StoredFileRecord } from '@app/core/model/stored-file';
import type { UserRecord } from '@app/core/user/user';
import type { ActionRuleResult } from '@app/features/payments/api/action-rule';
import type { PropertyRecord } from '@app/features/properties/api/property';
import type { CommunityAmenity } from '@app/features/properties/api/property-terms';
import type { UnitRecord } from '@app/features/properties/api/unit';
import type { CoolingType, LaundryType, ParkingType, UnitFeature } from '@app/features/properties/api/unit-terms';
import type { ScreeningPackageType } from '@app/features/screening/api/screening-package-type';
import type { ListingSyndicationOption } from './listing-syndication';
import type {
  LeaseLength,
  ListingDaysListed,
  ListingMarketingStatus,
  ListingRibbon,
  ListingStatus,
  ListingSyndication,
  RentStyle,
  RepeatFrequency,
  UnitPetType,
  UnlistedReason,
} from './listing-terms';

/** By which homes are found. */
export interface ListingFilters {
  marketing_status?: ListingMarketingStatus;
  days_listed?: ListingDaysListed;
  /** Any but the landlord's own site, on which all stand. */
  syndication?: ListingSyndicationOption;
}

export interface ListingRulesRecord {
  type: 'listing_rules';
  attributes: { list: ActionRuleResult; unlist: ActionRuleResult };
}

export interface ListingMetaRecord {
  type: 'listing_meta';
  attributes: {
    /** Where everybody can see it, while the landlord has a site. */
    public_url: string | null;
    requestable_screening_package_types: ScreeningPackageType[];
  };
}

/** A home on the market, or on its way there. What it says of home and property is its own. */
export interface ListingRecord {
  type: 'listings';
  section: 'listings';
  attributes: {
    status: ListingStatus;
    unlisted_reason: UnlistedReason | null;
    /** By staff, in their own words. */
    decline_reason?: string | null;
    created_at: string;
    listed_at: string | null;
    /** While it is listed, the moment at which that ends; afterwards, when it did. */
    expired_at: string | null;
    unit_id: number;
    property_id: number;
    price: number | null;
    deposit: number | null;
    refundable_amount: number | null;
    available: string | null;
    lease_length: LeaseLength | null;
    is_month_to_month_after_end: boolean;
    rent_style: RentStyle | null;
    rent_schedule: RepeatFrequency;
    /** With markup. */
    terms: string | null;
    parking_type: ParkingType | null;
    laundry_type: LaundryType | null;
    air_conditioning_type: CoolingType | null;
    amenities: CommunityAmenity[];
    custom_amenities: string[];
    features: UnitFeature[];
    custom_features: string[];
    /** With markup. */
    description: string | null;
    video_tour_link: string | null;
    /** Nothing while it is unanswered, as with the other questions. */
    pets_allowed: boolean | null;
    pets: UnitPetType[];
    pets_deposit: number | null;
    pets_fee: number | null;
    pets_policy: string | null;
    enable_receive_online: boolean | null;
    screening_required: boolean | null;
    screening_package_type: ScreeningPackageType | null;
    fee_enabled: boolean | null;
    fee_amount: number | null;
    ribbon: ListingRibbon | null;
    contact_id: number | null;
    contact_name: string | null;
    contact_email: string | null;
    contact_phone: string | null;
    display_phone: boolean;
    can_copy_emails: boolean;
    syndication: ListingSyndication;
  };
  relations: {
    avatar: AvatarRecord | null;
    gallery: StoredFileRecord[];
    unit: UnitRecord | null;
    property: PropertyRecord | null;
    contact: UserRecord | null;
    /** Who has listed it, or taken it off the market. */
    listed_by: UserRecord | null;
    rules: ListingRulesRecord;
    meta: ListingMetaRecord;
  };
}

export type Listing = Model<ListingRecord>;

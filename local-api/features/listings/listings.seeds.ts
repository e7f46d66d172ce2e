import {
  LeaseLengthType,
  ListingStatus,
  type ListingSyndication,
  UnitPetType,
  UnlistedReason,
} from '@app/features/listings/api/listing-terms';
import { ScreeningPackageType } from '@app/features/screening/api/screening-package-type';
import { ImageType } from '@app/ui/services/media/image-type';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { jobTable } from '../../core/tables';
import { type User, fullName, userTable } from '../../core/user';
import { drawnContent } from '../files/drawn-pictures';
import { placeOf } from '../files/row-files';
import { type FileRow, files } from '../files/stored-files';
import { properties, units } from '../properties/properties';
import { expiring } from './listing-routes';
import { type ListingRow, emptyListing, knownOf, listings } from './listings';

const { Draft, Listed, Pending, Rejected, Unlisted } = ListingStatus;

const paidUntil = (synced_until: string): ListingSyndication => ({
  ...emptyListing.syndication,
  rent_path: { enabled: true, synced_until },
});

const basic = { enabled: true };
const freeSites: ListingSyndication = { ...emptyListing.syndication, apartments: basic, realtor: basic, dwelio: basic, zillow: basic };

const contactOf = (user: User): Partial<ListingRow> => ({
  contact_id: user.id,
  contact_name: fullName(user),
  contact_email: user.email,
  contact_phone: user.phone,
});

/** Of a unit, by property and name. What is listed has all that it needs. */
function listing(seeded: SeededRows, id: number, property: number, name: string, days: number, more: Partial<ListingRow>): ListingRow {
  const unit = seeded.by(units, 'property_id', property).find((each) => each.name === name)!;
  const known = knownOf(unit, seeded.find(properties, property)!);
  const isBegun = more.status === Draft;
  const whole: Partial<ListingRow> = {
    ...contactOf(seeded.find(userTable, unit.accountId)!),
    available: seeded.day(20 - days),
    lease_length: { type: LeaseLengthType.MinMax, min_months: 12, max_months: 12 },
    pets_allowed: id % 2 === 0,
    pets: id % 2 ? [] : [UnitPetType.Cat, UnitPetType.SmallDog],
    listed_at: seeded.time(-days),
    lister_id: unit.accountId,
    expired_at: seeded.time(30 - days),
  };
  return { ...emptyListing, ...known, ...(!isBegun && whole), id, created_at: seeded.time(-days - 1), ...more };
}

const online: Partial<ListingRow> = {
  enable_receive_online: true,
  fee_enabled: true,
  fee_amount: 35,
  screening_required: true,
  screening_package_type: ScreeningPackageType.TransUnionTazWorksFullBasic,
};

/** The tower's homes fill the pages. */
const statuses = [Listed, Listed, Unlisted, Listed, Draft, Listed, Rejected, Listed, Pending];

export const listingSeeds = seeds(listings, (seeded) => [
  listing(seeded, 1, 5, '3', 4, {
    status: Listed,
    enable_receive_online: true,
    syndication: { ...freeSites, rent_path: { enabled: true, synced_until: seeded.time(26) } },
  }),
  listing(seeded, 2, 2, '1', 50, {
    status: Unlisted,
    unlisted_reason: UnlistedReason.Expired,
    syndication: paidUntil(seeded.time(-20)),
  }),
  listing(seeded, 3, 4, '1', 2, { status: Draft }),
  listing(seeded, 10, 102, '4A', 29, { status: Listed, syndication: freeSites, ...online }),
  ...seeded
    .by(units, 'property_id', 103)
    .slice(-29)
    .map(({ name }, index) => {
      const status = statuses[index % statuses.length]!;
      const unlisted_reason = status === Unlisted ? UnlistedReason.Unlisted : status === Rejected ? UnlistedReason.Declined : null;
      return listing(seeded, 11 + index, 103, name, index, { status, unlisted_reason, ...(index % 4 === 1 && online) });
    }),
]);

export const listingEndSeeds = seeds(jobTable, [900, 999], (seeded) =>
  seeded
    .all(listings)
    .filter(({ status }) => status === Listed)
    .map(({ id, expired_at }) => ({
      id: 900 + id,
      name: expiring.name,
      payload: { id, expired_at },
      due: Date.parse(`${expired_at!.replace(' ', 'T')}Z`),
    })),
);

/** A cover and two rooms for whatever was ever listed. */
export const listingPictures = seeds(files, [21_000, 21_199], (seeded) =>
  seeded
    .all(listings)
    .filter(({ status }) => status !== Draft)
    .flatMap(({ id, accountId }) =>
      [0, 1, 2].map((view): FileRow => {
        const type = view ? ImageType.ListingGallery : ImageType.ListingCover;
        return {
          id: 21_000 + id * 3 + view,
          token: `listing-${id}-${view}`,
          accountId,
          type,
          position: view,
          name: `${['Living room', 'Kitchen', 'Bedroom'][view]}.jpg`,
          ext: 'jpg',
          media: 'image/jpeg',
          size: 96_000,
          created_at: seeded.time(-30),
          owner: { type: listings.type, id },
          place: placeOf(listings.type, id, view ? 'gallery' : 'avatar'),
          ...drawnContent('room', [view, id], type),
        };
      }),
    ),
);

/*
 * Seeds listings in various statuses, together with what has to go with them: the jobs that end
 * the listed ones, and pictures for all but drafts. The dates are counted from the time of
 * seeding, so listed homes are still within their 30 days. Jobs and pictures are derived from the
 * seeded listings, with ids computed from theirs. The specs rely on several of these ids and
 * statuses.
 */
import {
  LeaseLengthType,
  ListingStatus,
  type ListingSyndication,
  UnitPetType,
  UnlistedReason,
} from '@app/features/listings/api/listing-terms';
import { CoolingType, ParkingType, UnitFeature } from '@app/features/properties/api/unit-terms';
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
import { drawnHouse } from '../properties/property-pictures.seeds';
import { expiring } from './listing-routes';
import { type ListingRow, emptyListing, knownOf, listings } from './listings';
import { instantOf, millisecondsOf } from '../../core/time';

const { Draft, Listed, Pending, Rejected, Unlisted } = ListingStatus;

const paidUntil = (time: string): Pick<ListingSyndication, 'rent_path'> => ({
  rent_path: { enabled: true, synced_until: instantOf(time) },
});

const basic = { enabled: true };
/**
 * Four sites are switched on; dormly and rent_path stay as in an empty listing.
 */
const freeSites: ListingSyndication = { ...emptyListing.syndication, apartments: basic, realtor: basic, dwelio: basic, zillow: basic };

const contactOf = (user: User): Partial<ListingRow> => ({
  contact_id: user.id,
  contact_name: fullName(user),
  contact_phone: user.phone,
});

/** Of a unit, by property and name. What is listed has all that it needs. */
function listing(seeded: SeededRows, id: number, property: number, name: string, days: number, more: Partial<ListingRow>): ListingRow {
  // The name has to be that of a unit in this property: nothing handles one that isn't found.
  const unit = seeded.by(units, 'property_id', property).find((each) => each.name === name)!;
  const known = knownOf(unit, seeded.find(properties, property)!);
  // A draft gets none of the values below, neither contact nor day to move in, and so can't be
  // listed until somebody adds them.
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
  // Later parts win: the particulars in "more" override the common ones. With 4 days, a listing
  // was created 5 days ago, listed 4 days ago, and ends in 26. With 50 days, its end was 20 days
  // ago, as fits one that has expired.
  return { ...emptyListing, ...known, ...(!isBegun && whole), id, created_at: seeded.time(-days - 1), ...more };
}

/**
 * Fee and screening come with their amount and package, since a listing that takes applications
 * online is refused without them.
 */
const online: Partial<ListingRow> = {
  enable_receive_online: true,
  fee_enabled: true,
  fee_amount: 35,
  screening_required: true,
  screening_package_type: ScreeningPackageType.TransUnionTazWorksFullBasic,
};

/** As somebody writes who has let homes before. */
const atItsBest: Partial<ListingRow> = {
  ribbon: { text: 'Pets welcome', color: '#41A541' },
  refundable_amount: 1400,
  lease_length: { type: LeaseLengthType.MinMax, min_months: 12, max_months: 24 },
  terms: '<p>No smoking inside. Renters insurance is required from the first day.</p>',
  description:
    '<p>Bright corner flat on the top floor, five minutes from South Congress.</p><p>New kitchen, oak floors, a lift from the garage to the door, and a bicycle cellar for everybody in the house.</p>',
  features: [UnitFeature.Dishwasher, UnitFeature.HardwoodFloors, UnitFeature.BalconyDeckPatio],
  parking_type: ParkingType.Garage,
  air_conditioning_type: CoolingType.CentralAir,
  pets_fee: 25,
  pets_deposit: 200,
  pets_policy: 'One pet for each home, dogs up to 30 pounds.',
};

/** Its homes fill the pages. */
const TOWER = 103;
/**
 * Repeated along the tower, so the order matters: index 0 is listed, 2 is unlisted and 4 is a
 * draft, which makes them listings 11, 13 and 15.
 */
const statuses = [Listed, Listed, Unlisted, Listed, Draft, Listed, Rejected, Listed, Pending];

/**
 * Listing 1 is paid for on the partner site until the day it ends, 26 days from now; for listing 2
 * that time ran out 20 days ago. The ids 1, 2, 3 and 10 are fixed, and the tower goes on from 11.
 */
export const listingSeeds = seeds(listings, (seeded) => [
  listing(seeded, 1, 5, '3', 4, {
    status: Listed,
    enable_receive_online: true,
    syndication: { ...freeSites, ...paidUntil(seeded.time(26)) },
  }),
  listing(seeded, 2, 2, '1', 50, {
    status: Unlisted,
    unlisted_reason: UnlistedReason.Expired,
    syndication: { ...emptyListing.syndication, ...paidUntil(seeded.time(-20)) },
  }),
  listing(seeded, 3, 4, '1', 2, { status: Draft }),
  listing(seeded, 10, 102, '4A', 29, { status: Listed, syndication: freeSites, ...online, ...atItsBest }),
  ...seeded
    .by(units, 'property_id', TOWER)
    .slice(-29)
    .map(({ name }, index) => {
      // Starts over after nine homes: index 9 is listed again, as index 0 is.
      const status = statuses[index % statuses.length]!;
      const unlisted_reason = status === Unlisted ? UnlistedReason.Unlisted : status === Rejected ? UnlistedReason.Declined : null;
      // The index is also the number of days since it was listed. With 29 homes at most it ends at
      // 28, so even the oldest has 2 days left.
      return listing(seeded, 11 + index, TOWER, name, index, {
        status,
        unlisted_reason,
        ...(status === Rejected && {
          decline_reason: 'The pictures show another home.\nPlease replace them, and send the listing in again.',
        }),
        ...(status === Listed && { syndication: freeSites }),
        ...((index < 4 || index % 4 === 1) && online),
      });
    }),
]);

/**
 * Seeded rows don't pass through putOnMarket, so their jobs are made here. The payload repeats the
 * expired_at of the row, as expiring does nothing when the two differ. The range has room for
 * listing ids up to 99.
 */
export const listingEndSeeds = seeds(jobTable, [900, 999], (seeded) =>
  seeded
    .all(listings)
    .filter(({ status }) => status === Listed)
    .map(({ id, expired_at }) => ({
      id: 900 + id,
      name: expiring.name,
      payload: { id, expired_at },
      due: millisecondsOf(expired_at!),
    })),
);

const rooms = ['Living room', 'Kitchen', 'Bedroom', 'Bathroom'];
/** Ids for a whole gallery with its cover. */
const MOST = 25;

/** The house, and rooms for whatever was ever listed: all of them where a home is shown at its best. */
export const listingPictures = seeds(files, [21_000, 21_999], (seeded) =>
  seeded
    .all(listings)
    .filter(({ status }) => status !== Draft)
    .flatMap(({ id, accountId, property_id, ribbon }) =>
      Array.from({ length: ribbon ? 9 : 4 }, (_, view): FileRow => {
        // View 0 is the cover, the rest are the gallery.
        const type = view ? ImageType.ListingGallery : ImageType.ListingCover;
        // From outside, all homes of the tower look alike.
        const room = property_id === TOWER ? view : view - 1;
        // Each listing has 25 ids to itself: listing 10 begins at 21250 and uses nine of them, up
        // to 21258. The range ends at 21999, which is enough for ids up to 39. Outside the tower
        // the cover has room -1, for which there is no name, so it is called Front and shows the
        // house; view 1 is then the living room.
        return {
          id: 21_000 + id * MOST + view,
          token: `listing-${id}-${view}`,
          accountId,
          type,
          position: view,
          name: `${rooms[room % rooms.length] ?? 'Front'}.jpg`,
          ext: 'jpg',
          media: 'image/jpeg',
          size: 96_000,
          created_at: seeded.time(-30),
          owner: { type: listings.type, id },
          place: placeOf(listings.type, id, view ? 'gallery' : 'avatar'),
          ...(room < 0 ? drawnHouse(seeded, property_id, 0, type) : drawnContent('home', [room, id], type)),
        };
      }),
    ),
);

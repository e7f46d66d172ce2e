/*
 * Fills the store with jobs that service pros can find: two landlords with a property in each of
 * five towns, 28 requests, some with a photo, and 30 jobs, two of them for requests of another
 * landlord and with two bids each. The sets refer to each other by ids computed from `FIRST` or
 * from a position in a list. Requests have to be there before `bidSeeds` reads their landlord and
 * property, and jobs before their bids and expiries are made from them.
 */
import { Country } from '@app/core/model/country';
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { MaintenanceBidPriceType, MaintenanceJobSize, MaintenanceStatus, Priority } from '@app/features/maintenance/api/maintenance-terms';
import { MaintenanceBidRequestStatus } from '@app/features/maintenance/jobs/api/maintenance-bid';
import { PropertyType } from '@app/features/properties/api/property-terms';
import { FileOther } from '@app/ui/services/media/file-other';
import { seeds } from '../../core/feature';
import { jobTable } from '../../core/tables';
import { newAccount } from '../accounts/new-account';
import { users } from '../accounts/users';
import { drawnContent } from '../files/drawn-pictures';
import { placeOf } from '../files/row-files';
import { files } from '../files/stored-files';
import { emptyProperty, properties } from '../properties/properties';
import { jobExpiry } from './job-ending';
import { bidRequests, bids } from './jobs';
import { requests } from './requests';
import { emptyRequest } from './saving';
import { millisecondsOf } from '../../core/time';

/**
 * Accounts of the two who bid on the managed requests. `DIEGO` has also viewed every fourth job.
 */
const [DIEGO, THEO] = [6, 14] as const;
/** Of Marcus Reed, with bids of both. */
const MANAGED = [1226, 1230];
/** Landlords, properties and requests whom and which only service pros see. */
const FIRST = 9400;

/**
 * The position in this list is the `landlord` of a job. A third entry would need another modulus
 * in `jobs` and wider id ranges below.
 */
const landlords = [
  ['Sylvie', 'Marchand'],
  ['Walter', 'Quigley'],
] as const;

/**
 * The position is the `town` of a job, and the length goes into `propertyId`, so adding a town
 * moves the ids of the second landlord's properties.
 */
const towns = [
  ['Austin', 'TX', '78704', '212 Elm Court'],
  ['Denver', 'CO', '80202', '45 Cedar Lane'],
  ['Chicago', 'IL', '60607', '730 River Road'],
  ['Raleigh', 'NC', '27601', '18 Willow Way'],
  ['Sacramento', 'CA', '95814', '361 Oak Avenue'],
] as const;

/** Some with a photo of the room: the floor, a door or a sink. */
const repairs: readonly [title: string, category: number, text: string, view?: 0 | 1 | 2][] = [
  ['Bathroom fan is loud', 583, 'It rattles as soon as the light is on.'],
  ['Toilet refills all night', 116, 'Every ten minutes or so. The valve was changed two years ago.'],
  ['Mount a handrail at the stairs', 528, 'Twelve steps, brick wall. The rail is there already.'],
  ['Two outlets without power', 569, 'Both in the kitchen, left of the sink.', 2],
  ['Shower drips', 175, 'About a cup an hour, warm water only.'],
  ['Replace the mailbox lock', 350, 'The key broke off inside.'],
  ['Gutter leaks at the corner', 624, 'Above the garage. A ladder is there.'],
  ['Dishwasher leaves water', 246, 'An inch of it after each program.', 2],
  ['Paint a bedroom', 681, 'Four by five yards, white. Paint is there, walls are filled.', 0],
  ['Radiator stays cold', 281, 'The others in the flat are warm.'],
  ['Cut back the hedge', 442, 'Forty feet along the sidewalk, down to five feet.'],
  ['Sliding door jams', 357, 'It leaves the rail at the left.', 1],
  ['Smoke alarms need replacing', 607, 'Five of them, all wired. New ones are in the hall closet.'],
  ['Kitchen drain is slow', 129, 'Cleaner did not help.', 2],
];

/**
 * The 14 repairs run through twice. Entries 3 and 17 are the same repair of the same landlord
 * (both odd), but in towns 3 and 2, so no landlord has a repair twice in one town.
 */
const jobs = Array.from({ length: 28 }, (_, index) => {
  const [title, category_id, text, view] = repairs[index % repairs.length]!;
  return { id: FIRST + index, landlord: index % 2, town: index % towns.length, title, category_id, text, view };
});

/**
 * Five ids in a row for each landlord: landlord 1 in town 3 has 9400 + 1 * 5 + 3 = 9408.
 * Properties and requests both use it, which keeps them together.
 */
const propertyId = ({ landlord, town }: { landlord: number; town: number }): number => FIRST + landlord * towns.length + town;

export const offeringLandlords = seeds(users, [FIRST, FIRST + 9], (seeded) =>
  landlords.map(([firstName, lastName], index) => ({
    ...newAccount,
    id: FIRST + index,
    accountId: FIRST + index,
    role: UserRole.Landlord,
    mode: UserLandlordMode.Landlord,
    firstName,
    lastName,
    email: `${firstName}.${lastName}@mail.test`.toLowerCase(),
    created_at: seeded.time(-150),
  })),
);

/**
 * Both landlords get the same five addresses, told apart by id and account only.
 */
export const offeredProperties = seeds(properties, [FIRST, FIRST + 9], () =>
  landlords.flatMap((_, landlord) =>
    towns.map(([city, state, zip, address1], town) => ({
      ...emptyProperty,
      id: propertyId({ landlord, town }),
      accountId: FIRST + landlord,
      name: address1,
      address1,
      city,
      state,
      zip,
      country: Country.USA,
      currency: 'USD',
      type: PropertyType.Multi,
    })),
  ),
);

/**
 * `accounts` has to contain the landlord: `jobsEndWithRequest` ends a job whose account is missing
 * there. Every fifth request has high priority, and as towns also repeat every five, those are all
 * in Austin.
 */
export const offeredRequests = seeds(requests, [FIRST, FIRST + 99], (seeded) =>
  jobs.map(({ id, landlord, text, title, category_id, town }, index) => ({
    ...emptyRequest,
    id,
    title,
    category_id,
    text: `<p>${text}</p>`,
    priority: index % 5 ? Priority.Normal : Priority.High,
    status: MaintenanceStatus.New,
    property_id: propertyId({ landlord, town }),
    author_id: FIRST + landlord,
    landlord_id: FIRST + landlord,
    accounts: [FIRST + landlord],
    numbers: [id],
    created_at: seeded.time(-5),
    initiated_at: seeded.day(-4),
  })),
);

/**
 * Dealt out in turn, so that each size occurs among the jobs.
 */
const sizes = Object.values(MaintenanceJobSize);

/** One every other hour, so that none ends before a day is over. */
export const bidSeeds = seeds(bids, (seeded) =>
  [...MANAGED, ...jobs.map(({ id }) => id)].reverse().map((request_id, index, { length }) => {
    // Landlord and property are copied from the request, so a job can't disagree with what it is
    // about.
    const { landlord_id, property_id } = seeded.find(requests, request_id)!;
    // An age in hours, turned into negative days. The first job (index 0 of 30) is (1 + 45) / 24
    // days old, which is 46 hours; the last (index 29) is 2.5 hours old. Each is an hour and a
    // half younger than the one before, and 14 days after its start even the oldest has about 290
    // hours left.
    const days = (1 + 1.5 * (length - index)) / -24;
    // Because the list was reversed, ids grow with youth: request 9427 has job 1, 9400 has job 28,
    // 1230 has job 29 and 1226 has job 30. Listing the newest first relies on this order, as it
    // just turns the rows round.
    return {
      id: index + 1,
      accountId: landlord_id!,
      request_id,
      property_id: property_id!,
      date: seeded.day(3 + (index % 12)),
      size: sizes[index % sizes.length]!,
      created_at: seeded.time(days),
      life_time: 14 * 24,
      ends_at: seeded.time(days + 14),
      viewed_by: index % 4 ? [] : [DIEGO],
    };
  }),
);

/**
 * Numbered through both jobs: bids 1 and 2 are for request 1226 (180 from `DIEGO`, 45 from
 * `THEO`), 3 and 4 for 1230 (240 and 260). Only bid 2 is priced per hour, and only those of
 * `DIEGO` come with words.
 */
export const bidRequestSeeds = seeds(bidRequests, (seeded) =>
  MANAGED.flatMap((request_id, job) =>
    [DIEGO, THEO].map((accountId, index) => ({
      id: job * 2 + index + 1,
      accountId,
      bid_id: seeded.by(bids, 'request_id', request_id)[0]!.id,
      amount: [180, 45, 240, 260][job * 2 + index]!,
      price_type: job + index === 1 && index ? MaintenanceBidPriceType.PerHour : MaintenanceBidPriceType.Total,
      text: index ? null : 'Includes the way there and all small parts.',
      status: MaintenanceBidRequestStatus.Pending,
      created_at: seeded.time(-0.02),
    })),
  ),
);

/**
 * Seeded jobs don't pass through `post`, so their expiry is set up here, due exactly at `ends_at`.
 * Job 30 gets id 850, which stays within the range.
 */
export const expirySeeds = seeds(jobTable, [820, 859], (seeded) =>
  seeded.all(bids).map(({ id, ends_at }) => ({ id: 820 + id, name: jobExpiry.name, payload: { id }, due: millisecondsOf(ends_at) })),
);

/** What there is to do. */
export const jobPhotos = seeds(files, [8910, 8939], (seeded) =>
  jobs.flatMap(({ id, view }, index) =>
    view === undefined
      ? []
      : {
          id: 8910 + index,
          token: `job-${id}`,
          accountId: seeded.find(requests, id)!.author_id,
          type: FileOther.WorkAttachments,
          position: 0,
          name: 'Photo.jpg',
          ext: 'jpg',
          media: 'image/jpeg',
          size: 88_000,
          created_at: seeded.time(-5),
          owner: { type: requests.type, id },
          place: placeOf(requests.type, id, 'files'),
          ...drawnContent('room', [view, index], FileOther.WorkAttachments),
        },
  ),
);

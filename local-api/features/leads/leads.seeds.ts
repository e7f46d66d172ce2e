/*
 * Makes the demo leads of two accounts, together with the calls, meetings, notes and history
 * entries that belong to them. `leadsOf` works out one bundle per lead from its position in the
 * list, with nothing random in it. Each seed set at the end builds the bundles anew and keeps the
 * rows for its own table. The tables fit together because the same lead and step give the same id
 * and time in each of them, so changes to the order of leads or steps shift ids everywhere at
 * once.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { UserLandlordMode } from '@app/core/user/user-role';
import { ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { LeadCallResult, LeadCategory, LeadSource, LeadStatus, LeadType } from '@app/features/leads/api/lead-terms';
import type { PartnerMessage } from '@app/features/leads/api/partner-message';
import { ListingStatus } from '@app/features/listings/api/listing-terms';
import { type Ids, seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { MILLISECONDS_PER_DAY } from '../../core/time';
import { userTable } from '../../core/user';
import { applications } from '../applications/applications';
import { type ListingRow, listings } from '../listings/listings';
import { homeOf } from '../properties/properties';
import { type HistoryRow, history } from '../timeline/history';
import { notes } from '../timeline/notes';
import { type LeadRow, leadCalls, leadMeetings, leads } from './leads';
import { type Person, cleaned, personOf } from './making';

const { Connected, NoAnswer, Voicemail, WrongNumber } = LeadCallResult;

/** Each lead has ten ids for what has happened, shared by all tables. */
const ids: Ids = [34_000, 34_999];

/**
 * A step is told apart by which key it has, tested with `in`, so a step should carry just one of
 * `call`, `meeting` and `note`.
 */
type Step =
  | { readonly call: LeadCallResult; readonly details: string }
  | { readonly meeting: string }
  | { readonly note: string; /** So many days later. */ readonly due?: number };

/** What landlords write down, in turn. */
const steps: readonly (readonly Step[])[] = [
  [
    { call: Connected, details: 'Wants to see the flat on Monday with her brother. Works from home, needs a quiet room.' },
    { note: 'Send the floor plan and the house rules before the visit.', due: 2 },
  ],
  [{ call: Voicemail, details: 'Asked to be called back after 5 PM.' }],
  [{ note: 'Has two bicycles and asks for a place in the cellar.' }],
  [],
  [{ meeting: 'Has seen the home and liked the kitchen. Will decide by the end of the week.' }, { note: 'Ask for a decision', due: 4 }],
  [
    { call: NoAnswer, details: '' },
    { call: Connected, details: 'Looks for something larger, from spring on.' },
  ],
  [],
  [{ call: WrongNumber, details: 'Somebody else has this number.' }],
];

const questions = [
  'Is the home still free? I could come and see it any day this week.',
  'Are the heating costs part of the rent?',
  'Is there a place to park a small car?',
];

const ownersQuestion = 'I own two flats in Austin and would like to have them managed. What would that cost?';

/** Both parts of names that nobody else has here. */
const firstNames = ['Priya', 'Omar', 'Elise', 'Tom', 'Yara', 'Marcel', 'Ingrid', 'Kofi'];
const lastNames = ['Raman', 'Haddad', 'Fournier', 'Becker', 'Nassar', 'Dupont', 'Solberg', 'Mensah'];

/**
 * The last name moves on by one after each round of eight, so index 0 is Priya Raman and index 8
 * is Priya Haddad. Pairs repeat from index 64 on. The gaps fall on different people: index 6 has
 * no name, index 8 no phone, and 4, 13, 22 and so on no address, so everybody can be reached in
 * some way.
 */
const stranger = (index: number): Person => {
  const [first, last] = [firstNames[index % 8]!, lastNames[(index + Math.floor(index / 8)) % 8]!];
  return {
    name: index === 6 ? null : `${first} ${last}`,
    email: index % 9 === 4 ? null : `${first}.${last}@mail.test`,
    phone: index === 8 ? null : `1512555${String(1200 + index)}`,
  };
};

const { Dwelio, RentPath, Zillow } = LeadSource;
/**
 * `RentalApplication` is missing here on purpose of the rule in `leadsOf`: that source is set for
 * leads with an application and for no others.
 */
const sources = [
  ...[Zillow, LeadSource.Manual, Dwelio, LeadSource.SentQuestion, RentPath, LeadSource.RequestedTour],
  ...[LeadSource.ContactForm, LeadSource.PremiumLeads, LeadSource.PublicProfile],
];

/**
 * The `Record` type demands an action for each source, so a new source does not compile until it
 * has one here.
 */
const actions: Readonly<Record<LeadSource, TimelineAction>> = {
  [LeadSource.RentalApplication]: TimelineAction.Applied,
  [LeadSource.RequestedTour]: TimelineAction.AskedForTour,
  [LeadSource.SentQuestion]: TimelineAction.AskedQuestion,
  [Dwelio]: TimelineAction.LeadCreatedFromDwelio,
  [Zillow]: TimelineAction.LeadCreatedFromZillow,
  [LeadSource.PremiumLeads]: TimelineAction.InvitedToApply,
  [RentPath]: TimelineAction.LeadCreatedFromRentPath,
  [LeadSource.Manual]: TimelineAction.Created,
  [LeadSource.ContactForm]: TimelineAction.AskedQuestion,
  [LeadSource.PublicProfile]: TimelineAction.FoundProfile,
};

/** Partners hand on whatever somebody has typed. */
function messageOf(seeded: SeededRows, source: LeadSource, listing: ListingRow, index: number): PartnerMessage {
  const about = { listing_id: listing.id, listing_name: homeOf(listing, seeded) };
  const message = questions[index % questions.length]!;
  // The partners name their fields differently: here the text goes under `comments` and the date
  // under `move_in_date`, while the next branch uses `message` and `moving_date`.
  if (source === RentPath) return { ...about, comments: message, move_in_date: index % 2 ? '' : seeded.day(40) };
  if (source === Dwelio) {
    // Index 2 is the first turn of this source. Its message has tags, a bare ampersand and a
    // less-than sign in it, so whatever shows partner messages meets them in the demo data; the
    // other turns get a plain question.
    const markup = 'Hello! <b>Two adults</b>, <img src="x" onerror="alert(1)"> no pets & a small budget < $2,000.';
    return { ...about, moving_date: seeded.day(30), message: index === 2 ? markup : message };
  }
  if (source !== Zillow) return { ...about, message };
  // `listing_name` has to come after the spread, since it replaces the one from `about`.
  return {
    ...about,
    listing_name: `home in ${about.listing_name}`,
    message,
    moving_date: seeded.day(22),
    moving_from_city: 'Portland',
    moving_from_state: 'OR',
    reason_for_moving: 'New job',
    introduction: 'Nurse, non-smoker',
    income: '84000',
    credit_score_min: 700,
    credit_score_max: 760,
    pet_details: [{ type: 'Cat', weight: 9 }],
  };
}

interface Told {
  readonly lead: LeadRow;
  /**
   * The part of the first history entry that depends on how the lead came in. `leadHistorySeeds`
   * adds id, account and time.
   */
  readonly came: Pick<HistoryRow, 'action' | 'author_id' | 'text' | 'message'>;
  /** Days from today on which it happened, first to last. */
  readonly days: readonly number[];
  /**
   * `days` has one number more than this list, because `days[0]` is the arrival. Step `n`
   * therefore happened on `days[n + 1]`.
   */
  readonly steps: readonly Step[];
}

/** Before today, as a number below zero. */
const daysTo = (moment: string, seeded: SeededRows): number => (Date.parse(moment) - Date.parse(seeded.time())) / MILLISECONDS_PER_DAY;

const byLandlord = [LeadSource.Manual, LeadSource.PremiumLeads, LeadSource.PublicProfile];

/** First those who have applied, then everybody else. */
function leadsOf(seeded: SeededRows, accountId: number, first: number, count: number): Told[] {
  const isManager = seeded.find(userTable, accountId)?.mode === UserLandlordMode.PM;
  const homes = seeded.by(listings, 'accountId', accountId).filter(({ status }) => status === ListingStatus.Listed);
  const submitted = seeded.by(applications, 'accountId', accountId).filter(({ status }) => !ApplicationStatusHelper.isDraft(status));
  // The map keeps one application per user: a later one replaces an earlier one but stays in its
  // place. Applications without a user are dropped, since the person is looked up by `user_id`.
  const applicants = [...new Map(submitted.filter(({ user_id }) => user_id).map((each) => [each.user_id, each])).values()];
  return Array.from({ length: count }, (_, index): Told => {
    const id = first + index;
    // Applicants take the last places. With 60 leads and 5 applicants, index 55 gives applicant 0
    // and index 59 applicant 4, while lower indexes are negative and find nothing.
    const application = applicants[index - (count - applicants.length)];
    const source = application ? LeadSource.RentalApplication : sources[index % sources.length]!;
    const isOwner = isManager && source === LeadSource.ContactForm;
    // The first is the one that most people want.
    const listing = homes[index % 2 ? 0 : index % homes.length];
    // What the lead is about, as far as `homeOf` needs it: the application itself, the listing, or
    // nothing for owners and for leads typed in by hand.
    const home = application ?? (isOwner || source === LeadSource.Manual ? undefined : listing);
    const person = application ? personOf(seeded.find(userTable, application.user_id)!) : stranger(index);
    const own = steps[index % steps.length]!;
    const wanted = application ? seeded.find(listings, application.listing_id) : home && listing;
    // Without a listing there is no earliest day, and minus infinity lets any day pass the
    // comparisons below.
    const listed = wanted ? daysTo(wanted.created_at, seeded) : -Infinity;
    // Each further lead asked 0.9 days earlier, so index 10 gives -9.3. If its home was listed
    // only 5 days ago, that is too early, and the day becomes -5 * (0.2 + 3 / 10) = -2.5. The
    // factor runs from 0.2 to 0.8, which keeps the day between the listing and now.
    const asked = -0.3 - index * 0.9;
    // Nobody asks about a home before it is listed. Applications may be older: then they were for a former listing.
    const came = application ? daysTo(application.submitted_at!, seeded) : asked > listed ? asked : listed * (0.2 + (index % 7) / 10);
    // Spreads the steps evenly between arrival and now without reaching now. Two steps after an
    // arrival at -8 give -8, -6 and -4.
    const days = [came, ...own.map((_step, at) => came * (1 - (at + 1) / (own.length + 2)))];
    const isClosed = index % 7 === 5;
    const text = home ? homeOf(home, seeded) : '';
    // Status follows from the steps: closed wins, then any step makes a lead `Working`, and a lead
    // without steps is `New`. Those without steps are unread up to index 20. `last_action_at` is
    // the day of the last step, or of the arrival if there was none, and so agrees with the newest
    // history entry.
    return {
      days,
      steps: own,
      came: {
        action: actions[source],
        author_id: application?.user_id ?? (byLandlord.includes(source) ? accountId : null),
        text,
        message: application
          ? { application_id: application.id }
          : home && listing
            ? messageOf(seeded, source, listing, index)
            : isOwner
              ? { message: ownersQuestion }
              : {},
      },
      lead: {
        ...cleaned(person),
        id,
        accountId,
        source,
        status: isClosed ? LeadStatus.Closed : own.length ? LeadStatus.Working : LeadStatus.New,
        type: isClosed ? LeadType.Cold : index % 3 ? LeadType.Warm : LeadType.Hot,
        category: isOwner ? LeadCategory.Owner : LeadCategory.Tenant,
        listing_ids: wanted && came > listed ? [wanted.id] : [],
        is_read: own.length > 0 || index > 20,
        created_at: seeded.time(days[0]),
        last_action_at: seeded.time(days.at(-1)),
      },
    };
  });
}

const [OLIVIA, MARCUS] = [1, 2];

/**
 * The id ranges, 1 to 60 and 61 to 72, must not overlap. Lead 72 uses the ids from 34720 on in the
 * shared range, and lead 99 would be the last to fit below 35000.
 */
const allLeads = (seeded: SeededRows): Told[] => [...leadsOf(seeded, MARCUS, 1, 60), ...leadsOf(seeded, OLIVIA, 61, 12)];

/** One for each step of a lead. */
const happened = <Row>(
  seeded: SeededRows,
  make: (step: Step, about: { id: number; lead: LeadRow; day: number; at: string }) => Row | undefined,
): Row[] =>
  allLeads(seeded).flatMap(({ lead, steps: own, days }) =>
    own.flatMap(
      (step, index) =>
        make(step, { id: ids[0] + lead.id * 10 + index + 1, lead, day: days[index + 1]!, at: seeded.time(days[index + 1]) }) ?? [],
    ),
  );

export const leadSeeds = seeds(leads, (seeded) => allLeads(seeded).map(({ lead }) => lead));

/**
 * The arrival takes the first of a lead's ten ids and the steps follow: lead 5 has 34050 for the
 * arrival and 34051 for its first step. A step's entry points to a call, note or meeting with the
 * same id as its own, which holds because those rows come from `happened` too.
 */
export const leadHistorySeeds = seeds(history, ids, (seeded) => {
  const about = { entity_type: EntityKind.Lead };
  return [
    ...allLeads(seeded).map(({ came, lead: { id, accountId, created_at } }) => ({
      ...about,
      ...came,
      id: ids[0] + id * 10,
      accountId,
      entity_id: id,
      created_at,
    })),
    ...happened(seeded, (step, { id, lead: { accountId, id: entity_id }, at: created_at }) => ({
      ...about,
      id,
      accountId,
      entity_id,
      created_at,
      author_id: accountId,
      action: 'call' in step ? TimelineAction.LoggedCall : 'note' in step ? TimelineAction.CreatedNote : TimelineAction.LoggedMeeting,
      ...('call' in step ? { lead_call_id: id } : 'note' in step ? { note_id: id } : { lead_meeting_id: id }),
    })),
  ];
});

/**
 * Steps of another kind return `undefined` and are dropped, but they still use up their number, so
 * ids in this table have gaps.
 */
export const leadCallSeeds = seeds(leadCalls, ids, (seeded) =>
  happened(seeded, (step, { id, lead, at: call_at }) =>
    'call' in step
      ? { id, accountId: lead.accountId, lead_id: lead.id, result: step.call, details: step.details || null, call_at }
      : undefined,
  ),
);

export const leadMeetingSeeds = seeds(leadMeetings, ids, (seeded) =>
  happened(seeded, (step, { id, lead, at: meet_at }) =>
    'meeting' in step ? { id, accountId: lead.accountId, lead_id: lead.id, details: step.meeting, meet_at } : undefined,
  ),
);

/**
 * The reminder counts from the day of the note, rounded up towards today: a note at -3.4 that is
 * due in 2 days gives -3 + 2 = -1, which is yesterday. A step without `due` is a plain note with
 * no date.
 */
export const leadNoteSeeds = seeds(notes, ids, (seeded) =>
  happened(seeded, (step, { id, lead, day, at: created_at }) =>
    'note' in step
      ? {
          id,
          created_at,
          accountId: lead.accountId,
          author_id: lead.accountId,
          assignee_id: null,
          entity_id: lead.id,
          entity_type: EntityKind.Lead,
          text: step.note,
          remind_date: step.due === undefined ? null : seeded.day(Math.ceil(day) + step.due),
        }
      : undefined,
  ),
);

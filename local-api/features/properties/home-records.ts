/*
 * Keeps the lists that describe a property or a unit, one row for each entry of a list, and tells
 * which fields such an entry may have. keepRecords compares a sent list with the stored rows of
 * the same home and kind, removes what is missing, and changes or adds the rest in the order in
 * which it was sent. recordsOf turns the rows back into the lists that clients get as attributes
 * of properties and units. An insurance with its notification on also sets a job for later, which
 * compares what it was set for with the row as it is by then, so a reminder that is out of date
 * comes to nothing.
 */
import { FeedType } from '@app/features/feed/api/feed-type';
import type { Insurance } from '@app/features/properties/api/home-records';
import { PropertyFormLimits } from '@app/features/properties/api/property-form-limits';
import { PropertyRoute, PropertyViewTab } from '@app/features/properties/api/property-route';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { extend, goesWith, job, table } from '../../core/feature';
import {
  allOptional,
  choice,
  date,
  type Fields,
  idOf,
  type Kind,
  list,
  maybe,
  number,
  record,
  type Sent,
  text,
  whole,
  yesNo,
} from '../../core/fields';
import { isRecord } from '../../core/query';
import type { Row } from '../../core/store';
import { MINUTES_PER_DAY, millisecondsOf, startOfDay } from '../../core/time';
import type { Work } from '../../core/work';
import { pageLink } from '../accounts/email-codes';
import { mailNews } from '../feed/feed';
import { feedSubject } from '../feed/feed-subject.part';
import { dayText } from '../feed/texts';
import { filesSent, rowFiles } from '../files/row-files';
import { properties, units } from './properties';
import { providersOf } from './utility-providers';

/** Paints, insurances and the like. Clients know them as lists of a property or a unit, which they save as a whole. */
export interface HomeRecordRow extends Row {
  /**
   * A row hangs on a property or on a unit. rowsOf looks at the property first, and at the unit if
   * there is none.
   */
  readonly property_id?: number;
  readonly unit_id?: number;
  readonly kind: string;
  /**
   * The index in the list as it was last sent, by which rowsOf sorts.
   */
  readonly position: number;
  /**
   * What was sent for the entry, without its id and files. A save replaces it as a whole, so a
   * field that is no longer sent is gone.
   */
  readonly values: Readonly<Record<string, unknown>>;
  /** The end of the insurance, and so many days before it, of which its owner has been reminded. */
  readonly reminded?: string;
}

type Home = Pick<HomeRecordRow, 'property_id' | 'unit_id'>;

export const homeRecords = table<HomeRecordRow>('home_record');
const homeFiles = rowFiles('home_record');

const MOST = 1_000_000_000;
const words = (max: number, min = 1) => maybe(text(max, min));
const amount = maybe(number(0, MOST));
const day = maybe(date);

const paint = { color: text(255), description: words(500) };
const door = { type: text(255), lock_type: words(255), inside_color: words(255), exterior_color: words(255), is_screen_attached: yesNo };
const floor = { type: text(255), description: words(500), files: filesSent };
/**
 * The dates and the period may be missing here, even with the notification on. That rule needs
 * several fields at once, so remindLater checks it.
 */
const insurance = {
  company_name: text(64),
  company_www: text(128),
  policy_number: words(20, 3),
  effective_date: day,
  expiration_date: day,
  price: amount,
  agent_name: words(50),
  agent_email: words(255),
  agent_phone: words(32),
  notification: yesNo,
  notification_period: maybe(choice([5, 15, 30])),
  details: words(500),
};
const loan = {
  title: text(255),
  total_amount: number(0.1, MOST),
  rate: number(0.01, 100),
  start_date: date,
  term: number(1, 88),
  current_balance: amount,
  payments_due: maybe(choice([1, 2, 3])),
  type: maybe(choice([1, 2])),
  bank_name: words(50),
  banker_name: words(50),
  banker_email: words(255),
  banker_phone: words(32),
};
const purchase = {
  price: number(0, MOST),
  date,
  down_payment: amount,
  depreciable_years_remaining: number(0, 100),
  annual_depreciation: amount,
  land_value: amount,
  details: words(500),
  files: filesSent,
};

/** Clients send the whole service pro, as they know him. */
const professional: Kind<number> = { read: (sent, place) => idOf('userClient').read(isRecord(sent) ? sent['id'] : sent, place) };
const provider = { professional, utility_category_id: whole(1, 1000), amount };

/** Their files know to which record they belong. */
const WITH_FILES = ['floors', 'purchase'];

/**
 * An entry may come without an id, which makes it a new one in keepRecords.
 */
const several = (fields: Fields, most: number) => list(record({ id: maybe(whole(1, Infinity)), ...fields }), most) as Kind<SentRecord[]>;

type SentRecord = Record<string, unknown> & { id?: number | null; files?: Sent<{ files: typeof filesSent }>['files'] };

const limits = PropertyFormLimits;
export const specFields = {
  paints: several(paint, limits.paints),
  doors: several(door, limits.doors),
  floors: several(floor, limits.floors),
};
export const financialFields = {
  insurances: several(insurance, limits.insurances),
  loans: several(loan, limits.loans),
  purchase: several(purchase, limits.purchase),
};

export const utilityFields = { providers: several(provider, limits.providers) };

/**
 * The filter makes a new array, so sorting it in place leaves alone what the store handed out.
 */
const rowsOf = ({ store }: Work, { property_id, unit_id }: Home, kind: string): readonly HomeRecordRow[] =>
  (property_id ? store.by(homeRecords, 'property_id', property_id) : store.by(homeRecords, 'unit_id', unit_id))
    .filter((row) => row.kind === kind)
    .sort((one, other) => one.position - other.position);

/** As clients know them. */
export const recordsOf = (call: Call, home: Home, kind: string) =>
  rowsOf(call, home, kind).map((row) => ({
    id: row.id,
    ...row.values,
    ...(WITH_FILES.includes(kind) && { files: homeFiles.many('files').made(row, call) }),
  })) as never;

const ofProperty = (kind: string) => (property: Row, call: Call) => recordsOf(call, { property_id: property.id }, kind);
const ofUnit = (kind: string) => (unit: Row, call: Call) => recordsOf(call, { unit_id: unit.id }, kind);

export const propertyRecords = extend(properties, {
  attributes: {
    paints: ofProperty('paints'),
    doors: ofProperty('doors'),
    floors: ofProperty('floors'),
    insurances: ofProperty('insurances'),
    loans: ofProperty('loans'),
    purchase: ofProperty('purchase'),
    providers: (property, { store }) => providersOf(property, store) as never,
  },
});
export const unitRecords = extend(units, { attributes: { paints: ofUnit('paints'), doors: ofUnit('doors'), floors: ofUnit('floors') } });

export const recordsOfProperty = goesWith(properties, homeRecords, 'property_id');
export const recordsOfUnit = goesWith(units, homeRecords, 'unit_id');

type Days = readonly [first: unknown, last: unknown];

/** Of two days, which may be the same, or unknown. Whoever changes something else isn't to blame for those that were kept `before`. */
export function demandOrder([first, last]: Days, before: Days | undefined, field: string): void {
  // The days are compared as text, which works because a date is kept with its year first:
  // '2026-05-09' comes before '2026-05-10' and is refused as the end, while the same day twice
  // passes. If either day is unknown, there is nothing to compare.
  const isChanged = first !== before?.[0] || last !== before?.[1];
  if (isChanged && first && last && String(last) < String(first)) throw invalid({ [field]: 'This is before the day on which it begins.' });
}

/** Of an insurance. */
const daysOf = ({ effective_date, expiration_date }: HomeRecordRow['values']): Days => [effective_date, expiration_date];

/** Of the lists that were sent. All others stay as they are. */
export function keepRecords(call: Call, home: Home, fields: Record<string, Kind<SentRecord[]>>): void {
  for (const [kind, records = []] of Object.entries(call.body(allOptional(fields)))) {
    // These rows, read before anything changes, serve both to find what was dropped and to
    // recognise what was kept. They are those of this home and kind, so the id of a row from
    // elsewhere matches nothing and its entry is added as a new row.
    const old = rowsOf(call, home, kind);
    // An empty list removes all rows of its kind.
    for (const { id } of old) if (!records.some((each) => each.id === id)) call.store.remove(homeRecords, id);
    records.forEach(({ id, files, ...values }, position) => {
      const known = old.find((row) => row.id === id);
      // Kinds other than insurances have neither of the two fields, so both days are undefined and
      // the check passes. For the first insurance, the error is put at
      // insurances.0.expiration_date.
      demandOrder(daysOf(values), known && daysOf(known.values), `${kind}.${position}.expiration_date`);
      const row = known
        ? call.store.change(homeRecords, known.id, { position, values })
        : call.store.add(homeRecords, { ...home, kind, position, values });
      // The files hang on the id of the row, which a new one has only after it was added.
      homeFiles.keep(call, row.id, { files });
      // This sets another job at each save, even if nothing changed. The mark that the first of
      // them leaves in `reminded` stops the others.
      if (values['notification']) remindLater(call, row, `${kind}.${position}`);
    });
  }
}

/**
 * What the job carries from the save until it runs. The insurance may change or go in the
 * meantime, so these values are compared with the row before anybody is told.
 */
interface Reminder {
  readonly id: number;
  /** What it was set for: a changed date has a reminder of its own. */
  readonly end: string;
  readonly days: number;
  readonly link: string;
}

/**
 * Demands the two fields that a reminder needs, then sets the job for the start of the day that
 * lies the chosen number of days before the end.
 */
function remindLater(call: Call, { id, property_id, values }: HomeRecordRow, path: string): void {
  const { expiration_date: end, notification_period: days } = values as unknown as Insurance;
  if (!end) throw invalid({ [`${path}.expiration_date`]: 'Required field' });
  if (!days) throw invalid({ [`${path}.notification_period`]: 'Required field' });
  // Minutes from now until that day begins in the zone of the caller. With an end on 2026-05-31
  // and 5 days, that is the start of May 26: at noon on May 24 it makes 2160. Below zero the day
  // has begun already: at -600 the job is set with 0 minutes, and from -1440 on the day is over
  // and no job is set.
  const minutes = (millisecondsOf(startOfDay(call.zone, end, -days)) - call.time) / 60_000;
  // The day chosen may be today.
  if (minutes <= -MINUTES_PER_DAY) return;
  // The property is there because insurances are lists of a property, while units have paints,
  // doors and floors. The link is made now, as it takes the call, and the job has none.
  const link = pageLink(call, PropertyRoute.View(property_id!, PropertyViewTab.Financials));
  call.later(reminding, Math.max(minutes, 0), { id, end, days, link });
}

export const insuredSubject = feedSubject('property_id', (id, call) => call.seen(properties, id) && {});

/**
 * Runs once the time has come, and does nothing if the insurance or its property is gone, its
 * notification is off, or its end or period is no longer what the job was set for. For a missing
 * row the values fall back to an empty object, so `notification` is undefined and `row!` is never
 * reached.
 */
export const reminding = job<Reminder>('remind of an insurance', ({ id, end, days, link }, work) => {
  const row = work.store.find(homeRecords, id);
  const { company_name, expiration_date, notification, notification_period } = (row?.values ?? {}) as unknown as Insurance;
  // Such as '2026-05-31 15'. Going from 15 to 30 days gives another text, so that reminder is
  // still sent.
  const reminded = `${end} ${days}`;
  const isDue = notification && expiration_date === end && notification_period === days && row!.reminded !== reminded;
  const property = work.store.find(properties, row?.property_id);
  if (!isDue || !property) return;
  // The mark changes no values, so the insurance looks the same to clients, and a second job for
  // the same end and period finds it and stops.
  work.store.change(homeRecords, id, { reminded });
  const whom = { accountId: property.accountId, section: 'properties', property_id: property.id } as const;
  work.notify(whom, FeedType.PropertyInsuranceExpiration, { property_id: property.id, property_name: property.name, days });
  mailNews(work, whom, null, ({ me }) => ({
    subject: `The insurance of ${property.name} ends in ${days} days`,
    text: `The policy of ${company_name} ends on ${dayText(end, me.id, work.store)}.`,
    link,
  }));
});

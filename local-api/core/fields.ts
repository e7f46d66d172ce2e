import { IANAZone } from 'luxon';
import { isListChanges, keyOf } from '@app/core/http/list-changes';
import { isMoney } from '@app/core/model/money';
import { AmountLimit } from '@app/ui/forms/options/amount-limit.options';
import type { Call } from './call';
import { invalid, unanswered } from './errors';
import { mergeSent } from './merge';
import { isRecord } from './query';
import { isServerTime, momentIn } from './time';

/** What clients may send as one value. */
export interface Kind<Value = unknown> {
  /** Gives the value as rows hold it, or notes what is wrong, so that a form learns everything at once. */
  readonly read: (sent: unknown, place: Place) => Value;
}

export interface Place {
  readonly call: Call;
  /** Where the value stands, as forms name it: "items.0.amount". */
  readonly path: string;
  /** What is wrong, by the path of its field. */
  readonly errors: Record<string, string>;
  /** What the record that is changed holds there by now, as clients know it: changes are merged into that. */
  readonly held?: unknown;
}

export type Fields = Readonly<Record<string, Kind>>;

type ValueOf<K> = K extends Kind<infer Value> ? Value : never;
type OptionalKey<F extends Fields> = { [Key in keyof F]: undefined extends ValueOf<F[Key]> ? Key : never }[keyof F];

/** What has arrived, once it is checked. */
export type Sent<F extends Fields> = { [Key in Exclude<keyof F, OptionalKey<F>>]: ValueOf<F[Key]> } & {
  [Key in OptionalKey<F>]?: ValueOf<F[Key]>;
};

/** `read` gives nothing for a wrong value. */
const kind = <Value>(wrong: string, read: (sent: unknown, place: Place) => Value | undefined): Kind<Value> => ({
  read(sent, place) {
    const value = sent == null ? undefined : read(sent, place);
    const isEmpty = sent == null || (typeof sent === 'string' && !sent.trim());
    if (value === undefined) place.errors[place.path] = isEmpty ? 'Required field' : wrong;
    return value as Value;
  },
});

const below = ({ call, path, errors }: Place, key: string | number, held?: unknown): Place => ({
  call,
  errors,
  held,
  path: path ? `${path}.${key}` : String(key),
});

/** Half an emoji is none: no address and no file can hold it. */
const isText = (sent: unknown): sent is string => typeof sent === 'string' && !/\p{Surrogate}/u.test(sent);

/** With a minimum of 0 it may be empty. */
export const text = (max: number, min = 1): Kind<string> =>
  kind(`Must be a text of ${min > 1 ? `${min} to` : 'at most'} ${max} characters.`, (sent) =>
    isText(sent) && sent.trim().length >= min && sent.length <= max ? sent : undefined,
  );

/** `max` is for what can be read, as in the editor. With its markup it may be ten times as long, which leaves room for links. */
export const richText = (max: number, min = 0): Kind<string> =>
  kind(`Must be a text of at most ${max} characters.`, (sent) =>
    isText(sent) &&
    sent.length >= min &&
    sent.length <= 10 * max + 1000 &&
    sent.replace(/<[^<>]*>/g, '').replace(/&#?\w+;/g, ' ').length <= max
      ? sent
      : undefined,
  );

export const number = (min: number, max: number): Kind<number> =>
  kind(`Must be a number from ${min} to ${max}.`, (sent) => numberIn(sent, min, max));

export const whole = (min: number, max: number): Kind<number> =>
  kind(`Must be a whole number from ${min} to ${max}.`, (sent) => [numberIn(sent, min, max)].find(Number.isInteger));

/** An amount of at least a cent. */
export const money: Kind<number> = kind(`Must be an amount from 0.01 to ${AmountLimit.MAX}, without fractions of a cent.`, (sent) =>
  [numberIn(sent, 0.01, AmountLimit.MAX)].find((value) => value !== undefined && isMoney(value)),
);

/** Forms with files, and parameters of addresses, bring it as a text. */
function numberIn(sent: unknown, min: number, max: number): number | undefined {
  const value = typeof sent === 'string' && sent.trim() ? Number(sent) : sent;
  return typeof value === 'number' && value >= min && value <= max ? value : undefined;
}

export const yesNo: Kind<boolean> = kind('Must be yes or no.', (sent) => {
  const isYes = [true, 1, '1', 'true'].some((yes) => yes === sent);
  return isYes || [false, 0, '0', 'false'].some((no) => no === sent) ? isYes : undefined;
});

export const choice = <const Value extends string | number>(values: readonly Value[]): Kind<Value> =>
  kind('Choose one of the offered values.', (sent) => values.find((value) => value === sent || String(value) === sent));

/** The values of an enumeration of numbers, which knows its names too. */
export const numbersOf = <Value extends number>(terms: Readonly<Record<string, Value | string>>): Value[] =>
  Object.values(terms).filter((value): value is Value => typeof value === 'number');

/** "yyyy-MM-dd", for which forms write "MM/dd/yyyy". */
export const date: Kind<string> = kind('Must be a date, as MM/DD/YYYY.', (sent) => {
  const day = typeof sent === 'string' ? fromForm(sent) : '';
  return isServerTime(`${day} 00:00:00`) ? day : undefined;
});

const fromForm = (text: string): string => text.replace(/^(\d\d)\/(\d\d)\/(\d{4})/, '$3-$1-$2');

/**
 * "yyyy-MM-dd HH:mm:ss", for which clients may also write "yyyy-MM-ddTHH:mm:ss.SSSZ". Forms write "MM/dd/yyyy HH:mm", as the clocks of
 * the account's zone show it.
 */
export const dateTime: Kind<string> = kind('Must be a date with a time.', (sent, { call }) => {
  if (typeof sent === 'string' && /^\d\d\/\d\d\/\d{4} \d\d:\d\d$/.test(sent)) return momentIn(call.zone, fromForm(sent));
  const time = typeof sent === 'string' ? sent.replace(/^(.{10})T(.{8})(\.\d+)?Z$/, '$1 $2') : '';
  return isServerTime(time) ? time : undefined;
});

/** A time zone by its name, such as "America/New_York". */
export const timeZone: Kind<string> = kind('There is no such time zone.', (sent) =>
  typeof sent === 'string' && IANAZone.isValidZone(sent) ? sent : undefined,
);

/** A file out of a form. */
export const file: Kind<File> = kind('Choose a file.', (sent) => (sent instanceof File ? sent : undefined));

/** The id of a row that the user may see, or that is named there already. */
export const idOf = (type: string): Kind<number> =>
  kind('This record does not exist.', (sent, { call, held }) => {
    const resource = call.registry.byType(type);
    if (!resource) throw unanswered(`the type "${type}"`);
    const row = call.store.find(resource, numberIn(sent, 1, Infinity));
    return row && (call.sees(resource, row) || keyOf(held) === String(row.id)) ? row.id : undefined;
  });

/** More than anybody chooses, and few enough to look at each. */
const MOST_ITEMS = 10_000;

export const list = <Value>(of: Kind<Value>, most?: number): Kind<Value[]> =>
  kind(most ? `There can be ${most} at most.` : 'Must be a list.', (sent, place) => {
    const items = isListChanges(sent) ? mergeSent(sent, place) : sent;
    if (!Array.isArray(items) || items.length > (most ?? MOST_ITEMS)) return undefined;
    const held = new Map(Array.isArray(place.held) ? place.held.map((item) => [keyOf(item), item]) : []);
    return items.map((item, index) => of.read(item, below(place, index, held.get(keyOf(item) ?? ''))));
  });

/** A record with keys of the client's own. */
export const recordOf = <Value>(of: Kind<Value>): Kind<Record<string, Value>> =>
  kind('Must be a record.', (sent, place) => {
    if (!isRecord(sent)) return undefined;
    const whole = { ...(isRecord(place.held) && place.held), ...sent };
    return Object.fromEntries(Object.entries(whole).map(([key, value]) => [key, of.read(value, below(place, key))]));
  });

export const record = <F extends Fields>(fields: F): Kind<Sent<F>> =>
  kind('Must be a record.', (sent, place) => {
    if (!isRecord(sent)) return undefined;
    const held = isRecord(place.held) ? place.held : {};
    // What is there may hold more than can be written.
    demandKnown(sent, { ...held, ...fields }, place);
    return readEach(fields, { ...held, ...sent }, (key) => below(place, key, held[key]));
  });

function demandKnown(sent: object, fields: object, place: Place): void {
  const unknown = Object.keys(sent).find((key) => !Object.hasOwn(fields, key));
  if (unknown) throw unanswered(`the key "${below(place, unknown).path}" of ${place.call.asked.method} ${place.call.asked.path}`);
}

function readEach<F extends Fields>(fields: F, sent: Readonly<Record<string, unknown>>, placeOf: (key: string) => Place): Sent<F> {
  const read = Object.entries(fields).map(([key, of]) => [key, of.read(sent[key], placeOf(key))] as const);
  return Object.fromEntries(read.filter(([, value]) => value !== undefined)) as Sent<F>;
}

/** A value that is kept as it comes: for what only the client understands. */
export const anything: Kind = { read: (sent) => sent };

export const optional = <Value>(of: Kind<Value>): Kind<Value | undefined> => ({
  read: (sent, place) => (sent === undefined ? undefined : of.read(sent, place)),
});

/** Forms send an emptied field as an empty text. */
export const nullable = <Value>(of: Kind<Value>): Kind<Value | null> => ({
  read: (sent, place) => (sent === null || sent === '' ? null : of.read(sent, place)),
});

/** What may be left out, or emptied. */
export const maybe = <Value>(of: Kind<Value>): Kind<Value | null | undefined> => optional(nullable(of));

export type AllOptional<F extends Fields> = { [Key in keyof F]: Kind<ValueOf<F[Key]> | undefined> };

/** For a change, where `fields` are those of a new record. */
export const allOptional = <F extends Fields>(fields: F): AllOptional<F> =>
  Object.fromEntries(Object.entries(fields).map(([key, of]) => [key, optional(of)])) as AllOptional<F>;

/** Checks what was sent. `names` are those of the client, where they differ. */
export function receive<F extends Fields>(call: Call, fields: F, sent: object, names: Readonly<Record<string, string>> = {}): Sent<F> {
  const errors: Record<string, string> = {};
  demandKnown(sent, fields, { call, path: '', errors });
  const value = readEach(fields, sent as Record<string, unknown>, (key) => ({
    call,
    errors,
    path: names[key] ?? key,
    get held() {
      return call.held(key);
    },
  }));
  if (Object.keys(errors).length) throw invalid(errors);
  return value;
}

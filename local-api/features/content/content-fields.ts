/*
 * Turns the description of a content type into readers for what clients send, and checks and
 * tidies the values they return. As fieldsOf lets any field be absent, demandWhole decides
 * afterwards what the status calls for. inOneWay brings addresses and empty blocks into one form,
 * and refuseOlder compares the version that a change is based on.
 */
import {
  type ContentField,
  ContentStatus,
  type ContentType,
  addressOf,
  isEmptyValue,
  valueAt,
} from '@app/back-office/content/api/content-type';
import { embedAddress } from '@app/back-office/content/api/embed-code';
import { isSiteAddress } from '@app/ui/forms/validation/validators/text-rules';
import { Refusal, invalid } from '../../core/errors';
import { choice, date, dateTime, type Fields, type Kind, maybe, record, richText, text, whole } from '../../core/fields';
import { fileSent } from '../files/row-files';

type Values = Readonly<Record<string, unknown>>;

/** As people type it: "www.keystead.test" is one too. */
const link: Kind<string> = {
  read(sent, place) {
    const typed = text(2000).read(sent, place);
    if (!typed) return typed;
    const address = /^https?:\/\//i.test(typed) ? typed : `https://${typed}`;
    if (!isSiteAddress(address)) place.errors[place.path] = 'Enter an address that begins with https://';
    return address;
  },
};

const embedCode: Kind<string> = {
  read(sent, place) {
    const code = text(2000).read(sent, place);
    if (code && !embedAddress(code)) place.errors[place.path] = 'Enter one frame whose address begins with https://';
    return code;
  },
};

/**
 * Kinds without a case of their own end as plain text of at most max characters, 255 unless the
 * field says otherwise.
 */
function kindOf({ kind, max = 255, options = [] }: ContentField): Kind {
  switch (kind) {
    case 'image':
      return fileSent;
    case 'embed':
      return embedCode;
    case 'post':
      return whole(1, 1e9);
    case 'rich':
      return richText(max);
    case 'date':
      return date;
    case 'time':
      return dateTime;
    case 'url':
      return link;
    case 'select':
      return choice(options.map(({ key }) => key as number | string));
    default:
      return text(max);
  }
}

/** What a draft lacks may follow later. */
export function fieldsOf({ fields }: ContentType): Fields {
  // Gathers dotted names under their first part: "details.text" and "details.url" become one
  // record, details, with two fields, while "name" stays by itself.
  const parts: Record<string, Record<string, Kind>> = {};
  const own = Object.entries(fields).flatMap(([name, field]) => {
    const [key, inner] = name.split('.') as [string, string?];
    const kind = maybe(kindOf(field));
    if (!inner) return [[key, kind] as const];
    (parts[key] ??= {})[inner] = kind;
    return [];
  });
  const whole = Object.entries(parts).map(([key, part]) => [key, maybe(record(part))] as const);
  return Object.fromEntries([...own, ...whole]);
}

/** Fields that a record has together are all there, or none of them. */
export function demandWhole({ block, fields, nameKey }: ContentType, status: string, values: Values): void {
  // One filled key is enough to make the rest of the block required: a button_text calls for its
  // button_link.
  const hasBlock = !!block?.keys.some((key) => !isEmptyValue(valueAt(values, key)));
  const missing = Object.entries(fields).filter(([key, field]) => {
    if (!isEmptyValue(valueAt(values, key)) || field.isOptional) return false;
    // Must come before the rules for blocks and statuses, or a draft would be held to them.
    if (status === ContentStatus.Draft) return key === nameKey;
    return block?.keys.includes(key) ? hasBlock : !field.status || field.status === status;
  });
  if (missing.length) throw invalid(Object.fromEntries(missing.map(([key]) => [key, 'Required field'])));
}

/** Addresses are written in one way only, and what a record doesn't have leaves no empty part behind. */
export function inOneWay({ block, isAddress, uniqueKey = '' }: ContentType, values: Values): Values {
  const entered = values[uniqueKey];
  const address = isAddress && !isEmptyValue(entered) ? { [uniqueKey]: addressOf(String(entered)) } : {};
  const isWithout = !!block && block.keys.every((key) => isEmptyValue(valueAt(values, key)));
  // Keys such as "a.x" and "a.y" both give a: null, so the whole part goes, not just its fields.
  const without = isWithout ? Object.fromEntries(block.keys.map((key) => [key.split('.')[0], null])) : {};
  return { ...values, ...address, ...without };
}

/** Nobody writes over what somebody else has changed meanwhile. */
export function refuseOlder(row: { readonly updated_at: string }, updated_at: unknown): void {
  // A request that sends no updated_at is refused as well.
  if (updated_at === row.updated_at) return;
  const message = 'Somebody has changed this meanwhile. Copy what you want to keep of your text, and reload the page.';
  throw new Refusal(409, { message });
}

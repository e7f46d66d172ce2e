import {
  type ContactImportEntity,
  type ContactImportField,
  contactImportFieldI18n,
  contactImportFields,
  getImportLimit,
  isRequiredInImport,
} from '@app/features/contacts/import/api/contact-import';
import {
  professionalCategoryI18n,
  professionalSubcategoryI18nByCategory,
} from '@app/features/professional-categories/api/professional-category-labels';
import type { CountryCode } from 'libphonenumber-js';
import { EntityKind } from '@app/core/model/entity-kind';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { ImportEntity } from '@app/features/contacts/import/api/import-entity';
import { ProfessionalCategory } from '@app/features/professional-categories/api/professional-category';
import { CountryOptions } from '@app/ui/forms/address/country.options';
import { readPhone } from '@app/ui/forms/phone/read-phone';
import type { Call } from '../../core/call';
import { choice, type Kind, maybe, text, yesNo } from '../../core/fields';
import { type Cell, asDay } from '../../core/spreadsheet';
import { importKind } from '../imports/import-kind.part';
import { bare, findKey, isSame, readCountry, withWholeZip } from '../imports/written';
import { remember } from '../timeline/history';
import { type ClientRow, clients } from './clients';
import { birthday, email, phone, website } from './contact-fields';
import { changeContact } from './connecting';
import { addClient } from './contact-routes';
import type { BookRole } from './empty-client';
import { services } from './professional-services';

type Texts = Readonly<Record<string, string | null>>;

/** What both columns name together. Anything unknown stays as it was written, so that it can be told. */
function readService({ category, sub_category }: Texts): number | string | null {
  const main = findKey(professionalCategoryI18n, category ?? '') as ProfessionalCategory;
  if (main === ProfessionalCategory.Other) return main;
  const service = findKey(professionalSubcategoryI18nByCategory[main] ?? {}, sub_category ?? '');
  return service || [category, sub_category].filter(Boolean).join(' / ') || null;
}

const service: Kind<(typeof services)[number]> = {
  read(sent, place) {
    const known = choice(services).read(sent, place);
    const main = Object.values(professionalCategoryI18n).find((label) => bare(String(sent)).startsWith(bare(label)));
    if (main && place.errors[place.path])
      place.errors[place.path] = isSame(String(sent), main) ? 'Choose a sub-category.' : `This is no sub-category of "${main}".`;
    return known;
  },
};

const readers: Partial<Record<string, (written: string, call: Call) => unknown>> = {
  birthday: (written, { today }) => asDay(written, today),
  country: readCountry,
  phone: (written, { me }) => readPhone(written, me.country as CountryCode).value,
  phone_2: (written, { me }) => readPhone(written, me.country as CountryCode).value,
};

function read({ sub_category, ...cells }: Texts, call: Call): object {
  const found = Object.entries(cells).map(([key, written]) => [key, written ? (readers[key]?.(written, call) ?? written) : null]);
  return {
    ...Object.fromEntries(found),
    ...('category' in cells && { category: readService({ ...cells, sub_category: sub_category ?? null }) }),
  };
}

function checkOf(entity: ContactImportEntity, field: ContactImportField): Kind {
  const most = getImportLimit(entity, field) ?? 255;
  if (field === 'category') return service;
  if (isRequiredInImport(field)) return text(most);
  if (field === 'birthday') return maybe(birthday);
  if (field === 'website') return maybe(website);
  if (field === 'country') return maybe(choice(CountryOptions.map(({ key }) => key)));
  if (field === 'phone' || field === 'phone_2') return maybe(phone);
  return maybe(field.startsWith('email') ? email(Math.min(most, 128)) : text(most));
}

const examples: readonly Texts[] = [
  {
    firstName: 'Anna',
    lastName: 'Keller',
    birthday: '04/18/1991',
    email: 'anna.keller@example.com',
    email_2: 'anna@example.com',
    phone: '+1 512 555 0141',
    address1: '14 Linden Road',
    city: 'Austin',
    state: 'TX',
    zip: '78704',
    country: 'United States',
    category: 'Cleaning',
    sub_category: 'House Cleaning',
  },
  {
    firstName: 'Marcus',
    middleName: 'J.',
    lastName: 'Hale',
    company: 'Hale & Sons',
    website: 'https://hale.example.com',
    email: 'office@hale.example.com',
    email_2: 'marcus@hale.example.com',
    phone: '+1 919 555 0117',
    category: 'Other',
    sub_category: 'Other',
  },
];

type Person = Partial<Pick<ClientRow, 'firstName' | 'lastName' | 'email' | 'email_2'>>;

/** A couple often shares one address: another name is somebody else. */
const isNamesake = (row: Person, client: Person): boolean =>
  (['firstName', 'lastName'] as const).every((key) => !row[key] || !client[key] || isSame(client[key], row[key]));

const addressesOf = ({ email: first, email_2 }: Person) => [first, email_2].flatMap((each) => (each ? each.toLowerCase() : []));

/** Whom a row means: somebody with one of its addresses, or with its name, unless both have other addresses. */
function knownPerson(call: Call, role: BookRole, row: Person): ClientRow | undefined {
  const [sent, isNamed] = [
    addressesOf(row),
    (key: 'firstName' | 'lastName', { [key]: name }: Person) => isSame(name ?? '', row[key] ?? ''),
  ];
  const all = call.store
    .by(clients, 'accountId', call.me.accountId)
    .filter((client) => client.role === role && !client.archived_at && call.sees(clients, client));
  const reached = all.filter((client) => addressesOf(client).some((each) => sent.includes(each)));
  return (
    reached.find((client) => isNamesake(row, client)) ??
    reached[0] ??
    all.find((client) => isNamed('firstName', client) && isNamed('lastName', client) && (!sent.length || !addressesOf(client).length))
  );
}

/** Files with a row for each lease name their tenants several times. */
const isRepeated = (row: Person, client: Person): boolean =>
  isNamesake(row, client) && addressesOf(row).some((each) => addressesOf(client).includes(each));

/** What the address book knows already stays; the row adds what is missing there. */
function take(
  call: Call,
  role: BookRole,
  { import_to_existing, ...row }: Partial<ClientRow> & { import_to_existing?: boolean | null },
): void {
  const found = import_to_existing === false ? undefined : knownPerson(call, role, row);
  // Nobody was known when the rows were checked: whoever shares an address with a row above is somebody else, unless the name is the same.
  const known = found && (import_to_existing || isRepeated(row, found)) ? found : undefined;
  if (!known) return void addClient(call, role, row);
  const missing = Object.entries(row).filter(([key, value]) => value && !known[key as keyof ClientRow]);
  if (!missing.length) return;
  remember(call, EntityKind.Contact, known.id, TimelineAction.Changed);
  changeContact(call, known, Object.fromEntries(missing));
}

function contactImport(type: ContactImportEntity, role: BookRole, roles: readonly UserRole[]) {
  const fields = contactImportFields[type];
  return importKind({
    type,
    section: 'contacts',
    roles,
    titles: Object.fromEntries(fields.map((field) => [field, `${contactImportFieldI18n[field]}${isRequiredInImport(field) ? '*' : ''}`])),
    examples: examples.map((example) => fields.map((field): Cell => example[field] ?? null)),
    read,
    complete(sent, call) {
      const data = withWholeZip(sent);
      const known = knownPerson(call, role, data as Person);
      return { ...data, import_to_existing: known ? (data['import_to_existing'] ?? isNamesake(data, known)) : null };
    },
    fields: {
      ...Object.fromEntries(fields.filter((field) => field !== 'sub_category').map((field) => [field, checkOf(type, field)])),
      import_to_existing: maybe(yesNo),
    },
    take: (row, call) => take(call, role, row as Partial<ClientRow>),
  });
}

const landlords = [UserRole.Landlord, UserRole.LandlordAdmin];

export const tenantImport = contactImport(ImportEntity.Tenants, UserClientRole.Tenant, landlords);
export const ownerImport = contactImport(ImportEntity.Owners, UserClientRole.Owner, landlords);
export const professionalImport = contactImport(ImportEntity.Professionals, UserClientRole.Professional, landlords);
export const clientImport = contactImport(ImportEntity.Clients, UserClientRole.Client, [UserRole.Professional]);

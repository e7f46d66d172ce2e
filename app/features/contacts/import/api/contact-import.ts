/*
 * Keeps what the import knows about the columns of a contact: their labels, which of them a kind
 * of contact has, which must be filled and how long they may be. The config of the page turns the
 * field lists into mappable columns. The form that corrects a row turns the same lists, with the
 * required fields and the limits, into controls and validators, so a change here shows in both.
 */
import { ImportEntity } from './import-entity';

export type ContactImportEntity = Exclude<ImportEntity, ImportEntity.Property>;

/** What the columns of a file can hold. */
export const contactImportFieldI18n = {
  firstName: $localize`First name`,
  middleName: $localize`Middle name`,
  lastName: $localize`Last name`,
  company: $localize`Company name`,
  birthday: $localize`Birthday`,
  website: $localize`Website`,
  category: $localize`Category`,
  sub_category: $localize`Sub-category`,
  email: $localize`Email`,
  email_2: $localize`Email 2`,
  email_3: $localize`Email 3`,
  phone: $localize`Phone`,
  phone_2: $localize`Phone 2`,
  fax: $localize`Fax`,
  address1: $localize`Address`,
  address2: $localize`Unit / suite`,
  city: $localize`City`,
  state: $localize`State / region`,
  zip: $localize`ZIP / Postal code`,
  country: $localize`Country`,
};

export type ContactImportField = keyof typeof contactImportFieldI18n;

const name = ['firstName', 'middleName', 'lastName', 'company'] as const;
const town = ['city', 'state', 'zip', 'country'] as const;
/**
 * Checked by name, whatever the kind of contact. Category and sub-category bind service pros
 * alone, because no other list below has them.
 */
const required: readonly ContactImportField[] = ['firstName', 'lastName', 'category', 'sub_category'];

/** In the order in which they are mapped. */
export const contactImportFields: Record<ContactImportEntity, readonly ContactImportField[]> = {
  [ImportEntity.Tenants]: [...name, 'birthday', 'email', 'email_2', 'phone', 'phone_2', 'address1', 'address2', ...town],
  [ImportEntity.Owners]: [...name, 'website', 'email', 'email_2', 'phone', 'phone_2', 'fax', 'address1', 'address2', ...town],
  [ImportEntity.Professionals]: [
    ...name,
    ...(['website', 'category', 'sub_category', 'email', 'email_2', 'phone', 'phone_2', 'fax', 'address1'] as const),
    ...town,
  ],
  [ImportEntity.Clients]: [...name, 'website', 'email_2', 'email_3', 'phone', 'phone_2', 'fax', 'address1', ...town],
};

export const isRequiredInImport = (field: ContactImportField): boolean => required.includes(field);

/**
 * A field without an entry, such as `email`, has no limit, and the form then adds no length check.
 * The two further emails are left to `getImportLimit`, since theirs depends on the kind: 128 for
 * clients, 32 for the rest.
 */
const limits: Partial<Record<ContactImportField, number>> = {
  firstName: 32,
  middleName: 32,
  lastName: 32,
  company: 127,
  website: 255,
  fax: 64,
  address2: 10,
  city: 64,
  state: 64,
  zip: 16,
};

/** The most characters of a field. */
export const getImportLimit = (entity: ContactImportEntity, field: ContactImportField): number | undefined =>
  field === 'email_2' || field === 'email_3' ? (entity === ImportEntity.Clients ? 128 : 32) : limits[field];

/*
 * Checks which controls of the form are invalid for rows of each kind of contact. Each case lays
 * its data over a person who has both names, so an empty object tests what else is required.
 */
import type { ContactImportEntity } from './api/contact-import';
import { ImportEntity } from './api/import-entity';
import { getImportContactForm } from './import-contact.form';

const { Clients, Owners, Professionals, Tenants } = ImportEntity;
const long = (length: number) => 'x'.repeat(length);
const person = { firstName: 'Ada', lastName: 'Wolf' };

// The long address has 26 + 7 = 33 characters: too many for a tenant, whose limit is 32, but fine
// for a client with 128. Faults come in the order of the fields, not of the data.
it.each<[ContactImportEntity, object, string[]]>([
  [Tenants, { firstName: long(32) }, []],
  [Tenants, { firstName: long(33), email_2: `${long(26)}@a.test` }, ['firstName', 'email_2']],
  [Owners, { address2: long(11), website: 'no site' }, ['website', 'address2']],
  [Professionals, {}, ['category']],
  [Clients, { email_2: `${long(26)}@a.test`, lastName: null }, ['lastName']],
])('judges a row of %s with %o', (entity, data, faults) => {
  const { controls } = getImportContactForm(entity, { ...person, ...data });
  expect(Object.keys(controls).filter((key) => controls[key]!.invalid)).toEqual(faults);
});

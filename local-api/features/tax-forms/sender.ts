/*
 * Reads the sender of the forms from a request body and returns it with each absent optional field
 * as null. The record checks the shape first, then come the rules that depend on isCompany. Those
 * faults are gathered in place.errors under their path, so several can be told at once.
 */
import { type TaxFormSender, hasTaxNumber } from '@app/features/tax-forms/api/tax-form';
import type { Frozen } from '../../core/declaration';
import { type Kind, maybe, record, text, yesNo } from '../../core/fields';
import { email, phone } from '../contacts/contact-fields';
import { taxIdentity } from './tax-identities';

const fields = record({
  firstName: maybe(text(64)),
  lastName: maybe(text(64)),
  isCompany: yesNo,
  company: maybe(text(127)),
  phone,
  email: maybe(email(128)),
  tax: taxIdentity(),
  address1: text(127),
  address2: maybe(text(127)),
  city: text(64),
  state: text(64),
  zip: text(24),
  country: text(64),
});

/** The landlord, who is named on each form: by both names, or by that of the company. */
export const senderRecord: Kind<Frozen<TaxFormSender>> = {
  read(sent, place) {
    const { firstName = null, lastName = null, company = null, email: mail = null, address2 = null, ...sender } = fields.read(sent, place);
    // Either the company is needed or both names, and a name made of blanks counts as missing.
    const missing = Object.entries(sender.isCompany ? { company } : { firstName, lastName }).filter(([, name]) => !name?.trim());
    for (const [name] of missing) place.errors[`${place.path}.${name}`] = 'Required field';
    // The ??= keeps a message already left under this path, so 7412 is told that it lacks nine
    // digits and not that the field is required.
    if (sender.tax && !hasTaxNumber(sender)) place.errors[`${place.path}.tax.payer_id`] ??= 'Required field';
    return { ...sender, firstName, lastName, company, email: mail, address2 };
  },
};

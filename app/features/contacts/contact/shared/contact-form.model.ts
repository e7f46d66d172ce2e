/*
 * Builds the controls of a contact form in groups, so that a form can be put together from just
 * the groups it needs. Each function takes the contact to edit, and null or undefined gives the
 * controls for adding one. The limits for names, emails and fax are shared, whereas those of an
 * address are passed in by the caller.
 */
import { FormControl, type ValidatorFn, Validators } from '@angular/forms';
import { together } from '@app/ui/forms/model/form-changes';
import { listed } from '@app/ui/forms/model/listed-fields';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { ContactFields } from '../api/contact-fields';
import { type AddressLimits, contactFormLimits } from '../api/contact-form-limits';

type Contact = Partial<ContactFields> | null | undefined;
type Text = FormControl<string | null>;

/**
 * Undefined becomes null, so a field without a value holds null in the form. Empty text is kept,
 * since `??` replaces only null and undefined.
 */
const text = (value: string | null | undefined, ...limits: ValidatorFn[]): Text => new FormControl(value ?? null, limits);

/**
 * Accepts null and empty text, so a limit never makes a field required. The same goes for
 * `minLength` on the zip: an empty one is valid, a too short one is not.
 */
const most = Validators.maxLength;
const { name, company, email, fax } = contactFormLimits;

/** Drawn by `contact-names`, which says what is required. */
export const nameControls = (contact?: Contact) => ({
  firstName: text(contact?.firstName, most(name)),
  lastName: text(contact?.lastName, most(name)),
  isCompany: new FormControl(contact?.isCompany ?? false, { nonNullable: true }),
  company: text(contact?.company, most(company)),
});

/** Drawn and checked by `additional-email` and `additional-phone`. */
export const reachControls = (contact?: Contact) => ({
  email: text(contact?.email, most(email)),
  ...listed('more_emails', { email_2: text(contact?.email_2, most(email)), email_3: text(contact?.email_3, most(email)) }),
  phone: text(contact?.phone),
  ...listed('more_phones', { phone_2: text(contact?.phone_2), phone_3: text(contact?.phone_3) }),
});

/** Of all but tenants: drawn by `contact-reach`. */
export const businessControls = (contact?: { website?: string | null; fax?: string | null } | null) => ({
  website: text(contact?.website, FormValidators.url),
  fax: text(contact?.fax, most(fax)),
});

/** Drawn by `contact-address`. */
export const addressControls = (contact: Contact, { address2, city, state, zip }: AddressLimits) =>
  together({
    address1: text(contact?.address1),
    ...(address2 && { address2: text(contact?.address2, most(address2)) }),
    city: text(contact?.city, most(city)),
    state: text(contact?.state, most(state)),
    zip: text(contact?.zip, Validators.minLength(zip[0]), most(zip[1])),
    country: text(contact?.country),
  });

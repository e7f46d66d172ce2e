/*
 * Turns the fields of a contact into labelled facts. Empty fields still yield a fact, and
 * ContactViewProfileComponent drops those without a value or with isShown false, so callers can
 * list facts without checking each one.
 */
import { safeAddress } from '@app/core/http/safe-address';
import { AddressPipe } from '@app/ui/forms/address/address.pipe';
import { PhoneMaskPipe } from '@app/ui/forms/phone/phone-mask.pipe';
import type { Fact } from '@app/ui/patterns/view/facts.component';
import type { ContactFields } from '../../api/contact-fields';

interface Named extends Pick<ContactFields, 'firstName' | 'middleName' | 'lastName' | 'isCompany' | 'company'> {
  name: string;
}

/**
 * A null email gives a null href rather than a link to 'mailto:null'.
 */
export const mail = (label: string, email: string | null): Fact => ({
  label,
  value: email,
  href: email && `mailto:${email}`,
  test: 'email',
});
/**
 * The plus is added here, so phone has to hold the country code without one. The text is masked,
 * the link keeps the raw number.
 */
export const call = (label: string, phone: string | null): Fact => ({
  label,
  value: phone && PhoneMaskPipe.transform(phone),
  href: phone && `tel:+${phone}`,
  test: 'phone',
});
/** People leave out how it begins. */
export const site = (label: string, website: string | null): Fact => {
  // If nothing was stripped, name equals website, and the link gets the https scheme. A website
  // stored with http loses it in the text but keeps it in the link.
  const name = website?.replace(/^https?:\/\//i, '');
  return { label, value: name, href: safeAddress(name === website ? `https://${website}` : website), test: 'website' };
};

/** What the page's heading doesn't tell. */
export function nameFacts({ name, firstName, middleName, lastName, isCompany, company }: Named): Fact[] {
  // Empty parts drop out: 'Ann', null and 'Lee' give 'Ann Lee'. If the heading is also 'Ann Lee',
  // the fact is hidden; with another name it is shown.
  const person = [firstName, middleName, lastName].filter(Boolean).join(' ');
  return [
    { label: isCompany ? $localize`Contact person` : $localize`Full name`, value: person, test: 'person' },
    { label: $localize`Company name`, value: company, test: 'company' },
  ].map((fact) => ({ ...fact, isShown: fact.value !== name }));
}

/** What the column beside it doesn't tell. */
export const reachFacts = (contact: ContactFields): Fact[] => [
  { label: $localize`Address`, value: AddressPipe.transform(contact), test: 'address' },
  mail($localize`Email 2`, contact.email_2),
  mail($localize`Email 3`, contact.email_3),
  call($localize`Phone 2`, contact.phone_2),
  call($localize`Phone 3`, contact.phone_3),
];

import { type ListChanges, isListChanges, mergeList } from '@app/core/http/list-changes';
import { PetType } from '@app/features/applications/api/pet-type';
import { VehicleType } from '@app/features/applications/api/vehicle-type';
import {
  type AddressLimits,
  clientFormLimits,
  contactFormLimits,
  emergencyContactLimits,
  ownerFormLimits,
  professionalFormLimits,
  tenantFormLimits,
} from '@app/features/contacts/contact/api/contact-form-limits';
import { isPhoneNumber } from '@app/ui/forms/validation/validators/phone-rules';
import { isSiteAddress } from '@app/ui/forms/validation/validators/text-rules';
import { choice, date, type Kind, maybe, number, numbersOf, optional, record, richText, text, whole, yesNo } from '../../core/fields';
import { entries } from '../../core/nested';
import { fileSent, filesSent } from '../files/row-files';
import { services } from './professional-services';

/** A text that is judged besides. */
export const judged = (most: number, wrong: string, isRight: (value: string) => boolean): Kind<string> => {
  const line = text(most);
  return {
    read(sent, place) {
      const value = line.read(sent, place);
      if (value && !isRight(value)) place.errors[place.path] = wrong;
      return value;
    },
  };
};

export const email = (most: number): Kind<string> =>
  judged(most, 'Must be a valid email address.', (value) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(value.trim()));
export const phone = judged(32, 'Must be a valid phone number.', isPhoneNumber);
export const website = judged(255, 'Must be a valid address.', isSiteAddress);

export const birthday: Kind<string> = {
  read(sent, place) {
    const day = date.read(sent, place);
    if (day > place.call.today) place.errors[place.path] = 'Must not be in the future.';
    return day;
  },
};

const line = (most: number, least = 1) => maybe(text(most, least));

const { name, company, fax } = contactFormLimits;

const person = {
  firstName: line(name),
  middleName: line(name),
  lastName: line(name),
  isCompany: optional(yesNo),
  company: line(company),
  email: maybe(email(contactFormLimits.email)),
  email_2: maybe(email(contactFormLimits.email)),
  email_3: maybe(email(contactFormLimits.email)),
  phone: maybe(phone),
  phone_2: maybe(phone),
  phone_3: maybe(phone),
  avatar: fileSent,
  files: filesSent,
};

/** Further ones are a list to whoever changes them: two people may each add one. */
const further = (name: 'email' | 'phone', of: Kind<string>): Kind<Record<string, string | null>> => ({
  read(sent, { call, errors }) {
    const slots = [`${name}_2`, `${name}_3`];
    const held = slots.map((slot) => call.held(slot)).filter(Boolean);
    const [all, place] = [isListChanges(sent) ? mergeList(held, sent) : held, { call, errors }];
    if (all.length > slots.length) {
      // Where it was typed.
      const [typed = 0] = Object.keys((sent as ListChanges).added ?? {});
      errors[slots[Number(typed)]!] = `There can be ${slots.length + 1} ${name}s at most. Somebody else has added one.`;
    }
    return Object.fromEntries(slots.map((slot, index) => [slot, all[index] ? of.read(all[index], { ...place, path: slot }) : null]));
  },
});

/** Only changes bring them. */
export const furtherFields = {
  more_emails: optional(further('email', email(contactFormLimits.email))),
  more_phones: optional(further('phone', phone)),
};

const addressOf = ({ city, state, zip: [least, most] }: AddressLimits) => ({
  address1: line(255),
  city: line(city),
  state: line(state),
  zip: line(most, least),
  country: line(64),
});

const emergencyContact = (mostDetails: number) => ({
  name: text(emergencyContactLimits.name),
  email: email(emergencyContactLimits.email),
  phone,
  relationship: line(emergencyContactLimits.relationship),
  details: maybe(richText(mostDetails)),
});

export const tenantFields = {
  ...person,
  ...addressOf(tenantFormLimits.address),
  address2: line(tenantFormLimits.address.address2),
  birthday: maybe(birthday),
  emergency_contacts: optional(entries(emergencyContact(tenantFormLimits.emergencyDetails), tenantFormLimits.emergency_contacts)),
  pets: optional(
    entries(
      {
        avatar: fileSent,
        type: choice(numbersOf(PetType)),
        name: text(64),
        weight: maybe(number(0, 100_000)),
        breed: line(32),
      },
      tenantFormLimits.pets,
    ),
  ),
  vehicles: optional(
    entries(
      {
        type: choice(numbersOf(VehicleType)),
        make: line(64),
        model: line(64),
        year: maybe(whole(1800, 2200)),
        color: line(64),
        license: line(64),
        license_state: line(64),
      },
      tenantFormLimits.vehicles,
    ),
  ),
};

const business = { ...person, website: maybe(website), fax: line(fax) };

export const ownerFields = {
  ...business,
  ...addressOf(ownerFormLimits.address),
  address2: line(ownerFormLimits.address.address2),
  emergency_contact: maybe(record(emergencyContact(ownerFormLimits.emergencyDetails))),
};

/** The first address belongs to the account behind a client, and nobody types it. */
const { email: _email, ...ownEntries } = business;

export const clientFields = { ...ownEntries, ...addressOf(clientFormLimits.address), company: line(clientFormLimits.company) };

export const professionalFields = {
  ...business,
  ...addressOf(professionalFormLimits.address),
  category: choice(services),
};

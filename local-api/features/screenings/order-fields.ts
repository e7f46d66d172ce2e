import { Country } from '@app/core/model/country';
import { ScreeningConstants } from '@app/features/screening/api/screening-package-type';
import { ScreeningPayer } from '@app/features/screening/api/screening-request';
import type { ScreeningAddress } from '@app/features/screening/api/screening-request-body';
import { usStateCode } from '@app/ui/forms/options/us-state.options';
import { isPhoneNumber } from '@app/ui/forms/validation/validators/phone-rules';
import { isPersonName } from '@app/ui/forms/validation/validators/text-rules';
import { choice, idOf, type Kind, maybe, money, record, text, whole } from '../../core/fields';
import { email, judged } from '../contacts/contact-fields';
import { zipFault } from './place-check';

/** As bureaus write them. */
export const personName = (most: number): Kind<string> => ({
  read(sent, place) {
    const name = text(most, 2).read(sent, place);
    if (name && !isPersonName(name)) place.errors[place.path] = 'Must be a name, without digits and signs.';
    return name;
  },
});

export const phone = judged(32, 'Must be a valid phone number.', isPhoneNumber);

const parts = record({
  street_address: text(128),
  city: text(64),
  state: text(64),
  country: choice([Country.USA]),
  zip: text(10),
  county: maybe(text(64, 0)),
});

/** Its parts have to belong together. Bureaus know states by their letters. */
export const address: Kind<ScreeningAddress> = {
  read(sent, place) {
    const known = Object.keys(place.errors).length;
    const whole = parts.read(sent, place);
    if (!whole || Object.keys(place.errors).length > known) return whole;
    const address = { ...whole, state: usStateCode(whole.state) };
    const wrong = zipFault(address);
    if (wrong) place.errors[`${place.path}.zip`] = wrong;
    return address;
  },
};

const applicant = record({ first_name: personName(24), last_name: personName(25), email: email(128) });
const customer = record({ first_name: personName(24), last_name: personName(25), phone, address });

/** Who asks applicants of a listing for reports, and about which home. */
export const partyFields = {
  landlord: record({ first_name: personName(24), last_name: personName(25), phone, address }),
  property: record({ id: idOf('property'), address }),
};

const property = record({
  unit_id: maybe(idOf('units')),
  address,
  currency: maybe(text(3)),
  rent: maybe(money),
  deposit: maybe(money),
  lease_months: maybe(whole(1, 60)),
});

export const orderFields = {
  application_id: maybe(idOf('application')),
  package_type: choice(ScreeningConstants.activePackages),
  payment_responsible: choice(Object.values(ScreeningPayer)),
  applicant,
  customer,
  property,
};

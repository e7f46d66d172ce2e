/*
 * Orders a screening that the applicant pays for when an application names a package, with the
 * signed-in user as the applicant. It gathers both parties' names, the addresses and the rent, and
 * hands them to `request` as one order.
 */
import { ScreeningPayer } from '@app/features/screening/api/screening-request';
import { usStateCode } from '@app/ui/forms/options/us-state.options';
import type { Call } from '../../core/call';
import type { ApplicationRow } from '../applications/applications';
import { profileOf } from '../applications/profiles';
import { type Account, users } from '../accounts/users';
import { listings } from '../listings/listings';
import { type PropertyRow, properties, units } from '../properties/properties';
import { request } from './asking';
import { requestablePackages } from './packages';

/**
 * Address parts that are null become empty strings; the country passes through as it is.
 */
const addressOf = ({ address1, city, state, zip, country }: Account | PropertyRow) => ({
  street_address: address1 ?? '',
  city: city ?? '',
  state: usStateCode(state ?? ''),
  zip: zip ?? '',
  country,
});

/** The home was listed with a report about each applicant, who pays for it: nobody has to order it by hand. */
export function askForRequired(call: Call, application: ApplicationRow): void {
  const { me, store } = call;
  const { accountId, id: application_id, property_id, screening_package_type: package_type, unit_id } = application;
  const home = store.find(properties, property_id);
  // Leaves quietly, without an error, when the application names no package, its home isn't found
  // or that package can't be requested for it.
  if (!package_type || !home || !requestablePackages(call, home, application).includes(package_type)) return;
  const landlord = store.find(users, accountId)!;
  // The profile wins name by name: with a first name but a null last name there, the order takes
  // the last name from the user's account.
  const { name } = profileOf(application, call);
  request(call, {
    accountId,
    user_id: me.id,
    application_id,
    property_id,
    unit_id,
    package_type,
    payment_responsible: ScreeningPayer.Tenant,
    ordered: {
      applicant: { first_name: name.first ?? me.firstName, last_name: name.last ?? me.lastName, email: me.email },
      customer: { first_name: landlord.firstName, last_name: landlord.lastName, phone: landlord.phone, address: addressOf(landlord) },
      property: {
        unit_id: unit_id ?? undefined,
        address: addressOf(home),
        currency: home.currency,
        rent: store.by(listings, 'unit_id', unit_id)[0]?.price ?? store.find(units, unit_id)?.price ?? null,
      },
    },
  });
}

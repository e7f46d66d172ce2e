import { ApplicationStatus } from '@app/features/applications/api/application-status';
import { ScreeningPackageHelper } from '@app/features/screening/api/screening-package.helper';
import type { Call } from '../../core/call';
import { forbidden, invalid } from '../../core/errors';
import { allOptional, type Sent } from '../../core/fields';
import { type User, isOfHost, isWithdrawn, userTable, userWith } from '../../core/user';
import { type ApplicationRow, applications } from '../applications/applications';
import { removeApplication } from '../applications/draft-ending';
import { profileOf, profiles } from '../applications/profiles';
import { askingNothing, begin, noName } from '../applications/starting';
import { properties, units } from '../properties/properties';
import { orderFields } from './order-fields';
import { request } from './asking';
import { requestablePackages } from './packages';
import { isOrdered, requestsAbout, screeningRequests } from './requests';

type Order = Sent<typeof orderFields>;

/** A step of the wizard asks about what it knows by then. */
export function check(call: Call): void {
  const { applicant, package_type, property } = call.body(allOptional(orderFields));
  if (applicant) demandSignIn(call, userWith(call, applicant.email));
  if (package_type && property) demandIncomeFacts(package_type, property);
}

function demandIncomeFacts(type: Order['package_type'], { rent }: Order['property']): void {
  if (ScreeningPackageHelper.isFullPlusCheck(type) && !rent) throw invalid({ 'property.rent': 'Income is compared with the rent.' });
}

export function order(call: Call) {
  const { application_id, package_type, payment_responsible, applicant, customer, property } = call.body(orderFields);
  demandIncomeFacts(package_type, property);
  const known = application_id ? call.row(applications, application_id) : undefined;
  const unit = call.store.find(units, known?.unit_id ?? property.unit_id);
  const home = call.store.find(properties, known?.property_id ?? unit?.property_id);
  if (!known && !unit) throw invalid({ 'property.unit_id': 'Required field' });
  demandSignIn(call, known?.user_id ? call.store.find(userTable, known.user_id) : userWith(call, applicant.email));
  const has_made_application = !known || isOrdered(known, call);
  forgetUnpaid(call, known);
  if (!requestablePackages(call, home, known).includes(package_type)) {
    throw forbidden('This report can’t be ordered for this application now.');
  }
  const application = known ?? newApplication(call, unit!.id, applicant);
  const profile = profileOf(application, call);
  if (!profile.name.first || !profile.name.last || !profile.email) {
    const { first_name, last_name, email } = applicant;
    const name = { ...profile.name, first: profile.name.first ?? first_name, last: profile.name.last ?? last_name };
    call.store.change(profiles, profile.id, { name, email: profile.email ?? email });
  }
  const { id } = request(call, {
    accountId: call.me.accountId,
    user_id: application.user_id ?? accountOf(call, applicant.email),
    application_id: application.id,
    has_made_application,
    property_id: home?.id ?? null,
    unit_id: unit?.id ?? null,
    package_type,
    payment_responsible,
    ordered: {
      applicant,
      customer,
      property: { ...property, unit_id: unit?.id, currency: property.currency ?? 'USD', rent: property.rent ?? null },
    },
  });
  return { id, application_id: application.id, payment_responsible };
}

/** Whoever has left the checkout orders anew, maybe somebody else's report: applications that came with such an order go with it. */
function forgetUnpaid(call: Call, known: ApplicationRow | undefined): void {
  for (const other of call.store.by(screeningRequests, 'accountId', call.me.accountId)) {
    if (other.is_placed || (known ? other.application_id !== known.id : !other.has_made_application)) continue;
    call.store.remove(screeningRequests, other.id);
    const made = !known && call.store.find(applications, other.application_id);
    if (made && !requestsAbout(made, call).length) removeApplication(call, made);
  }
}

/** Nobody else can agree. The form shows the address of an applicant, and doesn't change it. */
function demandSignIn(call: Call, applicant: User | undefined): void {
  if (!applicant || (isOfHost(call, applicant) && !isWithdrawn(applicant.accountId, call.store))) return;
  throw invalid({}, `Nobody can sign in here with ${applicant.email}. Ask the applicant for another address.`);
}

/** Only a confirmed address says who somebody is. */
function accountOf(call: Call, email: string): number | null {
  const user: { id: number; role?: string; is_unconfirmed?: boolean } | undefined = userWith(call, email);
  return user?.role === 'tenant' && !user.is_unconfirmed ? user.id : null;
}

/** Anybody can type an address: it belongs to no account until the applicant has agreed. */
function newApplication(call: Call, unit_id: number, { first_name, last_name, email }: Order['applicant']): ApplicationRow {
  const application = begin(call, {
    accountId: call.me.accountId,
    unit_id,
    listing_id: null,
    user_id: null,
    status: ApplicationStatus.Submitted,
    submitted_at: call.now,
    ...askingNothing,
  });
  call.store.change(profiles, profileOf(application, call).id, { name: { ...noName, first: first_name, last: last_name }, email });
  return application;
}

/*
 * Handles the applicant's side of a screening request: checking single steps of the form,
 * submitting all of it, or declining. Each way in first makes sure that the caller is the
 * applicant and that the request still waits for the tenant. Submitting places the order with the
 * bureaus, then updates profile, application and request, and begins the search at once unless the
 * tenant is the one to pay.
 */
import { ScreeningPackageHelper } from '@app/features/screening/api/screening-package.helper';
import { ScreeningPayer, ScreeningStatus } from '@app/features/screening/api/screening-request';
import { EmploymentStatus } from '@app/features/screening/api/screening-request-body';
import type { Call } from '../../core/call';
import { itemDocument } from '../../core/document';
import { invalid, notFound } from '../../core/errors';
import { choice, date, type Kind, maybe, number, optional, record, type Sent, yesNo } from '../../core/fields';
import { dayIn } from '../../core/time';
import { isWithdrawn } from '../../core/user';
import { pageLink } from '../accounts/email-codes';
import { applications } from '../applications/applications';
import { profileOf, profiles } from '../applications/profiles';
import { judged } from '../contacts/contact-fields';
import { placeOrder } from '../screening-bureaus/bureau-orders';
import { end } from './ending';
import { address, personName, phone } from './order-fields';
import { type ScreeningRow, isApplicant, screeningRequests } from './requests';
import { begin } from './searching';

const LEGAL_AGE = 18;

/**
 * Days are compared as texts, which works because year, month and day stand in that order. If
 * today is 2030-05-10 in UTC, the latest birthday is 2012-05-10: that one passes, and 2012-05-11
 * gets the error. The error is noted under the field's path and not thrown.
 */
const birthday: Kind<string> = {
  read(sent, place) {
    const day = date.read(sent, place);
    const latest = `${Number(dayIn('UTC', place.call.time).slice(0, 4)) - LEGAL_AGE}${dayIn('UTC', place.call.time).slice(4)}`;
    if (day && day > latest) place.errors[place.path] = `Applicants are at least ${LEGAL_AGE} years old.`;
    return day;
  },
};

/**
 * Each hyphen is optional, so the value can arrive in several forms and submit has to strip them.
 */
const ssn = judged(11, 'Must be a social security number of nine digits.', (value) => /^\d{3}-?\d\d-?\d{4}$/.test(value));

const applicantFields = {
  first_name: personName(15),
  middle_name: maybe(personName(15)),
  last_name: personName(25),
  dob: birthday,
  phone,
  ssn,
  address,
  employment_status: choice(Object.values(EmploymentStatus)),
  monthly_income: maybe(number(0, 9_999_999)),
};

type Applicant = Sent<typeof applicantFields>;

/**
 * The same rules with each field made optional, so that a step may send just the fields it has.
 */
const some = Object.fromEntries(Object.entries(applicantFields).map(([key, kind]) => [key, optional(kind as Kind)]));

/** Asked for by somebody else, who is told what has happened. */
function asked(call: Call): ScreeningRow {
  const request = call.row(screeningRequests);
  // Checked before the status, so that a stranger learns nothing about the request beyond not
  // found.
  if (!isApplicant(request, call.me)) throw notFound();
  if (request.status !== ScreeningStatus.RequestedTenant) throw invalid({}, 'This screening waits for nothing from you any more.');
  return request;
}

/** Nobody could read the report. */
export function demandReader({ accountId }: ScreeningRow, { store }: Call): void {
  if (isWithdrawn(accountId, store)) {
    throw invalid({}, 'This landlord can’t be reached here any more. Nothing was looked up, and no money was taken.');
  }
}

/** What a step of the wizard has gathered. */
export function check(call: Call): void {
  const request = asked(call);
  demandReader(request, call);
  const { package_type } = request;
  const { applicant } = call.body({ applicant: record(some) });
  // Income is demanded only of a step that sends the field; earlier steps pass without it, and
  // submit demands it in any case.
  if ('monthly_income' in applicant) demandIncome(package_type, applicant as Pick<Applicant, 'monthly_income'>);
}

function demandIncome(type: ScreeningRow['package_type'], { monthly_income }: Pick<Applicant, 'monthly_income'>): void {
  // An income of 0 counts as missing for this package. The key is the path within the body, so the
  // message lands at the right field.
  if (ScreeningPackageHelper.isFullPlusCheck(type) && !monthly_income) throw invalid({ 'applicant.monthly_income': 'Required field' });
}

/** From here on the bureaus know whom to look for. The number goes to them, and stays nowhere. */
export function submit(call: Call) {
  const request = asked(call);
  demandReader(request, call);
  const { applicant, is_terms_accepted } = call.body({ applicant: record(applicantFields), is_terms_accepted: yesNo });
  if (!is_terms_accepted) throw invalid({ is_terms_accepted: 'Required field' });
  demandIncome(request.package_type, applicant);
  const { first_name, last_name, dob, ssn: number9, monthly_income } = applicant;
  // The bureaus look people up by bare digits: "987-65-4320" has to become "987654320" to match a
  // test person.
  const digits = number9.replaceAll('-', '');
  const { property } = request.ordered;
  // Placed before the changes below, so if it throws, none of them is made. An income or rent that
  // wasn't given goes along as 0.
  placeOrder(call, {
    reference: request.id,
    package_type: request.package_type,
    state: property.address.state,
    ssn: digits,
    subject: {
      first: first_name,
      last: last_name,
      birthday: dob,
      phone: applicant.phone,
      address: applicant.address,
      income: monthly_income ?? 0,
      rent: property.rent ?? 0,
    },
  });
  // The application may be gone; the order and the request go on without it. Of the number, only
  // the last four digits are kept on the profile.
  const application = call.store.find(applications, request.application_id);
  if (application) call.store.change(profiles, profileOf(application, call).id, { ssn: digits.slice(-4) });
  if (application && request.has_made_application) call.store.change(applications, application.id, { user_id: call.me.id });
  const agreed = call.store.change(screeningRequests, request.id, {
    user_id: call.me.id,
    status: ScreeningStatus.WaitingSubmit,
    agreed_at: call.now,
    link: pageLink(call, `/applications/${request.application_id}/screening/${request.id}`),
  });
  // When the tenant pays, the request rests in WaitingSubmit. Otherwise begin continues from the
  // changed row, which already has the user and the time of agreeing.
  return itemDocument(call, screeningRequests, request.payment_responsible === ScreeningPayer.Tenant ? agreed : begin(call, agreed));
}

/**
 * Doesn't ask whether the landlord can still be reached, so an applicant can decline even then.
 */
export const decline = (call: Call) => itemDocument(call, screeningRequests, end(call, asked(call), ScreeningStatus.Declined));

/*
 * Lets a service pro enter papers for the programme part by part and hand them in by paying. The
 * papers lie in one `provettaPapers` row per user, while the status stands at the account and is
 * changed through `changeProgramme`. Entering and paying both pass `demandEntering` first;
 * renewing a license has a condition of its own. The savers merge what was sent with what is held,
 * check the whole, and only then store it.
 */
import { Country } from '@app/core/model/country';
import { PaymentProduct } from '@app/features/payments/api/payment-product';
import { ProfessionalType } from '@app/features/professional-categories/api/professional-type';
import { VerificationPriceConfig } from '@app/features/verification/api/verification-config';
import { ProvettaStatus } from '@app/features/verification/provetta/api/provetta-status';
import { ProvettaHelper } from '@app/features/verification/provetta/api/provetta-status.helper';
import { UsState } from '@app/ui/forms/options/us-state.options';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import { itemDocument } from '../../core/document';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { allOptional, choice, date, maybe, text } from '../../core/fields';
import { taxpayerNumber } from '../../core/secret';
import { users } from '../accounts/users';
import { email, judged, phone } from '../contacts/contact-fields';
import { provettaOf, provettas } from '../contacts/real-users';
import { fileSent, rowFiles } from '../files/row-files';
import { soldProduct } from '../payments/products.part';
import { changeProgramme } from './programme-decisions';
import { type ProvettaPapers, provettaPapers } from './records';
import { demandWhole, isHandedIn, request } from './requesting';

const { InProgress, LicenseUpdated, Requested, Skipped } = ProvettaStatus;

const state = choice(Object.values(UsState));
/**
 * Takes nine digits with other characters between them, as in 123-45-6789, or stars and dashes
 * before four digits, as in ***-**-6789. The second form is what a client reads back;
 * `saveApplicant` decides whether it may stand.
 */
const ssn = judged(11, 'Must be nine digits.', (value) => /^(\D*\d){9}\D*$/.test(value) || /^[*-]+\d{4}$/.test(value));

const applicantFields = {
  first_name: text(32),
  middle_name: maybe(text(64, 0)),
  last_name: text(64),
  ssn,
  birthday: date,
  address1: text(128),
  city: text(64),
  state,
  zip: text(24, 4),
  additional_first_name: maybe(text(32)),
  additional_middle_name: maybe(text(64, 0)),
  additional_last_name: maybe(text(64)),
  previous_address1: maybe(text(128)),
  previous_city: maybe(text(64)),
  previous_state: maybe(state),
  previous_zip: maybe(text(24, 4)),
  type: maybe(choice(Object.values(ProfessionalType))),
};

const licenseFields = { number: text(32), certification_type: text(32), expire_date: date, issuing_state: state };

const insuranceFields = {
  applicant_company_name: text(32),
  insurance_company_name: text(32),
  employer_id: text(10),
  agent_name: text(32),
  agent_phone: maybe(phone),
  agent_email: maybe(email(128)),
};

const papersOf = ({ me, store }: Call): ProvettaPapers | undefined => store.by(provettaPapers, 'user_id', me.id)[0];
/**
 * An account without a `provetta` counts as Unverified.
 */
const statusOf = ({ me, store }: Call): ProvettaStatus => store.find(users, me.id)?.provetta?.status ?? ProvettaStatus.Unverified;
const files = rowFiles('provetta_papers');

/**
 * Updates the user's row, or adds one with the parts not given set to null. This keeps it at one
 * row per user, which `papersOf` relies on when it takes the first. The returned row gives the id
 * that files are attached to.
 */
function keep(call: Call, changes: Partial<Omit<ProvettaPapers, 'id'>>): ProvettaPapers {
  const held = papersOf(call);
  const none = { user_id: call.me.id, applicant: null, license: null, insurance: null };
  return held ? call.store.change(provettaPapers, held.id, changes) : call.store.add(provettaPapers, { ...none, ...changes });
}

/** Nothing can be entered while staff are at it, or from elsewhere. */
function demandEntering(call: Call): void {
  if (call.me.country !== Country.USA) throw invalid({}, 'This verification is open to service pros in the USA alone.');
  if (!ProvettaHelper.canSentProvetta(statusOf(call))) throw invalid({}, 'You have requested this verification already.');
}

/** Of a license: it has to hold for more than a month. */
function demandLasting({ today }: Call, expire_date: string): void {
  // ISO dates sort as text in the order of time, so comparing strings is enough. If today is
  // 2024-03-10, the first day accepted is 2024-04-11, and a license that ends on 2024-04-10 is
  // refused.
  const first = DateTime.fromISO(today).plus({ months: 1, days: 1 }).toISODate()!;
  if (expire_date < first) throw invalid({ expire_date: 'The license has to be valid for more than a month.' });
}

/**
 * Lays the sent fields over the held ones, so that a PATCH of a single field is judged together
 * with the rest.
 */
function saveApplicant(call: Call, sent: Partial<NonNullable<ProvettaPapers['applicant']>>): void {
  const held = papersOf(call)?.applicant;
  const whole = { ...held, ...sent } as NonNullable<ProvettaPapers['applicant']>;
  // Somebody whose eighteenth birthday is today passes: on 2024-06-15 the limit is 2006-06-15, and
  // only later birthdays are refused.
  if (whole.birthday > DateTime.fromISO(call.today).minus({ years: 18 }).toISODate()!) {
    throw invalid({ birthday: 'You have to be at least 18 years old.' });
  }
  const isMasked = whole.ssn.includes('*');
  // A masked number is accepted only if it equals the stored one, so a form can send back what it
  // read, but nobody can change the last four digits without entering the full number.
  if (isMasked && whole.ssn !== held?.ssn) throw invalid({ ssn: 'Must be nine digits.' });
  // Staff order the report elsewhere: its end is all that is needed here.
  const kept = isMasked ? whole.ssn : taxpayerNumber.masked(whole.ssn.replace(/\D/g, '').replace(/^(...)(..)/, '$1-$2-'))!;
  // Another type drops the license and insurance, which only a contractor has to hand in. A PATCH
  // without `type`, or one that repeats the held type, leaves both alone.
  const isOther = 'type' in sent && sent.type !== held?.type;
  keep(call, { applicant: { ...whole, ssn: kept }, ...(isOther && { license: null, insurance: null }) });
  // Comes after `keep`, since the event it emits reads the papers from the store. Saving insurance
  // or a license doesn't touch the status.
  changeProgramme(call, call.me, { status: InProgress });
}

function saveInsurance(call: Call, sent: Partial<NonNullable<ProvettaPapers['insurance']>>): void {
  const insurance = { ...papersOf(call)?.insurance, ...sent } as NonNullable<ProvettaPapers['insurance']>;
  // Judged after the merge: a PATCH that sets the phone to null passes as long as an email is
  // held.
  if (!insurance.agent_phone && !insurance.agent_email) throw invalid({ agent_phone: 'Enter a phone number or an email address.' });
  keep(call, { insurance });
}

function saveLicense(call: Call, sent: Partial<NonNullable<ProvettaPapers['license']>>): void {
  const license = { ...papersOf(call)?.license, ...sent } as NonNullable<ProvettaPapers['license']>;
  // The merged date is checked, so changing only the number of a license that has come too close
  // to its end is refused as well.
  demandLasting(call, license.expire_date);
  keep(call, { license });
}

const P = '/professional/provetta';

export const programmeRoutes = routes((api) => {
  const tell = (call: Call) => {
    const row = provettaOf(call.me.id, call);
    return row ? call.record(provettas, row) : {};
  };

  api.get(P, (call) => {
    const row = provettaOf(call.me.id, call);
    if (row) return itemDocument(call, provettas, row);
    void [call.query['include'], call.query['fields']];
    return { data: null };
  });

  // Starts the programme or skips it. Skipping throws away the papers entered so far.
  api.post(P, (call) => {
    demandEntering(call);
    const { status } = call.body({ status: choice([InProgress, Skipped]) });
    const held = papersOf(call);
    // Removed before the status changes, so that the emitted event no longer tells of a license.
    if (status === Skipped && held) call.store.remove(provettaPapers, held.id);
    changeProgramme(call, call.me, { status });
    return tell(call);
  });

  /** A repeated POST replaces the first one. */
  const part = <F extends Parameters<typeof allOptional>[0]>(path: string, fields: F, save: (call: Call, sent: never) => void) => {
    api.post(`${P}/${path}`, (call) => {
      demandEntering(call);
      save(call, call.body(fields) as never);
      return tell(call);
    });
    api.patch(`${P}/${path}`, (call) => {
      demandEntering(call);
      save(call, call.body(allOptional(fields)) as never);
      return tell(call);
    });
  };
  part('applicant', applicantFields, saveApplicant);
  part('insurance', insuranceFields, saveInsurance);
  part('licenses', licenseFields, saveLicense);

  // Open only while the status asks for a new license, so `demandEntering` isn't used here. The
  // new date and photo are stored, and staff see the status LicenseUpdated.
  api.put(`${P}/licenses/resume`, (call) => {
    if (!ProvettaHelper.isNeedUpdateLicense(statusOf(call))) throw invalid({}, 'Your license needs no update.');
    const { expire_date, file } = call.body({ expire_date: date, file: fileSent });
    if (!file) throw invalid({ file: 'Attach a photo of your license.' });
    demandLasting(call, expire_date);
    const held = papersOf(call)?.license;
    // The order of the spreads matters: blanks fill in when no license is held, held values
    // replace the blanks, and the new date replaces the held one. The row is kept first because
    // the file needs its id.
    const { id } = keep(call, { license: { number: '', certification_type: '', issuing_state: '', ...held, expire_date } });
    files.keep(call, id, { file });
    changeProgramme(call, call.me, { status: LicenseUpdated, decline_reason: null });
    return tell(call);
  });
});

/** Paying hands in the programme, and the identity with it. */
export const programmeProduct = soldProduct(PaymentProduct.ProvettaVerifid, (call, itemId) => {
  demandEntering(call);
  const { applicant, insurance, license } = papersOf(call) ?? {};
  const isContractor = applicant?.type === ProfessionalType.Contractor;
  // A type is asked of everybody, insurance and license only of a contractor. A handyman with
  // nothing but the applicant part gets through.
  if (itemId !== call.me.id || !applicant?.type || (isContractor && !(insurance && license))) {
    throw invalid({}, 'Please finish all steps first.');
  }
  // Checked again because time has passed since the license was saved: one with five weeks left
  // then may have two left now.
  if (license) demandLasting(call, license.expire_date);
  // An identity that is verified or pending isn't requested again, as `request` would throw for
  // it. Otherwise its steps must all be finished by now.
  const isProved = isHandedIn(call);
  if (!isProved) demandWhole(call);
  return {
    price: VerificationPriceConfig.PROVETTA_VERIFICATION_FEE_PRICE,
    deliver: () => {
      if (!isProved) request(call);
      // Clears the traces of an earlier decline, which the merge would keep.
      changeProgramme(call, call.me, { status: Requested, requested_at: call.now, declined_at: null, decline_reason: null });
    },
  };
});

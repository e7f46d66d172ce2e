import { toCents } from '@app/core/model/money';
import { InsuranceConfig } from '@app/features/insurance/api/insurance-config';
import { dwellingTypeOf, earliestStart, hasConstructionType } from '@app/features/insurance/api/insurance-rules';
import {
  AssurantPaymentType,
  type InsurancePackage,
  type InsuranceQuote,
  RentalInsuranceLossesNumber,
} from '@app/features/insurance/api/insurance-quote';
import { DwellingType } from '@app/features/insurance/api/insurance-terms';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { UsState, usStateI18n } from '@app/ui/forms/options/us-state.options';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { goesWith, routes, table } from '../../core/feature';
import { choice, date, maybe, nullable, numbersOf, optional, record, text, yesNo } from '../../core/fields';
import type { Row } from '../../core/store';
import { phone } from '../contacts/contact-fields';
import { insuranceOf } from '../leases/interested-party';
import { insurances } from '../leases/insurances';
import { type LeaseRow, leases } from '../leases/leases';
import { charge } from '../payment-provider/charge';
import { methodOf } from '../payment-provider/provider';
import { accountOf } from '../payments/customer-sources';
import { properties, units } from '../properties/properties';
import { longDay, planInstallments } from './installments';
import { packageFor } from './insurer';
import { type Home, demandInsurable, homeOf, knownPolicies, tell } from './rental-policies';

/** The last price that somebody was told for a home: at no other is a policy sold. */
interface QuoteRow extends Row {
  userId: number;
  lease_id: number;
  begins_on: string;
  offered: InsurancePackage;
}

export const insuranceQuotes = table<QuoteRow>('insurance_quote');
export const quotesOfLease = goesWith(leases, insuranceQuotes, 'lease_id');

const quoteFor = ({ me, store }: Call, lease: LeaseRow): QuoteRow | undefined =>
  store.by(insuranceQuotes, 'lease_id', lease.id).find(({ userId }) => userId === me.id);

function demandStart(begins_on: string, home: Home, call: Call): void {
  const earliest = earliestStart(knownPolicies(home, call), call.today);
  if (begins_on < earliest) throw invalid({ policyEffectiveDate: `The policy can begin on ${longDay(earliest)} at the earliest.` });
}

const state = choice(Object.keys(usStateI18n));
const line = maybe(text(50));

const answers = {
  policyEffectiveDate: date,
  dwellingType: optional(choice(Object.values(DwellingType))),
  lossPayee: record({
    name: text(50),
    address1: line,
    address2: line,
    city: line,
    state: maybe(state),
    zip: line,
    country: text(3),
  }),
  isMobileHome: optional(yesNo),
  losses: yesNo,
  numberOfLosses: optional(choice(numbersOf<RentalInsuranceLossesNumber>(RentalInsuranceLossesNumber))),
  dateOfLosses: optional(date),
  animalInjury: yesNo,
  constructionTypeMasonry: optional(yesNo),
  coverageSewerBackup: yesNo,
};

function quote(call: Call): InsuranceQuote {
  const home = homeOf(call);
  const { lease } = home;
  const { store, today } = call;
  const { policyEffectiveDate, losses, dateOfLosses, dwellingType, lossPayee: _party, ...risk } = call.body(answers);
  demandInsurable(call, home);
  demandStart(policyEffectiveDate, home, call);
  if (losses && !(risk.numberOfLosses && dateOfLosses)) throw invalid({ numberOfLosses: 'Required field' });
  if (dateOfLosses && dateOfLosses >= today) throw invalid({ dateOfLosses: 'Must be a day that has passed.' });
  const homeState = store.find(properties, lease.property_id)!.state!;
  if (hasConstructionType(homeState) && risk.constructionTypeMasonry === undefined) {
    throw invalid({ constructionTypeMasonry: 'Required field' });
  }
  const known = insuranceOf(lease, store).dwellingType ?? dwellingTypeOf(store.find(units, lease.unit_id)?.type);
  const offered = packageFor({ ...risk, state: homeState, dwellingType: dwellingType ?? known });
  const row = { userId: call.me.id, lease_id: lease.id, begins_on: policyEffectiveDate, offered };
  const former = quoteFor(call, lease);
  if (former) store.change(insuranceQuotes, former.id, row);
  else store.add(insuranceQuotes, row);
  return { quotedetails: { packages: [offered] }, floodIncluded: homeState === (UsState.Florida as string) ? 'Y' : 'N' };
}

const bought = {
  numberOfPayments: choice(numbersOf<AssurantPaymentType>(AssurantPaymentType)),
  amount: text(12),
  insuredFirstName: text(50),
  insuredMiddleInitial: maybe(text(50)),
  insuredLastName: text(50),
  insuredHomePhone: phone,
  additionalInsuredName: optional(text(100)),
  sameBillingAddress: yesNo,
  address1: text(255),
  address2: optional(text(32)),
  city: text(100),
  state: text(100),
  zip: text(20),
  eFullfillmentIndicator: nullable(yesNo),
  eFullfillmentIndicatorConfirm: nullable(yesNo),
  rhodeIslandIndicator: optional(yesNo),
  credit_card: text(100),
};

/** Its desk can't ask the payer to approve anything. */
function takeFirst(call: Call, token: string, amount: string): void {
  if (methodOf(call, accountOf(call), token).type !== PaymentSourceType.Card) throw invalid({}, 'Assurant takes cards alone.');
  const { status_info } = charge(call, { userId: call.me.id, method: token }, Number(amount));
  if (status_info) throw invalid({}, status_info);
}

function purchase(call: Call) {
  const home = homeOf(call);
  const { lease, contact } = home;
  const { store, me } = call;
  const sent = call.body(bought);
  demandInsurable(call, home);
  const told = quoteFor(call, lease);
  const schedule = told?.offered.paymentSchedules.schedules.find((each) => each.numberOfPayments === sent.numberOfPayments);
  if (!told || !schedule || toCents(schedule.downPaymentAmount) !== toCents(sent.amount)) {
    throw invalid({}, 'This is not the price that Assurant has told you last. No money was taken: please answer its questions again.');
  }
  demandStart(told.begins_on, home, call);
  if (sent.eFullfillmentIndicator && !sent.eFullfillmentIndicatorConfirm) {
    throw invalid({ eFullfillmentIndicatorConfirm: 'Documents come by e-mail to those alone who have agreed to that.' });
  }
  const isInRhodeIsland = store.find(properties, lease.property_id)!.state === (UsState.RhodeIsland as string);
  if (isInRhodeIsland && sent.rhodeIslandIndicator === undefined) throw invalid({ rhodeIslandIndicator: 'Required field' });

  takeFirst(call, sent.credit_card, schedule.downPaymentAmount);
  const { coveragePersonalProperty, coverageLiability, deductible } = told.offered;
  const policy = store.add(insurances, {
    accountId: lease.accountId,
    contact_id: contact.id,
    lease_id: lease.id,
    company_name: 'Assurant',
    company_website: InsuranceConfig.ASSURANT_WEBSITE,
    policy_number: '',
    effective_date: told.begins_on,
    expiration_date: DateTime.fromISO(told.begins_on).plus({ years: 1 }).minus({ days: 1 }).toISODate()!,
    details: null,
    assurant: {
      coverage_personal_property: Number(coveragePersonalProperty),
      coverage_liability: Number(coverageLiability),
      deductible: Number(deductible),
      payments: sent.numberOfPayments,
    },
  });
  const numbered = store.change(insurances, policy.id, { policy_number: `RIN${String(policy.id).padStart(8, '0')}` });
  planInstallments(call, numbered, schedule, sent.credit_card);
  store.remove(insuranceQuotes, told.id);
  if (sent.eFullfillmentIndicator) {
    const day = (date: string | null) => DateTime.fromISO(date!).toFormat('MMMM d, yyyy');
    const text = `Your policy ${numbered.policy_number} runs from ${day(numbered.effective_date)} to ${day(numbered.expiration_date)}.`;
    call.mail({ to: me.email, subject: 'Your renters insurance', text });
  }
  return tell(call, numbered);
}

export const insurerRoutes = routes((api) => {
  api.post('/tenant/rentals/:id/insurance/quote', quote);
  api.post('/tenant/rentals/:id/insurance/purchase', { isPersonal: 'money' }, purchase);
});

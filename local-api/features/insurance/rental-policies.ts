import { CountryHelper } from '@app/core/model/country.helper';
import { canAddInsurance, canRequestInsurance } from '@app/features/insurance/api/insurance-rules';
import { InsuranceProvider } from '@app/features/insurance/api/insurance-terms';
import { type RentalInsurance, insuranceLimits } from '@app/features/insurance/api/rental-insurance';
import { isSiteAddress } from '@app/ui/forms/validation/validators/text-rules';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { allOptional, date, maybe, text } from '../../core/fields';
import { todayOf } from '../../core/user';
import { ownContact } from '../agreements/agreements';
import type { ClientRow } from '../contacts/clients';
import { judged } from '../contacts/contact-fields';
import { filesSent, rowFiles } from '../files/row-files';
import { insuranceOf } from '../leases/interested-party';
import { type InsuranceRow, insurances, policiesFor } from '../leases/insurances';
import { statusOf } from '../leases/lease-status';
import type { LeaseRow } from '../leases/leases';
import { isOfTenant, sharedLeases } from '../leases/shared-with';
import { properties, units } from '../properties/properties';
import { nextInstallment } from './installments';

export interface Home {
  readonly lease: LeaseRow;
  /** The landlord's record of the tenant who asks. */
  readonly contact: ClientRow;
}

export function homeOf(call: Call): Home {
  const lease = sharedLeases(call).find(({ id }) => id === call.id);
  const contact = lease && isOfTenant(lease.id, call) && ownContact(lease, call);
  if (!lease || !contact) throw notFound();
  return { lease, contact };
}

/** A roommate's are nobody else's business. */
const policiesOf = ({ lease, contact }: Home, call: Call): readonly InsuranceRow[] =>
  policiesFor({ contact_id: contact.id, lease_id: lease.id }, call);

const typeOf = ({ assurant }: InsuranceRow) => (assurant ? InsuranceProvider.Assurant : InsuranceProvider.Other);
const policyFiles = rowFiles(insurances.type);

export function tell(call: Call, row: InsuranceRow): Frozen<RentalInsurance> {
  const { accountId: _account, contact_id: _contact, lease_id: _lease, is_by_landlord, assurant, ...told } = row;
  return {
    ...told,
    type: typeOf(row),
    can_edit: !assurant && !is_by_landlord,
    files: policyFiles.many('files').made(row, call),
    assurant: assurant && {
      coveragePersonalProperty: assurant.coverage_personal_property,
      coverageLiability: assurant.coverage_liability,
      deductible: assurant.deductible,
    },
    next_payment: nextInstallment(row, call),
  } as Frozen<RentalInsurance>;
}

/** As their rules read them. */
export const knownPolicies = (home: Home, call: Call) =>
  policiesOf(home, call).map((row) => ({ type: typeOf(row), expiration_date: row.expiration_date }));

/** What can still be had for a home, as its page offers it. */
function choicesFor(call: Call, { lease, contact }: Home) {
  const { store } = call;
  const rental = {
    lease_status: statusOf(lease, call),
    insurance_details: insuranceOf(lease, store),
    unit: store.find(units, lease.unit_id),
  };
  const policies = knownPolicies({ lease, contact }, call);
  const today = todayOf(lease.accountId, call);
  return {
    canAdd: canAddInsurance(rental, policies, today),
    canRequest: CountryHelper.isUSA(store.find(properties, lease.property_id)?.country) && canRequestInsurance(rental, policies, today),
  };
}

export function demandInsurable(call: Call, home: Home): void {
  if (!choicesFor(call, home).canRequest) {
    throw invalid(
      {},
      'No policy can be bought for this home: you have one that runs, the lease has ended, or it is no home that Assurant takes.',
    );
  }
}

const fields = {
  company_name: text(insuranceLimits.company_name),
  company_website: judged(insuranceLimits.company_website, 'Must be a valid address.', isSiteAddress),
  policy_number: text(insuranceLimits.policy_number.most, insuranceLimits.policy_number.least),
  effective_date: date,
  expiration_date: date,
  details: maybe(text(insuranceLimits.details)),
};

function demandPeriod({ effective_date, expiration_date }: Partial<Pick<InsuranceRow, 'effective_date' | 'expiration_date'>>): void {
  if (effective_date! >= expiration_date!) throw invalid({ expiration_date: 'The policy must end after it begins.' });
}

function ownPolicy(call: Call): InsuranceRow {
  const policy = policiesOf(homeOf(call), call).find(({ id }) => id === Number(call.asked.params['policy_id']));
  if (!policy) throw notFound();
  return policy;
}

export const rentalPolicyRoutes = routes((api) => {
  const path = '/tenant/rentals/:id/insurance';
  api.get(path, (call) => policiesOf(homeOf(call), call).map((row) => tell(call, row)));
  api.get(`${path}/:policy_id`, (call) => tell(call, ownPolicy(call)));

  api.post(path, (call) => {
    const home = homeOf(call);
    const { files, details = null, ...sent } = call.body({ ...fields, files: filesSent });
    demandPeriod(sent);
    if (!choicesFor(call, home).canAdd) throw invalid({}, 'You have a policy for this home that still runs, or the lease has ended.');
    const { lease, contact } = home;
    const place = { accountId: lease.accountId, contact_id: contact.id, lease_id: lease.id };
    const policy = call.store.add(insurances, { ...sent, ...place, details, assurant: null });
    policyFiles.keep(call, policy.id, { files });
    return tell(call, policy);
  });

  api.put(`${path}/:policy_id`, (call) => {
    const policy = ownPolicy(call);
    if (policy.assurant) throw invalid({}, 'This policy is managed on the site of Assurant.');
    if (policy.is_by_landlord) throw invalid({}, 'Your landlord has noted this policy, and can change it.');
    const { files, ...sent } = call.body({ ...allOptional(fields), files: filesSent }, tell(call, policy));
    demandPeriod({ ...policy, ...sent } as InsuranceRow);
    policyFiles.keep(call, policy.id, { files });
    return tell(call, call.store.change(insurances, policy.id, sent));
  });
});

/*
 * Lets landlords add, change and remove policies for their contacts, next to those that tenants
 * write or buy themselves in the same table. A row is marked by is_by_landlord when it is added,
 * and changing and removing both go through the check of that mark. It also settles which policies
 * outlive their contact.
 */
import { UserRole } from '@app/core/user/user-role';
import { contactInsuranceLimits as limits } from '@app/features/insurance/api/contact-insurance';
import type { Call } from '../../core/call';
import { itemDocument } from '../../core/document';
import { invalid } from '../../core/errors';
import { dependents, routes } from '../../core/feature';
import { allOptional, date, idOf, maybe, text } from '../../core/fields';
import { sentAttributes } from '../../core/sent-attributes';
import type { Table } from '../../core/store';
import { clients } from '../contacts/clients';
import { website } from '../contacts/contact-fields';
import { filesSent, rowFiles } from '../files/row-files';
import { type InsuranceRow, insurances } from '../leases/insurances';

/** What was bought for money stays with whoever has bought it. */
export const policiesOfContact = dependents({
  of: clients.type,
  table: insurances as Table,
  key: 'contact_id',
  // Policies added by hand have null here and go with the contact.
  isStaying: (policy) => !!(policy as InsuranceRow).assurant,
});

/**
 * The number is the one field that can’t be null; a change may still leave it out.
 */
const fields = {
  company_name: maybe(text(limits.company_name)),
  company_website: maybe(website),
  policy_number: text(limits.policy_number.most, limits.policy_number.least),
  effective_date: maybe(date),
  expiration_date: maybe(date),
  details: maybe(text(limits.details)),
  files: filesSent,
};

/**
 * Dates are compared as text, which works for year-month-day: 2026-05-01 sorts before 2026-05-02
 * and is refused as its end. The same day passes, and so does a period with one side open.
 */
function demandPeriod({ effective_date, expiration_date }: Partial<InsuranceRow>): void {
  if (effective_date && expiration_date && expiration_date < effective_date)
    throw invalid({ expiration_date: 'The policy can’t end before it begins.' });
}

const policyFiles = rowFiles(insurances.type);

/** What a tenant has written or bought is theirs. */
function ownPolicy(call: Call): InsuranceRow {
  const policy = call.row(insurances);
  if (!policy.is_by_landlord) throw invalid({}, 'Only the tenant can change this policy.');
  return policy;
}

function add(call: Call) {
  // The contact can be named only here. A change does not take the field, so a policy can’t move
  // to another contact.
  const sent = sentAttributes(call, insurances, { ...fields, contact_id: idOf('userClient') });
  demandPeriod(sent);
  // Fields that were not sent are stored as null, not left undefined.
  const { files, contact_id, company_name = null, company_website = null, details = null, policy_number, ...dates } = sent;
  const { effective_date = null, expiration_date = null } = dates;
  const policy = call.store.add(insurances, {
    accountId: call.me.accountId,
    lease_id: null,
    assurant: null,
    is_by_landlord: true,
    contact_id,
    company_name,
    company_website,
    details,
    policy_number,
    effective_date,
    expiration_date,
  });
  // Files are kept by the id of the policy, so the row has to exist first.
  policyFiles.keep(call, policy.id, { files });
  return itemDocument(call, insurances, policy);
}

function change(call: Call) {
  const policy = ownPolicy(call);
  const { files, ...sent } = sentAttributes(call, insurances, allOptional(fields));
  // Checked together with the stored dates, since a new end alone may lie before the beginning
  // already on record.
  demandPeriod({ ...policy, ...sent });
  policyFiles.keep(call, policy.id, { files });
  return itemDocument(call, insurances, call.store.change(insurances, policy.id, sent));
}

export const contactPolicies = routes((api) => {
  const path = '/contacts/insurances';
  const access = { section: 'leases', action: 'edit', roles: [UserRole.Landlord, UserRole.LandlordAdmin] } as const;
  api.post(path, access, add);
  api.patch(`${path}/:id`, access, change);
  // The check throws before anything is removed.
  api.delete(`${path}/:id`, access, (call) => call.removeWhole(insurances, ownPolicy(call).id));
});

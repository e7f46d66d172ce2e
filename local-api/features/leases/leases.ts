import { type LeaseRecord, type LeaseRoommateRecord, LeaseWithMeta } from '@app/features/leases/api/lease';
import type { LateFeeSettings } from '@app/features/leases/api/late-fee';
import { SignatureStatus } from '@app/features/leases/api/lease-agreement';
import type { LeaseStepInfo } from '@app/features/leases/api/lease-write';
import type { RentChange } from '@app/features/leases/api/rent-change';
import { ActionRule } from '@app/features/payments/api/action-rule';
import type { Fee } from '@app/features/properties/api/ownership';
import type { StoredFile } from '@app/core/model/stored-file';
import { UserRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { type RowOf, goesWith, resource, routes, staysWithout } from '../../core/feature';
import { onDemand, oneOf } from '../../core/rules';
import type { Row, Rows, Table } from '../../core/store';
import { type Clock, todayOf } from '../../core/user';
import { leftOf, paymentsOf } from '../accounting/figures';
import { type TransactionRow, transactionTable } from '../accounting/rows';
import type { ClientRow } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { isDisputed } from '../disputes/disputes';
import { innerFiles } from '../files/file-owner.part';
import { rowFiles } from '../files/row-files';
import { recordOf } from '../files/stored-files';
import { insuranceOf } from './interested-party';
import { hasPolicy } from './insurances';
import { leasePapers } from './lease-papers.part';
import { endOf, isRunning, rentChangeOf, statusOf } from './lease-status';
import {
  closedAgreement,
  closedHome,
  closedRooms,
  closedTenant,
  forLandlord,
  hasProviders,
  isFirstOfContact,
  isFirstOfProperty,
  isOfTenant,
  landlordOf,
} from './shared-with';

type Derived = 'increase_rent' | 'lease_status' | 'is_signature_required' | 'is_insurance_required';

export interface LeaseRow extends Omit<RowOf<LeaseRecord>, Derived> {
  accountId: number;
  step_info: LeaseStepInfo;
  /** Until then it is a draft. */
  activated_on: string | null;
  /** The last day whose invoices and fees are posted. */
  checked_on: string | null;
  /** The one that it renews. */
  previous_id: number | null;
  /** With which the tenants have applied. */
  application_id: number | null;
  /** How that one was to end before. */
  former_terms: (Pick<LeaseRow, 'lease_type' | 'rent_to' | 'convert_type_after_end'> & Partial<Pick<LeaseRow, 'move_out_date'>>) | null;
  /** With the accounts of tenants who have heard of it. */
  increase_rent: (RentChange & { readonly told_to?: readonly number[] }) | null;
  /** Nothing once it is charged. */
  renewal_fee: Fee | null;
  /** Those that a planned change of rent brings along. They begin on its day, when the invoice may be posted already. */
  later_late_fees: { readonly start_date: string; readonly late_fee_settings: LateFeeSettings } | null;
}

export interface RoommateRow extends Row {
  accountId: number;
  lease_id: number;
  contact_id: number;
  is_shared: boolean;
  is_insurance_required: boolean;
}

const section = 'leases';
/** `clients`, which need leases themselves. */
const contacts: Table<ClientRow> = { type: 'userClient' };

/** By name, since inspections read leases. */
const inspectionItems: Table<Row & { lease_id: number }> = { type: 'inspection_item' };

/** Those of agreements, which read leases too. */
const agreements: Table<Row & { lease_id: number; status: SignatureStatus | null }> = { type: 'lease_agreement' };
const signers: Table<Row & { lease_id: number; contact_id: number | null; signed_at: string | null }> = { type: 'lease_signer' };

const signerOf = ({ lease_id, contact_id }: RoommateRow, store: Rows) =>
  store.by(signers, 'lease_id', lease_id).find((signer) => signer.contact_id === contact_id);

/** It shows in the tenant's own account. */
const isWithRealUser = ({ is_shared, contact_id, lease_id }: RoommateRow, { store }: Clock): boolean =>
  is_shared && !!store.find(leases, lease_id)?.activated_on && !!store.find(contacts, contact_id)?.relation_id;

export const leaseRoommates = resource<RoommateRow, LeaseRoommateRecord>({
  type: 'lease_roommate',
  section: 'contacts',
  visible: ({ accountId, lease_id }, call) => accountId === call.me.accountId || isOfTenant(lease_id, call),
  hidden: { lease_id: true, contact_id: true },
  attributes: {
    is_signature_required: (roommate, { store }) => !!signerOf(roommate, store),
    tenant_id: ({ contact_id }, { store }) => store.find(contacts, contact_id)?.relation_id ?? null,
    name: ({ contact_id }, { store }) => nameOf(store.find(contacts, contact_id) ?? {}),
  },
  relations: {
    contact: {
      of: 'userClient',
      one: 'contact_id',
      closed: closedTenant,
      // Of the landlord's address book.
      further: { avatar: { of: 'avatar', made: () => null }, thread: { of: 'thread', made: () => null } },
    },
    meta: {
      of: 'lease_roommate_meta',
      attributes: {
        has_insurance: onDemand(LeaseWithMeta.RoommatesHasInsurance, hasPolicy),
        was_signed: onDemand(LeaseWithMeta.RoommatesWasSigned, (roommate, { store }) => !!signerOf(roommate, store)?.signed_at),
        is_shared_with_real_user: onDemand(LeaseWithMeta.RoommatesIsSharedWithRealUser, isWithRealUser),
      },
    },
  },
  filters: {
    only_unique_contact_id: isFirstOfContact,
  },
});

export const leaseFiles = rowFiles('leases');

export const hasPendingAgreements = ({ id }: Row, store: Rows): boolean =>
  store.by(agreements, 'lease_id', id).some(({ status }) => status === SignatureStatus.Pending);

/** What the landlord has added, and the papers between both sides. */
function sharedFiles(lease: LeaseRow, call: Call): readonly Frozen<StoredFile>[] {
  const papers = call.registry.of(leasePapers).flatMap(({ type, place, isOpen }) =>
    call.store
      .by({ type } as Table<Row & { lease_id: number }>, 'lease_id', lease.id)
      .filter((paper) => isOpen(paper, call))
      .flatMap(({ id }) => rowFiles(type).find(call, id, place)),
  );
  return [...leaseFiles.many('files').made(lease, call), ...papers.map((file) => ({ ...recordOf(call, file), cannot_remove: true }))];
}

/** The lease that renews this one. */
export const successorOf = ({ id }: Row, store: Rows): LeaseRow | undefined => store.by(leases, 'previous_id', id)[0];

/** With those that it renews, back to the first. */
export function withRenewed(lease: LeaseRow, store: Rows): LeaseRow[] {
  const before = store.find(leases, lease.previous_id);
  return before ? [lease, ...withRenewed(before, store)] : [lease];
}

/** The last one by which it goes on, or itself. Who lives there on owes what they owed before. */
export function renewedBy(lease: LeaseRow, store: Rows): LeaseRow {
  const next = successorOf(lease, store);
  return next ? renewedBy(next, store) : lease;
}

/** Tenants may stay after all, and a last day may have been mistyped: until somebody else has had their home since. */
export function isRenewable(lease: LeaseRow, clock: Clock): boolean {
  const { id, accountId, activated_on, rent_from, unit_id } = lease;
  const [end, today] = [endOf(lease), todayOf(accountId, clock)];
  const isTaken = clock.store
    .by(leases, 'unit_id', unit_id)
    .some((other) => other.id !== id && !!other.activated_on && !!end && other.rent_from >= end && other.rent_from <= today);
  return !!activated_on && rent_from <= today && !successorOf(lease, clock.store) && !isTaken;
}

export const renewalRule = (lease: LeaseRow, clock: Clock) => (isRenewable(lease, clock) ? ActionRule.allow() : ActionRule.hide());

/** Why a lease can't be ended: nobody would know what becomes of the one that follows. */
export function whyNotEnded(lease: LeaseRow, { store }: Clock): string | undefined {
  const successor = successorOf(lease, store);
  return successor && `Lease #${successor.name} renews this one. Delete it first, then end this one.`;
}

/** That could go back: a bank has not taken it back itself. */
export const hasPayment = (invoice: TransactionRow, store: Rows): boolean =>
  paymentsOf(invoice, store).some((payment) => leftOf(payment, store) > 0 && !isDisputed(payment, store));

/** Why a renewal can't be deleted. Until its first day nothing has moved to it, and without it the old lease goes on as it was to. */
export function whyNotUndone({ id, name, previous_id, rent_from, accountId }: LeaseRow, clock: Clock): string | undefined {
  const { store } = clock;
  const before = store.find(leases, previous_id);
  if (!before) return undefined;
  if (rent_from <= todayOf(accountId, clock)) {
    return `Lease #${name} renews #${before.name}, and has begun. Change it, or end it. To delete both, begin with #${before.name}.`;
  }
  // What a bank has taken back can't be refunded, nor what the landlord has lost by it.
  return store.by(transactionTable, 'lease_id', id).some((invoice) => !invoice.is_disputed && hasPayment(invoice, store))
    ? 'Something was paid for this renewal. Refund it first.'
    : undefined;
}

const unless = (why: typeof whyNotEnded) => (lease: LeaseRow, clock: Clock) => {
  const reason = why(lease, clock);
  return reason ? ActionRule.forbid('renewal', reason) : ActionRule.allow();
};

/** Menus say it before anybody tries. */
const byLandlord = (rule: typeof renewalRule) => (lease: LeaseRow, call: Call) =>
  lease.accountId === call.me.accountId ? rule(lease, call) : ActionRule.hide();

export const leases = resource<LeaseRow, LeaseRecord>({
  type: 'leases',
  section,
  property: 'property_id',
  visible: (lease, call) => lease.accountId === call.me.accountId || isOfTenant(lease.id, call),
  hidden: {
    application_id: true,
    step_info: true,
    activated_on: true,
    checked_on: true,
    previous_id: true,
    former_terms: true,
    renewal_fee: true,
    later_late_fees: true,
  },
  attributes: {
    management_fee_settings: forLandlord(({ management_fee_settings: settings }) => settings),
    increase_rent: forLandlord(rentChangeOf),
    lease_status: statusOf,
    insurance_details: (lease, { store }) => insuranceOf(lease, store),
    is_signature_required: ({ id }, { store }) => store.by(signers, 'lease_id', id).some(({ contact_id }) => contact_id),
    is_insurance_required: ({ id }, { store }) => store.by(leaseRoommates, 'lease_id', id).some((each) => each.is_insurance_required),
  },
  relations: {
    meta: {
      of: 'lease_meta',
      attributes: {
        has_pending_agreements: onDemand(LeaseWithMeta.HasPendingAgreements, (lease, { store }) => hasPendingAgreements(lease, store)),
      },
    },
    landlord: { of: 'user', made: landlordOf },
    property: { of: 'property', one: 'property_id', closed: closedHome },
    unit: { of: 'units', one: 'unit_id', closed: closedRooms },
    roommates: { of: 'lease_roommate', by: 'lease_id' },
    rules: {
      of: 'lease_rules',
      attributes: { renew: byLandlord(renewalRule), end: byLandlord(unless(whyNotEnded)), delete: byLandlord(unless(whyNotUndone)) },
    },
    files: { of: 'file', made: sharedFiles },
    files_private: {
      of: 'file',
      made: (lease, call) => (lease.accountId === call.me.accountId ? leaseFiles.many('files_private').made(lease, call) : []),
    },
    previous_lease: { of: 'leases', one: 'previous_id' },
    inspection: { of: 'inspection', found: ({ id }, { store }) => store.by(inspectionItems, 'lease_id', id)[0] },
    agreements: {
      of: 'lease_agreement',
      found: ({ id }, { store }) => store.by(agreements, 'lease_id', id),
      closed: closedAgreement,
    },
  },
  filters: {
    contact_id: ({ id }, asked, { store }) => store.by(leaseRoommates, 'lease_id', id).some((each) => each.contact_id === Number(asked)),
    unit_id: oneOf(({ unit_id }) => unit_id),
    has_property_providers: hasProviders,
    only_unique_property_id: isFirstOfProperty,
  },
});

export const notesOfLandlord = innerFiles(leases, 'files_private');

/** By name, since these features read leases. */
export const leasesOfProperty = goesWith({ type: 'property' }, leases, 'property_id');
export const leasesOfUnit = goesWith({ type: 'units' }, leases, 'unit_id');
export const roommatesOfLease = goesWith(leases, leaseRoommates, 'lease_id');
export const renewalsOfLease = staysWithout(leases, leases, 'previous_id');

/** Somebody lives in the unit now. */
export const isLet = ({ id }: Row, clock: Clock): boolean => clock.store.by(leases, 'unit_id', id).some((lease) => isRunning(lease, clock));

export const leasesOfContact = (id: number, store: Rows): readonly LeaseRow[] =>
  store.by(leaseRoommates, 'contact_id', id).flatMap(({ lease_id }) => store.find(leases, lease_id) ?? []);

export const leaseRoutes = routes((api) => {
  api.resource('/leases', leases);
  api.resource('/leases/roommates', leaseRoommates, {}, { roles: [UserRole.Tenant] });
});

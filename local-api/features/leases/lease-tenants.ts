import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import type { LeaseResident } from '@app/features/leases/api/lease-write';
import { UserClientRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { clients } from '../contacts/clients';
import { otherContactOf } from '../contacts/connecting';
import { demandOnlyContact, inviteOnce } from '../contacts/connections';
import { nameOf } from '../contacts/name-of';
import { type LeaseRow, type RoommateRow, leaseRoommates } from './leases';
import { isSeparated, tenantsOf } from './tenants';

type Resident = Pick<LeaseResident, 'user_client_id' | 'is_shared' | 'is_insurance_required'>;

export function demandTenants({ store }: Call, ids: readonly number[]): void {
  if (!ids.length) throw invalid({ resident_ids: 'Choose at least one tenant.' });
  const tenants = ids.map((id) => store.find(clients, id));
  if (tenants.some((each) => each?.role !== UserClientRole.Tenant)) {
    throw invalid({ resident_ids: 'Only tenants in your contacts can move in.' });
  }
  if (tenants.some((each) => each?.archived_at)) {
    throw invalid({ resident_ids: 'One of these tenants is archived. Restore them in your contacts first.' });
  }
}

/** Whoever is no longer among them leaves the lease. What was invoiced stays. */
export function setTenants(
  call: Call,
  { id, accountId, activated_on }: Pick<LeaseRow, 'id' | 'accountId' | 'activated_on'>,
  ids: readonly number[],
  sent: readonly Resident[],
): void {
  const { store } = call;
  const before = store.by(leaseRoommates, 'lease_id', id);
  for (const roommate of before) if (!ids.includes(roommate.contact_id)) call.removeWhole(leaseRoommates, roommate.id);
  for (const contact_id of new Set(ids)) {
    const known = before.find((roommate) => roommate.contact_id === contact_id);
    const { is_shared, is_insurance_required } = sent.find(({ user_client_id }) => user_client_id === contact_id) ?? {};
    const flags = {
      // Nobody takes back what a tenant sees already.
      is_shared: !!(activated_on && known?.is_shared) || !!(is_shared ?? known?.is_shared),
      is_insurance_required: is_insurance_required ?? known?.is_insurance_required ?? false,
    };
    if (known) store.change(leaseRoommates, known.id, flags);
    else store.add(leaseRoommates, { accountId, lease_id: id, contact_id, ...flags });
  }
}

/** Whoever shares an address shares an account, which has the invoices of one of them. */
export function demandOwnInvoices({ store }: Call, lease: LeaseRow): void {
  if (!isSeparated(lease, store)) return;
  const roommates = store.by(leaseRoommates, 'lease_id', lease.id);
  const tenants = roommates.map(({ contact_id, is_shared }) => ({ ...store.find(clients, contact_id)!, is_shared }));
  // Once the account of one of them has the lease, the other isn't asked.
  for (const one of tenants.filter(({ is_shared }) => is_shared)) {
    const other = tenants.find(({ id, email }) => id !== one.id && email && email.toLowerCase() === one.email?.toLowerCase());
    if (!other) continue;
    const reason = `${nameOf(one)} and ${nameOf(other)} have the same email address, and would see the invoices of one of them alone.`;
    // Forms let nobody change the way of invoicing later.
    throw lease.activated_on
      ? invalid({ resident_ids: `${reason} Give one of them another address first.` })
      : invalid({ roommate_invoicing_type: `${reason} Let them pay jointly, or give one of them another address.` });
  }
}

/** Whoever is connected by the address of somebody who leaves would no longer see where they live. */
export function demandNobodyCutOff(call: Call, staying: readonly number[], leaving: readonly number[]): void {
  for (const id of staying) {
    const client = call.store.find(clients, id)!;
    const other = otherContactOf(call, client);
    if (!other || !leaving.includes(other.id)) continue;
    const reason = `${nameOf(client)} sees this lease by the email address of ${nameOf(other)}`;
    throw invalid({
      resident_ids: `${reason}. Give ${nameOf(client)} another address, and connect there, before ${nameOf(other)} leaves.`,
    });
  }
}

interface Demand {
  readonly is_insurance_required?: boolean | null | undefined;
  readonly residents?: readonly Resident[] | undefined;
}

/** Of some, or of all where nobody is named. */
export function demandInsurance({ store }: Call, leaseId: number, { is_insurance_required: isRequired, residents }: Demand): void {
  const isForAll = isRequired && !residents?.some((each) => each.is_insurance_required);
  for (const { id, contact_id, is_insurance_required } of store.by(leaseRoommates, 'lease_id', leaseId)) {
    const resident = residents?.find(({ user_client_id }) => user_client_id === contact_id);
    const isAsked = isForAll || (resident ? !!resident.is_insurance_required : is_insurance_required);
    store.change(leaseRoommates, id, { is_insurance_required: isRequired !== false && isAsked });
  }
}

/** A connected tenant has the lease at once. Anybody else is invited to connect, unless somebody they live with has their address. */
export function shareWith(call: Call, roommate: RoommateRow): void {
  const client = call.store.find(clients, roommate.contact_id)!;
  call.store.change(leaseRoommates, roommate.id, { is_shared: !otherContactOf(call, client) });
  inviteOnce(call, client);
}

/** What moving in brings about, for all but those who have the lease already. */
export function shareLease(call: Call, { id }: LeaseRow, known: readonly number[] = []): void {
  const tenants = tenantsOf({ id }, call.store);
  for (const roommate of call.store.by(leaseRoommates, 'lease_id', id)) {
    if (known.includes(roommate.contact_id)) continue;
    const client = call.store.find(clients, roommate.contact_id)!;
    if (!roommate.is_shared && client.status !== ContactStatus.Accepted) continue;
    demandOnlyContact(call, client, tenants);
    shareWith(call, roommate);
  }
}

/*
 * Lets the landlord's side ask for an inspection, change what was asked and withdraw it until it
 * is signed. termsOf settles the rooms and the last day, tenantOf settles who is named and under
 * which address, and both refuse by throwing. Once the item is stored, the timeline remembers it,
 * open screens are told, and tellTenant sends a mail or an invitation. Change and removal both
 * start at ownItem.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { UserRole } from '@app/core/user/user-role';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { contactFormLimits } from '@app/features/contacts/contact/api/contact-form-limits';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { inspectionTypeI18n } from '@app/features/inspections/api/inspection-labels';
import { InspectionRoute } from '@app/features/inspections/api/inspection-route';
import { InspectionType } from '@app/features/inspections/api/inspection-terms';
import { LeaseRules } from '@app/features/leases/api/lease-rules';
import { RoomKind } from '@app/features/properties/api/unit-terms';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import { itemDocument } from '../../core/document';
import { forbidden, invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { allOptional, choice, date, idOf, list, maybe, type Sent } from '../../core/fields';
import { sentAttributes } from '../../core/sent-attributes';
import { isWithdrawn, userTable } from '../../core/user';
import { pageLink } from '../accounts/email-codes';
import { type ClientRow, clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { changeContact } from '../contacts/connecting';
import { demandOnlyContact, inviteOnce } from '../contacts/connections';
import { email } from '../contacts/contact-fields';
import { statusOf as leaseStatusOf } from '../leases/lease-status';
import { leases } from '../leases/leases';
import { tenantsOf } from '../leases/tenants';
import { homeOf } from '../properties/properties';
import { remember } from '../timeline/history';
import { type ItemRow, inspectionItems, inspectionSections, isLandlordOf, senderOf, signedAlready, tellChange } from './inspections';

const rooms = Object.values(RoomKind);

/**
 * What may still be changed later. Lease and type are missing on purpose from this list and stand
 * in the fields below: they are fixed once the item exists.
 */
const changeable = {
  client_id: idOf('userClient'),
  client_email: maybe(email(contactFormLimits.email)),
  required_sections: maybe(list(choice(rooms))),
  expired_at: maybe(date),
};
const fields = {
  ...changeable,
  lease_id: idOf('leases'),
  type: choice(Object.values(InspectionType)),
  // The lease says it.
  property_id: maybe(idOf('property')),
  unit_id: maybe(idOf('units')),
};

type Asked = Partial<Sent<typeof changeable>>;
type Terms = Pick<ItemRow, 'required_sections' | 'expired_at'>;

/** A move-out inspection has neither rooms that must be filled nor a last day. */
function termsOf({ today }: Call, type: InspectionType, sent: Asked, before?: Terms): Terms {
  // Whatever was sent for a move-out is dropped without an error. The null day is also what keeps
  // such an item from expiring.
  if (type === InspectionType.Out) return { required_sections: [], expired_at: null };
  // Falls back to the former rooms if none were sent. An empty list is something that was sent: it
  // replaces the former one and is refused below.
  const required_sections = sent.required_sections ?? before?.required_sections ?? [];
  const expired_at = sent.expired_at ?? before?.expired_at ?? null;
  if (!required_sections.length) throw invalid({ required_sections: 'Choose at least one room.' });
  if (!expired_at) throw invalid({ expired_at: 'Required field' });
  // A past day may stay, but not be chosen. With 2024-05-10 stored and today the 12th, a change of
  // the tenant passes, while sending the 11th is refused.
  if (expired_at < today && expired_at !== before?.expired_at) throw invalid({ expired_at: 'Choose today, or a later day.' });
  return { required_sections, expired_at };
}

/** The address of somebody who isn't connected yet is kept with the contact. Others sign in with theirs. */
function tenantOf(call: Call, lease_id: number, type: InspectionType, { client_id, client_email }: Asked): ClientRow {
  const { store } = call;
  const client = store.find(clients, client_id)!;
  // Checked against the lease's tenants of today, so a contact who has left the lease can't be
  // named anew.
  if (!tenantsOf({ id: lease_id }, store).includes(client.id)) throw invalid({ client_id: 'Choose one of the tenants of this lease.' });
  // A connected tenant needs no address here, and one that was sent is ignored.
  if (client.status === ContactStatus.Accepted) {
    // Matters for move-in alone, where the tenant has to sign in and record. A move-out is
    // recorded by the landlord's side and can name somebody who has withdrawn.
    const isAway = type === InspectionType.In && isWithdrawn(client.relation_id!, store);
    if (isAway) throw invalid({ client_id: `${nameOf(client)} can’t sign in any more. Choose somebody else.` });
    return client;
  }
  // Undefined means that the field wasn't sent, and the stored address serves. An emptied field
  // doesn't fall back to it and ends in the error below.
  const address = client_email === undefined ? client.email : client_email;
  if (!address) throw invalid({ client_email: 'Required field' });
  // Runs with the new address in place, and before the shortcut for an unchanged one, so a stored
  // address has to pass as well.
  demandOnlyContact(call, { ...client, email: address });
  if (address === client.email) return client;
  // Reached by a contact who has a user but isn't accepted. Their address belongs to the user, not
  // to the landlord's contact list.
  if (client.relation_id) throw invalid({ client_email: 'They sign in with another address: only they can change it.' });
  if (!call.may('contacts', 'edit')) throw invalid({ client_email: 'You may not change the address of this contact.' });
  // Returns the changed row, so that the invitation goes to the new address and not to the former
  // one.
  return changeContact(call, client, { email: address });
}

/** Whoever isn't connected yet finds the inspection once they are. */
function tellTenant(call: Call, item: ItemRow, client: ClientRow): void {
  // Both are needed for a mail: an accepted contact and a user who still exists. Otherwise the
  // invitation takes its place.
  const user = client.status === ContactStatus.Accepted ? call.store.find(userTable, client.relation_id) : undefined;
  if (!user) return inviteOnce(call, client);
  if (isWithdrawn(user.id, call.store)) return;
  const landlord = nameOf(senderOf(item, call));
  call.mail({
    to: user.email,
    subject: `${inspectionTypeI18n[item.type]} of ${homeOf(item, call.store)}`,
    text: item.expired_at
      ? `${landlord} asks you to record the condition of your home until ${DateTime.fromISO(item.expired_at).toFormat('MMMM d, yyyy')}: take photos of what is worn or damaged, and sign it.`
      : `${landlord} is going to record the condition of your home. Once it is signed, you can read and print it.`,
    link: pageLink(call, InspectionRoute.View(item.id, item.type)),
  });
}

function create(call: Call) {
  const { store, me } = call;
  const sent = sentAttributes(call, inspectionItems, fields);
  const { lease_id, type } = sent;
  const lease = call.row(leases, lease_id);
  if (LeaseRules.getDisallowedStatusesByInspection(type).includes(leaseStatusOf(lease, call))) {
    throw invalid({ lease_id: 'This lease can have no such inspection now.' });
  }
  // Signed items count too, so a lease gets one inspection of each type until that one is removed.
  // is_full_inspection relies on this.
  if (store.by(inspectionItems, 'lease_id', lease_id).some((item) => item.type === type)) {
    throw invalid({ type: `This lease has a ${inspectionTypeI18n[type]} already.` });
  }
  // Comes before the item is added, as it may refuse the tenant or give the contact another
  // address.
  const client = tenantOf(call, lease_id, type, sent);
  const { accountId, property_id, unit_id } = lease;
  const item = store.add(inspectionItems, {
    accountId,
    property_id,
    unit_id,
    lease_id,
    type,
    client_id: client.id,
    sender_id: me.id,
    ...termsOf(call, type, sent),
    requested_at: call.now,
    updated_at: call.stamp(),
    signed_at: null,
    signed_by: null,
  });
  // Makes a section for each kind of room, not just the required ones, so a tenant can record
  // something in the others too. Recording then only ever adds to sections that exist.
  for (const key of rooms) store.add(inspectionSections, { accountId, item_id: item.id, key });
  remember(call, EntityKind.Inspection, item.id, TimelineAction.Requested);
  tellChange(call, item);
  tellTenant(call, item, client);
  return itemDocument(call, inspectionItems, item);
}

/** Tenants see it too, and the landlord alone changes what was asked for, until it is signed. */
function ownItem(call: Call): ItemRow {
  const item = call.row(inspectionItems);
  // Seeing the item isn't enough: the named tenant sees it as well, and is turned away here before
  // hearing whether it is signed.
  if (!isLandlordOf(item, call)) throw forbidden();
  if (item.signed_at) throw signedAlready();
  return item;
}

function change(call: Call) {
  const before = ownItem(call);
  const sent = sentAttributes(call, inspectionItems, allOptional(changeable));
  // Without a tenant in the request the former one stays, and the lines below can compare ids
  // without looking at undefined.
  const { client_id = before.client_id } = sent;
  const terms = termsOf(call, before.type, sent, before);
  // An address alone is reason enough to look at the tenant again, even if the person stays the
  // same.
  const isMoved = client_id !== before.client_id || !!sent.client_email;
  // Skipped if neither person nor address changes. A later day can thus be set even though the
  // named tenant has since left the lease.
  const client = isMoved ? tenantOf(call, before.lease_id, before.type, { ...sent, client_id }) : undefined;
  const item = call.store.change(inspectionItems, before.id, { ...terms, client_id, updated_at: call.stamp(before.updated_at) });
  remember(call, EntityKind.Inspection, item.id, TimelineAction.Changed);
  tellChange(call, item);
  // Writes again to a tenant who was looked at anew, or if the last day has moved. New rooms alone
  // send nothing; open screens learn of them through tellChange.
  if (client || item.expired_at !== before.expired_at) tellTenant(call, item, client ?? call.store.find(clients, client_id)!);
  return itemDocument(call, inspectionItems, item);
}

function remove(call: Call): void {
  const item = ownItem(call);
  call.removeWhole(inspectionItems, item.id);
  // The row read before the removal is still at hand, and the announcement needs it to know whom
  // it concerns.
  tellChange(call, item);
}

export const requestRoutes = routes((api) => {
  // One access rule for all three routes. It asks for a landlord's role, while ownItem compares
  // the account, so a change or removal has to pass both.
  const access = { section: 'properties', roles: [UserRole.Landlord, UserRole.LandlordAdmin] };
  api.post('/inspections/items', access, create);
  api.patch('/inspections/items/:id', access, change);
  api.delete('/inspections/items/:id', access, remove);
});

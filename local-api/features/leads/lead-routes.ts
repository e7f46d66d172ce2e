import { leadStatusI18n } from '@app/features/leads/api/lead-labels';
import { LeadCallResult, LeadCategory, LeadSource, LeadStatus, LeadType } from '@app/features/leads/api/lead-terms';
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import type { Call } from '../../core/call';
import { listDocument } from '../../core/document';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { allOptional, choice, dateTime, idOf, list, maybe, optional, text, whole } from '../../core/fields';
import { takesApplications } from '../applications/applying';
import { applicationInvitations } from '../applications/invitations';
import { inviteToApply, refusalToInvite } from '../applications/invited';
import { email, phone } from '../contacts/contact-fields';
import { filesSent } from '../files/row-files';
import { type ListingRow, listings } from '../listings/listings';
import { tellThread } from '../messenger/records';
import { homeOf } from '../properties/properties';
import { remember } from '../timeline/history';
import { openLeadThread } from './conversation';
import {
  type LeadCallRow,
  type LeadMeetingRow,
  type LeadRow,
  leadCallFiles,
  leadCalls,
  leadMeetingFiles,
  leadMeetings,
  leads,
} from './leads';
import { cleaned, makeOrExtendLead } from './making';

const fields = {
  name: text(50),
  email: maybe(email(255)),
  phone: maybe(phone),
  type: choice(Object.values(LeadType)),
  category: choice(Object.values(LeadCategory)),
  /** What they have asked about. */
  listing_ids: optional(list(idOf('listings'), 50)),
};

const changes = { ...allOptional(fields), status: allOptional({ status: choice(Object.values(LeadStatus)) }).status };

function demandWay({ email, phone }: Partial<Pick<LeadRow, 'email' | 'phone'>>): void {
  if (!email && !phone) throw invalid({ phone: 'Please enter a phone number or an email address.' });
}

const told = (call: Call, lead: LeadRow) => call.record(leads, lead, ['listings', 'homes', 'applications']);

/** Whoever is known already has called again. */
function add(call: Call) {
  const { category, type, listing_ids = [], ...person } = call.body(fields);
  demandWay(cleaned(person));
  const interest = { accountId: call.me.accountId, source: LeadSource.Manual, action: TimelineAction.Created };
  const lead = makeOrExtendLead(call, { ...interest, person, fresh: { category, type } });
  if (!call.sees(leads, lead)) throw invalid({}, 'A colleague looks after this lead already.');
  return told(call, call.store.change(leads, lead.id, { listing_ids: [...new Set([...(lead.listing_ids ?? []), ...listing_ids])] }));
}

function change(call: Call) {
  const lead = call.row(leads);
  const sent = call.body(changes);
  const { user_id: _known, ...person } = cleaned({ ...lead, ...sent });
  // Homes that are closed to whoever changes it stay.
  const closed = (lead.listing_ids ?? []).filter((id) => !call.seen(listings, id));
  const listing_ids = sent.listing_ids ? [...new Set([...closed, ...sent.listing_ids])] : lead.listing_ids;
  const changed = { ...lead, ...sent, ...person, listing_ids };
  // Some have come without a way to reach them.
  if (lead.email || lead.phone) demandWay(changed);
  if (changed.email !== lead.email) withdrawInvitations(call, lead);
  if (changed.status !== lead.status) {
    remember(call, EntityKind.Lead, lead.id, TimelineAction.ChangedStatus, { text: leadStatusI18n[changed.status] });
  }
  return told(call, call.store.change(leads, lead.id, changed));
}

/** Whoever else has the wrong address would become this lead. */
function withdrawInvitations({ store }: Call, { id, email }: LeadRow): void {
  for (const invitation of store.by(applicationInvitations, 'lead_id', id)) {
    if (!invitation.userId && invitation.email === email) store.remove(applicationInvitations, invitation.id);
  }
}

/** One home of the landlord's at a time, until the invitation is followed or declined. */
export function inviteLead(call: Call, lead: LeadRow, listing: ListingRow, address: string): void {
  const { store } = call;
  if (!takesApplications(listing)) throw invalid({ listing_id: 'This home takes no applications online.' });
  const isOpen = store.by(applicationInvitations, 'lead_id', lead.id).some((each) => each.listing_id === listing.id && !each.userId);
  if (isOpen) throw invalid({ listing_id: 'An invitation to apply for this home is open already.' });
  const refusal = refusalToInvite(call, listing, address);
  if (refusal) throw invalid({ email: refusal });
  const { id: invitation_id } = inviteToApply(call, listing, address, lead.id);
  const about = { text: homeOf(listing, store), message: { invitation_id, listing_id: listing.id } };
  remember(call, EntityKind.Lead, lead.id, TimelineAction.InvitedToApply, about);
}

function invite(call: Call): void {
  const lead = call.row(leads);
  const { email: address, listing_id } = call.body({ email: email(255), listing_id: whole(1, 1e9) });
  const listing = call.row(listings, listing_id);
  inviteLead(call, lead, listing, address);
  const homes = lead.listing_ids ?? [];
  call.store.change(leads, lead.id, {
    email: lead.email ?? address.trim().toLowerCase(),
    listing_ids: homes.includes(listing.id) ? homes : [...homes, listing.id],
  });
}

const details = maybe(text(3000, 0));
const callFields = { result: choice(Object.values(LeadCallResult)), call_at: dateTime, details, files: filesSent };
const meetingFields = { meet_at: dateTime, details, files: filesSent };
const ofLead = { lead_id: whole(1, 1e9) };

export const leadRoutes = routes((api) => {
  const section = 'leads';
  api.get('/leads', { section }, (call) => listDocument(call, leads, call.store.by(leads, 'accountId', call.me.accountId)));
  api.post('/leads', { section }, add);
  api.get('/leads/:id', { section }, (call) => {
    const lead = call.row(leads);
    return told(call, lead.is_read ? lead : call.store.change(leads, lead.id, { is_read: true }));
  });
  api.patch('/leads/:id', { section }, change);
  api.delete('/leads/:id', { section }, (call) => call.removeWhole(leads, call.row(leads).id));
  api.post('/leads/:id/thread', { section: 'messages', action: 'create' }, (call) =>
    tellThread(call, openLeadThread(call, call.row(leads))),
  );
  api.post('/leads/:id/invite', { section }, invite);

  api.records('/leads/calls', leadCalls, {
    include: ['files'],
    fields: { ...ofLead, ...callFields },
    create: ({ files, details = null, ...sent }, call) => {
      const { accountId } = call.row(leads, sent.lead_id);
      const made = call.store.add(leadCalls, { ...sent, details, accountId });
      leadCallFiles.keep(call, made.id, { files });
      remember(call, EntityKind.Lead, sent.lead_id, TimelineAction.LoggedCall, { lead_call_id: made.id });
      return made;
    },
    // It stays with its lead.
    change: ({ id }, { files, lead_id: _lead, ...sent }, call) => {
      leadCallFiles.keep(call, id, { files });
      return call.store.change(leadCalls, id, sent as Partial<LeadCallRow>);
    },
    remove: true,
  });
  api.records('/leads/meetings', leadMeetings, {
    include: ['files'],
    fields: { ...ofLead, ...meetingFields },
    create: ({ files, details = null, ...sent }, call) => {
      const { accountId } = call.row(leads, sent.lead_id);
      const made = call.store.add(leadMeetings, { ...sent, details, accountId });
      leadMeetingFiles.keep(call, made.id, { files });
      remember(call, EntityKind.Lead, sent.lead_id, TimelineAction.LoggedMeeting, { lead_meeting_id: made.id });
      return made;
    },
    change: ({ id }, { files, lead_id: _lead, ...sent }, call) => {
      leadMeetingFiles.keep(call, id, { files });
      return call.store.change(leadMeetings, id, sent as Partial<LeadMeetingRow>);
    },
    remove: true,
  });
});

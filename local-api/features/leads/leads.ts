/*
 * Defines the tables of leads, their calls and their meetings: who may see a row, what is sent
 * along with it and how it can be filtered. Visibility starts with the lead, which must belong to
 * the caller's account and be open to them through its homes; calls and meetings then ask whether
 * their lead can be seen. The links at the end settle what happens to these rows when a listing, a
 * user or a lead is deleted.
 */
import type { LeadCallRecord, LeadMeetingRecord, LeadRecord } from '@app/features/leads/api/lead';
import { leadName } from '@app/features/leads/api/lead-labels';
import type { Call } from '../../core/call';
import { type Resource, type RowOf, goesWith, resource, staysWithout } from '../../core/feature';
import { containing, isAsked, oneOf } from '../../core/rules';
import { userTable } from '../../core/user';
import type { ApplicationRow } from '../applications/applications';
import { rowFiles } from '../files/row-files';
import { listings } from '../listings/listings';
import { homeOf } from '../properties/properties';

export interface LeadRow extends RowOf<LeadRecord> {
  /** Of the landlord. */
  accountId: number;
  /** Their own account, once it is known. */
  user_id: number | null;
  /** Nothing once the last of them is deleted. */
  listing_ids: readonly number[] | null;
}

interface OfLead {
  readonly accountId: number;
}

/**
 * The account is kept on the row as well, so that `ofAccount` can turn away other accounts before
 * it looks up the lead.
 */
export type LeadCallRow = RowOf<LeadCallRecord> & OfLead;
export type LeadMeetingRow = RowOf<LeadMeetingRecord> & OfLead;

/** By name, since they make leads. */
function applicationsOf({ accountId, user_id }: LeadRow, call: Call) {
  // Looked up when asked for, not imported as a value. If no such resource is registered, or the
  // person's account is unknown, the lead simply has no applications.
  const applications = call.registry.byType('application') as Resource<ApplicationRow> | undefined;
  if (!applications || !user_id) return [];
  // The same person may have applied to other landlords, so their applications are narrowed to
  // this account and then to what the caller sees.
  return call.store
    .by(applications, 'user_id', user_id)
    .filter((application) => application.accountId === accountId && call.sees(applications, application))
    .map(({ id, submitted_at, ...place }) => ({ id, submitted_at, home: homeOf(place, call.store) }));
}

/** By name, also for those who may not open them. */
const homesOf = ({ listing_ids }: LeadRow, call: Call) =>
  (listing_ids ?? []).flatMap((id) => {
    const listing = call.store.find(listings, id);
    return listing && call.mayEnter(listings, listing) ? { id, name: homeOf(listing, call.store) } : [];
  });

/** They follow the homes that they have asked about. Without any, they are open to the whole team. */
function isOpen({ listing_ids }: LeadRow, call: Call): boolean {
  // Deleted listings drop out before the test, so a lead whose homes are all gone counts as one
  // without homes. Otherwise one home that the caller may enter is enough: with homes A and B,
  // access to B alone opens the lead.
  const homes = (listing_ids ?? []).flatMap((id) => call.store.find(listings, id) ?? []);
  return !homes.length || homes.some((home) => call.mayEnter(listings, home));
}

export const leads = resource<LeadRow, LeadRecord>({
  type: 'lead',
  section: 'leads',
  visible: (lead, call) => lead.accountId === call.me.accountId && isOpen(lead, call),
  hidden: { user_id: true, listing_ids: true },
  relations: {
    listings: { of: 'listings', many: 'listing_ids' },
    homes: { of: 'lead_home', made: homesOf },
    applications: { of: 'lead_application', made: applicationsOf },
  },
  filters: {
    search: containing((lead) => [leadName(lead), lead.email, lead.phone]),
    statuses: oneOf(({ status }) => status),
    type: oneOf(({ type }) => type),
    sources: oneOf(({ source }) => source),
    category: oneOf(({ category }) => category),
    // One shared home is enough to match, and a lead without a list never does.
    listing_ids: ({ listing_ids }, asked) => !!listing_ids?.some((id) => isAsked(asked, id)),
  },
  sorts: { last_action_at: ({ last_action_at }) => last_action_at },
});

/**
 * A call or meeting is as visible as its lead: whoever loses sight of the lead through its homes
 * loses these too.
 */
const ofAccount = (row: OfLead & { lead_id: number }, call: Call): boolean =>
  row.accountId === call.me.accountId && !!call.seen(leads, row.lead_id);

export const leadCallFiles = rowFiles('lead_call');
export const leadMeetingFiles = rowFiles('lead_meeting');

export const leadCalls = resource<LeadCallRow, LeadCallRecord>({
  type: 'lead_call',
  section: 'leads',
  visible: ofAccount,
  relations: { files: leadCallFiles.many('files') },
});

export const leadMeetings = resource<LeadMeetingRow, LeadMeetingRecord>({
  type: 'lead_meeting',
  section: 'leads',
  visible: ofAccount,
  relations: { files: leadMeetingFiles.many('files') },
});

/**
 * The lead outlives its listings and just loses the id, and the list becomes null with the last
 * one.
 */
export const leadsOfListing = staysWithout(listings, leads, 'listing_ids');
export const leadsOfUser = staysWithout(userTable, leads, 'user_id');
/**
 * Deleting a lead takes its calls along, and their history entries are tied to the calls in turn.
 */
export const callsOfLead = goesWith(leads, leadCalls, 'lead_id');
export const meetingsOfLead = goesWith(leads, leadMeetings, 'lead_id');

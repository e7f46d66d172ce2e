import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import { LeadSource, LeadStatus } from '@app/features/leads/api/lead-terms';
import { EntityKind } from '@app/core/model/entity-kind';
import { userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { type ApplicationRow, applications } from '../applications/applications';
import { applicationInvitations } from '../applications/invitations';
import { profileOf } from '../applications/profiles';
import { listings } from '../listings/listings';
import { homeOf, properties } from '../properties/properties';
import { requestablePackages } from '../screenings/packages';
import { remember } from '../timeline/history';
import { type LeadRow, leads } from './leads';
import { type Person, knownLead, makeOrExtendLead, personOf, reopen } from './making';

/** Accounts may know no phone number, which the application asks for. */
function applicantOf({ store }: Work, application: ApplicationRow): Person {
  const person = personOf(store.find(userTable, application.user_id)!);
  return { ...person, phone: person.phone || profileOf(application, { store }).phone };
}

/** Of whoever has submitted it. */
export function leadOfApplication(work: Work, application: ApplicationRow): LeadRow {
  const person = applicantOf(work, application);
  return knownLead(work.store, application.accountId, person) ?? becomeLead(work, application);
}

function becomeLead(work: Work, application: ApplicationRow): LeadRow {
  const { accountId, id, listing_id, property_id } = application;
  const { store } = work;
  const home = store.find(properties, property_id);
  const about = { text: homeOf(application, store), message: { application_id: id } };
  const person = applicantOf(work, application);
  const source = LeadSource.RentalApplication;
  const lead = makeOrExtendLead(work, { accountId, source, person, listing_id, action: TimelineAction.Applied, ...about });
  if (requestablePackages(work, home, application).length) {
    remember(work, EntityKind.Lead, lead.id, TimelineAction.CanBeScreened, about);
  }
  return lead;
}

/** Each application that arrives tells its landlord of somebody, and whoever follows an invitation is the one who was meant. */
export function followApplicants(work: Work): void {
  const { store } = work;
  for (const { id, email, lead_id, listing_id, userId } of work.changed(applicationInvitations)) {
    const listing = store.find(listings, listing_id);
    const lead = store.find(leads, lead_id) ?? (listing && knownLead(store, listing.accountId, { email }));
    if (lead && !work.former(applicationInvitations, id)) reopen(work, lead, LeadStatus.Working);
    if (lead && lead_id && userId && !lead.user_id) store.change(leads, lead.id, { user_id: userId });
  }
  for (const application of work.changed(applications)) {
    const before = work.former(applications, application.id);
    const isNew = !before?.user_id || ApplicationStatusHelper.isDraft(before.status);
    if (isNew && application.user_id && !ApplicationStatusHelper.isDraft(application.status)) becomeLead(work, application);
  }
}

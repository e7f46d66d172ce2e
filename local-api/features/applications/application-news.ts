/*
 * Turns changes to applications, information requests, invitations and own profiles into feed
 * notices, and tells the feed what it may show about an application. Each feedNews callback goes
 * through the rows that one piece of work has touched, drops those with nobody to tell, and
 * notifies either an account's section or a single user. Notices about an application share the
 * fields that aboutApplication builds.
 */
import { applicationSectionI18n } from '@app/features/applications/api/information-request-labels';
import { ApplicationStatus, ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import { FeedType } from '@app/features/feed/api/feed-type';
import type { Rows } from '../../core/store';
import { userTable, userWith } from '../../core/user';
import { addedTo, changesOf } from '../feed/changes';
import { feedNews } from '../feed/feed-news.part';
import { feedSubject } from '../feed/feed-subject.part';
import { accountName, asMarkup } from '../feed/texts';
import { homeOf, properties } from '../properties/properties';
import { requestablePackages } from '../screenings/packages';
import { type ApplicationRow, applications } from './applications';
import { informationRequests } from './information-requests';
import { applicationInvitations } from './invitations';
import { ownProfiles } from './own-profile';
import { profiles } from './profiles';

export const aboutApplication = (application: ApplicationRow, { store }: { readonly store: Rows }) => ({
  application_id: application.id,
  landlord_name: accountName(application.accountId, store),
  property_info: asMarkup(homeOf(application, store)),
});

export const movedApplications = feedNews((work) => {
  for (const { now, before } of changesOf(work, applications)) {
    const { accountId, id, property_id, status, user_id } = now;
    // A row without a former state is new and has made no step yet, and without a user_id no
    // renter has an account to be told through.
    if (!before || before.status === status || !user_id) continue;
    // Leaving the draft is news for the landlord's side alone. As the fee request hangs on the
    // else, a draft that went straight to FeeRequested would tell the landlord and not the renter.
    if (ApplicationStatusHelper.isDraft(before.status) && !ApplicationStatusHelper.isDraft(status)) {
      // A missing profile yields an empty object, so the name falls back to that of the account.
      // With only a first name, the join leaves no stray space.
      const { first, last } = work.store.by(profiles, 'application_id', id)[0]?.name ?? {};
      const tenant_name = [first, last].filter(Boolean).join(' ') || accountName(user_id, work.store);
      const whom = { accountId, section: 'applications', property_id } as const;
      work.notify(whom, FeedType.NewApplication, { ...aboutApplication(now, work), tenant_name });
    } else if (status === ApplicationStatus.FeeRequested) work.notify(user_id, FeedType.ApplicationFeeRequest, aboutApplication(now, work));
  }
});

export const askedSections = feedNews((work) => {
  for (const { now, before } of changesOf(work, informationRequests)) {
    const application = work.store.find(applications, now.application_id);
    // For a new request there is no former state, so no section is known and all of them are told.
    // If it held A and now holds A and B, only B is.
    const isKnown = (type: string) => before?.sections.some((section) => section.type === type);
    const asked = now.sections.filter(({ type }) => !isKnown(type)).map(({ type }) => applicationSectionI18n[type]);
    if (!application?.user_id || !asked.length) continue;
    work.notify(application.user_id, FeedType.ApplicationInfoRequest, { ...aboutApplication(application, work), request_sections: asked });
  }
});

export const invitedRenters = feedNews((work) => {
  for (const { email, listing_id, sender_id } of addedTo(work, applicationInvitations)) {
    // An invitation to join an application has no listing_id and is passed over, as is an email
    // that no user has.
    const renter = listing_id && email && userWith(work, email);
    const landlord = work.store.find(userTable, sender_id)?.accountId;
    if (renter) work.notify(renter.id, FeedType.ApplyInvitation, { landlord_name: accountName(landlord, work.store) });
  }
});

export const updatedProfiles = feedNews((work) => {
  for (const { now } of changesOf(work, ownProfiles)) if (now.owner_id) work.notify(now.owner_id, FeedType.RenterProfileUpdated);
});

export const applicationSubject = feedSubject('application_id', (id, call) => {
  const application = call.seen(applications, id);
  if (!application) return null;
  const isOwn = application.accountId === call.me.accountId;
  // Only the landlord's account gets packages looked up. For others the list is empty, and the
  // flag below false.
  const packages = isOwn ? requestablePackages(call, call.store.find(properties, application.property_id), application) : [];
  return { display_screening_request_section: packages.length > 0 };
});

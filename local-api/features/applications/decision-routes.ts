/*
 * Serves the routes by which a landlord decides on an application, and the one by which an
 * applicant answers a request for information. The landlord's handlers read the row, call demand,
 * and only then change fees, status or address book, so a refused step leaves nothing half done.
 * Approve and move_in can reach the people who applied together; the other decisions change one
 * application. former_status carries the state to return to across a fee request or the archive,
 * and approving or declining clears it.
 */
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { applicationAttachmentsI18n } from '@app/features/applications/api/application-labels';
import { ApplicationStatus, ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import { ApplicationActionType, ApplicationSectionType, attachmentTypes } from '@app/features/applications/api/information-request';
import { applicationSectionI18n } from '@app/features/applications/api/information-request-labels';
import { type RecordSection, sectionKeys } from '@app/features/applications/api/record-section';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, list, number, optional, record, text, whole, yesNo } from '../../core/fields';
import { userTable } from '../../core/user';
import { email } from '../contacts/contact-fields';
import { nameOf } from '../contacts/name-of';
import { listings } from '../listings/listings';
import { properties, units } from '../properties/properties';
import { endWaiting } from '../screenings/ending';
import { enterInto } from './address-book';
import { type ApplicationRow, applications } from './applications';
import { takesApplications } from './applying';
import { type Decision, demand, may } from './deciding';
import { bill, dropFee, forgetFee, isFeePaid, restoreFee } from './fee';
import { complete, request } from './information-requests';
import { inviteToApply, refusalToInvite } from './invited';
import { money } from './printed-sections';
import { printApplication } from './printing';

const { Accepted, Approved, Archived, Declined, FeeRequested, InfoRequested, Moved } = ApplicationStatus;

const homeOf = ({ property_id, unit_id }: Pick<ApplicationRow, 'property_id' | 'unit_id'>, { store }: Call): string => {
  const home = store.find(properties, property_id);
  return home ? PropertyHelper.getName(home, store.find(units, unit_id)?.name) : 'your application';
};

/** Whoever is asked, or waits for an answer, hears of it. */
function tellApplicant(call: Call, application: ApplicationRow, subject: string, words: string, section = ''): void {
  // If no user is found the decision stands all the same, and no mail is sent.
  const applicant = call.store.find(userTable, application.user_id);
  if (!applicant) return;
  const link = `/applications/${application.id}/details${section && `#${section}`}`;
  call.mail({
    to: applicant.email,
    subject: `${subject}: ${homeOf(application, call)}`,
    text: words,
    link,
    about: NotificationGroupKey.Application,
  });
}

/**
 * The name is that of the account, so it is the same whichever colleague decides.
 */
const landlordOf = (call: Call, { accountId }: ApplicationRow): string => nameOf(call.store.find(userTable, accountId)!);

/** With those who were invited, as far as it isn't decided for them already. */
function together(call: Call, decision: Decision, change: (application: ApplicationRow) => void): void {
  const application = call.row(applications);
  const { action_type } = call.body({ action_type: choice(Object.values(ApplicationActionType)) });
  // An invited application points at its root and a root at nothing, so this yields the root from
  // either side. From 204 under 203 the group is 203 and its other invited applications; flat()
  // drops a root that isn't found.
  const root = application.root_id ?? application.id;
  const others = [call.store.find(applications, root) ?? [], call.store.by(applications, 'root_id', root)]
    .flat()
    .filter((other) => other.id !== application.id && (other.send_invitation || other.id === root) && may(decision, other, call));
  const all = action_type === ApplicationActionType.WithApplicants ? [application, ...others] : [application];
  // Only the application in the path must pass, or the request fails before the first change. The
  // others were filtered by the same test and are left out quietly if they don't pass.
  demand(decision, application, call);
  all.forEach(change);
}

const stamped = (call: Call, { updated_at }: ApplicationRow) => ({ updated_at: call.stamp(updated_at) });

function approve(call: Call): void {
  together(call, 'approve', (application) => {
    call.store.change(applications, application.id, { status: Approved, former_status: null, ...stamped(call, application) });
    enterInto(call, application);
    tellApplicant(
      call,
      application,
      'Your application is approved',
      `${landlordOf(call, application)} will tell you about the next steps.`,
    );
  });
}

function moveIn(call: Call): void {
  together(call, 'move_in', (application) => {
    endWaiting(call, application);
    call.store.change(applications, application.id, { status: Moved, ...stamped(call, application) });
    // Somebody may have deleted them there since the approval.
    enterInto(call, application);
  });
}

function decline(call: Call): void {
  const application = call.row(applications);
  const { decision } = call.body({ decision: text(500) });
  // Demanded after the body is read, so an empty reason is answered with 422 and the application
  // stays as it was.
  demand('decline', application, call);
  dropFee(call, application);
  endWaiting(call, application);
  call.store.change(applications, application.id, { status: Declined, decision, former_status: null, ...stamped(call, application) });
  tellApplicant(call, application, 'Your application was declined', `${landlordOf(call, application)} writes: ${decision}`);
  // Whoever has handed in theirs is decided about by themselves.
  for (const invited of call.store.by(applications, 'root_id', application.id)) {
    if (!ApplicationStatusHelper.isDraft(invited.status)) continue;
    const words = 'Your draft for it can’t be handed in any more. To apply on your own, delete it first.';
    tellApplicant(call, invited, 'The application that you were invited to has ended', words);
  }
}

function requestFee(call: Call): void {
  const application = call.row(applications);
  const { fee_amount } = call.body({ fee_amount: number(1, 999_999) });
  demand('request_fee', application, call);
  // The status before the fee is kept for cancelFee, and bill gets the returned row, which carries
  // the new amount.
  const asked = call.store.change(applications, application.id, {
    fee_amount,
    status: FeeRequested,
    former_status: application.status,
    ...stamped(call, application),
  });
  bill(call, asked, call.store.find(userTable, application.user_id)!);
  const amount = money(fee_amount, call.store.find(properties, application.property_id)!.currency);
  tellApplicant(
    call,
    application,
    'An application fee is requested',
    `${landlordOf(call, application)} asks for ${amount} before going on.`,
  );
}

function cancelFee(call: Call): void {
  const application = call.row(applications);
  demand('cancel_request_fee', application, call);
  forgetFee(call, application);
  // Only an application that still waits for the fee goes back. Submitted, asked for a fee and
  // cancelled, it is Submitted again; accepted in between, it stays Accepted. The fallback is
  // needed after a trip through the archive, which overwrites former_status with FeeRequested and
  // clears it on return.
  const isWaiting = application.status === FeeRequested;
  call.store.change(applications, application.id, {
    fee_amount: null,
    ...(isWaiting && { status: application.former_status ?? ApplicationStatus.Submitted, former_status: null }),
    ...stamped(call, application),
  });
}

const attachmentFlags = Object.fromEntries(attachmentTypes.map((type) => [type, optional(yesNo)]));

function requestInformation(call: Call): void {
  const application = call.row(applications);
  const { sections, attachments = {} } = call.body({
    sections: list(record({ type: choice(Object.values(ApplicationSectionType)), details: text(500) })),
    attachments: optional(record(attachmentFlags)),
  });
  if (!sections.length) throw invalid({ sections: 'Please choose what you want to know.' });
  demand('request_information', application, call);
  const kinds = attachmentTypes.filter((type) => attachments[type]);
  const { customization } = application;
  // fieldOf is a const declared further down, which works because this runs on a request, after
  // the module has loaded. It needs an entry for each kind, or the key would read undefined.
  const fields = Object.fromEntries(kinds.map((kind) => [fieldOf[kind], { required: true }]));
  // A section that has a template key is switched on in this form even if the template hides it:
  // vehicles keeps its other settings and gets shown set to true. A section without such a key
  // adds nothing here.
  const shown = sections.flatMap(({ type }) => {
    const section = type in sectionKeys ? sectionKeys[type as RecordSection].template : undefined;
    return section ? [[section, { ...application.customization[section], shown: true }]] : [];
  });
  // Each level is spread before it is overwritten, so sections and fields that nobody asked for
  // keep their settings. Asking for pay_stubs_files marks only pay_stubs as required.
  call.store.change(applications, application.id, {
    status: InfoRequested,
    // What is asked for becomes a part of this application's own form.
    customization: {
      ...customization,
      ...Object.fromEntries(shown),
      attachments: { ...customization.attachments, fields: { ...customization.attachments.fields, ...fields } },
    },
    ...stamped(call, application),
  });
  request(call, application, sections);
  const files = kinds.map((kind) => applicationAttachmentsI18n[kind]).join(', ');
  // The labels of the wanted files stand behind the Attachments section alone, so the mail lists
  // them only if that section is asked for.
  const asked = sections.map(({ details, type }) => {
    const of = type === ApplicationSectionType.Attachments && files ? ` (${files})` : '';
    return `${applicationSectionI18n[type]}${of}: ${details}`;
  });
  const words = [`${landlordOf(call, application)} asks for more information about your application:`, ...asked].join('\n');
  // The link leads to the first section asked for; there is one, since an empty list was refused
  // above.
  tellApplicant(call, application, 'More information is requested', words, sections[0]!.type);
}

const fieldOf: Readonly<Record<string, string>> = {
  pay_stubs_files: 'pay_stubs',
  letter_of_employment_files: 'employment_letters',
  bank_statement_files: 'bank_statements',
  tax_returns_files: 'tax_returns',
  verification_income_files: 'verification_additional_incomes',
  photo_id_files: 'photo_id_copies',
  additional_files: 'additional_files',
};

/** One e-mail for each address, however often it stands there. */
function invite(call: Call): void {
  const { listing_id, emails } = call.body({ listing_id: whole(1, 1e9), emails: list(email(128), 50) });
  const listing = call.row(listings, listing_id);
  if (!takesApplications(listing)) throw invalid({ listing_id: 'This home takes no applications online.' });
  if (!emails.length) throw invalid({ emails: 'Required field' });
  const errors: Record<string, string> = {};
  // All addresses are checked before the first invitation goes out, so one refusal stops the whole
  // list. The key holds the place in the list, such as emails.0, so that each refusal can be shown
  // beside its address.
  emails.forEach((address, index) => {
    const refusal = refusalToInvite(call, listing, address);
    if (refusal) errors[`emails.${index}`] = refusal;
  });
  if (Object.keys(errors).length) throw invalid(errors);
  // Case and surrounding spaces are folded first, so that the set sees two spellings of one
  // address as the same.
  for (const address of new Set(emails.map((each) => each.trim().toLowerCase()))) inviteToApply(call, listing, address);
}

/** Whoever has moved in still owes what they haven’t paid. */
function archive(call: Call): void {
  const application = call.row(applications);
  demand('archive', application, call);
  // Moved in and unpaid is the one case that keeps the fee.
  if (application.status !== Moved || isFeePaid(application, call)) dropFee(call, application);
  endWaiting(call, application);
  // Overwrites whatever former_status held before, as the way back from the archive needs the
  // present status.
  call.store.change(applications, application.id, { status: Archived, former_status: application.status });
}

function unarchive(call: Call): void {
  const application = call.row(applications);
  demand('unarchive', application, call);
  const former = application.former_status ?? ApplicationStatus.Submitted;
  // The fee went with the home.
  const status = former === FeeRequested && !application.property_id ? ApplicationStatus.Submitted : former;
  const restored = call.store.change(applications, application.id, { status, former_status: null });
  // restoreFee gets the row as changed. A declined application comes back without a call to it, as
  // declining has dropped the fee already.
  if (status !== Declined) restoreFee(call, restored);
}

/**
 * POST on a path takes a step and DELETE on the same path undoes it, for the fee request and for
 * the archive.
 */
export const decisionRoutes = routes((api) => {
  const path = '/landlord/applications/:id';
  const edit = { section: 'applications', action: 'edit' } as const;
  api.post(`${path}/accept`, edit, (call) => {
    const application = call.row(applications);
    demand('accept', application, call);
    call.store.change(applications, application.id, { status: Accepted, ...stamped(call, application) });
  });
  api.post(`${path}/request_fee`, edit, requestFee);
  api.delete(`${path}/request_fee`, edit, cancelFee);
  api.post(`${path}/request_information`, edit, requestInformation);
  api.post(`${path}/approve`, edit, approve);
  api.post(`${path}/move_in`, edit, moveIn);
  api.post(`${path}/decline`, edit, decline);
  api.post(`${path}/archive`, edit, archive);
  api.delete(`${path}/archive`, edit, unarchive);
  api.post('/landlord/applications/invitations', { section: 'applications' }, invite);
  api.get(`${path}/print`, { section: 'applications' }, printApplication);

  // It is the applicant who calls this, to mark sections as answered; the id is that of the
  // request, not of the application.
  api.put('/applications/information_requests/:id/complete', { section: 'applications' }, (call) => {
    if (!call.id) throw notFound();
    complete(call, call.id, call.body({ sections: list(choice(Object.values(ApplicationSectionType))) }).sections);
  });
});

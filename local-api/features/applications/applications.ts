import { SubAdminPermissionError } from '@app/core/permissions/sub-admin-permission-error';
import type { ApplicationRecord } from '@app/features/applications/api/application';
import { ApplicationAttachmentType } from '@app/features/applications/api/application-attachment';
import { ApplicationStatus, ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import type { ApplicationSectionType } from '@app/features/applications/api/information-request';
import { ActionRule, type ActionRuleResult } from '@app/features/payments/api/action-rule';
import type { Call } from '../../core/call';
import { type RowOf, resource, table } from '../../core/feature';
import { oneOf } from '../../core/rules';
import type { Row } from '../../core/store';
import { type User, fullName, userTable } from '../../core/user';
import { rowFiles } from '../files/row-files';
import { listings } from '../listings/listings';
import { type PropertyRow, type UnitRow, fullAddress, properties, propertyFiles, unitFiles } from '../properties/properties';
import { requestablePackages } from '../screenings/packages';
import { isOrdered, isRunning, isScreened, mayRead, requestsAbout, screeningStatusesOf } from '../screenings/requests';

export interface ApplicationRow extends Omit<
  RowOf<ApplicationRecord>,
  'landlord_id' | 'tenantSignature' | 'information_request' | 'listing_contact' | 'listing_url' | 'rent' | 'rent_style' | 'told_nothing'
> {
  /** Of the landlord. */
  accountId: number;
  listing_id: number | null;
  /** Where it goes back to, once it isn't archived any more or no fee is asked for. */
  former_status?: ApplicationStatus | null;
  /** Its landlord has deleted it: the renter keeps it. */
  is_removed?: boolean;
  told_nothing?: readonly ApplicationSectionType[];
}

/** In files that know this one. */
const profiles = table<Row & { application_id: number }>('renter_profile');
const informationRequests = table<Row & { application_id: number }>('application_information_request');

export const applicationFiles = rowFiles('application');

const {
  AdditionalFiles,
  BankStatementFiles,
  LetterOfEmploymentFiles,
  PayStubsFiles,
  PhotoIdFiles,
  TaxReturnsFiles,
  VerificationIncomeFiles,
} = ApplicationAttachmentType;

const isLandlordOf = ({ accountId }: ApplicationRow, { me }: Call): boolean => accountId === me.accountId;

const ENDED = [ApplicationStatus.Archived, ApplicationStatus.Declined, ApplicationStatus.Moved];

const OPEN = [
  ApplicationStatus.Submitted,
  ApplicationStatus.Updated,
  ApplicationStatus.Accepted,
  ApplicationStatus.FeeRequested,
  ApplicationStatus.InfoRequested,
];

/** The landlord has yet to decide. */
export const isOpen = ({ status }: Pick<ApplicationRow, 'status'>): boolean => OPEN.includes(status);

/** Whoever applies for the same home again begins anew. */
export const hasEnded = ({ status }: ApplicationRow): boolean => ENDED.includes(status);

/** Whoever has invited them was turned down meanwhile. Once somebody has moved in, others may still follow. */
export function isLeftAlone({ root_id }: ApplicationRow, { store }: Pick<Call, 'store'>): boolean {
  const { former_status, status } = store.find(applications, root_id) ?? {};
  return status === ApplicationStatus.Declined || (status === ApplicationStatus.Archived && former_status !== ApplicationStatus.Moved);
}

/** Whoever has added somebody answers for them, as long as they have no account of their own there. */
const mainOf = (application: ApplicationRow, { store }: Call): ApplicationRow =>
  (!application.user_id && store.find(applications, application.root_id)) || application;

/** Those whom somebody has added are told of beside the others of the same application. */
export const standsAlone = ({ root_id, user_id }: ApplicationRow): boolean => !root_id || !!user_id;

/** What a renter hasn't submitted is nobody else's business. */
function isParty(application: ApplicationRow, call: Call): boolean {
  const { is_removed, status, user_id } = mainOf(application, call);
  return (
    user_id === call.me.id ||
    (isLandlordOf(application, call) && !is_removed && (!user_id || !ApplicationStatusHelper.isDraft(status))) ||
    (!application.user_id && isScreened(application, call))
  );
}

/** Renters add to what the landlord hasn't looked at yet, or asks for. */
const BY_RENTERS = [ApplicationStatus.Submitted, ApplicationStatus.Updated, ApplicationStatus.InfoRequested];

/** Drafts are their writers' own. While a bureau looks at it, nobody changes anything. */
export function mayChange(application: ApplicationRow, call: Call): boolean {
  const main = mainOf(application, call);
  const { id, status, user_id } = main;
  if (requestsAbout(main, call).some(isRunning)) return false;
  const isDraft = ApplicationStatusHelper.isDraft(status);
  if (user_id === call.me.id) {
    const isAsked = isOpen(main) && !!call.store.by(informationRequests, 'application_id', id).length;
    return (isDraft && !isLeftAlone(main, call)) || isAsked || BY_RENTERS.includes(status);
  }
  return isLandlordOf(main, call) && (isOpen(main) || (isDraft && !user_id));
}

/** Under a renter's signature stands what they have answered themselves. */
export function mayAnswer(application: ApplicationRow, call: Call): boolean {
  const main = mainOf(application, call);
  const isOwn = main.user_id ? main.user_id === call.me.id : !isOrdered(main, call);
  return isOwn && mayChange(application, call);
}

/** Somebody pays for it, or has done so. */
export const hasReport = (application: ApplicationRow, call: Call): boolean =>
  requestsAbout(application, call).some((each) => isRunning(each) || mayRead(each, call));

/**
 * Renters take back what isn't decided yet, unless a report would go with it that somebody pays for; landlords what they have written
 * themselves, and out of their sight what has come to nothing.
 */
export function mayRemove(application: ApplicationRow, call: Call): boolean {
  const main = mainOf(application, call);
  const { status, user_id } = main;
  if (user_id === call.me.id) return ApplicationStatusHelper.isDraft(status) || (isOpen(application) && !hasReport(main, call));
  const isOver = status === ApplicationStatus.Declined || status === ApplicationStatus.Archived;
  return isLandlordOf(application, call) && (isOver || (!user_id && ApplicationStatusHelper.isDraft(status)));
}

const ruled =
  (action: 'delete' | 'edit', isAllowed: typeof mayChange) =>
  (application: ApplicationRow, call: Call): ActionRuleResult =>
    call.may('applications', action)
      ? { allowed: isAllowed(application, call) }
      : ActionRule.forbid(SubAdminPermissionError.NoAccessToResource);

/** Applicants learn what the place is called and where it is. */
export const closedProperty = (property: PropertyRow, { me }: Call): object | null => {
  const { accountId, name, type, currency, country, state, zip } = property;
  return accountId === me.accountId ? null : { name, type, currency, country, state, zip, fullAddress: fullAddress(property) };
};

/** For the rent at which it is offered. */
export const closedUnit = ({ id, accountId, name, bedrooms, bathrooms, price }: UnitRow, { me, store }: Call): object | null =>
  accountId === me.accountId ? null : { name, bedrooms, bathrooms, price: store.by(listings, 'unit_id', id)[0]?.price ?? price };

const pictureOf = (files: typeof unitFiles, id: number | null, call: Call) => (id ? files.one('avatar').made({ id }, call) : null);

export const applications = resource<ApplicationRow, ApplicationRecord>({
  type: 'application',
  section: 'applications',
  property: 'property_id',
  visible: isParty,
  hidden: { listing_id: true, former_status: true, is_removed: true },
  attributes: {
    landlord_id: ({ accountId }) => accountId,
    told_nothing: ({ told_nothing = [] }) => told_nothing,
    tenantSignature: (row, call) => applicationFiles.one('signature').made(row, call),
  },
  relations: {
    [AdditionalFiles]: applicationFiles.many(AdditionalFiles),
    [BankStatementFiles]: applicationFiles.many(BankStatementFiles),
    [LetterOfEmploymentFiles]: applicationFiles.many(LetterOfEmploymentFiles),
    [PayStubsFiles]: applicationFiles.many(PayStubsFiles),
    [PhotoIdFiles]: applicationFiles.many(PhotoIdFiles),
    [TaxReturnsFiles]: applicationFiles.many(TaxReturnsFiles),
    [VerificationIncomeFiles]: applicationFiles.many(VerificationIncomeFiles),
    blank_documents: applicationFiles.many('blank_documents'),
    filled_documents: applicationFiles.many('filled_documents'),
    root: { of: 'application', one: 'root_id' },
    profile: { of: 'renter_profile', found: ({ id }, { store }) => store.by(profiles, 'application_id', id)[0] },
    property: {
      of: 'property',
      one: 'property_id',
      closed: closedProperty,
      further: { avatar: { of: 'avatar', made: ({ property_id }, call) => pictureOf(propertyFiles, property_id, call) } },
    },
    unit: {
      of: 'units',
      one: 'unit_id',
      closed: closedUnit,
      further: { avatar: { of: 'avatar', made: ({ unit_id }, call) => pictureOf(unitFiles, unit_id, call) } },
    },
    landlord: {
      of: 'user',
      found: ({ accountId }, { store }) => store.find(userTable, accountId),
      closed: (user: User) => ({ name: fullName(user) }),
    },
    screenings: { of: 'screening_request', by: 'application_id' },
    rules: {
      of: 'application_rules',
      attributes: {
        update: ruled('edit', mayChange),
        update_answers: ruled('edit', mayAnswer),
        delete: ruled('delete', mayRemove),
      },
    },
    meta: {
      of: 'application_meta',
      attributes: {
        requestable_screening_package_types: (application, call) =>
          requestablePackages(call, call.store.find(properties, application.property_id), application),
      },
    },
  },
  filters: {
    statuses: oneOf(({ status }) => status),
    screening_statuses: (application, asked, call) =>
      screeningStatusesOf(application, call).some((own) => [asked].flat().map(String).includes(own)),
    property_id: oneOf(({ property_id }) => property_id),
    unit_id: oneOf(({ unit_id }) => unit_id),
  },
  sorts: { created_at: ({ created_at }) => created_at },
});

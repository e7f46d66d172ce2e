import { SubAdminPermissionError } from '@app/core/permissions/sub-admin-permission-error';
import type { ApplicationRecord } from '@app/features/applications/api/application';
import { ApplicationAttachmentType } from '@app/features/applications/api/application-attachment';
import { ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import { ActionRule, type ActionRuleResult } from '@app/features/payments/api/action-rule';
import type { Call } from '../../core/call';
import { type RowOf, resource, table } from '../../core/feature';
import { oneOf } from '../../core/rules';
import type { Row } from '../../core/store';
import { type User, fullName, userTable } from '../../core/user';
import { rowFiles } from '../files/row-files';
import { type PropertyRow, type UnitRow, fullAddress, properties } from '../properties/properties';
import { requestablePackages } from '../screenings/packages';
import { isRunning, screeningRequests, screeningStatusesOf } from '../screenings/requests';

export interface ApplicationRow extends Omit<RowOf<ApplicationRecord>, 'landlord_id' | 'tenantSignature'> {
  /** Of the landlord. */
  accountId: number;
  listing_id: number | null;
}

/** In a file that knows this one. */
const profiles = table<Row & { application_id: number }>('renter_profile');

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

/** What a renter hasn't submitted is nobody else's business. */
const isParty = (application: ApplicationRow, call: Call): boolean =>
  application.user_id === call.me.id ||
  (isLandlordOf(application, call) && (!application.user_id || !ApplicationStatusHelper.isDraft(application.status)));

/** Renters change their drafts, landlords what they have filled in themselves, and nobody anything that a bureau looks at. */
export function mayChange(application: ApplicationRow, call: Call): boolean {
  const { id, status, user_id } = application;
  if (call.store.by(screeningRequests, 'application_id', id).some(isRunning)) return false;
  return user_id ? user_id === call.me.id && ApplicationStatusHelper.isDraft(status) : isLandlordOf(application, call);
}

const changeRule =
  (action = 'edit') =>
  (application: ApplicationRow, call: Call): ActionRuleResult =>
    call.may('applications', action)
      ? { allowed: mayChange(application, call) }
      : ActionRule.forbid(SubAdminPermissionError.NoAccessToResource);
const never = () => ActionRule.hide();

/** Applicants learn what the place is called and where it is. */
const closedProperty = (property: PropertyRow, { me }: Call): object | null => {
  const { accountId, name, type, currency, country, state } = property;
  return accountId === me.accountId ? null : { name, type, currency, country, state, fullAddress: fullAddress(property) };
};

const closedUnit = ({ accountId, name, bedrooms, bathrooms, price }: UnitRow, { me }: Call): object | null =>
  accountId === me.accountId ? null : { name, bedrooms, bathrooms, price };

export const applications = resource<ApplicationRow, ApplicationRecord>({
  type: 'application',
  section: 'applications',
  property: 'property_id',
  visible: isParty,
  hidden: { listing_id: true },
  attributes: {
    landlord_id: ({ accountId }) => accountId,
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
    profile: { of: 'renter_profile', found: ({ id }, { store }) => store.by(profiles, 'application_id', id)[0] },
    property: { of: 'property', one: 'property_id', closed: closedProperty },
    unit: { of: 'units', one: 'unit_id', closed: closedUnit },
    landlord: {
      of: 'user',
      found: ({ accountId }, { store }) => store.find(userTable, accountId),
      closed: (user: User) => ({ name: fullName(user) }),
    },
    screenings: { of: 'screening_request', by: 'application_id' },
    rules: {
      of: 'application_rules',
      attributes: {
        update: changeRule(),
        update_answers: changeRule(),
        delete: changeRule('delete'),
        accept: never,
        approve: never,
        archive: never,
        unarchive: never,
        cancel_request_fee: never,
        decline: never,
        move_in: never,
        request_fee: never,
        request_information: never,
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

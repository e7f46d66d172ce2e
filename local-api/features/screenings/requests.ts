import { ActionRule } from '@app/features/payments/api/action-rule';
import type { ScreeningRequestBody } from '@app/features/screening/api/screening-request-body';
import type { ScreeningReports } from '@app/features/screening/api/screening-report';
import { type ScreeningRequestRecord, ScreeningStatus, ScreeningStatusVirtual } from '@app/features/screening/api/screening-request';
import type { Call } from '../../core/call';
import { type RowOf, resource, table } from '../../core/feature';
import { containing, oneOf } from '../../core/rules';
import type { Row } from '../../core/store';
import type { User } from '../../core/user';

export interface ScreeningRow extends Omit<RowOf<ScreeningRequestRecord>, keyof ScreeningReports> {
  /** The landlord who has ordered it. */
  accountId: number;
  /** The applicant, who has to agree. Nobody yet: whoever has confirmed the address to which it was sent. */
  user_id: number | null;
  property_id: number | null;
  unit_id: number | null;
  /** As the landlord has ordered it. */
  ordered: Pick<ScreeningRequestBody, 'applicant' | 'customer' | 'property'>;
  /** Until the landlord has paid, nobody sees it. */
  is_placed: boolean;
  /** Its application came with an order, and is the applicant's own once they agree. */
  has_made_application: boolean;
  /** At the payment provider. */
  payment: string | null;
  agreed_at: string | null;
  /** Where it can be read, for e-mails that nobody waits for. */
  link?: string;
  /** Begun identity checks, and when the last one ends. */
  tries: number;
  answer_until: string | null;
  reports: ScreeningReports;
  credit_score: number | null;
  criminal_records: number | null;
}

/** That nobody has paid for, agreed to or answered yet. */
export const newRequest = {
  user_id: null,
  has_made_application: false,
  is_awaiting_renter_identity_verification: false,
  expires_at: null,
  payment: null,
  agreed_at: null,
  tries: 0,
  answer_until: null,
  reports: {},
  credit_score: null,
  criminal_records: null,
} satisfies Partial<ScreeningRow>;

const { Created, IdRequired, InProcess, PartiallyReady, Ready, RequestedTenant, WaitingSubmit } = ScreeningStatus;

/** The bureaus have it: whatever it is about stays as it is. */
export const isRunning = ({ status }: Pick<ScreeningRow, 'status'>): boolean => [Created, InProcess].includes(status);
/** Another one would only cost money. */
export const isOpen = (request: Pick<ScreeningRow, 'status' | 'is_placed'>): boolean =>
  request.is_placed && (isRunning(request) || [IdRequired, RequestedTenant, WaitingSubmit, PartiallyReady].includes(request.status));

export const hasExpired = ({ status, expires_at }: Pick<ScreeningRow, 'status' | 'expires_at'>, { now }: Pick<Call, 'now'>): boolean =>
  status === Ready && !!expires_at && expires_at <= now;

/** By which applications are found: those of all its requests, or that there is none. */
export function screeningStatusesOf({ id }: { readonly id: number }, call: Call): string[] {
  const requests = call.rowsBy(screeningRequests, 'application_id', id);
  if (!requests.length) return [ScreeningStatusVirtual.NoScreenings];
  return requests.map((request) => statusOf(request, call));
}

export const statusOf = (request: ScreeningRow, call: Call): string =>
  hasExpired(request, call) ? ScreeningStatusVirtual.Expired : String(request.status);

/** The address was confirmed, or anybody could take the name of the applicant. */
export const isApplicant = ({ user_id, ordered }: ScreeningRow, me: User & { is_unconfirmed?: boolean }): boolean =>
  user_id ? user_id === me.id : !me.is_unconfirmed && ordered.applicant.email.toLowerCase() === me.email.toLowerCase();

/** Somebody without an account when the landlord wrote the application: the report is asked for by e-mail. */
export const isScreened = ({ id }: { readonly id: number }, { me, store }: Call): boolean =>
  store.by(screeningRequests, 'application_id', id).some((request) => request.is_placed && isApplicant(request, me));

/** The bureaus wait for the applicant, or for their call. */
export const isPending = (request: Pick<ScreeningRow, 'status'>): boolean => mayCancel(request) || request.status === IdRequired;

export const mayRead = (request: ScreeningRow, call: Call): boolean =>
  [PartiallyReady, Ready].includes(request.status) && !hasExpired(request, call);

export const mayCancel = ({ status }: Pick<ScreeningRow, 'status'>): boolean => [RequestedTenant, WaitingSubmit].includes(status);

/** The applicant has something to do: agree, pay, or answer the bureau. */
const needsApplicant = (request: ScreeningRow, { me }: Call): boolean =>
  isApplicant(request, me) && [RequestedTenant, WaitingSubmit].includes(request.status);

const part =
  <Key extends keyof ScreeningReports>(key: Key) =>
  (request: ScreeningRow, call: Call) =>
    (mayRead(request, call) && request.reports[key]) || null;

const profiles = table<Row & { application_id: number; name: { first: string | null; last: string | null } }>('renter_profile');

const applications = table<Row & { is_removed?: boolean; root_id: number | null; user_id: number | null }>('application');

/** Also about those whom an applicant has added, and who have no account of their own. */
export const requestsAbout = ({ id }: { readonly id: number }, { store }: Pick<Call, 'store'>): ScreeningRow[] =>
  [id, ...store.by(applications, 'root_id', id).flatMap((added) => (added.user_id ? [] : added.id))].flatMap((each) =>
    store.by(screeningRequests, 'application_id', each),
  );

/** The application has come with an order: the applicant's own once they agree. */
export const isOrdered = (application: { readonly id: number }, work: Pick<Call, 'store'>): boolean =>
  requestsAbout(application, work).some(({ has_made_application }) => has_made_application);

/** Its page is the application's: when the landlord deletes that, only the renter may still have both. */
function hasPage({ accountId, application_id }: ScreeningRow, { me, store }: Call): boolean {
  const application = store.find(applications, application_id);
  const main = (!application?.user_id && store.find(applications, application?.root_id)) || application;
  return !!main && !(main.is_removed && accountId === me.accountId);
}

/** As lists show it: name and e-mail address. */
export function textsOf({ application_id, ordered }: ScreeningRow, { store }: Call): string[] {
  const name = store.by(profiles, 'application_id', application_id)[0]?.name;
  return [`${name?.first ?? ordered.applicant.first_name} ${name?.last ?? ordered.applicant.last_name}`, ordered.applicant.email];
}

/** The two figures of a report are for the landlord alone. */
export const screeningRequests = resource<ScreeningRow, ScreeningRequestRecord>({
  type: 'screening_request',
  section: 'applications',
  property: 'property_id',
  visible: (request, call) =>
    request.is_placed && (request.accountId === call.me.accountId || isApplicant(request, call.me)) && hasPage(request, call),
  hidden: {
    user_id: true,
    property_id: true,
    unit_id: true,
    ordered: true,
    is_placed: true,
    has_made_application: true,
    payment: true,
    agreed_at: true,
    link: true,
    tries: true,
    answer_until: true,
    reports: true,
    credit_score: true,
    criminal_records: true,
  },
  attributes: {
    trans_union_credit_report: part('trans_union_credit_report'),
    trans_union_criminal_report: part('trans_union_criminal_report'),
    trans_union_eviction_report: part('trans_union_eviction_report'),
    trans_union_income_insights_report: part('trans_union_income_insights_report'),
    taz_works_reports: part('taz_works_reports'),
  },
  relations: {
    application: { of: 'application', one: 'application_id' },
    rules: {
      of: 'screening_rules',
      attributes: {
        viewReport: (request, call) => ({ allowed: mayRead(request, call) }),
        cancel: (request, call) =>
          request.accountId === call.me.accountId && call.may('applications', 'create') && mayCancel(request)
            ? ActionRule.allow()
            : ActionRule.hide(),
      },
    },
    meta: {
      of: 'screening_meta',
      attributes: {
        reported: ({ accountId, credit_score, criminal_records }, { me }) => ({
          ...(accountId === me.accountId && credit_score != null && { credit_score }),
          ...(accountId === me.accountId && criminal_records != null && { criminal_records }),
        }),
      },
    },
  },
  filters: {
    search: containing(textsOf),
    statuses: oneOf(statusOf),
    unit_id: oneOf(({ unit_id }) => unit_id),
    requires_actions: (request, asked, call) => (String(asked) === '1') === needsApplicant(request, call),
  },
  sorts: { created_at: ({ created_at }) => created_at },
});

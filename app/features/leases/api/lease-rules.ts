/*
 * Decides from a lease's status, its tenants and the host's own rules what can be done with it.
 * The functions are pure and change nothing.
 */
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { type Lease, LeaseInvoicingType, type LeaseRoommate, LeaseStatus, LeaseStatusHelper } from './lease';

const { Active, Future, Expired, Ended, NotActive } = LeaseStatus;

/** Which actions make sense. */
export class LeaseRules {
  static readonly canEdit = (status: LeaseStatus) => status === Active || status === NotActive;
  /**
   * Not derived from the status: the host has decided it already.
   */
  static readonly canRenew = (rules: Pick<Lease['rules'], 'renew'>) => rules.renew.allowed;
  static readonly canIncreaseDecreaseRent = (status: LeaseStatus) => status === Active;
  /**
   * Names the statuses that forbid it, unlike `canEdit`, so a new status could be ended unless it
   * is added here.
   */
  static readonly canEnd = (status: LeaseStatus) => ![Future, NotActive, Ended].includes(status);
  static readonly canSendAgreements = (status: LeaseStatus) => LeaseStatusHelper.isRunning(status) || status === Future;
  static readonly canCompleteMoveIn = (status: LeaseStatus) => status === NotActive;
  /**
   * Asks about moving in, the default type, which is why a `Future` lease passes; for "out" it
   * wouldn't.
   */
  static readonly canRequestInspection = (status: LeaseStatus) => !LeaseRules.getDisallowedStatusesByInspection().includes(status);

  static readonly canShare = ({ contact }: LeaseRoommate, status: LeaseStatus) =>
    !!contact.email && status !== Ended && status !== NotActive;
  static readonly canResendShare = ({ contact }: LeaseRoommate) => !!contact.email && contact.status !== ContactStatus.Pending;
  static readonly isShared = ({ meta }: LeaseRoommate) => !!meta.is_shared_with_real_user;
  /**
   * With `isShared` and `isNotShared` this makes three states, of which exactly one holds. The
   * flag in `meta` wins: once it is set, `is_shared` no longer matters.
   */
  static readonly isPendingShare = (roommate: LeaseRoommate) => !LeaseRules.isShared(roommate) && roommate.is_shared;
  static readonly isNotShared = (roommate: LeaseRoommate) => !LeaseRules.isShared(roommate) && !roommate.is_shared;
  /**
   * A missing `has_insurance` counts as not insured, so the lease must be loaded with that meta,
   * or insured tenants look pending too.
   */
  static readonly isInsurancePending = ({ is_insurance_required, meta }: LeaseRoommate, status: LeaseStatus) =>
    is_insurance_required && !meta.has_insurance && status === Active;
  static readonly isSignaturePending = ({ is_signature_required, meta }: LeaseRoommate) => is_signature_required && !meta.was_signed;

  /** Of the home, when somebody moves in or out. */
  static readonly getDisallowedStatusesByInspection = (type: 'in' | 'out' = 'in'): LeaseStatus[] => [
    ...[Expired, Ended, NotActive],
    ...(type === 'out' ? [Future] : []),
  ];

  /** Each tenant gets an invoice of their own. */
  static readonly isSeparatedInvoicing = ({ roommates, roommate_invoicing_type }: Lease) =>
    roommates.length > 1 && roommate_invoicing_type === LeaseInvoicingType.Separated;
}

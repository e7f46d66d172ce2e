/*
 * Maps the statuses, types and attachments of an application to the texts, colors and icons that
 * users see. The badge tables build on each other: the first has text and color, the renter's adds
 * an icon to each entry, and the landlord's copies that one but replaces the submitted entry. A
 * new text in the first table thus reaches the other two, except for that entry. The texts are
 * made when the module loads, so translations loaded at run time have to be there before.
 */
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { ApplicationAttachmentType } from './application-attachment';
import { ApplicationType } from './application';
import { ApplicationStatus } from './application-status';
import { ApplicationStatusClient } from './application-status-client';

/**
 * Short names for the computed keys of the badge tables below.
 */
const { Accepted, Approved, Archived, Declined, Draft, DraftSaved, FeeRequested, InfoRequested, Moved, Submitted, Updated } =
  ApplicationStatus;

/**
 * Some statuses look the same on purpose of display: both drafts read "Draft", and requests for
 * info and for a fee both read "Pending". The `Record` type makes a status without an entry a
 * compile error.
 */
export const applicationStatusBadge: Record<ApplicationStatus, EStatusOption> = {
  [Approved]: { text: $localize`Approved`, color: 'primary' },
  [Submitted]: { text: $localize`Submitted`, color: 'primary' },
  [Accepted]: { text: $localize`In review`, color: 'progress' },
  [Updated]: { text: $localize`Updated`, color: 'primary' },
  [Declined]: { text: $localize`Declined`, color: 'danger' },
  [Draft]: { text: $localize`Draft`, color: 'inactive' },
  [DraftSaved]: { text: $localize`Draft`, color: 'inactive' },
  [Moved]: { text: $localize`Moved`, color: 'progress' },
  [Archived]: { text: $localize`Archived`, color: 'master' },
  [InfoRequested]: { text: $localize`Pending`, color: 'progress' },
  [FeeRequested]: { text: $localize`Pending`, color: 'progress' },
};

/**
 * Returns a copy, so the entries of the first table stay without an icon. The tables below call it
 * while the module loads, so it has to stand after `applicationStatusBadge`.
 */
const withIcon = (status: ApplicationStatus, icon: string): EStatusOption => ({ ...applicationStatusBadge[status], icon });

/** For whoever applies. */
export const renterApplicationEStatus: Record<ApplicationStatus, EStatusOption> = {
  [Approved]: withIcon(Approved, 'ri-checkbox-circle-fill'),
  [Submitted]: withIcon(Submitted, 'ri-checkbox-circle-fill'),
  [Accepted]: withIcon(Accepted, 'ri-time-fill'),
  [Updated]: withIcon(Updated, 'ri-refresh-fill'),
  [Declined]: withIcon(Declined, 'ri-close-circle-fill'),
  [Draft]: withIcon(Draft, 'ri-draft-fill'),
  [DraftSaved]: withIcon(DraftSaved, 'ri-calendar-event-fill'),
  [Moved]: withIcon(Moved, 'ri-file-transfer-fill'),
  [Archived]: withIcon(Archived, 'ri-archive-fill'),
  [InfoRequested]: withIcon(InfoRequested, 'ri-time-fill'),
  [FeeRequested]: withIcon(FeeRequested, 'ri-time-fill'),
};

/** For landlords, to whom a submitted application is a new one. */
export const applicationStatusIconBadge: Record<ApplicationStatus, EStatusOption> = {
  ...renterApplicationEStatus,
  [Submitted]: { text: $localize`New`, color: 'danger', icon: 'ri-checkbox-blank-circle-fill' },
};

/**
 * Keyed by another enum than the badges, so the two can't be swapped. Here the requests for a fee
 * and for info keep texts of their own.
 */
export const applicationStatusClientI18n: Record<ApplicationStatusClient, string> = {
  [ApplicationStatusClient.New]: $localize`New`,
  [ApplicationStatusClient.FeeRequested]: $localize`Fee requested`,
  [ApplicationStatusClient.InfoRequested]: $localize`Info requested`,
  [ApplicationStatusClient.Updated]: $localize`Updated`,
  [ApplicationStatusClient.Accepted]: $localize`In review`,
  [ApplicationStatusClient.Approved]: $localize`Approved`,
  [ApplicationStatusClient.Moved]: $localize`Moved`,
  [ApplicationStatusClient.Declined]: $localize`Declined`,
  [ApplicationStatusClient.Archived]: $localize`Archived`,
  [ApplicationStatusClient.Draft]: $localize`Draft`,
};

/**
 * Tells who has filled in the application, which is independent of its status.
 */
export const applicationTypeI18n: Record<ApplicationType, string> = {
  [ApplicationType.Renter]: $localize`Filled in by the renter`,
  [ApplicationType.Landlord]: $localize`Filled in by the landlord`,
};

/** In the order in which they are shown. */
export const applicationAttachmentsI18n: Record<ApplicationAttachmentType, string> = {
  [ApplicationAttachmentType.PhotoIdFiles]: $localize`Copy of photo ID`,
  [ApplicationAttachmentType.LetterOfEmploymentFiles]: $localize`Letter of employment`,
  [ApplicationAttachmentType.VerificationIncomeFiles]: $localize`Verification of additional income`,
  [ApplicationAttachmentType.BankStatementFiles]: $localize`Bank statement`,
  [ApplicationAttachmentType.PayStubsFiles]: $localize`Pay stubs`,
  [ApplicationAttachmentType.TaxReturnsFiles]: $localize`Tax returns`,
  [ApplicationAttachmentType.AdditionalFiles]: $localize`Additional attachments`,
};

/*
 * Holds the words and badges for the status of a recurring invoice and the reasons why an action
 * on it is off. The badges take their text from the labels, so a status reads the same in both.
 * The reasons are keyed by error code, and `recurringCodeI18n` adds those about permissions to
 * them.
 */
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { RecurringStatus } from './recurring';
import { RecurringErrorCode as Code } from './recurring.helper';

/**
 * As a `Record` over the enum it must name each status, so a new one doesn't compile until it has
 * a label here and a badge below.
 */
export const recurringStatusLabels: Record<RecurringStatus, string> = {
  [RecurringStatus.Active]: $localize`Active`,
  [RecurringStatus.Future]: $localize`Future`,
  [RecurringStatus.Ended]: $localize`Ended`,
};

/**
 * Reads the labels when it is called, so they have to be defined before the badges are built.
 */
const badge = (status: RecurringStatus, color: EStatusOption['color'], icon: string): EStatusOption => ({
  text: recurringStatusLabels[status],
  color,
  icon,
});

export const recurringStatusBadge: Record<RecurringStatus, EStatusOption> = {
  [RecurringStatus.Active]: badge(RecurringStatus.Active, 'primary', 'ri-stack-fill'),
  [RecurringStatus.Future]: badge(RecurringStatus.Future, 'info', 'ri-timer-line'),
  [RecurringStatus.Ended]: badge(RecurringStatus.Ended, 'master', 'ri-indeterminate-circle-fill'),
};

/**
 * Complete over the codes in the same way. Each text is shown to a user who can't do something, so
 * it gives the cause and, for one that hasn't begun, what can be done instead.
 */
export const recurringReasonI18n: Record<Code, string> = {
  [Code.CantEndFutureRecurring]: $localize`It hasn't begun yet. You can delete it instead.`,
  [Code.CantEndSystemRecurring]: $localize`It is ended where it comes from: in its lease, or with the owners of the property.`,
  [Code.CantPostInvoiceForEndedRecurring]: $localize`It has ended.`,
  [Code.CantPostInvoiceForFinishedRecurring]: $localize`All its invoices are posted.`,
  [Code.CantPostInvoiceForFutureRecurring]: $localize`It hasn't begun yet.`,
  [Code.CantPostInvoiceForNetOwnerDistributions]: $localize`What the owners get is known only on its day.`,
  [Code.CantPostInvoiceForNonExistingRecurring]: $localize`This recurring invoice is gone.`,
  [Code.CantPostInvoiceForNonIncomeRecurrings]: $localize`Only income can be posted early.`,
  [Code.CantPostInvoiceForNotActiveLease]: $localize`The lease isn't active.`,
  [Code.CantPostInvoiceForZeroAmountRecurring]: $localize`There is nothing to pay.`,
  [Code.CantPostInvoiceWhenHasUnpaidInvoices]: $localize`Earlier invoices are still to be paid.`,
  [Code.CantRemoveUniqueSystemRecurring]: $localize`It belongs to its lease, or to the owners of the property, and can't be deleted here.`,
};

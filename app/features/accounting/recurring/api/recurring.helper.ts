/*
 * Decides whether the date of the next invoice is worth showing when the action that posts it may
 * be refused. The rule result brings a flag and perhaps a code, and the helper checks that code
 * against a short list of refusals after which nothing follows. Every other code listed here
 * refuses the action but leaves the date in place.
 */
import type { ActionRuleResult } from '@app/features/payments/api/action-rule';

/** Why the host refuses an action on a recurring invoice. */
export enum RecurringErrorCode {
  CantEndFutureRecurring = 'transactions::general.cant_end_future_recurring',
  CantEndSystemRecurring = 'transactions::general.cant_end_system_recurring',
  CantPostInvoiceForEndedRecurring = 'transactions::general.cant_post_invoice_for_ended_recurring',
  /**
   * With the code for an ended one, this is what hides the next date.
   */
  CantPostInvoiceForFinishedRecurring = 'transactions::general.cant_post_invoice_for_finished_recurring',
  CantPostInvoiceForFutureRecurring = 'transactions::general.cant_post_invoice_for_future_recurring',
  CantPostInvoiceForNetOwnerDistributions = 'transactions::general.cant_post_invoice_for_net_owner_distributions',
  CantPostInvoiceForNonExistingRecurring = 'transactions::general.cant_post_invoice_for_non_existing_recurring',
  CantPostInvoiceForNonIncomeRecurrings = 'transactions::general.cant_post_invoice_for_non_income_recurrings',
  CantPostInvoiceForNotActiveLease = 'transactions::general.cant_post_invoice_for_not_active_lease',
  CantPostInvoiceForZeroAmountRecurring = 'transactions::general.cant_post_invoice_for_zero_amount_recurring',
  CantPostInvoiceWhenHasUnpaidInvoices = 'transactions::general.cant_post_invoice_when_has_unpaid_invoices',
  CantRemoveUniqueSystemRecurring = 'transactions::general.cant_remove_unique_system_recurring',
}

/**
 * An allowed action shows the date at once, without a look at the code. A refusal without a code
 * hides it, as nothing then tells that an invoice is still to come.
 */
export class RecurringHelper {
  /** There is no next invoice. */
  static readonly HIDDEN_NEXT_DATE_CODES: readonly string[] = [
    RecurringErrorCode.CantPostInvoiceForEndedRecurring,
    RecurringErrorCode.CantPostInvoiceForFinishedRecurring,
  ];

  /** Whether the date of the next invoice shows beside the action that posts it. */
  static readonly isShowNextDate = ({ allowed, code }: ActionRuleResult): boolean =>
    allowed || (!!code && !RecurringHelper.HIDDEN_NEXT_DATE_CODES.includes(code));
}

/**
 * Numeric statuses of an invoice, the text values by which lists are narrowed, and the marks
 * "overdue" and "waive", which a helper derives from the status together with two flags of the
 * meta.
 */
export enum TransactionStatus {
  Unpaid = 0,
  Paid = 1,
  Partial = 2,
  Pending = 3,
  Refunded = 4,
  Void = 9,
}

/** What lists can be narrowed to. */
export enum TransactionFilterStatus {
  Unpaid = 'unpaid',
  Paid = 'paid',
  Partial = 'partial',
  Pending = 'pending',
  Refunded = 'refunded',
  Void = 'void',
  OpenAndOverdue = 'open_and_overdue',
  WithBalance = 'with_balance',
  Overdue = 'overdue',
  /** Void late fees. */
  Waive = 'waive',
}

/** As marks show it. */
export type TransactionExtendedStatus = TransactionStatus | 'overdue' | 'waive';

export class TransactionExtendedStatusHelper {
  static getExtendedStatus(
    status: TransactionStatus,
    meta: { is_overdue?: boolean; is_latefee?: boolean } | null | undefined,
  ): TransactionExtendedStatus {
    // Only Unpaid and Partial can turn overdue. Paid with `is_overdue` stays Paid, and a void late
    // fee with both flags goes on to the next line and becomes "waive".
    if (meta?.is_overdue && (status === TransactionStatus.Unpaid || status === TransactionStatus.Partial)) return 'overdue';
    return meta?.is_latefee && status === TransactionStatus.Void ? 'waive' : status;
  }
}

/** One step of a payment, as the API host tells it. */
export enum PaymentActionStatus {
  Preparing = 'preparing',
  Processed = 'processed',
  Succeeded = 'succeeded',
  Failed = 'failed',
  Canceled = 'canceled',
  Refunded = 'refunded',
  Reversal = 'reversed',
  Redirected = 'redirected',
}

/** As lists show and filter them. */
export enum PaymentHistoryStatus {
  Pending = 'pending',
  Success = 'success',
  Failed = 'failed',
}

const { Preparing, Processed, Succeeded, Failed, Canceled, Refunded, Reversal, Redirected } = PaymentActionStatus;

const steps: Readonly<Record<PaymentHistoryStatus, readonly PaymentActionStatus[]>> = {
  [PaymentHistoryStatus.Success]: [Succeeded, Redirected],
  [PaymentHistoryStatus.Pending]: [Preparing, Processed],
  [PaymentHistoryStatus.Failed]: [Canceled, Failed, Refunded, Reversal],
};

export class PaymentHistoryHelper {
  static getHistoryStatus(action: PaymentActionStatus): PaymentHistoryStatus {
    const found = Object.values(PaymentHistoryStatus).find((status) => steps[status].includes(action));
    if (!found) throw new Error(`Unhandled action "${action}"`);
    return found;
  }

  /** For filters. Nothing asks for all of them, and a text that names none finds none. */
  static mappingHistoryStatus(status: string | null | undefined): readonly PaymentActionStatus[] | 'null' | null {
    if (!status) return null;
    return steps[status as PaymentHistoryStatus] ?? 'null';
  }
}

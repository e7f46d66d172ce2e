/*
 * Translates the words that filters use for a status into what the host expects. The words are
 * stable texts of the app's own, while the host takes status numbers and its two virtual states;
 * one table joins them, and the converter reads it for one status or a whole list.
 */
import { ScreeningStatus, ScreeningStatusVirtual } from './screening-request';

/** The states that filters offer. */
export enum ScreeningStatusClient {
  Pending = 'pending',
  InProgress = 'in_progress',
  Canceled = 'canceled',
  Declined = 'declined',
  AutoCanceled = 'auto_canceled',
  VerificationRequired = 'verification_required',
  PartiallyReady = 'partially_ready',
  Ready = 'ready',
}

export enum ScreeningStatusClientVirtual {
  Expired = 'expired',
  NoScreenings = 'no_screenings',
}

export type FilteredScreeningStatus = ScreeningStatusClient | ScreeningStatusClientVirtual;
type Payload = ScreeningStatus | ScreeningStatusVirtual;

/**
 * As a full Record it must have an entry for every status on offer, or it won't compile.
 */
const sent: Record<FilteredScreeningStatus, Payload> = {
  [ScreeningStatusClient.Pending]: ScreeningStatus.RequestedTenant,
  [ScreeningStatusClient.InProgress]: ScreeningStatus.InProcess,
  [ScreeningStatusClient.Canceled]: ScreeningStatus.Canceled,
  [ScreeningStatusClient.Declined]: ScreeningStatus.Declined,
  [ScreeningStatusClient.AutoCanceled]: ScreeningStatus.AutoCanceled,
  [ScreeningStatusClient.VerificationRequired]: ScreeningStatus.WaitingSubmit,
  [ScreeningStatusClient.PartiallyReady]: ScreeningStatus.PartiallyReady,
  [ScreeningStatusClient.Ready]: ScreeningStatus.Ready,
  [ScreeningStatusClientVirtual.Expired]: ScreeningStatusVirtual.Expired,
  [ScreeningStatusClientVirtual.NoScreenings]: ScreeningStatusVirtual.NoScreenings,
};

export class ScreeningStatusClientConverter {
  static convertStatusClientToPayload(status: FilteredScreeningStatus): Payload[] {
    // 'ready' gives [4]. A value that the table doesn't know, which can only slip in at run time,
    // gives an empty list, because flat() dissolves the inner one.
    return [sent[status] ?? []].flat();
  }

  static convertStatusesClientToPayload(statuses: readonly FilteredScreeningStatus[] | null | undefined): Payload[] {
    // No list at all counts as an empty one, and so do unknown entries, which leave no gap behind.
    return (statuses ?? []).flatMap((status) => ScreeningStatusClientConverter.convertStatusClientToPayload(status));
  }
}

/*
 * Answers simple questions about a status and explains it in a sentence. The checks accept null
 * and undefined, so callers can ask before a request has been loaded, and the answer is then false
 * or an empty text.
 */
import { ScreeningStatus, ScreeningStatusVirtual } from './screening-request';

type Status = ScreeningStatus | ScreeningStatusVirtual | null | undefined;

/**
 * This works because a plain enum is an object at run time; a const enum couldn't be taken apart
 * like this.
 */
const { AutoCanceled, Canceled, Declined, InProcess, PartiallyReady, Ready, RequestedTenant, WaitingSubmit } = ScreeningStatus;

/**
 * Partial on purpose: Created, Suspended or Error, for instance, have no entry, and getTooltip
 * gives an empty text for them.
 */
const tooltips: Partial<Record<ScreeningStatus | ScreeningStatusVirtual, string>> = {
  [WaitingSubmit]: $localize`Screening process is in progress. Applicant needs to pass identity verification.`,
  [InProcess]: $localize`Screening process is in progress.`,
  [Ready]: $localize`Screening process is completed.`,
  [RequestedTenant]: $localize`Screening process is in progress. Applicant's involvement is needed.`,
  [Canceled]: $localize`Screening process is closed due to manual cancelation.`,
  [Declined]: $localize`Screening process is closed. Applicant declined the request.`,
  [AutoCanceled]: $localize`Screening process is closed. Applicant hasn't responded for 3 days.`,
  [PartiallyReady]: $localize`Screening process is in progress with some parts completed and available.`,
  [ScreeningStatusVirtual.Expired]: $localize`Screening report is expired.`,
};

export class ScreeningStatusHelper {
  /** There is something of the report to read. */
  static isReady(status: Status): boolean {
    return status === Ready || status === PartiallyReady;
  }

  static isRequestedTenant(status: Status): boolean {
    return status === RequestedTenant;
  }

  static isWaitingSubmit(status: Status): boolean {
    return status === WaitingSubmit;
  }

  /** Empty for what explains itself. */
  static getTooltip(status: Status): string {
    // The first check keeps null and undefined from being used as a key. It swallows no real
    // status, since the numbers start at 1.
    return (status && tooltips[status]) || '';
  }
}

/*
 * Gives every screening status its badge, and the filters their options. The badges are the source
 * of the words: an option is converted to the host's status first and then takes the text of that
 * badge, so the two can't drift apart. Options follow the order in which the enums declare their
 * values, the virtual ones last.
 */
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { ScreeningStatus, ScreeningStatusVirtual } from './screening-request';
import {
  type FilteredScreeningStatus,
  ScreeningStatusClient,
  ScreeningStatusClientConverter,
  ScreeningStatusClientVirtual,
} from './screening-status-client';

/**
 * The full Record makes the compiler ask for a badge whenever a status is added. Texts may repeat:
 * InProcess and Created look alike, and so do Canceled and CanceledUnknown.
 */
export const screeningStatusEStatus: Record<ScreeningStatus, EStatusOption> = {
  [ScreeningStatus.WaitingSubmit]: { text: $localize`Verification required`, color: 'progress', icon: 'ri-user-search-fill' },
  [ScreeningStatus.InProcess]: { text: $localize`In progress`, color: 'progress', icon: 'ri-timer-fill' },
  [ScreeningStatus.Created]: { text: $localize`In progress`, color: 'progress', icon: 'ri-timer-fill' },
  [ScreeningStatus.Ready]: { text: $localize`Ready`, color: 'primary', icon: 'ri-checkbox-circle-fill' },
  [ScreeningStatus.Suspended]: { text: $localize`Suspended`, color: 'danger', icon: 'ri-forbid-fill' },
  [ScreeningStatus.IdRequired]: { text: $localize`ID required`, color: 'warning', icon: 'ri-time-fill' },
  [ScreeningStatus.CanceledUnknown]: { text: $localize`Canceled`, color: 'danger', icon: 'ri-close-circle-fill' },
  [ScreeningStatus.Error]: { text: $localize`Error`, color: 'danger', icon: 'ri-close-circle-fill' },
  [ScreeningStatus.RequestedTenant]: { text: $localize`Pending`, color: 'warning', icon: 'ri-time-fill' },
  [ScreeningStatus.NotFound]: { text: $localize`Not found`, color: 'master', icon: 'ri-close-circle-fill' },
  [ScreeningStatus.Canceled]: { text: $localize`Canceled`, color: 'danger', icon: 'ri-close-circle-fill' },
  [ScreeningStatus.Declined]: { text: $localize`Declined`, color: 'danger', icon: 'ri-indeterminate-circle-fill' },
  [ScreeningStatus.AutoCanceled]: { text: $localize`Auto canceled`, color: 'danger', icon: 'ri-timer-flash-fill' },
  [ScreeningStatus.PartiallyReady]: { text: $localize`Partially ready`, color: 'info', icon: 'ri-pie-chart-fill' },
};

/**
 * Expired is no status of a request, so it is kept out of the table above, which is for code that
 * has only the host's number.
 */
export const screeningStatusWithExpiredEStatus: Record<ScreeningStatus | ScreeningStatusVirtual.Expired, EStatusOption> = {
  ...screeningStatusEStatus,
  [ScreeningStatusVirtual.Expired]: { text: $localize`Expired`, color: 'danger', icon: 'ri-timer-flash-fill' },
};

/**
 * For 'verification_required' the converter gives WaitingSubmit, whose badge reads "Verification
 * required".
 */
const filterText = (status: FilteredScreeningStatus): string => {
  // The converter gives one value at most, so taking the first loses nothing.
  const [sent] = ScreeningStatusClientConverter.convertStatusClientToPayload(status);
  // NoScreenings has no badge, since there is no request to put it on, and gets its text here. For
  // the rest `sent` is there, as the table of the converter covers both enums.
  return sent === ScreeningStatusVirtual.NoScreenings ? $localize`No screenings` : screeningStatusWithExpiredEStatus[sent!].text;
};

/** For filters, which call a status what its badge does. */
export const screeningStatusClientOptions: SelectOption<FilteredScreeningStatus>[] = [
  ...Object.values(ScreeningStatusClient),
  ...Object.values(ScreeningStatusClientVirtual),
].map((key) => ({ key, value: filterText(key) }));

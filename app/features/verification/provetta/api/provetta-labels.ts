/*
 * Gives each programme status the text, colour and icon with which it is shown. Text and look are
 * two tables, merged into provettaEStatus when the module loads. Both are typed as full Records,
 * so a status added to the enum doesn't compile until it has an entry in each.
 */
import type { EStatusColor, EStatusOptions } from '@app/ui/display/status/e-status-options';
import { ProvettaStatus } from './provetta-status';

/**
 * The texts don't follow the member names: Declined reads "Failed", LicenseDeclined reads
 * "Declined", and ReportOrdered reads "Pending". Expired and LicenseExpired share one text, so a
 * status can't be told from its text.
 */
export const provettaStatusI18n: Record<ProvettaStatus, string> = {
  [ProvettaStatus.Declined]: $localize`Failed`,
  [ProvettaStatus.Unverified]: $localize`Unverified`,
  [ProvettaStatus.Verified]: $localize`Verified`,
  [ProvettaStatus.Expired]: $localize`Expired`,
  [ProvettaStatus.Skipped]: $localize`Skipped`,
  [ProvettaStatus.InProgress]: $localize`In progress`,
  [ProvettaStatus.Requested]: $localize`New`,
  [ProvettaStatus.ReportOrdered]: $localize`Pending`,
  [ProvettaStatus.LicenseDeclined]: $localize`Declined`,
  [ProvettaStatus.LicenseExpired]: $localize`Expired`,
  [ProvettaStatus.LicenseUpdated]: $localize`Updated`,
};

const [done, closed, waiting] = ['ri-checkbox-circle-fill', 'ri-close-circle-fill', 'ri-time-fill'];

const looks: Record<ProvettaStatus, readonly [EStatusColor, string | undefined]> = {
  [ProvettaStatus.Declined]: ['danger', closed],
  [ProvettaStatus.Unverified]: ['warning', closed],
  [ProvettaStatus.Verified]: ['primary', done],
  [ProvettaStatus.Expired]: ['inactive', closed],
  [ProvettaStatus.Skipped]: ['warning', closed],
  [ProvettaStatus.InProgress]: ['progress', waiting],
  [ProvettaStatus.Requested]: ['primary', done],
  [ProvettaStatus.ReportOrdered]: ['progress', waiting],
  [ProvettaStatus.LicenseDeclined]: ['danger', closed],
  [ProvettaStatus.LicenseExpired]: ['inactive', closed],
  [ProvettaStatus.LicenseUpdated]: ['primary', done],
};

/**
 * Object.fromEntries() loses the type of the keys, hence the cast. Verified, for one, becomes its
 * text with the colour 'primary' and the icon 'ri-checkbox-circle-fill'.
 */
export const provettaEStatus = Object.fromEntries(
  Object.values(ProvettaStatus).map((status) => {
    const [color, icon] = looks[status];
    return [status, { text: provettaStatusI18n[status], color, icon }];
  }),
) as EStatusOptions<ProvettaStatus>;

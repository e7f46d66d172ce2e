/*
 * Turns the enums of a lease into texts and badges for the screen. Each table is a `Record` over
 * its enum, so a new member doesn't compile until it has an entry here. The status badges take
 * their text from `leaseStatusI18n` through `badge`, and all of it is built once, when the module
 * loads: translations have to be in place by then, and the texts must be declared above the badges
 * that read them.
 */
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { LeaseExpiresIn, LeaseStatus, LeaseType } from './lease';
import { LeaseIncreaseRentType } from './rent-change';

export const leaseStatusI18n: Record<LeaseStatus, string> = {
  [LeaseStatus.Active]: $localize`Active`,
  [LeaseStatus.Future]: $localize`Future`,
  [LeaseStatus.Expired]: $localize`Past`,
  [LeaseStatus.Ended]: $localize`Ended`,
  [LeaseStatus.OnNotice]: $localize`On notice`,
  [LeaseStatus.NotActive]: $localize`Draft`,
  [LeaseStatus.Archived]: $localize`Archived`,
  [LeaseStatus.ExpiresIn]: $localize`Expires in`,
};

/**
 * Without an icon the key is still there, holding `undefined`.
 */
const badge = (status: LeaseStatus, color: EStatusOption['color'], icon?: string): EStatusOption => ({
  text: leaseStatusI18n[status],
  color,
  icon,
});

export const leaseEStatus: Record<LeaseStatus, EStatusOption> = {
  [LeaseStatus.Active]: badge(LeaseStatus.Active, 'primary', 'ri-checkbox-circle-fill'),
  [LeaseStatus.Future]: badge(LeaseStatus.Future, 'inactive'),
  [LeaseStatus.Expired]: badge(LeaseStatus.Expired, 'master'),
  [LeaseStatus.Ended]: badge(LeaseStatus.Ended, 'inactive'),
  [LeaseStatus.OnNotice]: badge(LeaseStatus.OnNotice, 'danger'),
  [LeaseStatus.NotActive]: badge(LeaseStatus.NotActive, 'inactive'),
  [LeaseStatus.Archived]: badge(LeaseStatus.Archived, 'default'),
  [LeaseStatus.ExpiresIn]: badge(LeaseStatus.ExpiresIn, 'danger'),
};

export const leaseTypeI18n: Record<LeaseType, string> = {
  [LeaseType.Fixed]: $localize`Fixed`,
  [LeaseType.MonthToMonth]: $localize`Month-to-month`,
};

export const leaseIncreaseRentTypeI18n: Record<LeaseIncreaseRentType, string> = {
  [LeaseIncreaseRentType.Increase]: $localize`Increase`,
  [LeaseIncreaseRentType.Decrease]: $localize`Decrease`,
};

/**
 * The ranges don't overlap: a lease with 30 days left falls under the first label, one with 31
 * under the second.
 */
export const leaseExpiresInI18n: Record<LeaseExpiresIn, string> = {
  [LeaseExpiresIn.Expires30Days]: $localize`Up to 30 days`,
  [LeaseExpiresIn.Expires60Days]: $localize`31 to 60 days`,
  [LeaseExpiresIn.Expires90Days]: $localize`61 to 90 days`,
  [LeaseExpiresIn.Expires90DaysPlus]: $localize`More than 90 days`,
};

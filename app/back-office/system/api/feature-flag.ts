/*
 * Describes a feature flag and decides how it is to be read. Whether a flag counts as active
 * depends on its kind: a mobile feature goes by its platforms, the others by their switch. The
 * labels are complete by type, while the list of unused keys is kept by hand. All of it is plain
 * data and pure functions without shared state.
 */
import type { Country } from '@app/core/model/country';
import { FeatureFlagKey } from './feature-flag-key';

export enum FeatureFlagGroupType {
  Default = 'default',
  Custom = 'custom',
}

/**
 * The type below is derived from this list, so a platform added here is allowed there at once.
 * Without "as const" it would widen to any string.
 */
export const featureFlagPlatforms = ['ios', 'android'] as const;

export type FeatureFlagPlatform = (typeof featureFlagPlatforms)[number];

export interface FeatureFlag {
  id: number;
  type: FeatureFlagKey;
  is_active: boolean;
  /** Of mobile features, which are on for these alone. */
  for_platforms: readonly FeatureFlagPlatform[];
  created_at: string;
  activated_at: string | null;
  group_type: FeatureFlagGroupType;
  /** Nothing: all countries. */
  for_country: Country.USA | null;
  for_employees: boolean;
  for_linked_users: boolean;
  user_emails: readonly string[];
}

/**
 * Decides which field isFeatureActive trusts, so a further mobile feature has to be added here.
 */
export const isMobileFeature = (type: FeatureFlagKey): boolean => type === FeatureFlagKey.MobileRateUs;

/** Nothing reads these. */
const unused: readonly FeatureFlagKey[] = [
  FeatureFlagKey.CacMachine,
  FeatureFlagKey.Csp,
  FeatureFlagKey.DwelioSync,
  FeatureFlagKey.Email2fa,
  FeatureFlagKey.EmailerEnabled,
  FeatureFlagKey.KSPayments,
  FeatureFlagKey.LeadsFromDwelio,
  FeatureFlagKey.PropertyPermissions,
  FeatureFlagKey.RequestDefaultAssignee,
  FeatureFlagKey.TransUnionScreenings,
];

/**
 * A key that is missing from the list counts as used, and the compiler doesn't point to it.
 */
export const isUnusedFeature = (type: FeatureFlagKey): boolean => unused.includes(type);

/**
 * For a mobile feature is_active is ignored: with ios alone in for_platforms it is active even if
 * is_active is false, and with an empty list it is off even if is_active is true. For the others
 * for_platforms plays no part.
 */
export const isFeatureActive = ({ for_platforms, is_active, type }: FeatureFlag): boolean =>
  isMobileFeature(type) ? for_platforms.length > 0 : is_active;

export const featureFlagGroupTypeI18n: Record<FeatureFlagGroupType, string> = {
  [FeatureFlagGroupType.Default]: $localize`Default`,
  [FeatureFlagGroupType.Custom]: $localize`Custom`,
};

/**
 * A Record over the enum: a new key doesn't compile until it has a label here. $localize runs as
 * the module loads, so translations have to be there before.
 */
export const featureFlagTypeI18n: Record<FeatureFlagKey, string> = {
  [FeatureFlagKey.CacMachine]: $localize`Matches from Dwelio`,
  [FeatureFlagKey.CreditBureaus]: $localize`Rent reporting`,
  [FeatureFlagKey.Csp]: $localize`Content security policy`,
  [FeatureFlagKey.Email2fa]: $localize`Sign-in codes by e-mail`,
  [FeatureFlagKey.GlobalSearch]: $localize`Global search`,
  [FeatureFlagKey.GoogleCalendar]: $localize`Google Calendar`,
  [FeatureFlagKey.Leads]: $localize`Leads`,
  [FeatureFlagKey.LeadsFromDwelio]: $localize`Leads from Dwelio`,
  [FeatureFlagKey.ListingMatch]: $localize`Listing matches`,
  [FeatureFlagKey.MobileRateUs]: $localize`Rating the phone app`,
  [FeatureFlagKey.PdfEditorDocuments]: $localize`PDF editor`,
  [FeatureFlagKey.PropertyPermissions]: $localize`Team rights by property`,
  [FeatureFlagKey.QuickBook]: $localize`QuickBooks Online`,
  [FeatureFlagKey.DwelioSync]: $localize`Synchronisation with Dwelio`,
  [FeatureFlagKey.ReportTaxForm]: $localize`Tax forms`,
  [FeatureFlagKey.RequestBoard]: $localize`Board of maintenance requests`,
  [FeatureFlagKey.RequestDetailView]: $localize`Maintenance requests beside their list`,
  [FeatureFlagKey.RequestDefaultAssignee]: $localize`Default assignees of maintenance requests`,
  [FeatureFlagKey.Reconciliation]: $localize`Reconciliation`,
  [FeatureFlagKey.Provetta]: $localize`Checks of service pros`,
  [FeatureFlagKey.StripeConnect]: $localize`Online payments`,
  [FeatureFlagKey.StripeConnectDocumentsUpload]: $localize`Documents for online payments`,
  [FeatureFlagKey.KSPayments]: $localize`Payments by the service`,
  [FeatureFlagKey.TransUnionScreenings]: $localize`Tenant screenings`,
  [FeatureFlagKey.EmailerEnabled]: $localize`Newsletters`,
  [FeatureFlagKey.Inspections]: $localize`Inspections`,
};

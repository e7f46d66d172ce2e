/*
 * Holds the visible title of each permission section and of the two groups, looked up by key when
 * a permission row is drawn.
 */
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { PermissionGroup, SectionKey } from '../api/section-keys';

/**
 * The `Record` type makes the compiler demand a label for each section and group, so a new section
 * key needs an entry here. The texts are evaluated once, when the module loads, so translations
 * must be in place before that.
 */
export const SectionLabels: Record<SectionKey | PermissionGroup, string> = {
  settings: $localize`Settings`,
  [PermissionSection.AccountingSettings]: $localize`Accounting settings`,
  [PermissionSection.ApplicationsSettings]: $localize`Application settings`,
  [PermissionSection.WebsiteSettings]: $localize`Website settings`,
  [PermissionSection.Templates]: $localize`Templates`,
  [PermissionSection.FileManager]: $localize`File manager`,
  [PermissionSection.Requests]: $localize`Request settings`,
  [PermissionSection.Payments]: $localize`Online payments`,
  general: $localize`General`,
  [PermissionSection.Calendar]: $localize`Calendar`,
  [PermissionSection.Properties]: $localize`Properties`,
  [PermissionSection.Contacts]: $localize`Contacts`,
  [PermissionSection.Accounting]: $localize`Accounting`,
  [PermissionSection.Leases]: $localize`Leases`,
  [PermissionSection.Reports]: $localize`Reports`,
  [PermissionSection.Messages]: $localize`Messages`,
  [PermissionSection.Workorders]: $localize`Maintenance`,
  [PermissionSection.Listings]: $localize`Listings`,
  [PermissionSection.Applications]: $localize`Applications`,
  [PermissionSection.Leads]: $localize`Leads`,
};

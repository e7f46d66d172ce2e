/*
 * Splits permission sections into a settings and a general group, and derives the types and one
 * flat list from that constant. A section added to either group reaches all of them.
 */
import { PermissionSection } from '@app/core/permissions/permission-section';

const { AccountingSettings, ApplicationsSettings, WebsiteSettings, Templates, FileManager, Requests, Payments } = PermissionSection;
const { Calendar, Properties, Contacts, Accounting, Leases, Reports, Messages, Workorders, Listings, Applications, Leads } =
  PermissionSection;

/** The sections for which a landlord gives rights, by the group that sums them up. */
export const SECTION_KEYS = {
  settings: [AccountingSettings, ApplicationsSettings, WebsiteSettings, Templates, FileManager, Requests, Payments],
  general: [Calendar, Properties, Contacts, Accounting, Leases, Reports, Messages, Workorders, Listings, Applications, Leads],
} as const;

export type PermissionGroup = keyof typeof SECTION_KEYS;
/**
 * A section that is in neither group is no SectionKey, as the constant keeps its exact members.
 */
export type SectionKey = (typeof SECTION_KEYS)[PermissionGroup][number];

export const allSectionKeys: readonly SectionKey[] = [...SECTION_KEYS.settings, ...SECTION_KEYS.general];

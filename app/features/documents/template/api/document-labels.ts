/*
 * Provides labels, the types on offer and image paths for documents; an active `AgreementTenant`
 * gives "shared/documents/agreement-tenant-active.svg".
 */
import { DocumentGroupKind, GroupType } from './document-template';

/**
 * Covers the whole enum, as `Record` demands, including vendor agreements and owner notices, which
 * `documentTypesFor` never offers.
 */
export const groupTypeI18n: Record<GroupType, string> = {
  [GroupType.AgreementOwner]: $localize`Owner agreement`,
  [GroupType.AgreementTenant]: $localize`Tenant agreement`,
  [GroupType.AgreementVendor]: $localize`Vendor agreement`,
  [GroupType.NoticeOwner]: $localize`Owner notice`,
  [GroupType.NoticeTenant]: $localize`Tenant notice`,
};

export const documentGroupKindI18n: Record<DocumentGroupKind, string> = {
  [DocumentGroupKind.Agreement]: $localize`Agreements`,
  [DocumentGroupKind.Notice]: $localize`Notices`,
};

/** In the order in which they are offered. Landlords have no owners to agree with. */
export const documentTypesFor = (isPM: boolean): GroupType[] => [
  GroupType.AgreementTenant,
  GroupType.NoticeTenant,
  ...(isPM ? [GroupType.AgreementOwner] : []),
];

/** For `imageUrl`. */
export const documentImage = (type: GroupType, isActive = false) =>
  `shared/documents/${type.replace('_', '-')}${isActive ? '-active' : ''}.svg`;

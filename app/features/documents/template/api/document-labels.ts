import { DocumentGroupKind, GroupType } from './document-template';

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

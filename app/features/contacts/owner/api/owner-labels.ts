import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { AgreementStatus, OwnerType } from './owner-agreement';

export const agreementStatusI18n: Record<AgreementStatus, string> = {
  [AgreementStatus.Draft]: $localize`Draft`,
  [AgreementStatus.Active]: $localize`Active`,
  [AgreementStatus.Signature]: $localize`Signature`,
  [AgreementStatus.Ended]: $localize`Ended`,
};

export const agreementEStatus: Record<AgreementStatus, EStatusOption> = {
  [AgreementStatus.Draft]: { text: agreementStatusI18n[AgreementStatus.Draft], color: 'inactive' },
  [AgreementStatus.Active]: { text: agreementStatusI18n[AgreementStatus.Active], color: 'primary' },
  [AgreementStatus.Signature]: { text: agreementStatusI18n[AgreementStatus.Signature], color: 'progress' },
  [AgreementStatus.Ended]: { text: agreementStatusI18n[AgreementStatus.Ended], color: 'master' },
};

export const ownerTypeI18n: Record<OwnerType, string> = {
  [OwnerType.WithAgreement]: $localize`With agreement`,
  [OwnerType.WithoutAgreement]: $localize`Without agreement`,
};

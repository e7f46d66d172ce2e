/*
 * Answers two questions about an agreement from its status and templates.
 */
import { AgreementStatus } from '@app/features/contacts/owner/api/owner-agreement';
import type { OwnAgreement } from './owner-agreement-record';

export class AgreementHelper {
  static readonly isSignatureStatus = (status: AgreementStatus): boolean => status === AgreementStatus.Signature;
  /**
   * One such template is enough; without templates it is false.
   */
  static readonly isFileReviewMandatory = ({ templates }: Pick<OwnAgreement, 'templates'>): boolean =>
    templates.some(({ document }) => document.can_review_files);
}

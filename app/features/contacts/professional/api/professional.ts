/*
 * The record of one service pro as `ProfessionalApi` returns it. It builds on the form's fields,
 * so a loaded record can serve as the starting values of `ProfessionalFormModel`.
 */
import type { StoredFile } from '@app/core/model/stored-file';
import type { ShownProvetta, ShownVerification } from '@app/features/verification/api/verification-marks';
import type { ProfessionalFields } from '../../contact/api/contact-fields';
import type { ContactStatus } from '../../contact/api/contact-status';
import type { ContactMeta, ContactRulesRecord } from '../../contact/api/user-client';

export interface Professional extends ProfessionalFields {
  id: number;
  name: string;
  status: ContactStatus;
  created_at: string;
  archived_at: string | null;
  avatar: StoredFile | null;
  files: StoredFile[];
  meta: ContactMeta;
  /**
   * The attributes directly, without the record that wraps them elsewhere.
   */
  rules: ContactRulesRecord['attributes'];
  /** Of somebody connected. */
  verification: ShownVerification | null;
  provetta: ShownProvetta | null;
  canResendInvite: boolean;
}

import type { Model } from '@app/core/http/api-record';
import type { StoredFile, StoredFileRecord } from '@app/core/model/stored-file';
import type { ApplicationCustomization } from './customization';

/** What a landlord asks of everybody who applies from now on. */
export interface ApplicationSettingsRecord {
  type: 'application_user_setting';
  section: 'applications_settings';
  attributes: {
    customizations: ApplicationCustomization;
    fee_enabled: boolean;
    /** In the currency of each home. */
    fee_amount: number | null;
    agreement_enabled: boolean;
    /** An agreement of the landlord's own, with markup. */
    agreement: string | null;
    signature_required: boolean;
    updated_at: string | null;
  };
  relations: { application_files: StoredFileRecord[] };
}

type Attributes = Omit<Model<ApplicationSettingsRecord>, 'id' | 'application_files'>;

export interface ApplicationSettings extends Attributes {
  /** The documents that every applicant gets to fill out. */
  application_files: StoredFile[];
}

/** Of the template, any part may be changed by itself. */
export type ApplicationSettingsChanges = Partial<Omit<Attributes, 'customizations'>> & { customizations?: object };

export const APPLICATION_FEE_MIN = 1;
/** Of the agreement, without its markup. */
export const AGREEMENT_MAX = 50_000;

import type { Model } from '@app/core/http/api-record';
import type { StoredFileRecord } from '@app/core/model/stored-file';

/** What a policy that was bought through the service pays. */
export interface AssurantCoverage {
  coverage_personal_property: number;
  coverage_liability: number;
  deductible: number;
}

export interface ContactInsuranceMetaRecord {
  type: 'contact_insurance_meta';
  attributes: {
    assurant: AssurantCoverage | null;
    /** Tenants' own policies are theirs to change. */
    can_edit: boolean;
  };
}

/** A policy of a contact: their own, or one that was bought through the service. */
export interface ContactInsuranceRecord {
  type: 'contact_insurance';
  section: 'leases';
  attributes: {
    contact_id: number;
    lease_id: number | null;
    company_name: string | null;
    company_website: string | null;
    policy_number: string;
    effective_date: string | null;
    expiration_date: string | null;
    details: string | null;
  };
  relations: { files: StoredFileRecord[]; meta: ContactInsuranceMetaRecord };
  filters: { contact_id: number; lease_id: number };
}

export type ContactInsurance = Model<ContactInsuranceRecord>;

export const contactInsuranceLimits = {
  company_name: 64,
  company_website: 255,
  policy_number: { least: 3, most: 20 },
  details: 200,
} as const;

import type { StoredFile } from '@app/core/model/stored-file';
import type { InsuranceProvider } from './insurance-terms';

/** What a tenant enters of a policy of any other company. */
export interface OwnInsurance {
  company_name: string;
  company_website: string;
  policy_number: string;
  effective_date: string;
  expiration_date: string;
  details: string | null;
  files: StoredFile[];
}

/** A tenant's policy for a home. What landlords note of one may be no more than its number. */
export interface RentalInsurance extends Omit<OwnInsurance, 'company_name' | 'company_website' | 'effective_date' | 'expiration_date'> {
  id: number;
  company_name: string | null;
  company_website: string | null;
  effective_date: string | null;
  expiration_date: string | null;
  /** The tenant has written it. */
  can_edit: boolean;
  type: InsuranceProvider;
  /** What a policy that was bought here pays. */
  assurant: { coveragePersonalProperty: number; coverageLiability: number; deductible: number } | null;
  /** Of one that is paid in parts. */
  next_payment: { on: string; amount: number } | null;
}

/** The same for client and host, whether a policy is recorded or edited. */
export const insuranceLimits = { company_name: 64, company_website: 128, policy_number: { least: 3, most: 20 }, details: 255 } as const;

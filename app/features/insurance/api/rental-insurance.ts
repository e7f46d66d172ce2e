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

/** A tenant's policy for a home. */
export interface RentalInsurance extends OwnInsurance {
  id: number;
  type: InsuranceProvider;
  /** What a policy that was bought here pays. */
  assurant: { coveragePersonalProperty: number; coverageLiability: number; deductible: number } | null;
  /** Of one that is paid in parts. */
  next_payment: { on: string; amount: number } | null;
}

/** The same for client and host, whether a policy is recorded or edited. */
export const insuranceLimits = { company_name: 64, company_website: 128, policy_number: { least: 3, most: 20 }, details: 255 } as const;

import type { ScreeningPackageType } from './screening-package-type';
import type { ScreeningPayer } from './screening-request';

export interface ScreeningAddress {
  street_address: string;
  city: string;
  state: string;
  country: string;
  zip: string;
}

/** What a landlord orders. */
export interface ScreeningRequestBody {
  /** Without one, the order makes it. */
  application_id?: number;
  package_type: ScreeningPackageType;
  payment_responsible: ScreeningPayer;
  applicant: { first_name: string; last_name: string; email: string };
  /** The landlord. */
  customer: { first_name: string; last_name: string; phone: string; address: ScreeningAddress };
  property: {
    unit_id?: number;
    address: ScreeningAddress;
    currency: string;
    rent: number | null;
    /** Both for income insights. */
    deposit?: number | null;
    lease_months?: number | null;
  };
}

export enum EmploymentStatus {
  NotEmployed = 'not_employed',
  Employed = 'employed',
  SelfEmployed = 'self_employed',
  Student = 'student',
}

/** What the renter adds. The social security number is on its way to the bureaus, and stays nowhere. */
export interface ScreeningApplicant {
  first_name: string;
  middle_name?: string | null;
  last_name: string;
  dob: string;
  phone: string;
  ssn: string;
  address: ScreeningAddress;
  employment_status: EmploymentStatus;
  monthly_income: number | null;
}

export enum VerificationResult {
  Passed = 'passed',
  Incorrect = 'incorrect',
  Timeout = 'timeout',
  Blocked = 'blocked',
}

/** The credit bureau asks what only this person knows. The host counts the seconds, and the tries. */
export interface ScreeningVerification {
  questions: { text: string; choices: { key: string; text: string }[] }[];
  seconds_left: number;
  attempts_left: number;
}

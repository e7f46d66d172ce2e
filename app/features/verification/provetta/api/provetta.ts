/*
 * Describes the programme record in types alone, so nothing here runs. ProvettaVerification is the
 * short form kept on the user, and ProvettaOwnRecord joins the same attributes with the three
 * parts handed in. The augmentation adds provetta to the attributes of the user.
 */
import type { ProfessionalType } from '@app/features/professional-categories/api/professional-type';
import type { ProvettaStatus } from './provetta-status';

/**
 * Merges into the existing interface only while this file is itself a module and the path and
 * interface name match.
 */
declare module '@app/core/user/user' {
  interface UserAttributes {
    /** Of service pros. */
    provetta?: (ProvettaVerification & { license?: Pick<ProvettaLicense, 'expire_date'> | null }) | null;
  }
}

/** How far a service pro is in the paid programme. Clients of theirs learn its status and date alone. */
export interface ProvettaVerification {
  status: ProvettaStatus;
  requested_at?: string | null;
  verified_at?: string | null;
  verified_until?: string | null;
  declined_at?: string | null;
  decline_reason?: string | null;
}

export interface ProvettaApplicant {
  first_name: string;
  middle_name: string | null;
  last_name: string;
  /** Masked, but for its end. */
  ssn: string;
  birthday: string;
  address1: string;
  city: string;
  state: string;
  zip: string;
  additional_first_name: string | null;
  additional_middle_name: string | null;
  additional_last_name: string | null;
  previous_address1: string | null;
  previous_city: string | null;
  previous_state: string | null;
  previous_zip: string | null;
  /**
   * Null as long as the contractor question is unanswered; ProgrammeSteps reads the answer back
   * from here.
   */
  type: ProfessionalType | null;
}

export interface ProvettaLicense {
  number: string;
  certification_type: string;
  expire_date: string;
  issuing_state: string;
}

export interface ProvettaInsurance {
  applicant_company_name: string;
  insurance_company_name: string;
  employer_id: string;
  agent_name: string;
  agent_phone: string | null;
  agent_email: string | null;
}

/**
 * Ties a literal tag to the shape of its attributes, so one part can't be assigned where another
 * belongs.
 */
interface Part<Type extends string, Attributes> {
  type: Type;
  attributes: Attributes;
}

/** With what was handed in, for its owner. */
export interface ProvettaOwnRecord {
  type: 'provetta';
  attributes: ProvettaVerification;
  relations: {
    /**
     * A part that is null hasn't been handed in yet, and ProgrammeSteps then posts it instead of
     * patching.
     */
    applicant: Part<'provetta_applicant', ProvettaApplicant> | null;
    license: Part<'provetta_license', ProvettaLicense> | null;
    insurance: Part<'provetta_insurance', ProvettaInsurance> | null;
  };
}

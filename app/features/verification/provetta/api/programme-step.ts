export enum ProgrammeStep {
  JobOffer = 'background_check_job_offer',
  Applicant = 'background_check_applicant',
  Contractor = 'background_check_contractor',
  License = 'background_check_license',
  Insurance = 'background_check_insurance',
  Checkout = 'credit_card',
}

/** Those besides the identity steps, which are categories of their own. */
export enum ProgrammeCategory {
  Provetta = 'provetta',
  CreditCard = 'credit_card',
}

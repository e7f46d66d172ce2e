/**
 * Holds the string keys shared by the wizard's parts: categories group the steps and find their
 * titles, steps have ids, and bank types choose a card.
 */
export enum StripeConnectWizardCategory {
  Details = 'details',
  CompanyOwner = 'company_owner',
  BankAccount = 'bank_account',
}

export enum StripeConnectWizardStep {
  PersonalDetails = 'personal_details',
  BusinessDetails = 'business_details',
  RepresentativeDetails = 'representative_details',
  CompanyOwnerAsk = 'company_owner_ask',
  CompanyOwnerList = 'company_owner_list',
  BankAccount = 'bank_account',
}

export enum StripeConnectWizardBankType {
  /** With the credentials of online banking. */
  Instant = 'instant',
  Manual = 'manual',
}

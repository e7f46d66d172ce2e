/** `categoryId` of its address. */
export enum RentalWizardCategoryID {
  Insurance = 'insurance',
}

/** `flow`: whether the landlord asks for a policy. */
export enum RentalWizardFlow {
  InsuranceRequired = 'insurance_required',
  InsuranceOptional = 'insurance_optional',
}

/** `branch`: whether the tenant buys one, or has one already. */
export enum RentalWizardBranch {
  InsurancePurchase = 'insurance_purchase',
  InsuranceExists = 'insurance_exists',
}
